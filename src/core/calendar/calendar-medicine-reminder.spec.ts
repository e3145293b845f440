import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { installPhoneStandIn } from '@phone-bridge/browser/phone-stand-in';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { of, throwError, timer } from 'rxjs';
import { map } from 'rxjs/operators';
import { CalendarMedicineReminder } from './calendar-medicine-reminder';

describe('CalendarMedicineReminder', () => {
  // Serves each call of the HTTP client, so a test has to set the reply that fits the next call:
  // the list of reminders, or the user's details.
  const request = vi.fn();
  // The times lie in 2090, so that the reminders are still to come whenever the tests run.
  const reminders = (...drugNames: string[]) => ({
    httpCode: 200,
    data: { list: drugNames.map((drugName) => ({ drugName, remindTime: '2090-05-07 08:00:00' })) },
  });
  const written = () => window.phoneStandIn!.calendarEvents().map(({ title }) => title);
  const storeFlag = (value: number) =>
    localStorage.setItem('zelkorin_client-_static_calendar_perms', JSON.stringify({ value }));
  // Null when nothing is stored: the text 'null' parses to null, and the optional chain carries it
  // on.
  const storedFlag = () =>
    JSON.parse(localStorage.getItem('zelkorin_client-_static_calendar_perms') ?? 'null')?.value ?? null;
  // Injects the service at each call, so that it is the new instance after `start`.
  const rebuild = () => TestBed.inject(CalendarMedicineReminder).initCalendar();
  // Resets the injector but not localStorage, so calling it again in a test acts as closing and
  // reopening the app.
  const start = () =>
    TestBed.resetTestingModule().configureTestingModule({
      providers: [{ provide: HttpClientZelkorin, useValue: { request } }],
    });

  // Storage is emptied before the phone is installed and the services are configured, so none of
  // them finds remains of the test before.
  beforeEach(() => {
    localStorage.clear();
    installPhoneStandIn();
    request.mockReset().mockReturnValue(of(reminders('甲')));
    for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue();
    start();
  });
  // The phone's calendar is stored a moment later.
  afterEach(() => new Promise((resolve) => setTimeout(resolve)));

  it('writes half an hour of local time with an alarm at its start', async () => {
    await rebuild();
    expect(window.phoneStandIn!.calendarEvents()).toEqual([
      {
        title: '甲用药时间',
        location: '',
        notes: '',
        startDate: new Date(2090, 4, 7, 8, 0),
        endDate: new Date(2090, 4, 7, 8, 30),
        options: { calendarName: 'Vandrel', calendarId: 1, firstReminderMinutes: 0 },
      },
    ]);
    expect(storedFlag()).toBe(1);
  });

  it('writes all that can ring, whatever is missing elsewhere', async () => {
    const remindTime = '2090-05-07 08:00:00';
    // The first two have no usable time and are left out. The third has a time but no drug name,
    // and still rings under the bare title 用药时间.
    const list = [{ drugName: '甲', remindTime: null }, { drugName: '乙', remindTime: '早上' }, { remindTime }];
    request.mockReturnValue(of({ httpCode: 200, data: { list } }));
    await rebuild();
    expect(written()).toEqual(['用药时间']);
  });

  it('runs one rebuild at a time and one more for all who asked meanwhile', async () => {
    // The reply takes 5 ms, so the second and third calls arrive while the first is still running.
    // Three calls then make two requests: one for the first, one shared by the others.
    request.mockImplementation(() => timer(5).pipe(map(() => reminders('甲', '乙'))));
    await Promise.all([rebuild(), rebuild(), rebuild()]);
    expect(request).toHaveBeenCalledTimes(2);
    expect(written()).toEqual(['甲用药时间', '乙用药时间']);
  });

  it('stops at the first event that fails and keeps those before it', async () => {
    request.mockReturnValue(of(reminders('甲', '乙', '丙')));
    const { calendar } = phoneBridge();
    // Taken before the spy is set; otherwise the mock would end up calling itself.
    const create = calendar.createEventWithOptions.bind(calendar);
    vi.spyOn(calendar, 'createEventWithOptions').mockImplementation(async (event, options) => {
      if (event.title.startsWith('乙')) throw new Error('full');
      await create(event, options);
    });
    await rebuild();
    // 乙 fails, so 丙 is not tried either, although the phone would have taken it. 甲 stays, and the
    // flag becomes -1.
    expect(written()).toEqual(['甲用药时间']);
    expect(storedFlag()).toBe(-1);
  });

  it('writes no more once the user has left, and deletes what there is', async () => {
    TestBed.inject(LoginStateProvider).updateLoginState();
    await rebuild();
    request.mockReturnValue(of(reminders('乙', '丙')));
    const { calendar } = phoneBridge();
    const create = calendar.createEventWithOptions.bind(calendar);
    const writing = vi.spyOn(calendar, 'createEventWithOptions').mockImplementation(async (event, options) => {
      // The user leaves while 乙 is being written. Its creation ends a timer turn later, so the
      // deletion has to catch an event that was still under way, and 丙 must not be started.
      if (event.title.startsWith('乙')) TestBed.inject(LoginStateProvider).updateLogoutState();
      await new Promise((resolve) => setTimeout(resolve));
      await create(event, options);
    });
    await rebuild();
    await vi.waitFor(() => expect(written()).toEqual([]));
    expect(writing).toHaveBeenCalledOnce();

    // Here somebody enters and leaves again during the request. Nobody is in before or after it,
    // so comparing the two states alone would not show that anything happened; still, nothing may
    // be written.
    request.mockImplementation(() => {
      TestBed.inject(LoginStateProvider).updateLoginState();
      TestBed.inject(LoginStateProvider).updateLogoutState();
      return of(reminders('甲'));
    });
    await rebuild();
    // Still the one call from the earlier rebuild, as the spy was not cleared in between.
    expect(writing).toHaveBeenCalledOnce();
  });

  it('rings on while the session has lapsed, also after a restart, until somebody else is in', async () => {
    const enter = async (unionId: string) => {
      TestBed.inject(LoginStateProvider).saveUnionIdState({ mainUnionId: unionId, roleUnionId: unionId, openId: '' });
      TestBed.inject(LoginStateProvider).updateLoginState();
      await TestBed.inject(CalendarMedicineReminder).deleteFormerUsers();
    };
    await enter('wu');
    await rebuild();
    // A lapsed session differs from a logout: the events stay, because the same user may come
    // back.
    TestBed.inject(LoginStateProvider).loseSession();
    start();
    // Creating the service is enough to run whatever it does at the start, and the timer turn
    // below gives that time to finish before the calendar is looked at.
    TestBed.inject(CalendarMedicineReminder);
    await new Promise((resolve) => setTimeout(resolve));
    // The list may be out of reach then.
    await enter('wu');
    expect(written()).toEqual(['甲用药时间']);
    TestBed.inject(LoginStateProvider).loseSession();
    // Another main user enters, so the reminders of the former one must go, even without a new
    // list.
    await enter('lin');
    expect(written()).toEqual([]);
  });

  it('goes on with the user’s own medicines while the user acts for a relative, and says whose the others are', async () => {
    const login = TestBed.inject(LoginStateProvider);
    // The order matters: the first reply feeds `initUserDetailInfo` with the name, and only then
    // is the mock switched to the list of medicines.
    const enter = async (mainUnionId: string, roleUnionId: string, name: string, drugName: string) => {
      request.mockReturnValue(of({ httpCode: 200, data: { userId: name, name } }));
      login.saveUnionIdState({ mainUnionId, roleUnionId, openId: '' });
      await login.initUserDetailInfo();
      login.updateLoginState();
      request.mockReturnValue(of(reminders(drugName)));
      await TestBed.inject(CalendarMedicineReminder).deleteFormerUsers();
      await rebuild();
    };
    await enter('wu', 'wu', '吴桂芳', '甲');
    // The same person gets a new id. The reminders must still count as this user's own, so `calls`
    // stays defined.
    login.saveNewUnionId({ unionId: 'wu in WeChat', openId: '' });
    const reminder = TestBed.inject(CalendarMedicineReminder);
    expect(reminder.calls?.until).toBeDefined();
    // The user now acts for a relative whose medicines have not been written yet, so there is
    // nothing to tell about calls.
    login.saveUnionIdState({ roleUnionId: 'chen', openId: '' });
    expect(reminder.calls).toBeUndefined();
    await enter('wu in WeChat', 'chen', '陈国栋', '乙');
    // The user's own medicines keep the plain title, and those of the relative carry the
    // relative's name in front.
    expect(written()).toEqual(['甲用药时间', '陈国栋的乙用药时间']);
    // Back in the user's own role, but without a list: what was written earlier has to last.
    request.mockReturnValue(throwError(() => new Error('offline')));
    login.saveUnionIdState({ roleUnionId: 'wu in WeChat', openId: '' });
    await rebuild();
    expect(written()).toContain('甲用药时间');

    // A new main user clears the reminders of the former one and of the relative alike.
    await enter('lin', 'lin', '林若溪', '丙');
    await enter('lin', 'he', '何静', '丁');
    expect(written()).toEqual(['丙用药时间', '何静的丁用药时间']);
    login.updateLogoutState();
    await vi.waitFor(() => expect(written()).toEqual([]));

    await enter('lin', 'lin', '林若溪', '丙');
    login.updateLogoutState();
    login.saveUnionIdState({ mainUnionId: 'he', roleUnionId: 'he', openId: '' });
    // After a logout and a change of main user, the stored note about the own reminders must be
    // gone too.
    expect(localStorage.getItem('zelkorin_client-medicine-reminders-own')).toBeNull();
  });

  // The flag decides about old events. Without one they are left alone; with 1 or -1 the calendar
  // is deleted first. If that deletion fails, 1 stops the writing, so that nothing is entered
  // twice, while -1 writes all the same.
  it.each([
    ['without a flag', null, false, ['旧', '甲用药时间']],
    ['after a granted one', 1, false, ['甲用药时间']],
    ['after a granted one that cannot be deleted', 1, true, ['旧']],
    ['after a refused one', -1, false, ['甲用药时间']],
    ['after a refused one that cannot be deleted', -1, true, ['旧', '甲用药时间']],
  ])('clears the calendar before it writes: %s', async (_, flag, deletionFails, events) => {
    const { calendar } = phoneBridge();
    const old = { title: '旧', location: '', notes: '', startDate: new Date(), endDate: new Date() };
    // Written straight to the phone, past the service, so that only the flag can tell it about
    // this event.
    await calendar.createEventWithOptions(old, { calendarName: 'Vandrel', calendarId: 1, firstReminderMinutes: 0 });
    if (flag) storeFlag(flag);
    if (deletionFails) vi.spyOn(calendar, 'deleteCalendar').mockRejectedValue(new Error('locked'));
    await rebuild();
    expect(written()).toEqual(events);
  });

  it.each([
    ['the list is out of reach', () => request.mockReturnValueOnce(throwError(() => new Error('offline')))],
    [
      'the phone writes only the first',
      () => {
        const { calendar } = phoneBridge();
        const create = calendar.createEventWithOptions.bind(calendar);
        // The first creation passes and the second fails. After these two the spy falls back to
        // the real method, so the later attempt can succeed.
        vi.spyOn(calendar, 'createEventWithOptions')
          .mockImplementationOnce(create)
          .mockRejectedValueOnce(new Error('busy'));
      },
    ],
  ])('rebuilds again after a failure, as long as somebody is in: %s', async (_title, fail) => {
    // The next attempt is made by a timer, which the test moves on by hand instead of waiting a
    // minute.
    vi.useFakeTimers();
    TestBed.inject(LoginStateProvider).updateLoginState();
    request.mockReturnValue(of(reminders('旧', '甲')));
    await rebuild();
    request.mockReturnValue(of(reminders('甲', '乙')));
    fail();
    await rebuild();
    // The failure must show first; otherwise the check after the minute would prove nothing about
    // the new attempt.
    expect(written()).not.toEqual(['甲用药时间', '乙用药时间']);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(written()).toEqual(['甲用药时间', '乙用药时间']);

    request.mockReturnValue(throwError(() => new Error('offline')));
    await rebuild();
    TestBed.inject(LoginStateProvider).updateLogoutState();
    // Clears only the recorded calls and keeps the failing reply, so a request in the next ten
    // minutes would be noticed.
    request.mockClear();
    await vi.advanceTimersByTimeAsync(600_000);
    expect(request).not.toHaveBeenCalled();
    vi.useRealTimers();
  });

  it('writes nothing anew by itself that is there, and asks for no permission', async () => {
    TestBed.inject(LoginStateProvider).updateLoginState();
    const renew = () => TestBed.inject(CalendarMedicineReminder).renew();
    const { httpCode, data } = reminders('甲');
    // This time is over. The renewal below gets a list without 乙, yet its event stays, as there is
    // nothing left to ring.
    const over = { drugName: '乙', remindTime: '2020-05-07 08:00:00' };
    request.mockReturnValueOnce(of({ httpCode, data: { list: [over, ...data.list] } }));
    await rebuild();
    const { calendar } = phoneBridge();
    const deletion = vi.spyOn(calendar, 'deleteCalendar');
    request.mockReturnValue(of(reminders('甲', '丙')));
    await renew();
    // Only 丙 is added: 甲 is there already and is not written twice.
    expect(written()).toEqual(['乙用药时间', '甲用药时间', '丙用药时间']);
    expect(deletion).not.toHaveBeenCalled();
    // Without permission the renewal stops before it asks the server for the list.
    vi.spyOn(calendar, 'hasReadWritePermission').mockResolvedValue(false);
    request.mockClear();
    await renew();
    expect(request).not.toHaveBeenCalled();
  });

  it('has all of them again after a save, the next one first, whatever was deleted in the phone’s own calendar', async () => {
    // The list comes with the latest day first, and the events must be written with the earliest
    // first.
    const list = ['09', '08', '07'].map((day) => ({ drugName: day, remindTime: `2090-05-${day} 08:00:00` }));
    request.mockReturnValue(of({ httpCode: 200, data: { list } }));
    await rebuild();
    // Deleted behind the service's back. The rebuild that follows finds no list, so it is left to
    // the renewal after the restart to put all three back rather than take them for written.
    await phoneBridge().calendar.deleteCalendar('Vandrel');
    request.mockReturnValueOnce(throwError(() => new Error('offline')));
    await rebuild();
    // The user closes the app, and opens it later.
    start();
    TestBed.inject(LoginStateProvider).updateLoginState();
    await TestBed.inject(CalendarMedicineReminder).renew();
    expect(written()).toEqual(['07用药时间', '08用药时间', '09用药时间']);
  });

  it('knows that the phone goes on ringing by what it was told before it refused the app its calendar', async () => {
    await rebuild();
    // The phone refuses from here on, so 乙 cannot be written and 甲 cannot be removed. `until`
    // therefore names the time of 甲, the last one the phone was told.
    window.phoneStandIn!.settings.calendarAllowed = false;
    request.mockReturnValue(of(reminders('乙')));
    await rebuild();
    expect(written()).toEqual(['甲用药时间']);
    const { calls } = TestBed.inject(CalendarMedicineReminder);
    expect(calls).toEqual({ obstacle: 'refused', until: '2090-05-07 08:00:00' });
    window.phoneStandIn!.settings.calendarAllowed = true;
    await rebuild();
    expect(written()).toEqual(['乙用药时间']);
  });

  it('deletes an ended medicine the next time, where the phone has refused it', async () => {
    TestBed.inject(LoginStateProvider).updateLoginState();
    await rebuild();
    // Overwrites the 1 left by the first rebuild. With -1 a failed deletion does not stop the
    // writing, so 甲 and 乙 stand side by side until the renewal removes 甲, which is no longer in
    // the list.
    storeFlag(-1);
    request.mockReturnValue(of(reminders('乙')));
    vi.spyOn(phoneBridge().calendar, 'deleteCalendar').mockRejectedValueOnce(new Error('busy'));
    await rebuild();
    expect(written()).toEqual(['甲用药时间', '乙用药时间']);
    await TestBed.inject(CalendarMedicineReminder).renew();
    expect(written()).toEqual(['乙用药时间']);
  });

  it('is written anew on another phone, which has the app’s storage alone', async () => {
    await rebuild();
    // Takes away the phone's calendar but leaves the app's own storage, which still says that 甲
    // was written. The changed uuid is what tells the two phones apart.
    localStorage.removeItem('phone-stand-in:calendar');
    window.phoneStandIn!.settings.uuid = 'new phone';
    await rebuild();
    expect(written()).toEqual(['甲用药时间']);
  });

  it('rings at the same time of day in another time zone', async () => {
    await rebuild();
    // Moves the local zone between two rebuilds with the same list. The event must be written
    // again for 8 o'clock in the new zone, not kept at the old moment.
    vi.stubEnv('TZ', 'Pacific/Kiritimati');
    await rebuild();
    expect(window.phoneStandIn!.calendarEvents().map(({ startDate }) => startDate.getHours())).toEqual([8]);
    vi.unstubAllEnvs();
  });

  it('leaves the calendar alone when the list cannot be read', async () => {
    await rebuild();
    // The list has to be read before anything is deleted; otherwise a lost connection would cost
    // the user the reminders that still ring.
    request.mockReturnValue(throwError(() => new Error('offline')));
    await rebuild();
    expect(written()).toEqual(['甲用药时间']);
  });
});
