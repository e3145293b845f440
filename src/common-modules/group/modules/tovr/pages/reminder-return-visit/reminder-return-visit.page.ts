/*
 * Takes a day and an optional note for the next visit and saves them as one item of a reminder.
 * Only the day is required.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { RemindRelationType } from '../../reminder';
import { saveItems } from '../../save-items';

/** Adds the day of the next visit to a reminder. */
@Component({
  selector: 'reminder-return-visit-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-return-visit.page.html',
})
export class ReminderReturnVisitPage {
  readonly toastUtils = inject(ToastUtils);
  private readonly saveItems = saveItems(RemindRelationType.ReturnVisit);

  /**
   * Both inputs sit in one object, whose fields are already named as the saved item needs them.
   */
  readonly visit = { realTime: '', content: '' };

  constructor() {
    askBeforeLeaving(() => this.visit);
  }

  async save(): Promise<void> {
    if (!this.visit.realTime) {
      void this.toastUtils.showToast('请选择复诊时间');
      return;
    }
    // A copy goes out, so that further typing does not alter the item being saved.
    await this.saveItems([{ ...this.visit }]);
  }
}
