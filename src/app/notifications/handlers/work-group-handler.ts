/*
 * Shows the dialog that belongs to the type of a team notification, then follows the dialog's
 * result to a page. showWorkGroupModal() picks the component by jpushType, and present() waits for
 * the result and turns it into a team or consultation page, built from the same push extras.
 * routerUrl() can also be called alone, to open a page without a dialog.
 */
import { Injectable, type Type, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { JoinGroupInformationComponent } from '@common-modules/multi-disciplinary-team/components/join-group-information/join-group-information.component';
import { JoinTaskRoomInformationComponent } from '@common-modules/multi-disciplinary-team/components/join-task-room-information/join-task-room-information.component';
import { MdtInviteAndJoinComponent } from '@common-modules/multi-disciplinary-team/components/mdt-invite-and-join/mdt-invite-and-join.component';
import { MdtNoticeModal } from '@common-modules/multi-disciplinary-team/components/mdt-notice/mdt-notice.modal';
import { MdtModalResult } from '@common-modules/multi-disciplinary-team/mdt-notice';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/**
 * The keys are text, as jpushType is in the push extras. Their type admits undefined so that an
 * absent jpushType can be looked up too.
 */
const dialogs = new Map<string | undefined, Type<unknown>>([
  ['5', JoinGroupInformationComponent],
  ['6', JoinTaskRoomInformationComponent],
  ['13', MdtNoticeModal],
  ['14', MdtInviteAndJoinComponent],
]);

/** Consultation teams and their consultations. */
@Injectable({ providedIn: 'root' })
export class WorkGroupHandler {
  private readonly noticeOpener = inject(NoticeOpener);

  async showWorkGroupModal(extras: PushExtras): Promise<void> {
    // The caller must pass one of the four types listed above; the exclamation mark relies on
    // that.
    await this.present(dialogs.get(extras.jpushType)!, extras);
  }

  async routerUrl(url: string, params?: object): Promise<void> {
    await this.noticeOpener.openPage(url, params);
  }

  private async present(dialog: Type<unknown>, params: PushExtras): Promise<void> {
    // A result of true, or none at all, matches no case, so the user stays where they are.
    switch (await this.noticeOpener.openDialog<MdtModalResult | true>(dialog, params)) {
      case MdtModalResult.ShowTeam:
        return this.routerUrl(...noticePages.team(params));
      case MdtModalResult.JoinedConsultation:
      // Having joined a consultation and wanting to see it lead to the same page.
      case MdtModalResult.ShowConsultation:
        return this.routerUrl(...noticePages.consultation(params));
    }
  }
}
