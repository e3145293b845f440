import { OrderState } from '@core/payment/payment';
import type { OrderMark } from '../order/components/order-card.component';

/** What the states of an order mean for an examination. The others have no words, and only what is done stands out. */
export const stateDictionary: Partial<Record<OrderState, OrderMark>> = {
  [OrderState.NotPaid]: { text: '未付款' },
  [OrderState.Paid]: { text: '已付款' },
  [OrderState.Delivered]: { text: '预约成功' },
  [OrderState.Invalid]: { text: '无效订单' },
  [OrderState.Canceled]: { text: '已取消' },
  [OrderState.Finished]: { text: '已完成', look: 'good' },
  [OrderState.Refunded]: { text: '已完成', look: 'good' },
};
