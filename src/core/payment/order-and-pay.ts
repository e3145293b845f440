import { inject } from '@angular/core';
import { type Id, Refusal, RequestFailure } from '@core/http/server-reply';
import { whenShown } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import type { FailureTexts } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, firstValueFrom, map, tap } from 'rxjs';
import { moneyText, toCents } from './money';
import { OpenPayments, type OrderOrThing } from './open-payments';
import { OrderType, PaymentResult, type PlacedOrder, outcomes, payableId } from './payment';
import { PaymentService } from './payment.service';

/** Some servers put the order into the reply's `data`, others beside it. */
export type OrderReply = PlacedOrder & { data?: unknown };

export interface Sale extends FailureTexts {
  orderType: OrderType;
  /** What is sold, among all that is of this type: the id of the community, the article or the commodity. */
  thing: Id;
  /** Yuan. Missing where the order itself says what it costs. */
  orderSum?: number | string;
  /** What the buyer has written or chosen. Without it, one order for the thing is as good as another. */
  content?: unknown;
  /** Shown when there was nothing to pay. */
  free?: string;
  /** Shown when an earlier order was paid, whose content was another. */
  earlier?: string;
}

/** Their buyers see no order before it is paid. An unanswered one has cost nothing, and there is nothing to look at. */
const unseenUntilPaid = [OrderType.JoinCommunity, OrderType.SubmitQuestion, OrderType.Article, OrderType.Reward];

export interface Sold {
  /**
   * `refused`: there is no order. `unpaid`: there is one, which the user may still pay elsewhere, or whose payment is not
   * known yet. `unanswered`: there may be one, and the user has been told to look; where the feature lists its orders, the
   * page leads there. `earlier`: a former payment has gone through after all, and nothing new was ordered; the page keeps
   * what has been written since.
   */
  outcome: 'free' | 'paid' | 'unpaid' | 'refused' | 'unanswered' | 'earlier';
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
 *         thing: expertCircleId,
 *         orderSum: money,
 *         free: '加入成功',
 *         refused: '您已经加入过此智慧社区',
 *         failure: '加入社区失败',
 *       });
 *       if (outcome === 'free' || outcome === 'paid') await this.load();
 *     }
 *
 * One sale at a time: a second tap makes no second order, and is `refused` without a word. While another page covers this
 * one, the outcome waits for the user to come back. As long as nobody knows what has become of a payment for the same
 * thing, nothing is ordered anew, since nobody should pay twice because the news was late.
 */
export function orderAndPay(): (order: () => Observable<OrderReply | null | undefined>, sale: Sale) => Promise<Sold> {
  const paymentService = inject(PaymentService);
  const openPayments = inject(OpenPayments);
  const alertUtils = inject(AlertUtils);
  const toastUtils = inject(ToastUtils);
  const underLoadingOverlay = underLoading();
  const shown = whenShown();
  let selling = false;
  /** Of what was sent last from this page. */
  let lastContent: string | undefined;

  /** How an earlier payment for the same thing has ended after all; nothing where there is something to order. */
  const lateNews = async (thing: OrderOrThing, isSame: boolean, earlier?: string): Promise<Sold | undefined> => {
    const open = openPayments.of(thing);
    const result = open && (await paymentService.earlierResult(open));
    if (!open || result === PaymentResult.Failure) return undefined;
    if (result === PaymentResult.Unclear) {
      void toastUtils.showToast(outcomes[result]);
      return { outcome: 'refused' };
    }
    if (earlier && !isSame) void alertUtils.showAlert({ message: earlier });
    else void toastUtils.showToast(`上次的支付（${moneyText(open.orderSum)}）已经成功，没有重复扣款`);
    return { outcome: isSame ? 'paid' : 'earlier', orderId: open.orderId };
  };

  const sell = async (
    order: () => Observable<OrderReply | null | undefined>,
    { orderType, thing: soldId, orderSum, content: written, free, earlier, ...texts }: Sale,
  ): Promise<Sold> => {
    const thing = String(soldId);
    const content = JSON.stringify(written);
    const news = await lateNews({ orderType, thing }, content === lastContent, earlier);
    if (news) return news;

    lastContent = content;
    // An order that its own server finds free still has to be settled, which the payment does.
    const isFree = !!moneyText(orderSum) && toCents(orderSum) <= 0;
    // A question that costs nothing is asked by now; its reply may name no order.
    const needsNumber = !isFree || orderType !== OrderType.SubmitQuestion;
    const mayBeRepeated = !isFree && orderSum !== undefined && unseenUntilPaid.includes(orderType);
    let isUnanswered = false;
    const placing = () =>
      order().pipe(
        tap({ error: (error: unknown) => (isUnanswered = RequestFailure.of(error).isUnanswered) }),
        map((reply) => orderIn(reply, needsNumber)),
      );
    const placed = await underLoadingOverlay(placing, { ...texts, onlyReads: mayBeRepeated });
    if (!placed) return { outcome: isUnanswered && !mayBeRepeated ? 'unanswered' : 'refused' };
    const { orderId, orderNo, money } = placed;
    if (isFree) {
      if (free) void toastUtils.showToast(free);
      return { outcome: 'free', orderId };
    }
    const toPay = [orderSum, money].find((sum) => moneyText(sum)) ?? '';
    const request = { orderId: payableId(orderId!), orderNo: orderNo!, orderType, orderSum: toPay, thing };
    const isPaid = (await paymentService.payAndTell(request)) === PaymentResult.Success;
    return { outcome: isPaid ? 'paid' : 'unpaid', orderId };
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
