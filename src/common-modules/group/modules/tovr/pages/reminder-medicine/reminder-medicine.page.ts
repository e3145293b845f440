import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { RemindRelationType, type ReminderParams } from '../../reminder';
import { TovrServer } from '../../tovr.server';

/** Adds a note about a medicine to a reminder. */
@Component({
  selector: 'reminder-medicine-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-medicine.page.html',
})
export class ReminderMedicinePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<ReminderParams & object>()!;
  content = '';

  async save(): Promise<void> {
    const { content } = this;
    if (!content?.trim()) {
      void this.toastUtils.showToast('请输入提醒内容');
      return;
    }
    // As typed, to the letter: it may be a dose.
    const note = { ...this.params, relationType: RemindRelationType.Medicine, remindDetailDTOList: [{ content }] };
    const saved = await this.underLoading(() => this.server.saveFuRemindDetail(note), { failure: '保存失败' });
    if (saved) this.appNavCtrl.pop();
  }
}
