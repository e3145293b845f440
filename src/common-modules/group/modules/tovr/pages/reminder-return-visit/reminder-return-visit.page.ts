import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { RemindRelationType, type ReminderParams } from '../../reminder';
import { TovrServer } from '../../tovr.server';

/** Adds the day of the next visit to a reminder. */
@Component({
  selector: 'reminder-return-visit-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-return-visit.page.html',
})
export class ReminderReturnVisitPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<ReminderParams & object>()!;
  readonly visit = { realTime: '', content: '' };

  async save(): Promise<void> {
    if (!this.visit.realTime) {
      void this.toastUtils.showToast('请选择复诊时间');
      return;
    }
    const remindDetailDTOList = [{ ...this.visit }];
    const items = { ...this.params, relationType: RemindRelationType.ReturnVisit, remindDetailDTOList };
    const saved = await this.underLoading(() => this.server.saveFuRemindDetail(items), { failure: '保存失败' });
    if (saved) this.appNavCtrl.pop();
  }
}
