/*
 * Runs the client and the interceptor together on a fake backend, and checks what goes out, what
 * the caller gets and what the user is shown. A case sends with `send`, takes the waiting request
 * from `server`, answers it, and compares the collected results, toasts and alerts. The session
 * cases repeat this over several rounds: a lapsed reply, the login that it sets off, then the same
 * request again. In these, requests are looked up after a `turn`, which lets pending promises run.
 * Cases that need a session call `logIn` before they send.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MedicineReminderServerApis } from '@core/calendar/medicine-reminder.server';
import { settings } from '@core/environment/settings';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { LoginState, loginState, unionIdState } from '@core/login/login-state';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OrderType } from '@core/payment/payment';
import { PaymentServerApis } from '@core/payment/payment.server';
import { StateService } from '@core/state/state.service';
import { type Observable } from 'rxjs';
import { Answers } from './answers';
import { AppHttpInterceptor } from './app-http-interceptor';
import { strDecode } from './block-cipher';
import { HttpClientZelkorin } from './http-client-zelkorin';
import type { RequestFailure } from './server-reply';

describe('requests to the platform', () => {
  const toasts: string[] = [];
  const alerts: string[] = [];
  let server: HttpTestingController;
  let client: HttpClientZelkorin;
  let state: StateService;

  beforeEach(() => {
    // Storage outlives the injector that is rebuilt for each case, so what one case leaves there
    // would reach the next.
    localStorage.clear();
    // Emptied in place, because the fake services below push into these same two arrays.
    toasts.length = alerts.length = 0;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useClass: AppHttpInterceptor, multi: true },
        { provide: ToastUtils, useValue: { showToast: async (text: string) => toasts.push(text) } },
        {
          provide: AlertUtils,
          useValue: { showAlert: async ({ message }: { message: string }) => alerts.push(message) },
        },
      ],
    });
    server = TestBed.inject(HttpTestingController);
    client = TestBed.inject(HttpClientZelkorin);
    state = TestBed.inject(StateService);
  });

  // Fails a case that leaves a request which no `expectOne` or `match` has taken, so an unexpected
  // extra request cannot go unnoticed.
  afterEach(() => server.verify());

  // Sends at once and returns an array that fills as answers come, so a case can keep it and
  // compare later. A failure is entered as `{ failed: body }`, which tells it from a reply in the
  // same comparison.
  const send = (method: string, params?: object, url = 'user/save') => {
    const results: unknown[] = [];
    client.request({ method, serverUrl: '/api/h/', url, params }).subscribe({
      next: (reply) => results.push(reply),
      error: (failure: RequestFailure) => results.push({ failed: failure.body }),
    });
    return results;
  };
  // A timer fires only after the promise callbacks already queued, so steps chained on promises
  // have run by then.
  const turn = () => new Promise((resolve) => setTimeout(resolve, 5));
  // Writes both states directly instead of going through a login. With a `roleUnionId` other than
  // `main`, the user is acting for somebody else.
  const logIn = (roleUnionId = 'main') => {
    state.updateState(unionIdState.stateName, { mainUnionId: 'main', roleUnionId });
    state.updateState(loginState.stateName, { state: LoginState.LoggedIn });
  };
  const isLoggedIn = () => state.getState(loginState.stateName).state === LoginState.LoggedIn;
  const lapsed = { httpCode: 401 };
  const ok = { httpCode: 200, data: 1 };

  describe('carry', () => {
    it('the common parameters, then the caller’s, then a signature over path and time', () => {
      send('put', { name: '张', orgId: 12 });
      const { request } = server.expectOne('/api/h/user/save');
      expect(request.method).toBe('PUT');
      expect(request.withCredentials).toBe(true);
      // Without it, a server that never answers locks the screen.
      expect(request.timeout).toBe(settings.timeLimits.reply);
      // The clock sets the time stamp, so it is taken from the body itself; the signature check
      // below ties the two together.
      const { _timestamp, _h } = request.body;
      // Compared as lists of pairs, since `toEqual` on objects ignores the order of keys. The
      // caller's `orgId` replaces the common one but keeps its second place, as spreading over an
      // existing key does.
      expect(Object.entries(request.body)).toEqual(
        Object.entries({
          appPublishVersion: '1.0.0',
          orgId: 12,
          projectId: 14,
          platform: 1,
          name: '张',
          _timestamp,
          _h,
        }),
      );
      // Only the path given as `url` is signed, without the server's prefix `/api/h/`.
      expect(strDecode(_h, ...settings.signatureKeys)).toBe(`user/save${_timestamp}`);
    });

    it('a GET’s parameters in the address, without those that have no value', () => {
      send('GET', { q: 'a+b&c', none: undefined, nil: null, zero: 0 });
      // A plain string would be compared with the address including its query, so a predicate on
      // `url` is needed here.
      const { request } = server.expectOne(({ url }) => url === '/api/h/user/save');
      expect(request.body).toBeNull();
      // `orgId` is missing because no organisation is set in this state and `queryOf` drops the
      // empty field. `zero` stays, since only null and undefined are dropped, not every falsy
      // value.
      expect(request.params.keys()).toEqual([
        'appPublishVersion',
        'projectId',
        'platform',
        'q',
        'zero',
        '_timestamp',
        '_h',
      ]);
      expect(request.urlWithParams).toContain('q=a%2Bb%26c&zero=0');
    });

    it('no unknown method', () => {
      // The error is thrown by `request` itself, before there is an observable, so it never
      // reaches the `error` callback in `send`.
      expect(() => send('PATCH')).toThrow('HttpClientZelkorin: 请求类型必须为: GET|POST|PUT|DELETE');
    });
  });

  // Each row gives the body and options for `flush`, then the expected results, toasts and alerts.
  // The long id is sent as raw text: it lies above 9007199254740991, so a number would lose its
  // last digits. Where a refusal has both texts, `message` is shown and not `msg`.
  it.each([
    ['success', ok, {}, [ok], [], []],
    ['a long id', '{"httpCode":200,"data":1790000000000000127}', {}, [{ ...ok, data: '1790000000000000127' }], [], []],
    [
      'a refusal with both texts',
      { httpCode: 500, msg: 'b', message: 'a' },
      {},
      [{ failed: { httpCode: 500, msg: 'b', message: 'a' } }],
      ['a'],
      [],
    ],
    ['a silent refusal', { httpCode: 303, msg: '' }, {}, [{ failed: { httpCode: 303, msg: '' } }], [], []],
    ['an empty reply', null, {}, [{ failed: {} }], [], []],
    ['a missing address', null, { status: 404, statusText: 'x' }, [{ failed: {} }], [], ['系统更新中请稍后再试']],
    ['a broken server', null, { status: 502, statusText: 'x' }, [{ failed: {} }], [], []],
  ])('answer %s', (_title, body, options, results, shownToasts, shownAlerts) => {
    const seen = send('POST');
    server.expectOne('/api/h/user/save').flush(body, options);
    // Compared right after the flush without a `turn`, so these answers have to be handled
    // synchronously.
    expect([seen, toasts, alerts]).toEqual([results, shownToasts, shownAlerts]);
  });

  it('say with each answer, and with nothing else, that the line is not dead', () => {
    const heard = vi.fn();
    TestBed.inject(Answers).subscribe(heard);
    send('POST');
    send('POST');
    // Both requests wait at one address, so `match` takes them in the order sent. A refusal still
    // counts as an answer; a network error does not.
    const [refused, lost] = server.match('/api/h/user/save');
    refused!.flush({ httpCode: 500 });
    lost!.error(new ProgressEvent('error'));
    expect(heard).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['may have been done where the network went before the answer', true, true],
    ['were never sent by a phone without a network', false, false],
  ])('%s', (_title, wasOnline, isUnanswered) => {
    const hasNetwork = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(wasOnline);
    let failure: RequestFailure | undefined;
    client.request({ method: 'POST', serverUrl: '/api/h/', url: 'pay' }).subscribe({ error: (e) => (failure = e) });
    // Flipped between sending and failing, so the case passes only if the network state at the
    // time of sending decides: online then and offline now gives true.
    hasNetwork.mockReturnValue(!wasOnline);
    server.expectOne('/api/h/pay').error(new ProgressEvent('error'));
    expect(failure!.isUnanswered).toBe(isUnanswered);
    hasNetwork.mockRestore();
  });

  describe('with a lapsed session', () => {
    /** What the server has got at an address by now. */
    const sent = async (path: string) => {
      // `match` also removes what it finds, so a second call shows only requests sent since the
      // first.
      await turn();
      return server.match(`/api/${path}`);
    };
    // Gives the same answer to each request waiting at the address and returns their bodies. With
    // none waiting it returns an empty array and does not fail, so the caller has to check where
    // that matters.
    const answer = async (path: string, body: object) =>
      (await sent(path)).map((request) => {
        request.flush(body);
        return request.request.body;
      });

    it('share one login and go out once more, unchanged', async () => {
      logIn();
      const results = [send('POST', { n: 1 }), send('POST', { n: 2 }), send('POST', { n: 3 })];
      const first = await answer('h/user/save', lapsed);
      // The array must match in length too, so this proves a single login for three lapsed
      // requests.
      expect(await answer('e/appFastLogin', ok)).toMatchObject([{ unionId: 'main' }]);
      // Equal bodies include `_timestamp` and `_h`: the repeat is the request as first signed, not
      // a new call of the client.
      expect(await answer('h/user/save', ok)).toEqual(first);
      expect(results).toEqual([[ok], [ok], [ok]]);
      expect(isLoggedIn()).toBe(true);
    });

    it('return to the relative’s account before anything is sent again', async () => {
      logIn('relative');
      const results = send('POST');
      await answer('h/user/save', lapsed);
      await answer('e/appFastLogin', ok);
      // The new login is for `main` while the user acts for `relative`. A save sent now would land
      // in the wrong account, so it waits for the change below.
      expect(await sent('h/user/save')).toEqual([]);
      const change = { chooseRelationUnionId: 'relative', selfUnionId: 'main' };
      expect(await answer('h/userRelation/changeLoginUser', lapsed)).toMatchObject([change]);
      // Refused, nothing goes on in the user's own name.
      expect([await sent('h/user/save'), results, isLoggedIn()]).toEqual([[], [{ failed: {} }], true]);
    });

    it.each([
      ['a refused save never reaches the success handler', { httpCode: 500, msg: '不行' }, ['不行']],
      ['an operation that the user may not use ends in no login, and in no logout', lapsed, []],
    ])('%s', async (_title, reply, shown) => {
      logIn();
      const results = send('POST');
      await answer('h/user/save', lapsed);
      await answer('e/appFastLogin', ok);
      await answer('h/user/save', reply);
      expect([results, toasts, isLoggedIn()]).toEqual([[{ failed: reply }], shown, true]);
      // A second 401 after a fresh login is final; starting another login here could go round
      // without end.
      expect(await sent('e/appFastLogin')).toEqual([]);
    });

    it.each<[string, () => Observable<unknown>]>([
      ['an order', () => TestBed.inject(PaymentServerApis).requestOrderState(7, OrderType.Shop)],
      ['reminders', () => TestBed.inject(MedicineReminderServerApis).findMessageRemindByRecMainId()],
    ])('tell their caller alone that they have failed, where the app asks by itself for %s', async (_title, ask) => {
      logIn();
      const failures: unknown[] = [];
      // One round is refused in the envelope, the other gets a 404 without a body, which would
      // raise an alert for an ordinary request.
      for (const reply of [{ httpCode: 500, msg: '忙' }, null]) {
        ask().subscribe({ error: ({ reason }: RequestFailure) => failures.push(reason) });
        // The address is the server class's own affair, so whatever request is open is taken,
        // answered as lapsed and kept for its `url`.
        const [{ request }] = server.match(() => true).map((first) => (first.flush(lapsed), first));
        await answer('e/appFastLogin', ok);
        await turn();
        server.expectOne(request.url).flush(reply, reply ? {} : { status: 404, statusText: 'x' });
      }
      expect([failures, toasts, alerts]).toEqual([['忙', undefined], [], []]);
    });

    it('log the user out when the login is refused, and nobody in who has logged out', async () => {
      logIn();
      const refused = send('POST');
      await answer('h/user/save', lapsed);
      await answer('e/appFastLogin', lapsed);
      await turn();
      expect([refused, isLoggedIn()]).toEqual([[{ failed: lapsed }], false]);

      logIn();
      // Left running, because its request is only answered by the next line.
      void TestBed.inject(CommonLoginProvider).logout();
      await answer('h/logout', ok);
      const unknown = send('POST');
      await answer('h/user/save', lapsed);
      // With the user logged out, a lapsed reply must not start a login.
      expect(await sent('e/appFastLogin')).toEqual([]);
      expect([unknown, isLoggedIn()]).toEqual([[{ failed: {} }], false]);
    });

    it('fail like any other when the login gets no answer, and the next one logs in first', async () => {
      logIn();
      const results = send('POST');
      await answer('h/user/save', lapsed);
      // A login without an answer says nothing about the user's rights, so the request fails but
      // the user stays logged in.
      (await sent('e/appFastLogin'))[0].error(new ProgressEvent('error'));
      await turn();
      expect([results, toasts, isLoggedIn()]).toEqual([[{ failed: {} }], [], true]);

      const next = send('POST');
      // The session is already known to have lapsed, so the new request is held back until the
      // login has been answered.
      expect(await sent('h/user/save')).toEqual([]);
      await answer('e/appFastLogin', ok);
      await answer('h/user/save', ok);
      expect(next).toEqual([ok]);
    });
  });
});
