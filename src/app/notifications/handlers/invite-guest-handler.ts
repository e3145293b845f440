/*
 * Opens the invitation as a dialog and goes on to the community's page only if the user asks to
 * see it first. Joining happens inside the dialog and leads to no page.
 */
import { Injectable, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { InviteGuestComponent } from '../invite-guest/invite-guest.component';
import { NoticeChoice } from '../notice-choice';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/** A doctor's invitation to be a guest of a community. */
@Injectable({ providedIn: 'root' })
export class InviteGuestHandler {
  private readonly noticeOpener = inject(NoticeOpener);

  async showInviteGuestDetail(params: PushExtras): Promise<void> {
    const choice = await this.noticeOpener.openDialog(InviteGuestComponent, params);
    if (choice !== NoticeChoice.ShowDetail) return;
    // The push extras call the community expertCircleId, while noticePages.guestPlace takes it as
    // circleId.
    const { expertCircleId: circleId, circleDoctorRoleId } = params;
    await this.noticeOpener.openPage(...noticePages.guestPlace({ circleId, circleDoctorRoleId }));
  }
}
