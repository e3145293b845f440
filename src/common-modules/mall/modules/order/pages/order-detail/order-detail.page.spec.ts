/*
 * Runs the detail page of an unpaid order with a scripted series of loads and a replaced payment
 * service. The cases concern what remains on the screen when the load that follows an action
 * fails, whether a cancellation without an answer can be repeated, and what happens when the time
 * to pay is over.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { PaymentResult } from '@core/payment/payment';
import { PaymentService } from '@core/payment/payment.service';
import { setStage } from '@core/testing/stage';
import { dateText } from '@shared/dates/date-text';
import { throwError } from 'rxjs';
import { OrderDetailPage } from './order-detail.page';

describe('an order that is not paid', () => {
  // Each request for the detail takes the next entry of `loads`; an undefined entry, or none left,
  // answers with the unpaid order. So `[undefined, lost]` loads once and then fails.
  const open = async (
    minutesAgo: number,
    loads: unknown[],
    { payment = PaymentResult.Failure, cancelling = { code: 0 } as unknown } = {},
  ) => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // Counted back from the real clock: one minute ago leaves time to pay, sixteen minutes ago is
    // past the quarter of an hour.
    const createTime = dateText(Date.now() - minutesAgo * 60_000, 'yyyy-MM-dd HH:mm:ss');
    const detail = { orderId: 7, orderNo: 'A7', state: 1, createTime, payMoney: 9 };
    const paymentService = {
      payAndTell: async () => payment,
      earlierResult: async () => PaymentResult.Failure,
      isOnItsWay: () => false,
    };
    const stage = setStage(OrderDetailPage, {
      params: { orderId: 7 },
      replies: {
        'storeOrder/detail': () => loads.shift() ?? { code: 0, detail },
        'storeOrder/cancelOrder': cancelling,
      },
      confirms: false,
      providers: [{ provide: PaymentService, useValue: paymentService }],
    });
    await stage.enter();
    return stage;
  };
  const lost = throwError(() => new RequestFailure());

  // The last column says whether the order may stay on the screen. It may after a failed payment
  // or a refused cancellation; after a payment that succeeded or is unclear, or a cancellation,
  // the old content would mislead.
  it.each<[string, string, object, boolean]>([
    ['was not paid', '去支付', {}, true],
    ['could not be cancelled', '取消订单', { cancelling: { code: -1 } }, true],
    ['is paid', '去支付', { payment: PaymentResult.Success }, false],
    ['may be paid', '去支付', { payment: PaymentResult.Unclear }, false],
    ['is cancelled', '取消订单', {}, false],
  ])(
    'that %s stays only if nothing has changed, where it cannot be loaded again',
    async (_title, tap, answers, stays) => {
      const stage = await open(1, [undefined, lost], answers);
      await stage.tap(tap);
      // One load on entry and one after the action, which is the lost one.
      expect(stage.sent('storeOrder/detail')).toHaveLength(2);
      // The sum and the pay button must stay or vanish together.
      expect([stage.text.includes('需支付 ¥9'), stage.text.includes('去支付')]).toEqual([stays, stays]);
    },
  );

  it('is cancelled by a second tap, without a question, where the first had no answer', async () => {
    const unanswered = new RequestFailure({}, new HttpErrorResponse({ status: 0 }));
    // The first load succeeds, and the ones after both taps are lost, so the page never learns
    // what became of the order.
    const stage = await open(1, [undefined, lost, lost], { cancelling: throwError(() => unanswered) });
    await stage.tap('取消订单');
    await stage.tap('取消订单');
    expect(stage.sent('storeOrder/cancelOrder')).toHaveLength(2);
  });

  it('shows when its time is up, and is looked at once more', async () => {
    const stage = await open(16, [undefined, lost]);
    // The deadline asks for its refresh through a timer, so the second request may come only after
    // the entry has finished.
    await vi.waitFor(() => expect(stage.sent('storeOrder/detail')).toHaveLength(2));
    await stage.settle();
    // The sum is still there although the second load failed.
    expect(stage.text).toMatch(/已超过付款时间.*需支付 ¥9/);
  });
});
