import { Injectable, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { Changes } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { userChanges, userLeaves } from '@core/login/session';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { whileLoading } from '@core/overlays/under-loading';
import { filter, lastValueFrom, of, take, takeUntil } from 'rxjs';
import { moneyText } from './money';
import { type OpenPayment, OpenPayments, type OrderOrThing } from './open-payments';
import { type PaymentRequest, PaymentResult, isPaid, isSettled, outcomes } from './payment';
import { PaymentSelectPage } from './payment-select.page';
import { PaymentServerApis } from './payment.server';

const NO_SUM = '订单金额还不清楚，暂时无法支付';
/** How long WeChat's word that it has the money counts for more than an order that is not paid yet. */
const NEWS_TIME = 10 * 60_000;
/** How it is looked for, after a payment whose outcome is not known: for two minutes. */
const newsLooks = { count: 24, delay: 5000 };

/**
 * The one way to have an order paid. A payment of which nobody knows how it ended stays open, over a restart of the app,
 * too: its order is looked at before it is paid again or cancelled, and before another one is made for the same thing.
 */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly whileLoading = whileLoading();
  private readonly events = inject(AppEvents);
  private readonly changes = inject(Changes);
  private readonly server = inject(PaymentServerApis);
  private readonly openPayments = inject(OpenPayments);
  /** How the payments that are open will end, by order. */
  private readonly payments = new Map<string, Promise<PaymentResult>>();

  private readonly userChanges = userChanges();
  /** Grows when the user leaves: the payments that are open are no longer known then. */
  private visit = 0;

  constructor() {
    // The dialogs of the one who has left never tell how they ended.
    this.userChanges.subscribe(() => this.payments.clear());
    userLeaves().subscribe(() => this.visit++);
  }

  /**
   * Lets the user pay. The call itself never fails. A second tap gets the result of the payment that the first one opened,
   * or it would report a failure while the user is still paying.
   */
  openPaymentSelectPage(request: PaymentRequest): Promise<PaymentResult> {
    const order = `${request.orderType}-${request.orderId}`;
    const payment = this.payments.get(order) ?? this.pay(request).finally(() => this.payments.delete(order));
    this.payments.set(order, payment);
    return payment;
  }

  /** The same for an order that stands in a list, with a word on how it ended. A new order takes `orderAndPay`. */
  async payAndTell(request: PaymentRequest): Promise<PaymentResult> {
    const { visit } = this;
    const result = await this.openPaymentSelectPage(request);
    if (visit === this.visit) void this.toastUtils.showToast(moneyText(request.orderSum) ? outcomes[result] : NO_SUM);
    return result;
  }

  /**
   * How an earlier payment has ended, of this order or of any other for the same thing. Only after a `Failure`, which is
   * also the answer where there was none, the order may be paid or cancelled, or another one made.
   */
  async earlierResult(order: OrderOrThing): Promise<PaymentResult> {
    const open = this.openPayments.of(order);
    if (!open) return PaymentResult.Failure;
    const isCharged = open.isCharged && Date.now() - open.since < NEWS_TIME;
    const isOnItsWay = isCharged || this.openPayments.unanswered.has(open);
    let result = await this.isSettled(open);
    if (result === PaymentResult.Failure) {
      if (isOnItsWay || !(await this.isSurelyUnpaid(open))) return PaymentResult.Unclear;
      // The news may have come while the question stood there.
      result = await this.isSettled(open);
    }
    if (result !== PaymentResult.Unclear) this.openPayments.forget(open);
    return result;
  }

  /** WeChat has the money, and the platform has not heard of it yet. */
  isOnItsWay(order: OrderOrThing): boolean {
    return !!this.openPayments.of(order)?.isCharged;
  }

  private async pay(request: PaymentRequest): Promise<PaymentResult> {
    const { orderId, orderNo, orderType, orderSum } = request;
    const thing = request.thing ?? this.openPayments.of(request)?.thing;
    const order = { orderId, orderNo, orderType, orderSum: String(orderSum), thing };
    let result = await this.earlierResult(order);
    if (result === PaymentResult.Failure && moneyText(orderSum)) {
      try {
        const closing = await this.modalUtils.openDialog<{ paymentResult: PaymentResult }>(PaymentSelectPage, order);
        result = closing?.paymentResult ?? (await this.lookAt(order));
      } catch (error) {
        console.error('PaymentService.openPaymentSelectPage', error);
      }
    }
    if (result === PaymentResult.Unclear) this.awaitNews(order);
    // The pages below would still offer to pay it.
    if (result !== PaymentResult.Failure) this.changes.make(() => of(result)).subscribe();
    return result;
  }

  /** The pages that show orders load again when it comes. */
  private awaitNews({ orderId, orderType }: PaymentRequest): void {
    const looks = this.server.observeOrderState(orderId, orderType, newsLooks).pipe(takeUntil(this.userChanges));
    looks.pipe(filter(({ orderState }) => isSettled(orderState))).subscribe({
      next: () => this.events.publish('payment:news'),
      error: (error) => console.warn('PaymentService.awaitNews', error),
    });
  }

  /** A dialog that goes with its page says nothing, as when a notification leads back from WeChat. */
  private async lookAt(order: PaymentRequest): Promise<PaymentResult> {
    const looks = this.server.observeOrderState(order.orderId, order.orderType).pipe(take(3));
    const { orderState } = await lastValueFrom(looks);
    if (!isPaid(orderState)) return this.openPayments.of(order) ? PaymentResult.Unclear : PaymentResult.Failure;
    this.openPayments.forget(order);
    return PaymentResult.Success;
  }

  private async isSettled({ orderId, orderType }: OpenPayment): Promise<PaymentResult> {
    try {
      const { orderState } = await this.whileLoading(this.server.requestOrderState(orderId, orderType));
      return isSettled(orderState) ? PaymentResult.Success : PaymentResult.Failure;
    } catch (error) {
      console.warn('PaymentService.earlierResult', error);
      return RequestFailure.of(error).isRefused ? PaymentResult.Failure : PaymentResult.Unclear;
    }
  }

  private isSurelyUnpaid({ orderSum }: OpenPayment): Promise<boolean> {
    return this.alertUtils.confirm({
      message: `上次的支付（${moneyText(orderSum)}）还没有确认。请先查看微信账单，确实没有付款时再继续。`,
      cancelText: '稍后再看',
      okText: '没有付款，继续',
    });
  }
}
