import { OrderState, type OrderType, type PlacedOrder } from '../../src/core/payment/payment';
import type { Call } from '../framework/operation';
import { createOrder } from '../payments';

/** Orders something for yuan, and hands it over once it is paid: at once where it costs nothing. */
export function sell(call: Call, type: OrderType, subject: string, yuan: number, onPaid: () => void): PlacedOrder {
  const order = createOrder(call, { type, subject, sum: Math.round(yuan * 100), onPaid });
  if (!order.sum) {
    order.state = OrderState.Paid;
    onPaid();
  }
  return { orderId: order.id, orderNo: order.no };
}
