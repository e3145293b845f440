import { OrderState } from '@core/payment/payment';
import type { ShownState } from '@theme/state-look';

/** What a state means to the buyer. */
export const shownOrderStates: Record<OrderState, ShownState> = {
  [OrderState.NotFound]: { text: '不存在', look: 'over' },
  [OrderState.NotPaid]: { text: '待付款', look: 'waiting' },
  [OrderState.Paid]: { text: '待发货', look: 'good' },
  [OrderState.Delivered]: { text: '待收货', look: 'good' },
  [OrderState.Received]: { text: '已收货', look: 'good' },
  [OrderState.Invalid]: { text: '已失效', look: 'over' },
  [OrderState.Canceled]: { text: '已取消', look: 'over' },
  [OrderState.Finished]: { text: '已完成', look: 'good' },
  [OrderState.Refunded]: { text: '已退款', look: 'over' },
};

/** The same in a word. An examination that is paid is not sent, but booked. */
export const stateText = (state: OrderState, isExamination: boolean): string | undefined =>
  isExamination && state === OrderState.Paid ? '已预约' : shownOrderStates[state]?.text;
