import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { RemindRelationType } from '../../reminder';
import { saveItems } from '../../save-items';

/** Adds a note about a medicine to a reminder. */
@Component({
  selector: 'reminder-medicine-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-medicine.page.html',
})
export class ReminderMedicinePage {
  readonly toastUtils = inject(ToastUtils);
  private readonly saveItems = saveItems(RemindRelationType.Medicine);

  content = '';

  constructor() {
    askBeforeLeaving(() => this.content);
  }

  async save(): Promise<void> {
    const { content } = this;
    if (!content?.trim()) {
      void this.toastUtils.showToast('请输入提醒内容');
      return;
    }
    // As typed, to the letter: it may be a dose.
    await this.saveItems([{ content }]);
  }
}
