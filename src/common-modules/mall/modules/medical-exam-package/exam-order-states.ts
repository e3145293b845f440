import { OrderState } from '@core/payment/payment';
import type { ShownState } from '@theme/state-look';

/** What the states of an order mean for an examination. The others have no words. */
export const stateDictionary: Partial<Record<OrderState, ShownState>> = {
  [OrderState.NotPaid]: { text: '未付款', look: 'waiting' },
  [OrderState.Paid]: { text: '已付款', look: 'good' },
  [OrderState.Delivered]: { text: '预约成功', look: 'good' },
  [OrderState.Invalid]: { text: '无效订单', look: 'over' },
  [OrderState.Canceled]: { text: '已取消', look: 'over' },
  [OrderState.Finished]: { text: '已完成', look: 'good' },
  [OrderState.Refunded]: { text: '已完成', look: 'good' },
};
