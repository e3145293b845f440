import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import { type OrderType, payableId } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { OrderServerApis, type StoreOrder } from './order.server';

/**
 * What can be done with an order that is not paid yet. The user is told how it went; the page then loads again, whatever
 * came of it: a payment that was left may have gone through, and what cannot be cancelled is paid or gone by now.
 *
 *     readonly orderActions = orderActions(OrderType.Shop, () => this.orders.renew());
 *
 *     <order-card … (pay)="orderActions.pay(order)" (cancelOrder)="orderActions.cancel(order.orderId)" />
 *
 * A new order takes `orderAndPay`.
 */
export function orderActions(orderType: OrderType, renew: () => Promise<unknown>) {
  const server = inject(OrderServerApis);
  const paymentService = inject(PaymentService);
  const sendUnderLoading = underLoading();
  const cancelTexts = { success: '订单已取消', refused: '订单取消失败' };

  return {
    async pay({ orderId, orderNo, payMoney }: Pick<StoreOrder, 'orderId' | 'orderNo' | 'payMoney'>): Promise<void> {
      await paymentService.payAndTell({ orderId: payableId(orderId), orderNo, orderType, orderSum: payMoney });
      await renew();
    },
    async cancel(orderId: Id): Promise<void> {
      await sendUnderLoading(() => server.cancelOrder(orderId), cancelTexts);
      await renew();
    },
  };
}
