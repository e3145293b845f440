import { Injectable, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { InviteGuestComponent } from '../invite-guest/invite-guest.component';
import { NoticeChoice } from '../notice-choice';
import type { PushExtras } from '../push-extras';

/** A doctor's invitation to be a guest of a community. */
@Injectable({ providedIn: 'root' })
export class InviteGuestHandler {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);

  async showInviteGuestDetail(params: PushExtras): Promise<void> {
    const choice = await this.modalUtils.openDialog(InviteGuestComponent, { params });
    if (choice !== NoticeChoice.ShowDetail) return;
    const { expertCircleId, circleDoctorRoleId } = params;
    await this.appNavCtrl.push(`group/group-viewer/${expertCircleId}/doctor`, { inviteRoleId: circleDoctorRoleId });
  }
}
