/*
 * Lists video consultations in pages of 30 and opens one of them in the detail page. The role
 * given by the opener decides whose orders are asked for. Each load also notes whether a
 * consultation is in progress, and open relies on that note to hold back the others. The list is
 * fetched on every entry and again whenever videoOrder:update is told.
 */
import { Component, inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import type { ShownState } from '@theme/state-look';
import { tap } from 'rxjs';
import { VideoDoctorServer } from '../../video-doctor.server';
import { type VideoOrderMain, VideoOrderState } from '../../video-order';

const { Waiting, Ongoing, Summary, Finish, Cancel } = VideoOrderState;

const states: Record<VideoOrderState, ShownState> = {
  [Waiting]: { text: '状态: 未开始', look: 'waiting' },
  [Ongoing]: { text: '状态: 进行中', look: 'good' },
  [Summary]: { text: '状态: 填写中', look: 'waiting' },
  [Finish]: { text: '状态: 已完成', look: 'good' },
  [Cancel]: { text: '状态: 已取消', look: 'over' },
};

/** A doctor's video consultations, or a patient's own. */
@Component({
  selector: 'doctor-order-main-list-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-order-main-list.page.html',
})
export class DoctorOrderMainListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly toastUtils = inject(ToastUtils);
  private readonly videoServer = inject(VideoDoctorServer);

  private readonly roleType =
    this.appNavCtrl.getParams<'health-management/video-doctor/doctor-order-main-list'>()?.roleType;

  readonly orders = pagedList((page) => this.load(page), { pageSize: 30 });
  /** One consultation at a time: while one was in progress, no other begins from this page. */
  private isOngoing = false;

  constructor() {
    whenTold('videoOrder:update', () => this.orders.refresh());
  }

  ionViewWillEnter(): void {
    void this.orders.refresh();
  }

  /**
   * An order without a state gets no label.
   */
  stateOf({ state }: VideoOrderMain): ShownState | undefined {
    return state && states[state];
  }

  isOver({ state }: VideoOrderMain): boolean {
    return state === Finish || state === Cancel;
  }

  async open(order: VideoOrderMain): Promise<void> {
    const { id: orderMainId, state } = order;
    if (this.isOngoing && state === Waiting) return this.toastUtils.showToast('目前已有一条进行中的订单哦');
    // With one in progress, only Ongoing and Summary orders open, and finished or cancelled ones
    // do nothing. With none in progress, all but the finished and cancelled open.
    if (this.isOngoing ? state !== Ongoing && state !== Summary : this.isOver(order)) return;
    const { roleType } = this;
    await this.appNavCtrl.push('health-management/video-doctor/order-main-detail', { roleType, orderMainId });
  }

  private load(page: PageRequest) {
    const { userId, doctorId } = this.stateService.getState(userDetailInfoState.stateName);
    // Only the Patient role asks by userId. Any other role, and a missing one, asks by doctorId.
    const whose = this.roleType === UserRoleType.Patient ? { userId } : { doctorId };
    // The flag is only ever raised here: if page 1 holds an Ongoing order and page 2 does not,
    // page 2 must not clear it.
    return this.videoServer
      .getPhoneVideoOrderMainList({ ...whose, ...page })
      .pipe(tap((orders) => (this.isOngoing ||= orders.some(({ state }) => state === Ongoing))));
  }
}
