import { inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { OrderState, type OrderType, PaymentResult, outcomes, payableId } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { map } from 'rxjs';
import { OrderServerApis, type StoreOrder } from './order.server';

type UnpaidOrder = Pick<StoreOrder, 'orderId' | 'orderNo' | 'payMoney'>;

/**
 * What can be done with an order that is not paid yet. The user is told how it went; the page then loads again, whatever
 * came of it: a payment that was left may have gone through, and what cannot be cancelled is paid or gone by now. As long as
 * the news of a payment may come, the page looks again by itself.
 *
 *     readonly orderActions = orderActions(OrderType.HealthHouse, this.orders, (order, state) => (order.state = state));
 *
 *     <order-card … (pay)="orderActions.pay(order)" (cancelOrder)="orderActions.cancel(order)" />
 *
 * A list gives a third argument: there, an order that was to be cancelled keeps its place and shows its new state, until the
 * list loads again. The next one would lie under the finger of whoever taps twice. A new order takes `orderAndPay`.
 */
export function orderActions<T extends UnpaidOrder>(
  orderType: OrderType,
  shown: { refresh(): Promise<unknown>; renew(): Promise<unknown> },
  setState?: (order: T, state: OrderState) => void,
) {
  const server = inject(OrderServerApis);
  const paymentService = inject(PaymentService);
  const toastUtils = inject(ToastUtils);
  const sendUnderLoading = underLoading();
  const cancelTexts = { success: '订单已取消', refused: '订单取消失败', onlySets: true };
  whenTold('payment:news', () => shown.refresh());

  /** What has not changed stays where it cannot be loaded again; what may be paid by now is not offered once more. */
  const lookAgain = async (mayHaveChanged: boolean): Promise<void> => {
    if (mayHaveChanged) await shown.renew();
    else void shown.refresh();
  };

  let isActing = false;
  /** One at a time: no order is cancelled while its payment opens. */
  const alone =
    <O>(act: (order: O) => Promise<void>) =>
    async (order: O): Promise<void> => {
      if (isActing) return;
      isActing = true;
      await act(order).finally(() => (isActing = false));
    };

  return {
    pay: alone(async ({ orderId, orderNo, payMoney }: UnpaidOrder) => {
      const request = { orderId: payableId(orderId), orderNo, orderType, orderSum: payMoney };
      await lookAgain((await paymentService.payAndTell(request)) !== PaymentResult.Failure);
    }),
    /** WeChat has the money, and the server still calls the order unpaid. */
    isOnItsWay: ({ orderId }: UnpaidOrder) => paymentService.isOnItsWay({ orderId, orderType }),
    cancel: alone(async (order: T) => {
      let state: OrderState | undefined;
      const earlier = await paymentService.earlierResult({ orderId: order.orderId, orderType });
      if (earlier !== PaymentResult.Failure) void toastUtils.showToast(outcomes[earlier]);
      else if (await sendUnderLoading(() => server.cancelOrder(order.orderId), cancelTexts))
        state = OrderState.Canceled;
      if (!setState) return lookAgain(!!state || earlier !== PaymentResult.Failure);
      // What cannot be cancelled is paid or gone by now.
      const look = () => server.getOrderDetail(order.orderId).pipe(map((detail) => detail?.state));
      state ??= await sendUnderLoading(look, { onlyReads: true, failure: '' });
      if (state !== undefined) setState(order, Number(state));
    }),
  };
}
