/*
 * Chooses by `jpushType` which handler opens the page or dialog for a notification.
 * `NotificationProvider` loads this code on demand and calls `dispatch` only after the home is
 * open, the login dialog has gone and the user has proved to be the same as at the tap. Nothing
 * here checks any of that again.
 */
import { Injectable, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { ChangeGroupHandler } from './handlers/change-group-handler';
import { GroupViewerHandler } from './handlers/group-viewer-handler';
import { InquiryHandler } from './handlers/inquiry-handler';
import { InviteGuestHandler } from './handlers/invite-guest-handler';
import { JoinedGroupCheckHandler } from './handlers/joined-group-check-handler';
import { QuestionHandler } from './handlers/question-handler';
import { ReportOCRHandler } from './handlers/report-ocr-handler';
import { SocialInfoHandler } from './handlers/social-info-handler';
import { WorkGroupHandler } from './handlers/work-group-handler';
import type { PushExtras } from './push-extras';

/** Hands each opened notification to the one handler of its type. */
@Injectable({ providedIn: 'root' })
export class NotificationDispatcher {
  /**
   * The handlers are injected as fields, so they all exist as soon as the dispatcher does,
   * whichever type comes first.
   */
  private readonly questionHandler = inject(QuestionHandler);
  private readonly inquiryHandler = inject(InquiryHandler);
  private readonly socialInfoHandler = inject(SocialInfoHandler);
  private readonly workGroupHandler = inject(WorkGroupHandler);
  private readonly reportOCRHandler = inject(ReportOCRHandler);
  private readonly inviteGuestHandler = inject(InviteGuestHandler);
  private readonly groupViewerHandler = inject(GroupViewerHandler);
  private readonly changeGroupHandler = inject(ChangeGroupHandler);
  private readonly joinedGroupCheckHandler = inject(JoinedGroupCheckHandler);
  private readonly loginStateProvider = inject(LoginStateProvider);

  /**
   * Returns the handler's promise, so that its failure reaches the `catch` in
   * `getNotficationHandlers`, where a `RequestFailure` becomes a message to the user.
   */
  async dispatch(extras: PushExtras): Promise<void> {
    // The cases are texts and compared strictly: a number 1 would miss case '1' and end in the
    // default.
    switch (extras.jpushType) {
      case '1':
        return this.questionHandler.showQuestionDetail(extras);
      case '2':
        return this.inquiryHandler.showInquiryDetail(extras);
      case '4':
        return this.socialInfoHandler.showSocialInfoDetail(extras);
      case '5':
      case '6':
      case '13':
      case '14':
        return this.workGroupHandler.showWorkGroupModal(extras);
      // The consultation's address comes as a list, which is spread into the arguments of
      // `routerUrl`.
      case '7':
        return this.workGroupHandler.routerUrl(...noticePages.consultation(extras));
      // Types 8 and 9 hand over no extras, so nothing in the message can influence what opens.
      case '8':
        return this.reportOCRHandler.handleOCRWithUploadList();
      case '9':
        return this.reportOCRHandler.handleOCRWithReportUploadList();
      case '10':
        return this.inviteGuestHandler.showInviteGuestDetail(extras);
      case '11':
      case '16':
        return this.groupViewerHandler.showGroupViewerDetail(extras);
      case '12':
        return this.changeGroupHandler.showChangeGroupDetail(extras);
      case '15':
        return this.joinedGroupCheckHandler.showJoinedGroupCheckDetail(extras);
      // A missing type, an unknown one such as '17' and the plain '3' all end here: they open
      // nothing and count as done, without an error.
      default:
        // A plain message may be that the doctor has been verified.
        if (extras.jpushType === '3') void this.loginStateProvider.followVerification();
        console.log('NotificationProvider: no handler for current notification');
    }
  }
}
