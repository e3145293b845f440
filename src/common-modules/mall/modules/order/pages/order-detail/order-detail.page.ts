/*
 * Loads one order, shows its facts and sums, and lets it be paid or cancelled while it is unpaid.
 * Each loaded answer passes through `countDown`, which starts or stops the deadline; when the time
 * is up the deadline refreshes the order, and that answer passes through `countDown` again. The
 * circle ends there because the deadline does not report the same time twice.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { toCents } from '@core/payment/money';
import { OrderState, OrderType } from '@core/payment/payment';
import time from '@icons/time-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { examCategories, examCount } from '../../exam-texts';
import { orderActions } from '../../order-actions';
import { stateText } from '../../order-states';
import { OrderServerApis, type StoreOrderDetail } from '../../order.server';
import { PaymentDeadline } from '../../payment-deadline';

export interface OrderDetailParams {
  orderId: Id;
  /** How many pages the way back closes: the checkout goes with its order. */
  backStep?: number;
  orderType?: OrderType;
}

/** An order of the mall or the health house, which can be paid or cancelled here for a quarter of an hour. */
@Component({
  selector: 'order-detail-page',
  imports: [AppSharedModule],
  templateUrl: './order-detail.page.html',
  styleUrl: './order-detail.page.css',
})
export class OrderDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(OrderServerApis);
  readonly icon = time;
  /**
   * A template reaches only members of its class, not imports.
   */
  readonly examCount = examCount;

  /**
   * The page cannot be opened without params: `orderActions` below reads them while the page is
   * being constructed.
   */
  private readonly params = this.appNavCtrl.getParams<'mall/order/order-detail'>()!;
  readonly order = loaded(() =>
    this.server.getOrderDetail(this.params.orderId).pipe(tap((order) => this.countDown(order))),
  );
  readonly orderActions = orderActions(this.params.orderType || OrderType.HealthHouse, this.order);
  /** Another load within the present one would throw its answer away. */
  readonly deadline = new PaymentDeadline(() => setTimeout(() => void this.order.refresh()));

  constructor() {
    // A missing or zero `backStep` closes just this page.
    wayBack(() => this.appNavCtrl.backPages(this.params.backStep || 1));
    // A timer left running would go on ticking and could load the order for a page that is gone.
    inject(DestroyRef).onDestroy(() => this.deadline.stop());
  }

  ionViewWillEnter(): void {
    void this.order.refresh();
  }

  isUnpaid({ state }: StoreOrderDetail): boolean {
    return Number(state) === OrderState.NotPaid;
  }

  /** It is paid, and the server still calls it unpaid. */
  isOnItsWay(order: StoreOrderDetail): boolean {
    return this.isUnpaid(order) && this.orderActions.isOnItsWay(order);
  }

  /**
   * While a payment awaits confirmation the server's state still says unpaid, so the text for it
   * takes precedence.
   */
  factsOf(order: StoreOrderDetail): Facts {
    const state = this.isOnItsWay(order) ? '付款确认中' : stateText(order.state, this.hasExaminations(order));
    return [
      ['订单状态：', state],
      ['订单编号：', order.orderNo],
      ['下单时间：', order.createTime],
    ];
  }

  /**
   * A condition that fails leaves false or an empty value in place of its row: without a voucher
   * worth more than nothing there is no 抵用券 row. The order sum and the remark have their rows
   * regardless.
   */
  sumsOf({ totalMoney, voucherValue, invitationCode, orderRemark }: StoreOrderDetail): Facts {
    return [
      ['订单金额：', `¥${totalMoney ?? ''}`],
      toCents(voucherValue) > 0 && ['抵用券', `-¥${voucherValue}`],
      invitationCode && ['邀请码', invitationCode],
      ['订单备注：', orderRemark],
    ];
  }

  hasExaminations(order: StoreOrderDetail): boolean {
    return !!examCategories(order).length;
  }

  routerDetail(order: StoreOrderDetail): void {
    const packageItems = examCategories(order);
    void this.appNavCtrl.push('mall/medical-exam-package/package-item', { packageItems });
  }

  /**
   * An empty answer, or an order in any other state, stops the clock, so paying or cancelling ends
   * the countdown with the next load.
   */
  private countDown(order?: StoreOrderDetail): void {
    if (order && this.isUnpaid(order)) this.deadline.watch(order.createTime);
    else this.deadline.stop();
  }
}
