/*
 * Runs the login providers, the interceptor and `Session` together against a server that the cases
 * play by hand. `held` takes requests out of the testing controller, a case answers them in the
 * order it wants to try, and `carryOut` moves `session` along with them. `expectEverywhere` then
 * lets the rest through and compares `session`, the stored identity and the details. Each case
 * starts with anna signed in. Calls whose reply comes later in a case are not awaited at once, as
 * that would block the case for good.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, type TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { AppHttpInterceptor } from '@core/http/app-http-interceptor';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { RequestFailure } from '@core/http/server-reply';
import { StateService } from '@core/state/state.service';
import { firstValueFrom } from 'rxjs';
import { CommonLoginProvider } from './common-login-provider';
import { CommonLoginServerApis, type LoginReply } from './common-login.server';
import { unionIdState } from './login-state';
import { LoginStateProvider } from './login-state-provider';
import { MultiAccountLoginProvider } from './multi-account-login-provider';
import { Session, userChanges, userEnters, userLeaves } from './session';
import { OwnAccount } from './own-account';
import { userDetailInfoState } from './user-detail-info';

/**
 * Each case holds back replies of the server. Whatever comes late: the identity, the details and the server's session
 * name one person, and nothing is sent for anybody else.
 */
describe('Who is signed in', () => {
  /** Whose session it is, as the server sees it. */
  let session = '';
  let server: HttpTestingController;
  let login: LoginStateProvider;

  // A real timer, so that promise chains and the `timer(0)` in `Session` have run before a case
  // looks at the requests.
  const turn = () => new Promise((resolve) => setTimeout(resolve, 2));

  /** The requests that wait for their reply at this address. */
  const held = async (path: string) => {
    await turn();
    // Matching also removes the requests from the controller, so whoever takes them here has to
    // answer them; `answerAll` no longer finds them.
    return server.match(`/api/${path}`);
  };

  /** Carries a request out as the server would. */
  const carryOut = (request: TestRequest) => {
    const { url, body } = request.request;
    // A login by phone has no union id in its body, so the phone serves as one: 'anna' is both.
    const ok = { httpCode: 200, unionId: body.unionId ?? body.phone, openId: '' };
    // Logins and the logout stand before the check for an empty session, since they work without
    // one. Anything else gets a 401 then, which sets off a renewal.
    if (/phoneLogin|appFastLogin/.test(url)) session = ok.unionId;
    else if (url.endsWith('logout')) session = '';
    else if (!session) return request.flush({ httpCode: 401 });
    else if (url.endsWith('changeLoginUser')) session = body.chooseRelationUnionId;
    else if (url.endsWith('changeAccount')) session = body.targetUserId.replace('id of ', '');
    // Built after the session has moved, so the reply names whoever is in now: 'id of relative'
    // sent to changeAccount makes the session 'relative' and the user id 'id of relative' again.
    const user = { userId: `id of ${session}` };
    request.flush({ ...ok, data: url.endsWith('changeAccount') ? { code: 0, examUserInfo: user } : user });
  };
  const answerAll = async () => {
    // The first `held('')` is there for its turn; its result is replaced at once. The loop ends
    // when a turn has brought no new request, so follow-ups such as a renewal and the repeated
    // request are answered too.
    for (let waiting = await held(''); (waiting = server.match(() => true)).length; await turn()) {
      // Flushing a cancelled request throws.
      waiting.filter(({ cancelled }) => !cancelled).forEach(carryOut);
    }
  };

  const phoneLogin = (phone: string) =>
    login.logIn(() => TestBed.inject(CommonLoginServerApis).phoneLogin({ phone, password: '' }) as Promise<LoginReply>);
  // Sends as a page does and puts the outcome into a word. `isTold` is asked first, as a user who
  // has left is to hear nothing, whatever became of the request.
  const save = () => {
    const request = { method: 'POST', serverUrl: '/api/h/', url: 'user/save' };
    return firstValueFrom(TestBed.inject(HttpClientZelkorin).request(request)).then(
      () => 'saved',
      (error) => {
        const { isTold, isUnanswered } = RequestFailure.of(error);
        return isTold ? 'nothing to tell' : isUnanswered ? 'perhaps saved' : 'not saved';
      },
    );
  };
  const switchTo = (unionId: string) => TestBed.inject(MultiAccountLoginProvider).switchAccount(unionId);
  const expectEverywhere = async (unionId: string) => {
    // Late replies are let in before the comparison, so one that overwrites the state of the right
    // person is noticed.
    await answerAll();
    const state = TestBed.inject(StateService);
    expect({
      session,
      identity: state.getState(unionIdState.stateName).roleUnionId,
      details: state.getState(userDetailInfoState.stateName).userId,
    }).toEqual({ session: unionId, identity: unionId, details: `id of ${unionId}` });
  };

  beforeEach(async () => {
    // The stored identity and the mark of an unclear session would otherwise reach the next case.
    localStorage.clear();
    vi.spyOn(console, 'warn').mockReturnValue();
    vi.spyOn(console, 'error').mockReturnValue();
    // The app's own interceptor stays in, so renewals and repeats are the real ones; the testing
    // backend has to follow `provideHttpClient` to replace its backend. `mayLeaveOwn` resolves to
    // true, so the calendar holds up no switch.
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useClass: AppHttpInterceptor, multi: true },
        { provide: CalendarUtils, useValue: { mayLeaveOwn: async () => true } },
      ],
    });
    server = TestBed.inject(HttpTestingController);
    login = TestBed.inject(LoginStateProvider);
    void phoneLogin('anna');
    await answerAll();
    login.updateLoginState();
    void login.user();
    await expectEverywhere('anna');
  });

  it('stays the next user when the former one logs out during a renewal', async () => {
    session = '';
    const lost = save();
    (await held('h/user/save')).forEach(carryOut);
    const [renewal] = await held('e/appFastLogin');
    void TestBed.inject(CommonLoginProvider).logout();
    // Checked without a turn in between: the logout ends the renewal within the same call.
    expect(renewal.cancelled).toBe(true);
    expect(await lost).toBe('nothing to tell');

    const [logout] = await held('h/logout');
    const next = phoneLogin('ben');
    (await held('e/phoneLogin')).forEach(carryOut);
    await next;
    // A logout that arrived after ben's login would end his session, so his login gives it up
    // instead of waiting for it.
    expect(logout.cancelled).toBe(true);
    void login.user();
    await expectEverywhere('ben');
  });

  it('is nobody when the next login fails, though the logout still waited for what had been sent', async () => {
    const sent = save();
    // Taken but left unanswered, so the save is still on its way when the logout begins.
    await held('h/user/save');
    void TestBed.inject(CommonLoginProvider).logout();
    const next = phoneLogin('ben').catch(() => 'refused');
    (await held('h/logout')).forEach(carryOut);
    (await held('e/phoneLogin'))[0].flush({ httpCode: 500 });
    // The empty session shows that the logout did go out. A refused login changes nothing, so
    // without the logout anna would still be in.
    expect([await sent, await next, session]).toEqual(['nothing to tell', 'refused', '']);
  });

  const logOut = async () => {
    void TestBed.inject(CommonLoginProvider).logout();
    await answerAll();
  };
  const lapse = async () => {
    session = '';
    // The second request finds out once more.
    for (let requests = 2; requests--;) {
      void save();
      (await held('h/user/save')).forEach(carryOut);
      (await held('e/appFastLogin')).forEach((renewal) => renewal.flush({ httpCode: 500 }));
    }
  };
  /** What is known of the user goes, though a request of theirs finds out only then. */
  const lapseAndLogOut = async () => {
    // Goes through `updateLogoutState` and not through `logout`, as the session has already lapsed
    // here and the logout happened in another tab.
    await lapse();
    login.updateLogoutState();
    void save();
    await answerAll();
  };
  // The last two columns are who logs in and who is in afterwards. In the first row they differ:
  // anna logs in, and the app goes on to the relative by itself.
  it.each([
    ['the relative again, on the same pages', 'the same user logs in after a lapse', lapse, 'anna', 'relative'],
    ['the next user', 'somebody else does', lapse, 'ben', 'ben'],
    ['the user', 'the same one logs in after a logout', logOut, 'anna', 'anna'],
    ['the user', 'the same one does after a lapse, and a logout in another tab', lapseAndLogOut, 'anna', 'anna'],
  ])('acts for a relative, and is %s when %s', async (_who, _when, leave, phone, inUse) => {
    void switchTo('relative');
    await answerAll();
    // Owners are compared as objects: the same one means that the open pages still belong to
    // whoever is in. After a logout even anna gets a new one, because the pages were the
    // relative's.
    const before = TestBed.inject(Session).owner;
    await leave();
    void phoneLogin(phone);
    await answerAll();
    login.updateLoginState();
    void login.initUserDetailInfo();
    await expectEverywhere(inUse);
    expect(TestBed.inject(Session).owner === before).toBe(inUse === 'relative');
  });

  it('acts for the relative after a lapse, whatever logins were given up or failed before', async () => {
    void switchTo('relative');
    await answerAll();
    const { owner } = TestBed.inject(Session);
    await lapse();
    // Answered, but never followed by `updateLoginState`: this login is given up.
    void phoneLogin('a WeChat account that is bound to nobody');
    await answerAll();
    const failed = phoneLogin('anna').catch(() => 'failed');
    // The login has a second step, the way back to the relative. It gets no answer, so the login
    // fails as a whole although the server has let anna in.
    (await held('e/phoneLogin')).forEach(carryOut);
    (await held('h/userRelation/changeLoginUser'))[0].error(new ProgressEvent('timeout'));
    expect(await failed).toBe('failed');
    // A page below the login dialog would log in by itself.
    expect(JSON.stringify(localStorage)).not.toMatch(/"(anna|relative)\\?"/);
    void phoneLogin('anna');
    await answerAll();
    login.updateLoginState();
    void login.user();
    await expectEverywhere('relative');
    expect(TestBed.inject(Session).owner).toBe(owner);
  });

  it('has saved nothing where the session had lapsed, and no answer came to its renewal', async () => {
    session = '';
    const saving = save();
    (await held('h/user/save')).forEach(carryOut);
    (await held('e/appFastLogin'))[0].error(new ProgressEvent('timeout'));
    // The save itself was answered with a 401, so it is certain that nothing was saved, however
    // unclear the end of the renewal is.
    expect(await saving).toBe('not saved');
  });

  it('is the relative, or the user again, whichever was chosen last', async () => {
    void switchTo('relative');
    (await held('h/userRelation/changeLoginUser')).forEach(carryOut);
    // Kept back until anna's details are in, so that the older reply comes last and would win if
    // the order of arrival decided.
    const [late] = await held('h/user/userDetailInfo');
    void switchTo('anna');
    (await held('h/userRelation/changeLoginUser')).forEach(carryOut);
    (await held('h/user/userDetailInfo')).forEach(carryOut);
    late.flush({ httpCode: 200, data: { userId: 'id of relative' } });
    await expectEverywhere('anna');
  });

  it.each([
    ['before the switch', 'h/userRelation/changeLoginUser'],
    ['before the relative’s details came', 'h/user/userDetailInfo'],
  ])('is the relative although the session lapsed %s', async (_title, path) => {
    void switchTo('relative');
    // In the second row the switch succeeds first, and the lapse meets the request for the
    // details.
    if (!path.endsWith('changeLoginUser')) (await held('h/userRelation/changeLoginUser')).forEach(carryOut);
    const [request] = await held(path);
    session = '';
    // Gets a 401, as the session was emptied just before. The renewal brings anna in, so the way
    // to the relative has to be gone once more.
    carryOut(request);
    await expectEverywhere('relative');
  });

  it('is the relative to whose account the health house has switched, also with a renewed session, until the way back', async () => {
    const change = (userId: string) => TestBed.inject(MultiAccountLoginProvider).switchToUser(userId);
    const { relative, details } = {
      relative: () => TestBed.inject(OwnAccount).relative,
      details: () => TestBed.inject(StateService).getState(userDetailInfoState.stateName).userId,
    };
    void change('id of relative');
    await answerAll();
    session = '';
    const saving = save();
    await answerAll();
    // Compared by hand, without the identity: the union id does not change with a switch of the
    // health house.
    expect([await saving, session, details()]).toEqual(['saved', 'relative', 'id of relative']);
    // Somebody without a name is no less another person.
    expect(relative()).toBe('亲属');
    void change('id of anna');
    await expectEverywhere('anna');
    // A second lapse after the way back: the renewal must not return to the relative it once led
    // to.
    session = '';
    void save();
    await expectEverywhere('anna');
    expect(relative()).toBeUndefined();
  });

  it('is the former user after a switch whose answer was lost', async () => {
    void switchTo('relative');
    // The server has carried the switch out, but the app never hears of it and still holds anna's
    // identity.
    session = 'relative';
    (await held('h/userRelation/changeLoginUser'))[0].error(new ProgressEvent('timeout'));
    await turn();
    // Nobody knows whose session it is now, so it is renewed for anna before the save goes out;
    // otherwise the save would land with the relative.
    const saving = save();
    await expectEverywhere('anna');
    expect(await saving).toBe('saved');
  });

  it('is the user again, for whom nothing of the relative’s is sent, when a renewal may not return there', async () => {
    const lost = vi.fn();
    TestBed.inject(Session).relativeLost.subscribe(lost);
    void switchTo('relative');
    await expectEverywhere('relative');
    session = '';
    const saving = save();
    (await held('h/user/save')).forEach(carryOut);
    (await held('e/appFastLogin')).forEach(carryOut);
    // A refusal and not a timeout: the renewal has made the session anna's, and the relative's
    // save may not be repeated in it.
    (await held('h/userRelation/changeLoginUser'))[0].flush({ httpCode: 500, msg: '无法切换到该账号' });
    expect([await saving, lost.mock.calls.length]).toEqual(['nothing to tell', 1]);
    void login.user();
    await expectEverywhere('anna');
  });

  it.each([
    ['a login', () => phoneLogin('ben'), 'e/phoneLogin'],
    ['a switch', () => switchTo('relative'), 'h/userRelation/changeLoginUser'],
    ['a logout', () => TestBed.inject(CommonLoginProvider).logout(), 'h/logout'],
  ])('has sent what arrives before %s, or never', async (_title, change, path) => {
    const first = save();
    const [underWay] = await held('h/user/save');
    void change();
    // The change waits for the save that is on its way.
    expect(await held(path)).toEqual([]);
    // Its session has lapsed, and the renewal waits for nobody.
    session = '';
    // The change waits for this save, and the save for its renewal. If the renewal queued behind
    // the change, neither would end. A logout ends the save instead of letting it be repeated.
    carryOut(underWay);
    if (path !== 'h/logout') {
      (await held('e/appFastLogin')).forEach(carryOut);
      (await held('h/user/save')).forEach(carryOut);
    }
    expect(await first).toBe(path === 'h/logout' ? 'nothing to tell' : 'saved');
    const [changing] = await held(path);

    const during = save();
    // A save made during the change is held back, since it would arrive in the next user's
    // session.
    expect(await held('h/user/save')).toEqual([]);
    carryOut(changing);
    await answerAll();
    expect(await during).not.toBe('saved');
  });

  it('leaves what does not arrive behind after five seconds', async () => {
    // `held` would hang on the faked `setTimeout`, so this case asks the controller directly until
    // the real timers are back.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
    const stuck = save();
    const [underWay] = server.match('/api/h/user/save');
    const next = phoneLogin('ben');
    // Just short of the 5000 milliseconds of `PATIENCE`; the next 20 lead to 5010, past its end.
    await vi.advanceTimersByTimeAsync(4990);
    expect([underWay.cancelled, server.match('/api/e/phoneLogin')]).toEqual([false, []]);
    await vi.advanceTimersByTimeAsync(20);
    expect([underWay.cancelled, await stuck]).toEqual([true, 'nothing to tell']);
    server.match('/api/e/phoneLogin').forEach(carryOut);
    await next;
    vi.useRealTimers();
    void login.user();
    await expectEverywhere('ben');
  });

  it('has whatever was bound to the user let go, and bound anew for whoever comes in', async () => {
    const seen: string[] = [];
    const note = (what: string) => () => seen.push(what);
    // The three functions call `inject`, which works nowhere but in an injection context.
    TestBed.runInInjectionContext(() => {
      userLeaves().subscribe(note('left'));
      userEnters().subscribe(note('entered'));
      userChanges().subscribe(note('another one'));
    });
    const comeBack = async (phone: string) => {
      void phoneLogin(phone);
      await answerAll();
      login.updateLoginState();
    };

    login.updateLoginState();
    // Who was in from the start has not entered. `splice(0)` also empties the list for the next
    // step.
    expect(seen.splice(0)).toEqual([]);
    void switchTo('relative');
    await answerAll();
    expect(seen.splice(0)).toEqual(['left', 'another one', 'entered']);
    // Its reply is still due when the storage is checked: the ids have to go at once, not when the
    // server answers.
    void TestBed.inject(CommonLoginProvider).logout();
    // Either id would log in without a password.
    expect(JSON.stringify(localStorage)).not.toMatch(/"(anna|relative)\\?"/);
    await comeBack('relative');
    // The relative logs in as such. The account is the one whose pages were open, so no other user
    // is announced.
    expect(seen.splice(0)).toEqual(['left', 'entered']);
    void TestBed.inject(CommonLoginProvider).logout();
    await comeBack('ben');
    // The logout and the change of user both say that nobody is in, but 'left' comes once, as
    // repeated values are dropped.
    expect(seen).toEqual(['left', 'another one', 'entered']);
  });

  it('is told once to all who ask while the details are on their way, and asked again after a failure', async () => {
    login.forgetUserDetailInfo();
    const failed = login.user().catch(() => 'failed');
    // A reply without details counts as a failure, and the next call must not be given the failed
    // promise again.
    (await held('h/user/userDetailInfo'))[0].flush({ httpCode: 200, data: null });
    expect(await failed).toBe('failed');

    const asked = Promise.all([login.user(), login.user()]);
    const requests = await held('h/user/userDetailInfo');
    // Both calls share one request, and each gets its result.
    expect(requests).toHaveLength(1);
    requests.forEach(carryOut);
    expect(await asked).toMatchObject([{ userId: 'id of anna' }, { userId: 'id of anna' }]);
  });
});
