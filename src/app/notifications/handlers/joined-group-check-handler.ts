import { Injectable, inject } from '@angular/core';
import type { CircleApplication } from '@common-modules/group/communities/membership';
import { MembershipServer } from '@common-modules/group/communities/membership.server';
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
    if (!data?.doctorId) return;
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    const pageType = String(userId) === String(data.doctorId) ? 'doctor' : 'patient';
    console.log('进入申请环节', pageType);
    await this.groupCheck({ ...data, pageType });
  }

  async groupCheck({ id, circleId, pageType }: CircleApplication & { pageType: 'doctor' | 'patient' }): Promise<void> {
    if (pageType === 'doctor') await this.noticeOpener.openPage('group/check-list', { id });
    else await this.noticeOpener.openPage(`group/group-viewer/${circleId}/patient`);
  }
}
