/*
 * Fetches the application named in the notification and opens the page that suits the user. Doctor
 * and applicant take the same path: noticePages.application gets the application and the current
 * user's id, and returns the page with its parameters.
 */
import { Injectable, inject } from '@angular/core';
import type { CircleApplication } from '@common-modules/group/communities/membership';
import { MembershipServer } from '@common-modules/group/communities/membership.server';
import { noticePages } from '@common-modules/message/notice-pages';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { whileLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/** An application to join a community: news for the doctor who decides, and for the patient who applied. */
@Injectable({ providedIn: 'root' })
export class JoinedGroupCheckHandler {
  private readonly noticeOpener = inject(NoticeOpener);
  private readonly server = inject(MembershipServer);
  private readonly stateService = inject(StateService);
  private readonly whileLoading = whileLoading();

  async showJoinedGroupCheckDetail({ applyCircleId = '' }: PushExtras): Promise<void> {
    const { data } = await this.whileLoading(this.server.applyCircleDetail(applyCircleId));
    // Without an application, or one that names no doctor, no page opens.
    if (!data?.doctorId) return;
    await this.groupCheck(data);
  }

  /**
   * Takes an application that is loaded already, so it makes no request of its own.
   */
  async groupCheck(application: CircleApplication): Promise<void> {
    // The id is read at this point, after the request, so it is that of whoever is logged in by
    // then.
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    const page = noticePages.application(application, userId);
    console.log('进入申请环节', ...page);
    await this.noticeOpener.openPage(...page);
  }
}
