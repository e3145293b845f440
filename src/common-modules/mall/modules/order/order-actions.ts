import { inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import { underLoading } from '@core/overlays/under-loading';
import { type OrderType, PaymentResult, outcomes, payableId } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OrderServerApis, type StoreOrder } from './order.server';

export type UnpaidOrder = Pick<StoreOrder, 'orderId' | 'orderNo' | 'payMoney'>;

/**
 * What can be done with an order that is not paid yet. The user is told how it went; the page then loads again, whatever
 * came of it: a payment that was left may have gone through, and what cannot be cancelled is paid or gone by now. As long as
 * the news of a payment may come, the page looks again by itself.
 *
 *     readonly orderActions = orderActions(OrderType.Shop, this.orders);
 *
 *     <order-card … (pay)="orderActions.pay(order)" (cancelOrder)="orderActions.cancel(order)" />
 *
 * A new order takes `orderAndPay`.
 */
export function orderActions(orderType: OrderType, shown: { refresh(): Promise<unknown>; renew(): Promise<unknown> }) {
  const server = inject(OrderServerApis);
  const paymentService = inject(PaymentService);
  const toastUtils = inject(ToastUtils);
  const sendUnderLoading = underLoading();
  const cancelTexts = { success: '订单已取消', refused: '订单取消失败' };
  whenTold('payment:news', () => shown.refresh());

  return {
    async pay({ orderId, orderNo, payMoney }: UnpaidOrder): Promise<void> {
      await paymentService.payAndTell({ orderId: payableId(orderId), orderNo, orderType, orderSum: payMoney });
      await shown.renew();
    },
    /** WeChat has the money, and the server still calls the order unpaid. */
    isOnItsWay: ({ orderId }: UnpaidOrder) => paymentService.isOnItsWay({ orderId, orderType }),
    async cancel(order: UnpaidOrder): Promise<void> {
      const earlier = await paymentService.earlierResult({ orderId: order.orderId, orderType });
      if (earlier !== PaymentResult.Failure) void toastUtils.showToast(outcomes[earlier]);
      else if (await sendUnderLoading(() => server.cancelOrder(order.orderId), cancelTexts)) {
        paymentService.closed.next({ ...order, orderType, orderSum: order.payMoney, isPaid: false });
      }
      await shown.renew();
    },
  };
}
