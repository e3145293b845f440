import { Injectable, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ChangeGroupComponent } from '../change-group/change-group.component';
import { NoticeChoice } from '../notice-choice';
import type { PushExtras } from '../push-extras';

/** A patient's move to another community, which the patient has to accept. */
@Injectable({ providedIn: 'root' })
export class ChangeGroupHandler {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);

  async showChangeGroupDetail(params: PushExtras): Promise<void> {
    const choice = await this.modalUtils.openDialog(ChangeGroupComponent, { params });
    if (choice !== NoticeChoice.ShowDetail) return;
    await this.appNavCtrl.push('group/change-group-info', { changeCircleRecordId: params.changeCircleRecordId });
  }
}
