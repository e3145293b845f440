/*
 * Opens PaymentSelectPage on a modal element before a server made of a table of replies, and moves
 * fake time through its payment. The usual path is to read the balance, tap the button, have the
 * server name what is left to pay, go to WeChat for that rest, and then ask for the state of the
 * order until it is paid. The tests check which requests go out and when, and that the dialog is
 * dismissed once with the right result. Many of them leave in the middle, where an unclear end
 * must not be reported as a failure.
 */
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { map, timer } from 'rxjs';
import { OpenPayments } from './open-payments';
import { OrderState, OrderType, PaymentMethod, PaymentResult } from './payment';
import { PaymentSelectPage } from './payment-select.page';
import { PaymentService } from './payment.service';
import { WechatPay, type WechatSheet } from './wechat-pay';

describe('PaymentSelectPage', () => {
  let fixture: ComponentFixture<PaymentSelectPage>;
  // In the order in which they were sent, including those that fail or are still waiting for an
  // answer.
  let requests: { url: string; params?: object }[];
  /** How long the server's answers take, in milliseconds. */
  let latency: number;
  const dismiss = vi.fn();
  // A real element, since the page sets canDismiss on it and listens for its willDismiss event.
  // Its dismiss is a mock, so the page lives on after closing and the tests can still tap it.
  let dialog: HTMLIonModalElement;
  const showToast = vi.fn();
  const makePayment = vi.fn();
  const never = new Promise<string>(() => undefined);
  /** What WeChat says, if anything, and whether the buyer comes back from it. */
  const wechat =
    (isCharged?: boolean, end = Promise.resolve('resume')) =>
    async (_id: number, _sum: string, _type: OrderType, sheet: WechatSheet) => {
      // Says that WeChat opens before any answer, in the order in which a real payment goes.
      sheet.opens();
      if (isCharged !== undefined) sheet.answers(isCharged);
      return end;
    };
  // Shared by the tests, one of which switches enabled off; beforeEach switches it on again.
  const wechatPay = { enabled: true, makePayment };

  /** Opens the dialog before a server that answers with these `data`, by path. A missing answer is a failure. */
  async function open(orderSum: string, replies: Record<string, object>, orderType = OrderType.Shop) {
    requests = [];
    dialog = Object.assign(document.createElement('ion-modal'), { dismiss });
    const request = ({ url, params }: { url: string; params?: object }) => {
      requests.push({ url, params });
      return timer(latency).pipe(
        map(() => {
          // The table is read when the answer is due, not when the request is sent. A getter in it
          // can therefore answer according to the number of polls so far.
          if (!replies[url]) throw new Error(url);
          return { httpCode: 200, data: replies[url] };
        }),
      );
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpClientZelkorin, useValue: { request } },
        { provide: ToastUtils, useValue: { showToast } },
        { provide: ModalUtils, useValue: {} },
        { provide: WechatPay, useValue: wechatPay },
        { provide: IonModalToken, useValue: dialog },
      ],
    });
    fixture = TestBed.createComponent(PaymentSelectPage);
    // The inputs have to be there before the first detectChanges, which starts the page.
    Object.assign(fixture.componentInstance, { orderId: 7, orderNo: 'N7', orderType, orderSum });
    fixture.detectChanges();
    await settle();
  }

  // Moves the fake clock, lets the promises in between run, and renders the result. With no
  // latency, 1 ms is enough for a chain of requests to be answered.
  async function settle(milliseconds = 1) {
    await vi.advanceTimersByTimeAsync(milliseconds);
    fixture.detectChanges();
  }

  const text = () => fixture.nativeElement.textContent.replace(/\s+/g, ' ');
  // Counts by path: the addresses that read an order's state contain "state", those of the balance
  // and the payment method do not.
  const polls = () => requests.filter(({ url }) => /state/i.test(url)).length;
  const tapPay = () => fixture.nativeElement.querySelector('.main-button').click();

  beforeEach(() => {
    vi.useFakeTimers();
    // Clearing forgets the calls but keeps implementations, so what a test made WeChat do is
    // replaced below.
    vi.clearAllMocks();
    localStorage.clear();
    wechatPay.enabled = true;
    latency = 0;
    makePayment.mockImplementation(wechat());
    for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  });
  afterEach(() => vi.useRealTimers());

  it('takes nothing from the balance where the rest cannot be paid', async () => {
    wechatPay.enabled = false;
    await open('12.5', { 'user/userBalance': { balance: 3.2 } });
    expect(text()).toContain('这里不能用微信支付，请使用 Vandrel 手机应用');
    // Called directly, past the button, to show that the method itself refuses. Of 12.5 the
    // balance covers 3.2, and taking that would leave 9.3 that cannot be paid here.
    await fixture.componentInstance.pay();
    expect(requests.map(({ url }) => url)).toEqual(['user/userBalance']);
  });

  // With 12.5 to pay and a balance of 3.2, 9.3 remain for WeChat. A balance of 20 covers the sum
  // of 10 and leaves 0, so the method is the balance, as it is for a sum of 0. An empty balance is
  // not shown at all. The server then answers that 0 is left, so WeChat is not opened in any of
  // the rows.
  it.each([
    ['12.5', 3.2, '还需支付 ¥9.3', '微信支付', PaymentMethod.Wechat],
    ['12.5', 0, '微信支付', '微信支付', PaymentMethod.Wechat],
    ['10', 20, '剩余：¥20）', '还需支付 ¥0', PaymentMethod.AccountBalance],
    ['0', 0, '¥ 0', '确认支付', PaymentMethod.AccountBalance],
  ])('sum %s with balance %d shows %s and %s and pays by method %d', async (sum, balance, first, second, method) => {
    await open(sum, { 'user/userBalance': { balance }, 'payment/selectPaymentMethod': { money: 0 } });
    expect(text()).toContain(first);
    expect(text()).toContain(second);
    expect(text().includes('账户余额')).toBe(balance > 0);
    expect(text().includes('微信支付')).toBe(method === PaymentMethod.Wechat);

    // The second tap comes while the first is still under way and must not send a second charge.
    tapPay();
    tapPay();
    await settle();
    expect(requests.slice(1)).toEqual([
      { url: 'payment/selectPaymentMethod', params: { orderId: 7, orderType: OrderType.Shop, paymentMethod: method } },
    ]);
    expect(dismiss).toHaveBeenCalledExactlyOnceWith({ paymentResult: PaymentResult.Success });
    expect(makePayment).not.toHaveBeenCalled();
  });

  // The balance is empty and the server leaves the whole 9.3 to WeChat. There is no reply for the
  // order's state, so a look at it fails unless a test adds one.
  const unpaid = { 'user/userBalance': { balance: 0 }, 'payment/selectPaymentMethod': { money: 9.3 } };

  it('waits for the return from WeChat, then asks 16 times for the state of an unpaid order', async () => {
    let comeBack = (_: string) => {};
    makePayment.mockImplementation(wechat(undefined, new Promise((resolve) => (comeBack = resolve))));
    await open('9.3', { ...unpaid, 'fnPackageOrder/getOrderState': { orderState: OrderState.NotPaid } });
    tapPay();
    // As long as the buyer is in WeChat, even for a minute, the order is not looked at.
    await settle(60_000);
    expect(makePayment).toHaveBeenCalledExactlyOnceWith(7, '9.3', OrderType.Shop, expect.anything());
    expect(polls()).toBe(0);

    comeBack('resume');
    // The first look comes at the return and the others 1500 ms apart. One millisecond before 15
    // intervals are over, 15 looks have been made; the 16th comes at 22,500 ms, and after it the
    // user is told.
    await settle(15 * 1500 - 1);
    expect([polls(), showToast.mock.calls.length]).toEqual([15, 0]);
    await settle(60_000);
    expect([polls(), showToast.mock.calls.length]).toEqual([16, 1]);
    expect(dismiss).not.toHaveBeenCalled();
    expect(text()).toContain('等待支付中');
  });

  // The path and the meaning of the state depend on the type of order: 1 is paid for a community,
  // where 2 is not, while 2 is paid for a store order. Texts count like numbers. A reply with
  // success false is not believed, whatever state stands beside it.
  it.each([
    ['a community', OrderType.JoinCommunity, 'orderMain/getOrderMainState', { orderState: 1 }, true],
    ['an unpaid community', OrderType.JoinCommunity, 'orderMain/getOrderMainState', { orderState: 2 }, false],
    ['a reward', OrderType.Reward, 'orderMain/getOrderMainStateTmp', { orderState: OrderState.Delivered }, true],
    ['a store order', OrderType.HealthHouse, 'storeOrder/getStoreOrderState', { code: 0, state: 2 }, true],
    ['a community, in texts,', OrderType.JoinCommunity, 'orderMain/getOrderMainState', { orderState: '1' }, true],
    [
      'a store order, in texts,',
      OrderType.HealthHouse,
      'storeOrder/getStoreOrderState',
      { code: '0', state: '2' },
      true,
    ],
    ['an unknown order', OrderType.Shop, 'fnPackageOrder/getOrderState', { success: false, orderState: 2 }, false],
  ])('closes with success when %s is paid', async (_, orderType, url, state, paid) => {
    await open('9.3', { ...unpaid, [url]: state }, orderType);
    tapPay();
    await settle();
    expect(dismiss.mock.calls).toEqual(paid ? [[{ paymentResult: PaymentResult.Success }]] : []);
    // After the end of the page, the buyer of an unpaid order has been told once and the buyer of
    // a paid one not at all.
    fixture.destroy();
    expect(showToast).toHaveBeenCalledTimes(paid ? 0 : 1);
  });

  it.each([
    ['the method has no answer', { 'user/userBalance': { balance: 0 } }, '等待支付中'],
    ['the server refuses to name a sum', { ...unpaid, 'payment/selectPaymentMethod': {} }, '支付未成功'],
    ['the state cannot be read', unpaid, '等待支付中'],
    ['the order is finished', { ...unpaid, 'fnPackageOrder/getOrderState': { orderState: 7 } }, '等待支付中'],
  ])('tells the user once and stays when %s', async (_, replies, button) => {
    await open('9.3', replies);
    tapPay();
    // A minute is longer than all 16 looks take, so a toast repeated with each look would show up
    // here.
    await settle(60_000);
    expect(showToast).toHaveBeenCalledExactlyOnceWith('请求错误，请确定支付信息');
    expect(dismiss).not.toHaveBeenCalled();
    expect(text()).toContain(button);
  });

  const back = () => fixture.nativeElement.querySelector('ion-header ion-button').click();
  // Acts as Ionic does: it asks canDismiss first, and announces the end of the dialog only if that
  // agrees.
  const backKey = async () => {
    const canDismiss = dialog.canDismiss as (data: unknown, role: string) => Promise<boolean>;
    if (await canDismiss(undefined, 'backdrop')) dialog.dispatchEvent(new Event('willDismiss'));
  };

  const failed = [{ paymentResult: PaymentResult.Failure }];
  // The third column is what the page passes to dismiss. Where the dialog is already ending by
  // itself, the page has nothing more to close and the list is empty.
  const leaves: [string, () => unknown, object[]][] = [
    ['the arrow', back, [failed]],
    ['the back key', backKey, [failed]],
    ['the end of the dialog', () => dialog.dispatchEvent(new Event('willDismiss')), []],
  ];
  it.each(leaves)('opens no WeChat after %s, and calls the payment failed', async (_, leave, closings) => {
    await open('9.3', unpaid);
    tapPay();
    // Leaves before the server has said what remains to be paid, since its answer needs the clock
    // to move.
    void leave();
    await settle(60_000);
    expect([makePayment.mock.calls, showToast.mock.calls, dismiss.mock.calls]).toEqual([[], [], closings]);
  });

  it.each(leaves)('keeps WeChat closed after %s, though its payment is being prepared', async (_, leave, closings) => {
    makePayment.mockReturnValue(never);
    await open('9.3', unpaid);
    tapPay();
    await settle();
    void leave();
    await settle(60_000);
    // The fourth argument is the sheet. Its opens is what WechatPayNative asks just before it
    // opens WeChat, and after the buyer has left it has to say no.
    expect([makePayment.mock.lastCall![3].opens(), dismiss.mock.calls]).toEqual([false, closings]);
  });

  it.each([
    ['the arrow', back],
    ['the back key', backKey],
  ])('charges nothing after %s, though the dialog is still there', async (_, leave) => {
    await open('9.3', { 'user/userBalance': { balance: 20 } });
    void leave();
    tapPay();
    await settle();
    expect(requests.map(({ url }) => url)).toEqual(['user/userBalance']);
    expect(dismiss).toHaveBeenCalledExactlyOnceWith({ paymentResult: PaymentResult.Failure });
  });

  // The balance would cover the sum, but the charge gets no answer, so the money may or may not
  // have been taken.
  const balanceCharged = { 'user/userBalance': { balance: 20 } };
  // The number is the look from which the server answers. With 3, the looks at 0 and 1500 ms fail
  // and the one at 3000 ms finds the order paid, within the 3100 ms that pass. After a charge
  // without an answer, the first look already settles it. With Infinity nothing is ever learnt,
  // and going back gives an unclear result instead of a failure.
  it.each([
    ['two looks at the order', unpaid, 3, PaymentResult.Success],
    ['the charge of the balance', balanceCharged, 1, PaymentResult.Success],
    ['any look at the order', unpaid, Infinity, PaymentResult.Unclear],
  ])('takes no missing answer for an unpaid order: %s', async (_, replies, answeredAt, paymentResult) => {
    const answers = {
      ...replies,
      get 'fnPackageOrder/getOrderState'() {
        // The request is noted before it is answered, so the count includes the look in progress.
        // An undefined reply makes that look fail.
        return polls() >= answeredAt ? { orderState: OrderState.Paid } : undefined!;
      },
    };
    await open('9.3', answers);
    tapPay();
    await settle(3100);
    if (paymentResult === PaymentResult.Unclear) {
      expect(dismiss).not.toHaveBeenCalled();
      back();
      await settle(5000);
    }
    expect(dismiss).toHaveBeenCalledExactlyOnceWith({ paymentResult });
  });

  const settled = { 'user/userBalance': { balance: 0 }, 'payment/selectPaymentMethod': { money: 0 } };
  // The numbers are the look from which the order is paid and the milliseconds the dialog stays
  // open after going back. News at the second look closes it after 1500 ms; without news it closes
  // as unclear after 3000 ms. A refusal by WeChat needs no waiting and is a failure.
  it.each([
    ['the balance settles the order', settled, wechat(true), 0, 0, PaymentResult.Success],
    ['the news of the payment comes late', unpaid, wechat(true), 2, 1500, PaymentResult.Success],
    ['WeChat has been left through the task switcher', unpaid, wechat(undefined, never), 1, 0, PaymentResult.Success],
    ['WeChat has the money, and the server does not know', unpaid, wechat(true), Infinity, 3000, PaymentResult.Unclear],
    ['WeChat says nothing', unpaid, wechat(), Infinity, 3000, PaymentResult.Unclear],
    ['WeChat refuses', unpaid, wechat(false), Infinity, 0, PaymentResult.Failure],
  ])('who goes back in the middle hears the outcome: %s', async (_, replies, act, paidAt, wait, paymentResult) => {
    makePayment.mockImplementation(act);
    const state = {
      get orderState() {
        return polls() >= paidAt ? OrderState.Paid : OrderState.NotPaid;
      },
    };
    await open('9.3', { ...replies, 'fnPackageOrder/getOrderState': state });
    tapPay();
    // Lets the page get as far as WeChat. In the first row the buyer goes back earlier, while the
    // charge of the balance is still unanswered.
    if (replies !== settled) await settle(0);
    back();
    // Both ways out are used at once, and the dialog may still be dismissed only once.
    void backKey();
    // Stops one millisecond short of the expected end, to show that the dialog does not close too
    // early.
    await settle(Math.max(0, wait - 1));
    if (wait) expect(dismiss).not.toHaveBeenCalled();
    await settle(10);
    expect(dismiss).toHaveBeenCalledExactlyOnceWith({ paymentResult });
  });

  it.each([
    ['it does not', 5.3, false],
    ['it does', 0, true],
  ])(
    'lets go of who goes back on a slow line, and remembers what the balance pays after all: %s',
    async (_, money, isOpen) => {
      const order = { orderId: 7, orderType: OrderType.Shop };
      await open('9.3', {
        'user/userBalance': { balance: 20 },
        'payment/selectPaymentMethod': { money },
        'fnPackageOrder/getOrderState': { orderState: OrderState.NotPaid },
      });
      // Raised after the opening, so that the balance has come quickly and just the charge is
      // slow.
      latency = 20_000;
      tapPay();
      back();
      await settle(2999);
      expect(dismiss).not.toHaveBeenCalled();
      await settle(1);
      expect(dismiss).toHaveBeenCalledExactlyOnceWith({ paymentResult: PaymentResult.Unclear });
      const answer = latency;
      // The look at the order is now answered at once, while the charge sent before keeps its 20
      // seconds and is still unanswered.
      latency = 0;
      const next = vi.fn();
      void TestBed.inject(PaymentService).earlierResult(order).then(next);
      await settle(10);
      // The balance may still pay it, so nobody is asked whether to go on.
      expect(next).toHaveBeenCalledWith(PaymentResult.Unclear);
      await settle(answer);
      // When the charge is answered at last, 5.3 left to pay means that the balance has not
      // settled the order, and the payment is no longer open. With 0 left it stays noted, so that
      // a later sale can find it paid.
      expect(!!TestBed.inject(OpenPayments).of(order)).toBe(isOpen);
    },
  );

  // Without a known balance the button cannot offer to pay; it asks for the balance again. It is
  // disabled meanwhile, so the further tap sends nothing and two requests remain.
  it('waits for the balance, and asks again for one that did not come', async () => {
    await open('9.3', {});
    const button = () => fixture.nativeElement.querySelector('.main-button');
    expect(text()).not.toContain('确认支付');
    button().click();
    fixture.detectChanges();
    expect(button().disabled).toBe(true);
    tapPay();
    await settle();
    expect(requests.map(({ url }) => url)).toEqual(['user/userBalance', 'user/userBalance']);
  });
});
