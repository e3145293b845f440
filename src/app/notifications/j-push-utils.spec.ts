/*
 * Tests how JPushUtils ties the device's push registration to whoever is logged in, on a fake
 * phone bridge and a fake clock. The fakes write what they are told into the variables at the top,
 * which beforeEach resets, and each binding sent to the server lands in `bindings`. A test first
 * calls initJPush(), then changes the login through the real LoginStateProvider, and moves the
 * clock with pass() before it looks at the results.
 */
import { TestBed } from '@angular/core/testing';
import { CommonLoginServerApis } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import type { OpenedNotification, PhoneBridge } from '@phone-bridge/phone-bridge';
import { of } from 'rxjs';
import { JPushServerApis, type PushBinding } from './j-push.server';
import { JPushUtils } from './j-push-utils';

describe('JPushUtils', () => {
  /** What the push service answers, one reading after another; then always an empty text. */
  let registrationIds: string[];
  // Counts the readings so far, and so is also the index of the next answer.
  let readings: number;
  let alias: string;
  let tags: string[];
  /** What the phone was told beside that. */
  let told: string[];
  let bindings: PushBinding[];
  let openNotification: (notification: OpenedNotification) => void;
  const device = { platform: 'Android', uuid: 'device-1' };

  // setTags and setAlias keep the last value only, so an empty alias and no tags at the end mean
  // that the user was let go.
  const push = {
    init: async () => undefined,
    setDebugMode: async () => undefined,
    getRegistrationId: async () => registrationIds[readings++] ?? '',
    setTags: async (request: { tags: string[] }) => void (tags = request.tags),
    setAlias: async (request: { alias: string }) => void (alias = request.alias),
    clearNotifications: async () => void told.push('no notifications'),
    // Keeps the listener, so that a test can play the opening of a notification itself.
    onNotificationOpened: (listener: typeof openNotification) => (openNotification = listener),
    onMessageReceived: () => undefined,
  };

  // The details are stored before the login is announced, so whoever reacts to it finds them.
  // Without a userId this plays a login whose details have not arrived.
  const logIn = (userId?: number) => {
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId });
    TestBed.inject(LoginStateProvider).updateLoginState();
  };
  // pass(0) moves no time but still lets pending promises and timers that are due run.
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

  beforeEach(() => {
    vi.useFakeTimers();
    // Calls back at once, so waiting for an idle moment takes no time in the tests.
    vi.stubGlobal('requestIdleCallback', (resolve: () => void) => resolve());
    localStorage.clear();
    [registrationIds, readings, alias, tags, told, bindings] = [[], 0, '', [], [], []];
    const badge = { clear: async () => void told.push('no badge') };
    const jmessage = { logout: async () => void told.push('no messaging') };
    window.phoneBridge = { device, push, badge, jmessage } as unknown as PhoneBridge;
    const bindJpush = (binding: PushBinding) => {
      bindings.push(binding);
      return of({ httpCode: 200 });
    };
    TestBed.configureTestingModule({ providers: [{ provide: JPushServerApis, useValue: { bindJpush } }] });
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    delete window.phoneBridge;
  });

  it('binds the user as soon as the device has registered, and remembers the registration until the logout', async () => {
    registrationIds = ['', '', '', 'registration-1'];
    await TestBed.inject(JPushUtils).initJPush();
    logIn(7);
    await pass(5.9);
    // Three empty answers come before the registration. Nothing is bound at 5.9 seconds and the
    // binding is there at 6.1, which fits three waits of two seconds.
    expect(bindings).toEqual([]);
    await pass(0.2);
    const binding = { userId: 7, registrationId: 'registration-1', deviceId: 'device-1', tags: 'doctor' };
    expect(bindings).toEqual([{ ...binding, alias: 'doctor7' }]);
    expect(alias).toBe('doctor7');

    logIn(8);
    await pass(0);
    // The second login adds a binding but no reading: the registration found at the fourth reading
    // is used again.
    expect([bindings.length, readings]).toEqual([2, 4]);

    TestBed.inject(LoginStateProvider).updateLogoutState();
    // The logout has dropped the registration, so the next login reads a fifth time, at index 4.
    registrationIds[4] = 'registration-2';
    logIn(8);
    await pass(0);
    expect(bindings[2].registrationId).toBe('registration-2');
  });

  it('binds a user once whose details come after the login', async () => {
    // A second registration is on offer, so a second binding would not fail for want of one and
    // would show in the list.
    registrationIds = ['registration-1', 'registration-1'];
    const userDetailInfo = () => of({ userId: 7 });
    TestBed.overrideProvider(CommonLoginServerApis, { useValue: { userDetailInfo } });
    await TestBed.inject(JPushUtils).initJPush();
    logIn(undefined);
    await pass(1);
    expect(bindings.map(({ userId }) => userId)).toEqual([7]);
  });

  it('gives up after ten readings, and tries again at the next login', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => undefined);
    await TestBed.inject(JPushUtils).initJPush();
    logIn(7);
    // A minute is more than the ten readings take, so the count shows that they have stopped and
    // are not just slow.
    await pass(60);
    expect([readings, bindings.length]).toEqual([10, 0]);
    // Ten readings have used the indexes 0 to 9, so the next login reads this one.
    registrationIds[10] = 'registration-1';
    logIn(7);
    await pass(0);
    expect(bindings.length).toBe(1);
  });

  // Each row holds the end of the test's name, the change made while the registration is pending,
  // and the ids of the users bound in the end.
  it.each([
    ['another account came in', () => logIn(8), [8]],
    ['another account came in, whose details are still on their way', () => logIn(undefined), []],
    ['the user logged out', () => TestBed.inject(LoginStateProvider).updateLogoutState(), []],
  ])('binds nobody who is gone: while the device registered, %s', async (_case, change, bound) => {
    // The last entry is a spare: if the readings begun for user 7 went on beside those for user 8,
    // both could succeed, and a binding for 7 would show.
    registrationIds = ['', '', '', 'registration-1', 'registration-1'];
    await TestBed.inject(JPushUtils).initJPush();
    logIn(7);
    await pass(1);
    change();
    await pass(30);
    expect(bindings.map(({ userId }) => userId)).toEqual(bound);
  });

  it('lets go of a user who leaves, also in the middle of the binding, whatever fails', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    registrationIds = ['registration-1'];
    await TestBed.inject(JPushUtils).initJPush();
    logIn(7);
    await pass(0);
    expect([alias, tags]).toEqual(['doctor7', ['doctor']]);

    // This one call takes a second, so the logout half a second later falls in the middle of the
    // binding.
    vi.spyOn(push, 'setTags').mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 1000)));
    logIn(7);
    await pass(0.5);
    // Forgets what the login caused, so that only the effects of the logout are compared.
    told.length = 0;
    // The failing call writes nothing into `told`. The 'no notifications' expected below therefore
    // comes from a later call, and shows that the failure did not stop the rest.
    vi.spyOn(push, 'clearNotifications').mockRejectedValueOnce(new Error());
    TestBed.inject(LoginStateProvider).updateLogoutState();
    await pass(1);
    // By now, at 1.5 seconds, the slow call has ended too, and the interrupted binding has not
    // brought the alias back.
    expect([alias, tags, told]).toEqual(['', [], ['no badge', 'no messaging', 'no notifications']]);
  });

  it('goes on announcing what comes for a user whose session has lapsed, until somebody else is in', async () => {
    registrationIds = Array(4).fill('registration-1');
    await TestBed.inject(JPushUtils).initJPush();
    // Returns the alias followed by what the phone was told during this login alone.
    const comeBack = async (userId: number) => {
      told.length = 0;
      logIn(userId);
      await pass(0);
      return [alias, ...told];
    };
    await comeBack(7);
    told.length = 0;
    TestBed.inject(LoginStateProvider).loseSession();
    await pass(0);
    // A lapsed session clears the badge only; alias and tags stay, so notifications still reach
    // user 7.
    expect([alias, tags, told]).toEqual(['doctor7', ['doctor'], ['no badge']]);
    // The same user coming back finds everything in place, and nothing is cleared.
    expect(await comeBack(7)).toEqual(['doctor7']);
    TestBed.inject(LoginStateProvider).loseSession();
    await pass(0);
    // For another user the leftovers of user 7 are cleared at the login, since no logout has done
    // it.
    expect(await comeBack(8)).toEqual(['doctor8', 'no notifications', 'no messaging', 'no notifications']);
    // After a logout that is done already, and would end what the next user begins.
    TestBed.inject(LoginStateProvider).updateLogoutState();
    await pass(0);
    expect(await comeBack(9)).toEqual(['doctor9']);
  });

  // Each row holds the platform, the notification's aps and how many notifications reach the
  // callback. On iOS one without aps is not passed on; on Android it is.
  it.each([
    ['android', undefined, 1],
    ['iOS', {}, 1],
    ['iOS', undefined, 0],
  ])('on %s, takes a notification with aps %o for %i opened by the user', async (platform, aps, opened) => {
    // The device object is shared by all tests, so each row sets its own platform before
    // initJPush().
    device.platform = platform;
    const received: unknown[] = [];
    await TestBed.inject(JPushUtils).initJPush((extras) => received.push(extras));
    // initJPush() has to come first, since it registers the listener that is called here.
    openNotification({ extras: { jpushType: '4' }, aps });
    expect(received.length).toBe(opened);
  });
});
