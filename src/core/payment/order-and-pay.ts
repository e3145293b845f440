import { inject } from '@angular/core';
import { type Id, Refusal, RequestFailure } from '@core/http/server-reply';
import { whenShown } from '@core/navigation/until-closed';
import type { FailureTexts } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, firstValueFrom, map, tap } from 'rxjs';
import { moneyText, toCents } from './money';
import { OrderType, type PaymentRequest, PaymentResult, type PlacedOrder, payableId } from './payment';
import { PaymentServerApis, isSettled } from './payment.server';
import { PaymentService } from './payment.service';

/** Some servers put the order into the reply's `data`, others beside it. */
export type OrderReply = PlacedOrder & { data?: unknown };

export interface Sale extends FailureTexts {
  orderType: OrderType;
  /** Yuan. Missing where the order itself says what it costs. */
  orderSum?: number | string;
  /** Shown when there was nothing to pay. */
  free?: string;
}

/** Their buyers see no order before it is paid. An unanswered one has cost nothing, and there is nothing to look at. */
const unseenUntilPaid = [OrderType.JoinCommunity, OrderType.SubmitQuestion, OrderType.Article, OrderType.Reward];

export interface Sold {
  /**
   * `refused`: there is no order. `unpaid`: there is one, which the user may still pay elsewhere. `unanswered`: there may be
   * one, and the user has been told to look; where the feature lists its orders, the page leads there.
   */
  outcome: 'free' | 'paid' | 'unpaid' | 'refused' | 'unanswered';
  orderId?: Id;
}

/**
 * Sells something: has the feature's server make the order, has the user pay it, and tells how it went. The page does
 * what follows:
 *
 *     private readonly orderAndPay = orderAndPay();
 *
 *     async renew({ expertCircleId, feePerYear: money }: ExpertCircle) {
 *       const { outcome } = await this.orderAndPay(() => this.server.createOrder({ expertCircleId, money }), {
 *         orderType: OrderType.JoinCommunity,
 *         orderSum: money,
 *         free: '加入成功',
 *         refused: '您已经加入过此智慧社区',
 *         failure: '加入社区失败',
 *       });
 *       if (outcome === 'free' || outcome === 'paid') await this.load();
 *     }
 *
 * One sale at a time: a second tap makes no second order, and is `refused` without a word. While another page covers this
 * one, the outcome waits for the user to come back. Where a payment has not succeeded, the next tap looks at its order
 * before it makes another, since nobody should pay twice because the news was late.
 */
export function orderAndPay(): (order: () => Observable<OrderReply | null | undefined>, sale: Sale) => Promise<Sold> {
  const paymentService = inject(PaymentService);
  const paymentServer = inject(PaymentServerApis);
  const toastUtils = inject(ToastUtils);
  const underLoadingOverlay = underLoading();
  const shown = whenShown();
  let selling = false;
  /** The last order, as long as its payment has not succeeded for all that is known here. */
  let unpaid: PaymentRequest | undefined;

  /** How the last sale has ended after all; nothing where there is something to pay. */
  const lateNews = async ({ orderId, orderType, orderSum }: PaymentRequest): Promise<Sold | undefined> => {
    const look = () => paymentServer.requestOrderState(orderId, orderType).pipe(map(isSettled));
    const texts = { failure: '上次支付的结果还无法确认，请稍后再试' };
    const isPaid = await underLoadingOverlay(look, { ...texts, onlyReads: true });
    if (isPaid === undefined) return { outcome: 'refused' };
    unpaid = undefined;
    if (!isPaid) return undefined;
    void toastUtils.showToast(`上次的支付（${moneyText(orderSum)}）已经成功，没有重复扣款`);
    return { outcome: 'paid', orderId };
  };

  const sell = async (
    order: () => Observable<OrderReply | null | undefined>,
    { orderType, orderSum, free, ...texts }: Sale,
  ): Promise<Sold> => {
    const news = unpaid && (await lateNews(unpaid));
    if (news) return news;
    // An order that its own server finds free still has to be settled, which the payment does.
    const isFree = orderSum !== undefined && toCents(orderSum) <= 0;
    // A question that costs nothing is asked by now; its reply may name no order.
    const needsNumber = !isFree || orderType !== OrderType.SubmitQuestion;
    const mayBeRepeated = !isFree && orderSum !== undefined && unseenUntilPaid.includes(orderType);
    let isUnanswered = false;
    const placing = () =>
      order().pipe(
        tap({ error: (error: unknown) => (isUnanswered = RequestFailure.of(error).isUnanswered) }),
        map((reply) => orderIn(reply, needsNumber)),
      );
    const placed = await underLoadingOverlay(placing, { ...texts, onlyReads: mayBeRepeated || undefined });
    if (!placed) return { outcome: isUnanswered && !mayBeRepeated ? 'unanswered' : 'refused' };
    const { orderId, orderNo, money = 0 } = placed;
    if (isFree) {
      if (free) void toastUtils.showToast(free);
      return { outcome: 'free', orderId };
    }
    const request = { orderId: payableId(orderId!), orderNo: orderNo!, orderType, orderSum: orderSum ?? money };
    const result = await paymentService.payAndTell(request);
    if (result === PaymentResult.Success) return { outcome: 'paid', orderId };
    unpaid = request;
    return { outcome: 'unpaid', orderId };
  };

  return async (order, sale) => {
    if (selling) return { outcome: 'refused' };
    selling = true;
    const sold = shown(sell(order, sale));
    return firstValueFrom<Sold, Sold>(sold, { defaultValue: { outcome: 'refused' } }).finally(() => (selling = false));
  };
}

function orderIn(reply: OrderReply | null | undefined, needsNumber: boolean): PlacedOrder {
  const data = reply?.data as PlacedOrder | null | undefined;
  const order = [data, reply].find((part) => part?.orderId) ?? data ?? reply ?? {};
  const { orderId, orderNo, code, msg } = order;
  const isMissing = needsNumber && (!orderId || !orderNo);
  if (isMissing || Number(code) < 0) throw new Refusal({ msg: msg ?? undefined });
  return order;
}
