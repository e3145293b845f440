import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { Observable } from 'rxjs';
import { toCents } from './money';
import { type OrderType, PaymentResult } from './payment';
import { PaymentService } from './payment.service';

/** An order as a selling server has just made it. Without an id and a number there is none. */
export interface PlacedOrder {
  orderId?: Id;
  orderNo?: string;
  /** Yuan, where the server does the reckoning. */
  money?: number | string;
  /** Below 0: refused. */
  code?: number;
  /** Why there is no order. */
  msg?: string;
}

/** Some servers put the order into the reply's `data`, others beside it. */
export type OrderReply = PlacedOrder & { data?: PlacedOrder | null };

export interface Sale {
  orderType: OrderType;
  /** Yuan. Missing where the order itself says what it costs. */
  orderSum?: number | string;
  /** Shown when there was nothing to pay. */
  free?: string;
  /** Shown when the server made no order and did not say why. */
  refused?: string;
  /** Shown when the request for the order failed without a reason. */
  failure?: string;
}

export interface Sold {
  /** `refused`: there is no order. `unpaid`: there is one, which the user may still pay elsewhere. */
  outcome: 'free' | 'paid' | 'unpaid' | 'refused';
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
 * One sale at a time: a second tap makes no second order, and is `refused` without a word.
 */
export function orderAndPay(): (order: () => Observable<OrderReply>, sale: Sale) => Promise<Sold> {
  const paymentService = inject(PaymentService);
  const toastUtils = inject(ToastUtils);
  const ordering = underLoading();
  let selling = false;

  const sell = async (order: () => Observable<OrderReply>, sale: Sale): Promise<Sold> => {
    const reply = await ordering(order, { failure: sale.failure });
    if (!reply) return { outcome: 'refused' };
    const { orderId, orderNo, money, code = 0, msg } = reply.data ?? reply;
    if (!orderId || !orderNo || code < 0) {
      const text = msg || sale.refused;
      if (text) void toastUtils.showToast(text);
      return { outcome: 'refused' };
    }
    const { orderType, orderSum } = sale;
    // An order that its own server finds free still has to be settled, which the payment does.
    if (orderSum !== undefined && toCents(orderSum) <= 0) {
      if (sale.free) void toastUtils.showToast(sale.free);
      return { outcome: 'free', orderId };
    }
    const request = { orderId: Number(orderId), orderNo, orderType, orderSum: orderSum ?? money ?? 0 };
    const result = await paymentService.payAndTell(request);
    return { outcome: result === PaymentResult.Success ? 'paid' : 'unpaid', orderId };
  };

  return async (order, sale) => {
    if (selling) return { outcome: 'refused' };
    selling = true;
    return sell(order, sale).finally(() => (selling = false));
  };
}
