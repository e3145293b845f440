import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { AlipayPlugin } from '@core/payment/alipay-plugin';
import { setStage } from '@core/testing/stage';
import { type Observable, Subject, of, throwError } from 'rxjs';
import { RegistrationPaymentPage, isTestAccount } from './registration-payment.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
const read = (body?: object) =>
  JSON.parse(strDecode((body as { encodeString: string }).encodeString, ...settings.signatureKeys));

const gateway = 'internetHospitalInterface/accessInterface';
const ordering = 'internetHospitalInterface/payInterface';
const traded = { alipay_trade_app_pay_response: { trade_no: 'T1' } };
const held = { success: true, ghxh: 'G1', sjh: 'S1', zje: 50, yfje: 30 };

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

describe('RegistrationPaymentPage', () => {
  it('settles what has been paid without paying again, and pays no more after that', async () => {
    const settlements = [
      { success: false, message: '系统繁忙' },
      { success: true, ghxh: 'G1' },
    ];
    const unpaid = { success: true, mzjzjls: [{ ghxh: 'G1', jsbz: '0' }] };
    const { stage, actions } = stageWith({ PUTGHYS: [held, held], PUTGHJS: settlements, GETMZJLGHXH: [unpaid] });
    await stage.tap('确定支付');
    expect(stage.told).toEqual(['支付失败：系统繁忙']);
    await stage.tap('确定支付');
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
    ['only settles', undefined, ['PUTGHJS']],
    ['begins anew where nothing can be settled', '{"value":{"tradeNo":"T1"}}', ['PUTGHYS', 'PUTGHJS']],
  ])('%s when the page was closed after the payment', async (_case, damaged, expected) => {
    const answers = { PUTGHYS: [held, held], PUTGHJS: [null, { success: true, ghxh: 'G1' }] };
    const first = stageWith(answers);
    await first.stage.tap('确定支付');
    expect(first.actions().map(({ action }) => action)).toEqual(['PUTGHYS', 'PUTGHJS']);
    const record = Object.keys(localStorage).find((name) => name.includes('unsettled'))!;
    if (damaged) localStorage.setItem(record, damaged);

    TestBed.resetTestingModule();
    const again = stageWith(answers);
    await again.stage.tap('确定支付');
    expect(again.actions().map(({ action }) => action)).toEqual(expected);
    expect(again.actions().at(-1).params.zflsh).toBe('T1');
    expect(again.stage.told).toEqual(['支付成功']);
  });

  it('holds one registration for two taps', async () => {
    const { stage, actions } = stageWith({}, undefined, {}, () => new Subject());
    await stage.tap('确定支付');
    await stage.tap('确定支付');
    expect(actions()).toHaveLength(1);
  });

  it('begins no other payment while Alipay opens, and none with another receipt until it has answered', async () => {
    const earlier = new Subject();
    const answers = { PUTGHYS: [held], PUTGHJS: [{ success: true, ghxh: 'G1' }] };
    const { stage, actions } = stageWith(answers, () => earlier);
    await stage.tap('确定支付');
    // Alipay is only coming up; then the user is back, and it has said nothing.
    await stage.tap('确定支付');
    expect(stage.sent(ordering)).toHaveLength(1);
    document.dispatchEvent(new Event('resume'));
    await stage.tap('确定支付');
    const sameOrder = expect.objectContaining({ orderNo: 'S1' });
    expect(stage.sent(ordering)).toEqual([sameOrder, sameOrder]);
    earlier.next(traded);
    await stage.settle();
    expect(actions().map(({ action }) => action)).toEqual(['PUTGHYS', 'PUTGHJS']);
  });

  it('pays for an appointment and returns to it', async () => {
    const answers = { PUTGHYS: [held], PUTGHJS: [{ success: true, ghxh: 'G1' }] };
    const { stage, actions } = stageWith(answers, undefined, { yyxh: 'Y1', isAppointment: true, pbmxxh: '' });
    await stage.tap('确定支付');
    expect(actions().map(({ params }) => params.yyxh)).toEqual(['Y1', 'Y1']);
    expect(actions()[0].params.pbmxxh).toBe('-1');
    expect(stage.closedWith).toHaveLength(1);
  });

  it.each<[string, unknown, () => Observable<unknown>, string[]]>([
    ['the hospital refuses', { success: false, message: '号源已满' }, () => of(traded), ['支付失败：号源已满']],
    ['the hospital says nothing', null, () => of(traded), []],
    ['the user cancels', held, () => throwError(() => '已取消'), ['支付失败：已取消']],
    ['Alipay gives no reason', held, () => throwError(() => undefined), ['支付失败：']],
  ])('settles nothing where %s', async (_case, answer, payment, told) => {
    const { stage, actions } = stageWith({ PUTGHYS: [answer] }, payment);
    await stage.tap('确定支付');
    expect(actions()).toHaveLength(1);
    expect(stage.told).toEqual(told);
  });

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
