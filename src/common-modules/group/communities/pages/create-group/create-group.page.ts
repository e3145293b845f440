/*
 * Copies the opener's community into a settings record for the form to work on, and sends that
 * record when the form is done. Without an `item` the record starts nearly blank and a new
 * community is founded. Rooms and communities share the page but are saved through different
 * operations, and only communities pass the checks in `complete`. After a save or a deletion, the
 * page publishes `groupList:update` and then leaves.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType } from '@shared/conversation/conversation';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { markupToTyped } from '@shared/text/markup';
import { map } from 'rxjs';
import { type CreateGroupData, type ExpertCircle, needsReview } from '../../community';
import { CommunityServer } from '../../community.server';
import { CreateGroupComponent } from '../../components/create-group/create-group.component';

/** Founds a community, or changes the settings of the one that the opener passes as `item`. */
@Component({
  selector: 'create-group-page',
  imports: [AppSharedModule, CreateGroupComponent],
  templateUrl: './create-group.page.html',
})
export class CreateGroupPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(CommunityServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
  private readonly clientOrgShow = clientOrgShow();
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();

  /**
   * The fields below are derived from this one while the class is being built, so it has to stay
   * above them.
   */
  readonly groupdDetail = this.appNavCtrl.getParams<'group/create-group'>()?.item;
  readonly edit = !!this.groupdDetail;
  /**
   * Without an item this compares NaN, which equals nothing, so a community being founded is not a
   * room.
   */
  readonly isRoom = Number(this.groupdDetail?.circleType) === CircleType.InquiryRoom;
  readonly titleText = this.edit ? `设置我的${this.isRoom ? '图文问诊室' : '智慧社区'}` : '创建我的智慧社区';
  /**
   * `complete` writes into this same object, and `save` sends it, so what is filled in there is
   * what goes out.
   */
  readonly createGroupData = settingsOf(this.groupdDetail);

  /**
   * A fee of 0 or '0' opens as free, while an undefined fee gives NaN and does not. A community
   * being founded never starts out free.
   */
  free = this.edit && Number(this.groupdDetail?.feePerYear) === 0;
  /**
   * Both charges are empty strings until the reply arrives, and again if it lacks them.
   */
  defaultCreateCircleCharge: number | string = '';
  doctorCreateCircleCharge: number | string = '';

  constructor() {
    // The picture, introduction and columns are read when the function runs, so it sees their
    // current values.
    askBeforeLeaving(() => {
      const { circleFaceUrl, introduce, column } = this.createGroupData;
      return [circleFaceUrl, introduce, column];
    });
  }

  async ionViewWillEnter(): Promise<void> {
    const charges = await this.untilClosed(this.server.getDefaultCreateCircleCharge());
    this.defaultCreateCircleCharge = charges?.data?.defaultCreateCircleCharge ?? '';
    this.doctorCreateCircleCharge = charges?.data?.doctorCreateCircleCharge ?? '';
  }

  /**
   * 'delete' makes no request here; it only announces the deletion and leaves.
   */
  handle(event: 'done' | 'delete'): Promise<void> | void {
    return event === 'done' ? this.save() : this.leaveDeleted();
  }

  async save(): Promise<void> {
    const { createGroupData: settings, server } = this;
    // Rooms skip `complete`, so neither the organisation's fixed values nor the member limit
    // applies to them here.
    if (!this.isRoom && !this.complete(settings)) return;
    const call = () => (this.isRoom ? server.updateCircle(settings) : server.expertCircle(settings));
    const save = () => call().pipe(map(({ data }) => required(data)));
    // When saving does not succeed, the page stays open with its settings kept. A later attempt
    // sends them as they are by then.
    if (!(await this.underLoading(save, { onlySets: this.edit }))) return;
    // The id is copied from the opener's record and missing when founding, which decides between
    // 更新成功 and 创建成功.
    void this.toastUtils.showToast(settings.expertCircleId ? '更新成功' : '创建成功', 2000, 'bottom');
    this.events.publish('groupList:update');
    this.appNavCtrl.pop();
  }

  /** Fills in what the form leaves open. Says whether the community may be saved like this. */
  private complete(settings: CreateGroupData): boolean {
    // Has to come before the limit check below, which must see 9999 and not the number that was
    // typed.
    if (this.clientOrgShow()) {
      Object.assign(settings, { feePerYear: 0, joinCheckFlag: true, maxPatientNumber: 9999 });
    }
    // With 300 members, 299 is refused and 300 passes. A new community is compared with 0, and an
    // undefined maximum becomes NaN, which is never lower, so it passes.
    if (Number(settings.maxPatientNumber) < (this.groupdDetail?.currentPatientNumber ?? 0)) {
      void this.toastUtils.showToast('您输入的最大加入人数不能低于当前已有患者的人数', 2000, 'bottom');
      return false;
    }
    // Null, an empty string, 0 and text that is no number all count as free, and a plain 0 is sent
    // in their place.
    this.free = !Number(settings.feePerYear);
    if (this.free) settings.feePerYear = 0;
    return true;
  }

  private leaveDeleted(): void {
    void this.toastUtils.showToast('删除成功');
    this.events.publish('groupList:update');
    // The page of the community itself, too.
    this.appNavCtrl.backPages(2);
  }
}

/**
 * Builds the form's record from a community: `faceUrl` and `name` get the names that saving uses,
 * and markup becomes typed text. The columns are new objects in a new array, so editing them
 * leaves the opener's record unchanged. Without `customizedInfos` the column list stays undefined.
 */
function settingsOf(circle?: ExpertCircle): CreateGroupData {
  if (!circle) return { circleName: '', introduce: '', joinSwitch: 1, joinCheckFlag: false };
  const { expertCircleId, faceUrl, name, introduce, joinSwitch, customizedInfos } = circle;
  const { feePerYear, freeQuestionNumber, extraFeePerQuestion, askAgainNumber, askAgainTime, maxPatientNumber } =
    circle;
  return {
    expertCircleId,
    circleFaceUrl: faceUrl,
    circleName: name,
    introduce: markupToTyped(introduce),
    feePerYear,
    freeQuestionNumber,
    extraFeePerQuestion,
    askAgainNumber,
    askAgainTime,
    maxPatientNumber,
    joinSwitch,
    joinCheckFlag: needsReview(circle),
    column: customizedInfos?.map(({ title, description }) => ({
      title: markupToTyped(title),
      description: markupToTyped(description),
    })),
  };
}
