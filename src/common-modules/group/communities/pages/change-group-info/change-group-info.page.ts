/*
 * Shows a patient a proposed move between two communities and takes the answer. Paying and
 * refusing share one description of the sale, which is how a refusal can find a payment already
 * made for the same move. After either answer the page closes or loads the move again, and the way
 * of loading depends on whether the old state may still be shown: `refresh` keeps it when loading
 * fails, `renew` does not.
 */
import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType, PaymentResult, outcomes } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import arrowForward from '@icons/arrow-forward.svg';
import { map } from 'rxjs';
import { type ChangeCircleRecord, ChangeCircleState } from '../../membership';
import { MembershipServer } from '../../membership.server';

/** Asks a patient to accept or refuse a move, and to pay the difference. */
@Component({
  selector: 'change-group-info-page',
  imports: [AppSharedModule],
  templateUrl: './change-group-info.page.html',
  styleUrl: './change-group-info.page.css',
})
export class ChangeGroupInfoPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(MembershipServer);
  readonly toastUtils = inject(ToastUtils);
  readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();
  private readonly orderAndPay = orderAndPay();
  private readonly paymentService = inject(PaymentService);

  readonly changeCircleRecordId = this.appNavCtrl.getParams<'group/change-group-info'>()?.changeCircleRecordId ?? '';
  readonly data = loaded(() =>
    this.server.changeCirclePage(this.changeCircleRecordId).pipe(map(({ data }) => data?.info)),
  );
  readonly ChangeCircleState = ChangeCircleState;
  readonly arrowForward = arrowForward;
  /**
   * Passed both to the payment and to the look for an earlier one; the two must agree. Record 701
   * gives "move 701".
   */
  private readonly sale = {
    orderType: OrderType.JoinCommunity,
    // Not the community: its renewal is another purchase.
    thing: `move ${this.changeCircleRecordId}`,
  };

  constructor() {
    // News of a payment can change the state of the move while the page is open.
    whenPublished('payment:news', () => this.data.refresh());
  }

  ionViewWillEnter(): void {
    void this.data.refresh();
  }

  /**
   * Evens out text and number before the comparison; a missing state becomes `NaN` and equals
   * neither enum value.
   */
  stateOf({ changeCircleState }: ChangeCircleRecord): number {
    return Number(changeCircleState);
  }

  /** Both communities, the present one first. */
  circles(move: ChangeCircleRecord) {
    // A fee that is missing, 0 or not a number reads as free; 300 becomes "300元/年".
    const feeText = (yuan?: number | string) => (Number(yuan) ? `${yuan}元/年` : '免费');
    const { beforeCircleName, beforeCircleFaceUrl, afterCircleName, afterCircleFaceUrl } = move;
    return [
      { title: '当前', name: beforeCircleName, faceUrl: beforeCircleFaceUrl, fee: feeText(move.beforeCircleMoney) },
      { title: '转移后', name: afterCircleName, faceUrl: afterCircleFaceUrl, fee: feeText(move.afterCircleMoney) },
    ];
  }

  async reject(): Promise<void> {
    const question = { header: '警告', message: '您是否确定拒绝转群？', okText: '拒绝' };
    if (!(await this.alertUtils.confirm(question))) return;
    // Asked before the refusal is sent, because a move that has been paid for must not be
    // rejected.
    const earlier = await this.paymentService.earlierResult(this.sale);
    // Any result but a failure stops the refusal: the patient reads how the payment stands, and
    // the move is loaded anew.
    if (earlier !== PaymentResult.Failure) {
      void this.toastUtils.showToast(outcomes[earlier]);
      return void this.data.renew();
    }
    const call = () => this.server.rejectChangeCircle(this.changeCircleRecordId);
    const options = { success: '已拒绝', onlySets: true, look: () => this.data.refresh() };
    // The page closes only when the refusal went through.
    if (await this.underLoading(call, options)) this.appNavCtrl.pop();
  }

  /**
   * A missing difference counts as 0, and the order is still placed, since the server carries out
   * the move through it.
   */
  async pay({ afterCircleId = '', diffMoney: money = 0 }: ChangeCircleRecord): Promise<void> {
    const { changeCircleRecordId } = this;
    const order = { expertCircleId: afterCircleId, money, orderFrom: 'app', changeCircleRecordId, balance: 0 } as const;
    // `orderSum` repeats the amount sent in the order, so both come from the same `money`.
    const { outcome } = await this.orderAndPay(() => this.server.createChangeCircleOrderMain(order), {
      ...this.sale,
      orderSum: money,
      free: '加入成功',
      refused: '您已经加入过此智慧社区',
      failure: '加入社区失败',
    });
    // Outcomes other than these three may mean that the move has been made, so the old offer must
    // not stay on the screen if loading fails.
    if (outcome === 'paid') this.appNavCtrl.pop();
    // Nothing has been done with the move, so it stays, even if it cannot be loaded again.
    else if (outcome === 'refused' || outcome === 'unpaid') void this.data.refresh();
    else void this.data.renew();
  }
}
