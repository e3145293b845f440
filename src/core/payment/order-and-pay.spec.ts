/*
 * Runs sales through orderAndPay with the real PaymentService and OpenPayments, while the dialog,
 * toasts, questions and loading overlay are replaced. A test gives the server's reply as an
 * observable and what the payment dialog returns, then compares the outcome, the texts shown and
 * the order handed to the dialog. The later tests sell the same thing twice from one page, since
 * the second sale depends on what the first has left behind: a dialog still open, a payment whose
 * end is unclear, or an order request without an answer.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { pageWith } from '@core/navigation/testing/page-life';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { LoadingController } from '@ionic/angular/loading-controller';
import { of, throwError } from 'rxjs';
import { type OrderReply, type Sale, type Sold, orderAndPay } from './order-and-pay';
import { OpenPayments } from './open-payments';
import { OrderState, OrderType, type PaymentRequest, PaymentResult } from './payment';
import { PaymentServerApis } from './payment.server';
import { PaymentService } from './payment.service';

describe('orderAndPay', () => {
  const openDialog = vi.fn();
  const showToast = vi.fn();
  const confirm = vi.fn();
  const overlay = { present: async () => undefined, dismiss: async () => undefined, remove: () => undefined };

  beforeEach(() => {
    // The reset also drops implementations and unused one-time answers, so the usual success of
    // the dialog has to be set again after it.
    vi.resetAllMocks();
    // Only the date is faked. The tests can then move the clock for the age of a payment, while
    // real timers still drive waitFor and the promises.
    vi.useFakeTimers({ toFake: ['Date'] });
    // A payment that one test leaves open would otherwise hold up the sale of the same thing in
    // the next.
    localStorage.clear();
    vi.spyOn(console, 'warn').mockReturnValue();
    openDialog.mockResolvedValue({ paymentResult: PaymentResult.Success });
    TestBed.configureTestingModule({
      providers: [
        { provide: ModalUtils, useValue: { openDialog } },
        { provide: ToastUtils, useValue: { showToast } },
        { provide: AlertUtils, useValue: { confirm } },
        { provide: LoadingController, useValue: { create: async () => overlay } },
      ],
    });
  });

  afterEach(() => vi.useRealTimers());

  const texts = { free: '加入成功', refused: '您已经加入过', failure: '加入失败' };
  const placed = { orderId: '7', orderNo: 'N7' };
  // Three kinds of failure. The first gets the sale's own failure text. The second, with status 0,
  // means that no reply came, so an order may exist. The third carries a message that the user has
  // already read, so no toast may follow.
  const failed = new RequestFailure();
  const lost = new RequestFailure({}, new HttpErrorResponse({ status: 0 }));
  const told = new RequestFailure({ httpCode: 303, msg: '已满员' });

  // The columns are the title, the reply or failure, the sum the page knows, the outcome, the
  // toast and the sum that reaches the payment dialog. An undefined toast means that none is
  // shown, an undefined last column that no dialog opens. The sum of the page goes first: with
  // '0.01' the order's own money is not needed, and without a page sum the 9.5 of the server is
  // paid.
  it.each<
    [string, OrderReply | RequestFailure | null, Sale['orderSum'], string, string | undefined, string | undefined]
  >([
    ['a sum of the page', placed, '0.01', 'paid', '支付成功', '0.01'],
    ['a sum of the server', { data: { ...placed, money: 9.5, code: 0 } }, undefined, 'paid', '支付成功', '9.5'],
    [
      'a free order, which its server has to settle',
      { data: { ...placed, money: 0 } },
      undefined,
      'paid',
      '支付成功',
      '0',
    ],
    ['nothing to pay', placed, '0.00', 'free', '加入成功', undefined],
    ['no order', { msg: '请先申请' }, 20, 'refused', '请先申请', undefined],
    ['no order and no reason', { data: null }, 20, 'refused', '您已经加入过', undefined],
    ['no answer about the order', null, 20, 'refused', '您已经加入过', undefined],
    ['no sum', placed, undefined, 'unpaid', '订单金额还不清楚，暂时无法支付', undefined],
    ['an order beside the data', { ...placed, data: {} }, 20, 'paid', '支付成功', '20'],
    ['a refusal beside an order', { data: { ...placed, code: -1, msg: '已下架' } }, 20, 'refused', '已下架', undefined],
    ['a failure', failed, 20, 'refused', '加入失败', undefined],
    ['silence before the payment', lost, 20, 'refused', '加入失败', undefined],
    [
      'silence where it may be free',
      lost,
      0,
      'unanswered',
      '没有收到答复，可能已经成功，请先查看，以免重复提交',
      undefined,
    ],
    ['a failure that the user has read', told, 20, 'refused', undefined, undefined],
  ])('%s', async (_title, reply, orderSum, outcome, text, paidSum) => {
    // pageWith runs orderAndPay as a field of a page, since it calls inject and may be used only
    // where injection is possible.
    const sell = pageWith(orderAndPay).componentInstance.has;
    const order = () => (reply instanceof RequestFailure ? throwError(() => reply) : of(reply));
    const sold = await sell(order, { orderType: OrderType.JoinCommunity, thing: 501, orderSum, ...texts });
    expect([sold.outcome, showToast.mock.calls.map(([message]) => message)]).toEqual([outcome, text ? [text] : []]);
    // The dialog gets the id '7' as the number 7, the thing 501 as text, and the sum as text even
    // where the server sent the number 9.5.
    const request = { orderId: 7, orderNo: 'N7', orderType: OrderType.JoinCommunity, orderSum: paidSum, thing: '501' };
    expect(openDialog.mock.calls.map(([, inputs]) => inputs)).toEqual(paidSum ? [request] : []);
  });

  // The second id is beyond 9007199254740991, the largest integer a number holds exactly.
  // Converted, it would be rounded and name another order, so it has to stay a text.
  it('pays for an order under its very id, which the servers take as a number where one holds it', async () => {
    const sell = pageWith(orderAndPay).componentInstance.has;
    for (const orderId of ['7', '1798862259338100023']) {
      await sell(() => of({ ...placed, orderId }), { orderType: OrderType.Reward, thing: 501, orderSum: 5 });
    }
    expect(openDialog.mock.calls.map(([, order]) => order.orderId)).toEqual([7, '1798862259338100023']);
  });

  it('takes a free question for asked without an order number, unless the server refuses, and a free membership not', async () => {
    const sell = pageWith(orderAndPay).componentInstance.has;
    const outcomes = [];
    // With a sum of 0 the three sales count as free. The question needs no order number, so its
    // bare reply is enough, but the code -1 still refuses it. The community does need a number,
    // and its reply without one is a refusal.
    for (const [orderType, reply] of [
      [OrderType.SubmitQuestion, { msg: '成功' }],
      [OrderType.SubmitQuestion, { code: -1, msg: '已过期' }],
      [OrderType.JoinCommunity, { msg: '您已经加入过' }],
    ] as const) {
      outcomes.push((await sell(() => of(reply), { orderType, thing: 501, orderSum: 0 })).outcome);
    }
    expect(outcomes).toEqual(['free', 'refused', 'refused']);
  });

  it('makes one order for two taps, also while the user pays', async () => {
    let leave = (_: object) => {};
    // The dialog stays open until leave is called, which keeps the first sale running while the
    // second tap comes.
    openDialog.mockReturnValueOnce(new Promise((resolve) => (leave = resolve)));
    const sell = pageWith(orderAndPay).componentInstance.has;
    const order = vi.fn(() => of(placed));
    const sale = { orderType: OrderType.Reward, thing: 501, orderSum: 5 };
    const first = sell(order, sale);
    await vi.waitFor(() => expect(openDialog).toHaveBeenCalledOnce());
    expect(await sell(order, sale)).toEqual({ outcome: 'refused' });
    leave({ paymentResult: PaymentResult.Failure });
    expect(await first).toEqual({ outcome: 'unpaid', orderId: '7' });
    // The one toast belongs to the first sale, so the second tap was refused without a word.
    expect(showToast.mock.calls).toEqual([['支付失败']]);
    expect(order).toHaveBeenCalledOnce();
  });

  // What has become of the first payment when the same thing is sold again. Without a state the
  // look at the order fails. The minutes pass between the two sales, isCharged means that WeChat
  // has confirmed the money, isUnpaid is the buyer's answer to the question, and content is what
  // the second sale sends in place of the empty text of the first.
  interface Earlier {
    state?: OrderState;
    /** By the time at which the buyer has answered. */
    becomes?: OrderState;
    isCharged?: boolean;
    minutes?: number;
    isUnpaid?: boolean;
    content?: string;
  }

  // The last two columns are the result of the second sale and the number of orders made in both.
  // A count of 1 with the id 7 means that the former order was found paid; a count of 2 comes with
  // the new id 8. With WeChat's word for the money, 9 minutes still block a new order even if the
  // buyer says it is unpaid, and 11 minutes no longer do.
  it.each<[string, Earlier, Sold, number]>([
    ['was paid all the same', { state: OrderState.Paid }, { outcome: 'paid', orderId: 7 }, 1],
    ['was paid with its former content', { state: 2, content: '改' }, { outcome: 'earlier', orderId: 7 }, 1],
    ['gives no answer', { isUnpaid: true }, { outcome: 'refused' }, 1],
    ['is not paid, and the buyer would rather wait', { state: OrderState.NotPaid }, { outcome: 'refused' }, 1],
    ['is not paid, as the buyer says, too', { state: 1, isUnpaid: true }, { outcome: 'paid', orderId: 8 }, 2],
    ['comes while the buyer thinks', { state: 1, becomes: 2, isUnpaid: true }, { outcome: 'paid', orderId: 7 }, 1],
    ['is on its way', { state: 1, isCharged: true, minutes: 9, isUnpaid: true }, { outcome: 'refused' }, 1],
    ['got lost', { state: 1, isCharged: true, minutes: 11, isUnpaid: true }, { outcome: 'paid', orderId: 8 }, 2],
  ])('orders nothing anew before it is known that the earlier payment %s', async (_, earlier, sold, orders) => {
    const { becomes, isCharged = false, minutes = 0, isUnpaid = false, content = '' } = earlier;
    let { state } = earlier;
    const look = () => (state === undefined ? throwError(() => failed) : of({ orderState: state }));
    TestBed.inject(PaymentServerApis).requestOrderState = look;
    // The state changes while the question is open, so the order has to be looked at again after
    // the answer. Otherwise a payment that arrives meanwhile would be followed by a second order.
    confirm.mockImplementation(async () => {
      state = becomes ?? state;
      return isUnpaid;
    });
    // This holds for the first sale alone: it notes the payment as open and ends unclear. A second
    // dialog falls back to the success set in beforeEach.
    openDialog.mockImplementationOnce(async (_page, order: PaymentRequest) => {
      TestBed.inject(OpenPayments).begin(order);
      if (isCharged) TestBed.inject(OpenPayments).answer(order, true);
      return { paymentResult: PaymentResult.Unclear };
    });
    const sell = pageWith(orderAndPay).componentInstance.has;
    let orderId = 6;
    const order = vi.fn(() => of({ orderId: ++orderId, orderNo: 'N' }));
    const sale = { orderType: OrderType.Reward, thing: 501, orderSum: 5 };
    // An unclear result counts as unpaid, and the payment stays among the open ones for the next
    // sale to find.
    expect((await sell(order, { ...sale, content: '' })).outcome).toBe('unpaid');
    vi.setSystemTime(Date.now() + minutes * 60_000);
    expect([await sell(order, { ...sale, content }), order.mock.calls.length]).toEqual([sold, orders]);
  });

  it('asks before it orders again where no answer has come, whatever was paid in a list meanwhile', async () => {
    const sell = pageWith(orderAndPay).componentInstance.has;
    const order = vi.fn(() => of<OrderReply>({ orderId: 8, orderNo: 'N8', money: 299 }));
    // The first request gets no reply. The sale names no sum, so it is not taken for free or for
    // repeatable, and the outcome is unanswered.
    order.mockReturnValueOnce(throwError(() => lost));
    const sale = { orderType: OrderType.HealthHouse, thing: 8101, content: '李秀兰' };
    expect(await sell(order, sale)).toEqual({ outcome: 'unanswered' });
    const other = { orderId: 7, orderNo: 'N7', orderType: OrderType.Shop, orderSum: 299 };
    // Paying another order, with no tie to the thing 8101, must not clear the doubt about the lost
    // one.
    await TestBed.inject(PaymentService).payAndTell(other);
    // The buyer first declines, which leaves the count of order requests at 1, and then agrees,
    // which lets the second request through.
    confirm.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
    expect([await sell(order, sale), order.mock.calls.length]).toEqual([{ outcome: 'refused' }, 1]);
    expect(await sell(order, sale)).toEqual({ outcome: 'paid', orderId: 8 });
  });
});
