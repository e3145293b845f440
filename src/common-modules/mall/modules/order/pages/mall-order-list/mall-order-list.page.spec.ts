/*
 * Runs the mall order list against prepared replies and taps the cancel button of the first of two
 * unpaid orders. Whatever the server answers, the order must stay where it is and show its new
 * state without the list being fetched again.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { readText, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { MallOrderListPage } from './mall-order-list.page';

/**
 * Text and number of the state come separately, as the page reads both.
 */
const unpaid = (orderId: number) => ({
  orderId,
  orderNo: `A${orderId}`,
  state: '待付款',
  stateIntValue: 1,
  payMoney: 9,
});

it.each<[string, unknown, string, string]>([
  ['it is cancelled', { code: 0 }, '已取消', '订单已取消'],
  ['it has been paid meanwhile', { code: -1, msg: '订单状态已变化' }, '待发货', '订单状态已变化'],
  [
    'nobody knows',
    throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))),
    '待发货',
    '没有收到答复',
  ],
])('an order that is to be cancelled keeps its place, with its new state: %s', async (_case, answer, state, told) => {
  // Keeps warnings out of the test output.
  vi.spyOn(console, 'warn').mockReturnValue();
  const stage = setStage(MallOrderListPage, {
    replies: {
      'storeOrder/getOrderList': { code: 0, list: [unpaid(1), unpaid(2)] },
      'storeOrder/cancelOrder': answer,
      'storeOrder/detail': { code: 0, detail: { state: '2' } },
    },
  });
  await stage.enter();
  await stage.tap('取消订单');
  expect(stage.sent('storeOrder/cancelOrder')).toEqual([{ orderId: 1 }]);
  // The single request is the one made on entry; a second would mean that the list was reloaded.
  expect(stage.sent('storeOrder/getOrderList')).toHaveLength(1);
  expect(stage.told).toEqual([expect.stringContaining(told)]);
  const [first, second] = [...stage.element.querySelectorAll('order-card')].map(readText);
  // The detail reply says state '2', which is why the two cases without a successful cancellation
  // expect 待发货.
  expect(first).toMatch(new RegExp(`A1 ?${state}`));
  expect(first).not.toContain('取消订单');
  // The neighbouring order must be untouched and still offer its button.
  expect(second).toMatch(/A2 ?待付款.*取消订单/);
});
