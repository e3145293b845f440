import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import type { OrderType } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { OrderServerApis, type StoreOrder } from './order.server';

/**
 * What can be done with an order that is not paid yet. The user is told how it went; the page then loads again, whatever
 * came of it, since a payment that was left may have gone through:
 *
 *     readonly orderActions = orderActions();
 *
 *     async pay(order: StoreOrder) {
 *       await this.orderActions.pay(order, OrderType.HealthHouse);
 *       await this.orders.renew();
 *     }
 *
 * A new order takes `orderAndPay`.
 */
export function orderActions() {
  const server = inject(OrderServerApis);
  const paymentService = inject(PaymentService);
  const sendUnderLoading = underLoading();
  const cancelTexts = { success: '订单已取消', refused: '订单取消失败' };

  return {
    pay({ orderId, orderNo, payMoney }: Pick<StoreOrder, 'orderId' | 'orderNo' | 'payMoney'>, orderType: OrderType) {
      return paymentService.payAndTell({ orderId: Number(orderId), orderNo, orderType, orderSum: payMoney });
    },
    cancel: (orderId: Id) => sendUnderLoading(() => server.cancelOrder(orderId), cancelTexts),
  };
}
