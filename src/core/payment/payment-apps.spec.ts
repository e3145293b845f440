import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { installPhoneStandIn } from '@phone-bridge/browser/phone-stand-in';
import type { PhoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom, of } from 'rxjs';
import { AlipayPlugin } from './alipay-plugin';
import { OrderType } from './payment';
import { WechatPayNative } from './wechat-pay';

describe('the payment apps', () => {
  const request = vi.fn();

  beforeEach(() => {
    installPhoneStandIn();
    request.mockReset().mockReturnValue(of({ httpCode: 200, data: { prepayId: 'p1' } }));
    for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue();
    TestBed.configureTestingModule({
      providers: [WechatPayNative, { provide: HttpClientZelkorin, useValue: { request } }],
    });
  });

  const sheet = { opens: vi.fn(), answers: vi.fn() };
  const payThroughWechat = () => TestBed.inject(WechatPayNative).makePayment(7, '9.3', OrderType.Shop, sheet);

  // The second column lists the calls of sheet.answers. The payment ends with 'resume' in all
  // three cases, so the return alone tells nothing about the money.
  it.each([
    ['accept', [[true]]],
    ['refuse', [[false]]],
    ['leave', []],
  ] as const)('returns from WeChat after: %s', async (decision, answers) => {
    sheet.answers.mockReset();
    sheet.opens.mockReturnValue(true);
    window.phoneStandIn!.settings.wechatPayment = decision;
    expect(await payThroughWechat()).toBe('resume');
    // Lets one round of timers pass, so that an answer arriving just after the return is counted
    // too.
    await new Promise((resolve) => setTimeout(resolve));
    expect(sheet.answers.mock.calls).toEqual(answers);
    expect(request.mock.calls[0][0].params).toEqual({ orderId: 7, platform: 1, orderType: 5, money: '9.3' });
  });

  it('does not open WeChat for a buyer who has left while the payment was prepared', async () => {
    const open = vi.spyOn(window.phoneBridge!.wechat, 'sendPaymentRequest');
    sheet.opens.mockReturnValue(false);
    await expect(payThroughWechat()).rejects.toThrow();
    expect(open).not.toHaveBeenCalled();
  });

  it('asks for no payment without WeChat', async () => {
    window.phoneStandIn!.settings.wechatInstalled = false;
    await expect(payThroughWechat()).rejects.toThrow(/wechat not installed!$/);
    // Without any bridge, as in a plain browser, the failure has to be the same.
    window.phoneBridge = undefined;
    await expect(payThroughWechat()).rejects.toThrow(/wechat not installed!$/);
    expect(request).not.toHaveBeenCalled();
  });

  // The status comes as text or as number, and both must be understood. With 8000 the observable
  // gives neither a value nor an error.
  it.each([
    ['resolve', { resultStatus: '9000', result: '{"trade_no":"1"}' }, { trade_no: '1' }],
    ['resolve', { resultStatus: 9000, result: '' }, {}],
    ['resolve', { resultStatus: 8000, result: '' }, 'silent'],
    ['reject', { resultStatus: '4000', result: '' }, '支付失败'],
    ['reject', { resultStatus: 6001, result: '' }, '已取消'],
    ['reject', { resultStatus: 6002, result: '' }, '网络连接出错'],
    ['reject', { resultStatus: 5000, result: '' }, undefined],
  ] as const)('Alipay: %s with %o gives %o', async (way, result, expected) => {
    window.phoneBridge = {
      alipay: { payment: () => Promise[way](result) },
    } as unknown as PhoneBridge;
    const outcome = firstValueFrom(TestBed.inject(AlipayPlugin).payment('order')).catch((failure) => failure);
    // Silence cannot be awaited, so a timer of 10 ms races the outcome and wins if nothing comes.
    const silence = new Promise((resolve) => setTimeout(() => resolve('silent'), 10));
    expect(await Promise.race([outcome, silence])).toEqual(expected);
  });
});
