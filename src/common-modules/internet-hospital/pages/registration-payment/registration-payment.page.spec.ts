/*
 * Plays the payment page against a hospital, a platform and an Alipay that answer as each test
 * says, and checks the order of the calls, the receipts paid and the messages. A payment that goes
 * well runs PUTGHYS to hold the registration, then the order, then Alipay, then PUTGHJS to settle;
 * GETMZJLGHXH asks whether it is settled when that is in doubt. Money that may be gone is
 * remembered in local storage, which links one tap, or one page, to the next. It is cleared after
 * each test for that reason.
 */
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { AlipayPlugin } from '@core/payment/alipay-plugin';
import { setStage } from '@core/testing/stage';
import { type Observable, Subject, of, throwError } from 'rxjs';
import { RegistrationPaymentPage, isTestAccount } from './registration-payment.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
/**
 * Undoes `encipher`, so that requests can be compared by their `action` and `params`.
 */
const read = (body?: object) =>
  JSON.parse(strDecode((body as { encodeString: string }).encodeString, ...settings.signatureKeys));

const gateway = 'internetHospitalInterface/accessInterface';
const ordering = 'internetHospitalInterface/payInterface';
const traded = { alipay_trade_app_pay_response: { trade_no: 'T1' } };
/**
 * The two amounts differ on purpose: 50 goes along as `zje`, while 30 is what is ordered from
 * Alipay and reported as `zfje`.
 */
const held = { success: true, ghxh: 'G1', sjh: 'S1', zje: 50, yfje: 30 };

/**
 * Each action has a queue of answers, and each request takes the next one. A request for an action
 * without a queue throws, so an unexpected call does not pass unnoticed. Tests that need an answer
 * by another rule, or none at all, hand in their own `answer`. `production` is true because the
 * page would otherwise order 0.01 in place of 30.
 */
function stageWith(
  answers: Record<string, unknown[]>,
  payment: () => Observable<unknown> = () => of(traded),
  extra = {},
  answer = (body: object): unknown => encipher(answers[read(body).action].shift()),
) {
  const stage = setStage(RegistrationPaymentPage, {
    params: { patid: 'P1', hzxm: '周建国', pbmxxh: 'B1', zzlxid: 2, ...extra },
    replies: {
      [gateway]: answer,
      [ordering]: { biz_content: { paystr: 'order' } },
    },
    providers: [
      { provide: AlipayPlugin, useValue: { payment } },
      { provide: ENVIRONMENT, useValue: { ...settings.environment, production: true } },
    ],
  });
  const actions = () => stage.sent(gateway).map((body) => read(body));
  return { stage, actions };
}

const settled = { success: true, mzjzjls: [{ ghxh: 'G1', jsbz: 1 }] };
/**
 * The flag is a string here and a number in `settled`.
 */
const notSettled = { success: true, mzjzjls: [{ ghxh: 'G1', jsbz: '0' }] };

describe('RegistrationPaymentPage', () => {
  afterEach(() => {
    localStorage.clear();
    vi.useRealTimers();
  });

  // The first settlement is refused and the lookup finds nothing settled, so the page keeps the
  // trade number T1. The second tap goes straight to PUTGHJS with the same payment.
  it('settles what has been paid without paying again, and pays no more after that', async () => {
    const settlements = [
      { success: false, message: '系统繁忙' },
      { success: true, ghxh: 'G1' },
    ];
    // The second `held` is there in case the page holds again, which the expected actions rule
    // out.
    const { stage, actions } = stageWith({ PUTGHYS: [held, held], PUTGHJS: settlements, GETMZJLGHXH: [notSettled] });
    await stage.tap('确定支付');
    expect(stage.told).toEqual(['已付款，医院还未确认，请再点一次']);
    await stage.tap('再次确认');
    // Once it is paid the button may be gone, and the tap may then fail. What counts is that no
    // further action follows.
    await stage.tap('确定支付').catch(() => undefined);

    expect(actions().map(({ action }) => action)).toEqual(['PUTGHYS', 'PUTGHJS', 'GETMZJLGHXH', 'PUTGHJS']);
    expect(stage.sent(ordering)).toEqual([{ orderNo: 'S1', payMethod: 'alipay', title: '挂号费用', totalAmount: 30 }]);
    const payment = {
      patid: 'P1',
      ghxh: 'G1',
      sjh: 'S1',
      zje: 50,
      yfje: 30,
      zffs: 1,
      iszfjs: 1,
      zfje: 30,
      zflsh: 'T1',
    };
    expect(
      actions()
        .filter(({ action }) => action === 'PUTGHJS')
        .map(({ params }) => params),
    ).toEqual([payment, payment]);
    expect(stage.told.at(-1)).toBe('支付成功');
    expect(stage.opened.map(([address]) => address)).toEqual(['internet-hospital/registration-detail']);
  });

  it.each([
    ['lost', throwError(() => new RequestFailure())],
    ['that it is settled', encipher({ success: false, message: '该挂号已结算' })],
  ])('looks the registration up before it calls the payment failed: the answer is %s', async (_case, answer) => {
    // Answers by action, without a queue. Both a lost answer and a refusal lead to GETMZJLGHXH,
    // where `jsbz` 1 for G1 turns the failure into a success.
    const answers: Record<string, unknown> = {
      PUTGHYS: encipher(held),
      PUTGHJS: answer,
      GETMZJLGHXH: encipher(settled),
    };
    const { stage } = stageWith({}, undefined, {}, (body) => answers[read(body).action]);
    await stage.tap('确定支付');
    expect(stage.told).toEqual(['支付成功']);
    expect(stage.opened).toHaveLength(1);
  });

  it.each([
    ['only settles', undefined, '再次确认', ['PUTGHJS']],
    ['begins anew where nothing can be settled', '{"value":{"tradeNo":"T1"}}', '确定支付', ['PUTGHYS', 'PUTGHJS']],
  ])('%s when the page was closed after the payment', async (_case, damaged, button, expected) => {
    // Both pages draw on the same queues. The first uses up one `held`, the null and the lookup,
    // which leaves a hold and a good settlement for the second.
    const answers = {
      PUTGHYS: [held, held],
      PUTGHJS: [null, { success: true, ghxh: 'G1' }],
      GETMZJLGHXH: [notSettled],
    };
    const first = stageWith(answers);
    await first.stage.tap('确定支付');
    expect(first.stage.told).toEqual(['已付款，医院还未确认，请再点一次']);
    const record = Object.keys(localStorage).find((name) => name.includes('unsettled'))!;
    // The damaged record has a trade number but no held registration to settle, so the page has to
    // treat it as no record.
    if (damaged) localStorage.setItem(record, damaged);

    // New services and a new page: what the second page knows of the payment can come from local
    // storage alone.
    TestBed.resetTestingModule();
    const again = stageWith(answers);
    await again.stage.tap(button);
    expect(again.actions().map(({ action }) => action)).toEqual(expected);
    expect(again.actions().at(-1).params.zflsh).toBe('T1');
    expect(again.stage.told).toEqual(['支付成功']);
  });

  it('tells of a payment that is reported after the page was closed', async () => {
    // Alipay answers when the test says so, here after the page is destroyed. `pay` still waits
    // for it then, settles the registration and shows the message itself, but opens no page.
    const late = new Subject();
    const { stage, actions } = stageWith({ PUTGHYS: [held], PUTGHJS: [{ success: true, ghxh: 'G1' }] }, () => late);
    await stage.tap('确定支付');
    stage.fixture.destroy();
    late.next(traded);
    await vi.waitFor(() => expect(stage.told).toEqual(['支付成功']));
    expect(actions().at(-1).action).toBe('PUTGHJS');
    expect(stage.opened).toEqual([]);
  });

  it('holds one registration for two taps', async () => {
    // The hospital never answers, so the first tap is still preparing when the second comes.
    const { stage, actions } = stageWith({}, undefined, {}, () => new Subject());
    await stage.tap('确定支付');
    await stage.tap('确定支付');
    expect(actions()).toHaveLength(1);
  });

  it('begins no other payment while Alipay opens', async () => {
    // Here the preparing is over and Alipay is silent. No `resume` event comes, so `isBusy` stays
    // true and stops the second tap.
    const { stage } = stageWith({ PUTGHYS: [held] }, () => new Subject());
    await stage.tap('确定支付');
    await stage.tap('确定支付');
    expect(stage.sent(ordering)).toHaveLength(1);
  });

  it.each<[string, () => Observable<unknown>, string[]]>([
    ['has said nothing yet', () => new Subject(), ['S1', 'S1', 'S1']],
    ['does not know', () => throwError(() => undefined), ['S1', 'S1', 'S1']],
    ['has lost the network', () => throwError(() => '网络连接出错'), ['S1', 'S1', 'S1']],
    ['has the money, and gives no number of the trade', () => of({}), ['S1', 'S1', 'S1']],
    ['was left', () => throwError(() => '已取消'), ['S1', 'S2', 'S3']],
  ])('pays with no other receipt as long as the first may be paid: Alipay %s', async (_case, first, receipts) => {
    // Three taps: the first ends as the case says, the second is cancelled, the third pays. If the
    // first is surely unpaid, its receipt is dropped and each tap holds anew: S1, S2, S3. If it
    // may be paid, S1 stays to the end, as the cancelled second try says nothing about the first.
    const payments = [first, () => throwError(() => '已取消'), () => of(traded)];
    const answers = {
      PUTGHYS: ['S1', 'S2', 'S3'].map((sjh) => ({ ...held, sjh })),
      GETMZJLGHXH: [notSettled, notSettled],
      PUTGHJS: [{ success: true, ghxh: 'G1' }],
    };
    const { stage } = stageWith(answers, () => payments.shift()!());
    // Each tap takes one payment from the list, so the loop ends after three. Where Alipay stays
    // silent, the `resume` event is what lets the next tap through.
    while (payments.length) {
      await stage.tap('确定支付');
      // The user is back in the app.
      document.dispatchEvent(new Event('resume'));
    }
    expect(stage.sent(ordering).map((order) => (order as { orderNo: string }).orderNo)).toEqual(receipts);
    expect(stage.told.at(-1)).toBe('支付成功');
  });

  it('asks the hospital before it pays again, which may have heard of the payment', async () => {
    // Alipay succeeds without a trade number, so the first tap ends unclear. The second finds G1
    // settled, and `prepare` returns no `paystr`: nothing is ordered again.
    const { stage } = stageWith({ PUTGHYS: [held], GETMZJLGHXH: [settled] }, () => of({}));
    await stage.tap('确定支付');
    await stage.tap('确定支付');
    expect(stage.sent(ordering)).toHaveLength(1);
    expect(stage.told).toEqual(['支付结果还未确认，请稍后再试', '支付成功']);
    expect(stage.opened).toHaveLength(1);
  });

  it('pays for no hours that have ended', async () => {
    // One minute past the end of the hours. The check comes before the hold, so the hospital is
    // not asked at all.
    vi.useFakeTimers({ now: new Date(2024, 2, 5, 10, 1), toFake: ['Date'] });
    const basicInfo = { time: '09:00-10:00', day: '2024-03-05', hours: '09:00-10:00' };
    const { stage, actions } = stageWith({}, undefined, { basicInfo });
    await stage.tap('确定支付');
    expect([actions(), stage.told]).toEqual([[], ['该时段已截止，请重新选择']]);
  });

  it('pays for an appointment and returns to it', async () => {
    const answers = { PUTGHYS: [held], PUTGHJS: [{ success: true, ghxh: 'G1' }] };
    const { stage, actions } = stageWith(answers, undefined, { yyxh: 'Y1', isAppointment: true, pbmxxh: '' });
    await stage.tap('确定支付');
    // The number of the appointment goes with the hold and with the settlement. An empty `pbmxxh`
    // is sent as -1.
    expect(actions().map(({ params }) => params.yyxh)).toEqual(['Y1', 'Y1']);
    expect(actions()[0].params.pbmxxh).toBe('-1');
    expect(stage.closedWith).toHaveLength(1);
  });

  it.each<[string, unknown, () => Observable<unknown>, string[]]>([
    ['the hospital refuses', { success: false, message: '号源已满' }, () => of(traded), ['支付失败：号源已满']],
    ['the hospital says nothing', null, () => of(traded), ['服务器出错啦~']],
    ['the user cancels', held, () => throwError(() => '已取消'), ['支付失败：已取消']],
  ])('settles nothing where %s', async (_case, answer, payment, told) => {
    const { stage, actions } = stageWith({ PUTGHYS: [answer] }, payment);
    await stage.tap('确定支付');
    // The one action is the hold. In the last case an order is written too, but the cancelled
    // payment leaves nothing to settle.
    expect(actions()).toHaveLength(1);
    expect(stage.told).toEqual(told);
  });

  // Phones are compared as numbers, and an empty string becomes 0. Without the check for empty
  // values, the last two rows would match, and everyone without a phone would pay 0.01.
  it.each([
    ['13800000000', '13800000000', true],
    ['13800001001', '13800000000', false],
    [undefined, '', false],
    ['', '', false],
    ['', '0', false],
  ])('phone %j is that of the test account %j: %s', (phone, testPhone, isIt) =>
    expect(isTestAccount(phone, testPhone)).toBe(isIt),
  );
});
