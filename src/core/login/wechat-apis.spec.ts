/*
 * Checks how a login with WeChat ends, whatever the phone's bridge does: it answers, keeps silent,
 * refuses or lacks the plugin. `apis` puts a bridge with just the given members in place and then
 * creates the service, `resume` plays the user's return to the app, and faked timers make the
 * waiting instant.
 */
import { TestBed } from '@angular/core/testing';
import { CommonLoginServerApis } from '@core/login/common-login.server';
import { Platform } from '@ionic/angular/platform';
import type { PhoneBridge } from '@phone-bridge/phone-bridge';
import { Subject } from 'rxjs';
import { WechatApis } from './wechat-apis';

describe('WechatApis', () => {
  const resume = new Subject<void>();
  // Gives the code back as the union id, so the result shows which code was passed on.
  const appFastLoginWithCode = vi.fn(async (code: string) => ({ unionId: code }));

  function apis(wechat: Partial<PhoneBridge['wechat']>) {
    window.phoneBridge = { wechat } as PhoneBridge;
    TestBed.configureTestingModule({
      providers: [
        { provide: Platform, useValue: { resume } },
        { provide: CommonLoginServerApis, useValue: { appFastLoginWithCode } },
      ],
    });
    return TestBed.inject(WechatApis);
  }

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockReturnValue();
    vi.spyOn(console, 'warn').mockReturnValue();
  });
  afterEach(() => {
    vi.useRealTimers();
    delete window.phoneBridge;
  });

  const isInstalled = async () => true;
  const after = (delay: number) => new Promise((resolve) => setTimeout(resolve, delay));

  it.each([
    ['an answer that comes with the user', async () => after(200).then(() => ({ code: 'code' })), { unionId: 'code' }],
    ['no answer', () => new Promise<never>(() => undefined), 'get code failed'],
    ['a refusal', () => Promise.reject(new Error('refused')), 'get code failed'],
  ])('ends with %s', async (_title, auth, expected) => {
    // Caught before the clock moves, or a rejection on the way would count as unhandled.
    const login = apis({ isInstalled, auth })
      .loginWithWechatAuth()
      .catch((error: Error) => error.message);
    // The user returns at 100 milliseconds and the code comes at 200, so a return without an
    // answer is not yet a failure.
    await vi.advanceTimersByTimeAsync(100);
    resume.next();
    await vi.advanceTimersByTimeAsync(5000);
    expect(await login).toEqual(expected);
  });

  it('takes a missing plugin for a missing WeChat', async () => {
    await expect(apis({}).loginWithWechatAuth()).rejects.toThrow('wechat not installed');
  });
});
