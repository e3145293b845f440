/*
 * Shows applications to join and sends the doctor's decision on one or on all of them. The
 * parameters settle the mode once: an `id` loads that single application, otherwise the first
 * waiting ones of the passed community are loaded. Both modes yield a list, so the rest of the
 * page need not tell them apart. Every decision goes through a confirmation and then through
 * `send`, which reloads the list on failure; after success, the caller either renews the list or
 * leaves.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import type { ExpertCircle } from '../../community';
import { ApplyState, type CircleApplication } from '../../membership';
import { MembershipServer } from '../../membership.server';

/**
 * Narrower than the enum, so the page cannot send back a pending or passed state.
 */
type Decision = ApplyState.Agreed | ApplyState.Refused;

/**
 * Lets the doctor decide who joins: the one application whose `id` the opener passes, or those that wait in a community,
 * passed as `item`.
 */
@Component({
  selector: 'check-list-page',
  imports: [AppSharedModule],
  templateUrl: './check-list.page.html',
  styleUrl: './check-list.page.css',
})
export class CheckListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly membershipServer = inject(MembershipServer);
  readonly toastUtils = inject(ToastUtils);
  readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'group/check-list'>() ?? {};
  readonly id = this.params.id;
  readonly data = this.params.item;
  /**
   * An `id` wins if the opener passes both.
   */
  readonly pageType = this.id ? 'single' : 'multi';
  /**
   * The choice is made inside the function, at each load, from fields set above.
   */
  readonly checkList = loaded(() => (this.id ? this.one(this.id) : this.waiting(this.data)));
  readonly ApplyState = ApplyState;

  ionViewWillEnter(): void {
    void this.checkList.refresh();
  }

  get title(): string {
    // For a single application the name comes with the loaded data, so the title is empty until
    // then.
    return (this.id ? this.checkList.value?.[0]?.circleName : this.data?.name) ?? '';
  }

  /**
   * The community is taken from the application itself, as no community needs to be passed in
   * single mode.
   */
  async decide(application: CircleApplication, state: Decision): Promise<void> {
    const { id, circleId: expertCircleId, applyReason } = application;
    if (!(await this.confirm(state, false))) return;
    // `renew` rather than `refresh`, since the old list still offers the application just decided.
    if (await this.send({ applyReason, expertCircleId, id, state })) await this.checkList.renew();
  }

  /** Those on the screen; further ones wait for the next visit. */
  async decideAll(batchState: Decision): Promise<void> {
    // Ids come from the loaded list alone. With 14 waiting, the first 10 are loaded and decided,
    // and 4 remain. An empty list asks nothing and sends nothing.
    const ids = this.checkList.value?.map(({ id }) => id) ?? [];
    if (!ids.length || !(await this.confirm(batchState, true))) return;
    if (await this.send({ batchState, ids })) this.appNavCtrl.pop();
  }

  /**
   * Wraps the one application in an array to match the shape of the other mode; missing data stays
   * missing.
   */
  private one(id: Id) {
    return this.membershipServer.applyCircleDetail(id).pipe(map(({ data }) => data && [data]));
  }

  private waiting(circle?: ExpertCircle) {
    // Without a community the query goes out with an empty id and no doctor.
    const { expertCircleId: circleId = '', mainDoctorId: userId } = circle ?? {};
    const query = { circleId, userId, keyword: '', roleType: 'doctor', state: ApplyState.Pending };
    return this.membershipServer
      .applyCircleList({ ...query, pageNum: 1, pageSize: 10 })
      .pipe(map(({ data }) => (data?.length ? data : null)));
  }

  private confirm(state: Decision, all: boolean): Promise<boolean> {
    // The wording has just two forms, as `Decision` allows only agreeing or refusing.
    const agrees = state === ApplyState.Agreed;
    return this.alertUtils.confirm({
      header: `确定${all ? '全部' : ''}${agrees ? '审核' : '拒绝'}`,
      message: `${all ? '所有申请的患者将' : '该申请的患者将'}${agrees ? '加入' : '被拒绝加入'}社区`,
      cancelText: '我再想想',
    });
  }

  /** Says whether the server has done it. If not, the list shows what the server holds instead. */
  private async send(decision: Parameters<MembershipServer['applyCircleByDoctor']>[0]): Promise<boolean> {
    const done = await this.underLoading(() => this.membershipServer.applyCircleByDoctor(decision), {
      refused: '提交失败',
      onlySets: true,
    });
    // Shown without waiting, so the caller can go on to reload or leave at once.
    if (done?.msg) void this.toastUtils.showToast(done.msg);
    // Awaited, so the list has been asked for again before the caller learns of the failure.
    if (!done) await this.checkList.refresh();
    return !!done;
  }
}
