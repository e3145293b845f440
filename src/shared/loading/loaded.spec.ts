/*
 * Drives a page whose `loaded` record gets its answers from subjects held by the tests, which thus
 * decide when and in which order they arrive. `recordPage` sets up the page and renews the shared
 * lists `requests` and `told`, so it has to run before `answer`, which picks its request from the
 * former. `answer` also waits a turn, so that the record has settled when it is looked at. Later
 * tests add user changes, covered pages and the loading overlay, which bear on whether an answer
 * still counts.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Changes } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { Session } from '@core/login/session';
import { enterPage, leavePage, pageWith } from '@core/navigation/testing/page-life';
import { isLoading } from '@core/overlays/open-dialog';
import { LoadingController } from '@ionic/angular/loading-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { Subject, of, tap } from 'rxjs';
import { type LoadedOptions, loaded } from './loaded';

describe('the record that a page is about', () => {
  type Answer = string | null | undefined | Error;
  let requests: Subject<string | null | undefined>[];
  let told: string[];

  function recordPage(options?: LoadedOptions) {
    requests = [];
    told = [];
    // A failure without a value goes to the console instead of a toast, see `fail`.
    vi.spyOn(console, 'warn').mockReturnValue();
    const showToast = (text: string) => told.push(text);
    TestBed.configureTestingModule({ providers: [{ provide: ToastUtils, useValue: { showToast } }] });
    // `push` returns the new length, so the first load gets `requests[0]`, the second
    // `requests[1]`, and so on.
    const page = pageWith(() => loaded(() => requests[requests.push(new Subject()) - 1], options));
    return { page, record: page.componentInstance.has };
  }

  const turn = () => new Promise((resolve) => setTimeout(resolve));
  // The default is worked out at the call: it is the latest request, also when a change rather
  // than a `refresh` has caused it.
  const answer = async (value: Answer, request = requests.at(-1)!) => {
    if (value instanceof Error) request.error(value);
    else request.next(value);
    await turn();
  };

  // Several answers in a row mean several refreshes of one record, so the last one meets what the
  // former left behind. A reply of `undefined` counts as `null`, since `ask` maps both to "nothing
  // found"; `undefined` inside `take` means that no answer came.
  it.each<[string, Answer[], object, string[]]>([
    ['is there', ['甲'], { value: '甲' }, []],
    ['does not exist', [null], { isEmpty: true }, []],
    ['does not exist, in a reply without data', [undefined], { isEmpty: true }, []],
    ['has not come', [new Error()], { failed: true }, []],
    ['has come with the second try', [new Error(), '甲'], { value: '甲' }, []],
    ['stays when a reload fails, which is told', ['甲', new Error()], { value: '甲' }, ['服务器出错啦~']],
    ['is gone after a reload', ['甲', null], { isEmpty: true }, []],
  ])('%s', async (_title, answers, expected, toasts) => {
    const { record } = recordPage();
    for (const value of answers) {
      const refreshed = record.refresh();
      expect(record.loading).toBe(true);
      await answer(value);
      expect(await refreshed).toBe(!(value instanceof Error));
    }
    const { value, loading, failed, isEmpty } = record;
    // `toEqual` passes over undefined properties, so a row that names no `value` expects none.
    expect({ value, loading, failed, isEmpty }).toEqual({ loading: false, failed: false, isEmpty: false, ...expected });
    expect(told).toEqual(toasts);
  });

  it('goes when its owner has closed it meanwhile, and stays without a network', async () => {
    const { record } = recordPage({ mayBeClosed: true });
    // The order matters: an ordinary failure leaves the value alone, while the refusal marks it as
    // outdated, whereupon `take` drops it and the record has failed.
    for (const [result, value, failed] of [
      ['甲', '甲', false],
      [new RequestFailure(), '甲', false],
      [new RequestFailure({ httpCode: 500, msg: '未授权' }), undefined, true],
    ] as const) {
      void record.refresh();
      await answer(result);
      expect([record.value, record.failed]).toEqual([value, failed]);
    }
    expect(record.reason).toBe('未授权');
  });

  it('takes the latest answer only, none about a former record or user, and none that comes too late', async () => {
    const { page, record } = recordPage();
    const first = record.refresh();
    void record.refresh();
    await answer('新');
    await answer('旧', requests[0]);
    // The second `refresh` ended the first through `begin`, so the first resolves to false and its
    // late answer reaches nobody.
    expect([await first, record.value]).toEqual([false, '新']);

    void record.refresh();
    record.forget();
    await answer('旧');
    expect([record.value, record.loading]).toEqual([undefined, false]);

    void record.refresh();
    await answer('前');
    TestBed.inject(Session).owner = {};
    void record.refresh();
    // Gone before any answer: `ask` forgets the former owner's value as soon as it sees that the
    // user has changed.
    expect(record.value).toBeUndefined();
    await answer(new Error());
    expect([record.value, record.failed]).toEqual([undefined, true]);

    // What comes while another page covers this one gives way to what it asks for on the way back.
    const covered = record.refresh();
    await leavePage(page);
    await answer('旧');
    page.nativeElement.addEventListener('ionViewWillEnter', () => void record.refresh());
    await enterPage(page);
    // The answer that came under cover was held back by `whenShown`; the refresh on entry then
    // ended that turn, so it is neither taken nor reported as come.
    expect([await covered, record.value, record.loading]).toEqual([false, undefined, true]);
    await answer('新');
    expect(record.value).toBe('新');
  });

  it('lets go of what a late answer would do to the page', async () => {
    const form = { phone: '' };
    const answers: Subject<string>[] = [];
    // The `tap` belongs to the load itself, so ignoring a late result would not be enough: the
    // superseded request has to be unsubscribed, or it would write 139 over the user's 138.
    const load = () => answers[answers.push(new Subject()) - 1].pipe(tap((phone) => (form.phone = phone)));
    const record = pageWith(() => loaded(load)).componentInstance.has;
    void record.refresh();
    void record.refresh();
    answers[1].next('139');
    form.phone = '138';
    answers[0].next('139');
    expect(form.phone).toBe('138');
  });

  // Three ways in which a change can spoil a load under way: it finishes before the old answer, it
  // finishes after it, or it breaks off with status 0, where nobody knows whether the server has
  // carried it out.
  it.each<[string, (make: () => Subject<string>) => Promise<void>]>([
    [
      'before it came',
      async (make) => {
        make().next('done');
        await answer('旧', requests[0]);
      },
    ],
    [
      'while it came',
      async (make) => {
        const change = make();
        await answer('旧', requests[0]);
        change.next('done');
      },
    ],
    ['without an answer', async (make) => make().error(new RequestFailure({}, new HttpErrorResponse({ status: 0 })))],
  ])('asks again for what the user has changed %s', async (_title, change) => {
    const { record } = recordPage();
    const refreshed = record.refresh();
    await turn();
    const changes = TestBed.inject(Changes);
    await change(() => {
      const reply = new Subject<string>();
      // The error handler keeps RxJS from reporting the failed change as an unhandled error.
      changes.make(() => reply).subscribe({ error: () => undefined });
      return reply;
    });
    await turn();
    // The old answer was dropped and the load ran a second time without another `refresh`; the
    // promise of the first one stays open and resolves with the new answer.
    expect([record.value, requests.length]).toEqual([undefined, 2]);
    await answer('新');
    expect([await refreshed, record.value]).toEqual([true, '新']);
  });

  it('takes no answer from between two changes that run side by side', async () => {
    const { record } = recordPage();
    void record.refresh();
    await turn();
    const replies = [new Subject<string>(), new Subject<string>()];
    for (const reply of replies)
      TestBed.inject(Changes)
        .make(() => reply)
        .subscribe();
    for (const reply of replies) {
      reply.next('done');
      await turn();
      // After the first reply the other change is still under way, so an answer from then may lack
      // it and is not taken. Only the one that follows the second reply counts.
      await answer(reply === replies[0] ? '旧' : '新');
      expect(record.value).toBe(reply === replies[0] ? undefined : '新');
    }
  });

  it('asks once where it loads after the change itself, or within it', async () => {
    const { record } = recordPage();
    void record.refresh();
    await turn();
    const changes = TestBed.inject(Changes);
    changes.make(() => of('done')).subscribe();
    void record.refresh();
    await turn();
    // One request from before the change and one after it: the page's own `refresh` and the repeat
    // that the change calls for do not add up to three.
    expect(requests).toHaveLength(2);

    // Here the load is part of the change, whose end must not make it run again: the count rises
    // from 2 to 3, not to 4.
    changes.make(() => record.refresh()).subscribe();
    await answer('新');
    expect([record.value, requests.length]).toEqual(['新', 3]);
  });

  it('cannot be tapped as it was before an editor has saved it', async () => {
    const { page, record } = recordPage();
    void record.refresh();
    await answer('旧');
    // Marks the page as one that an editor was opened from, so that the next `refresh` goes the
    // way of `renew`.
    TestBed.inject(Changes).leftBehind.next(page.nativeElement);
    for (const [isCovered, result, shown] of [
      [true, new Error(), undefined],
      [false, '新', '新'],
    ] as const) {
      // In the first round the value is outdated, so the overlay covers it and the failure removes
      // it. In the second nothing is left to tap, and a plain `ask` does without the overlay.
      void record.refresh();
      // The page loads again once more before the answer, as where a notification's page has covered it for a moment.
      await turn();
      void record.refresh();
      await turn();
      expect(isLoading()).toBe(isCovered);
      await answer(result);
      expect([record.value, isLoading()]).toEqual([shown, false]);
    }
  });

  it('stays as it is behind a tab from which no editor was opened', async () => {
    const { page, record } = recordPage();
    const [shell, tab] = [document.createElement('div'), document.createElement('div')];
    shell.append(tab);
    tab.append(page.nativeElement as Element);
    // The shell contains the page in both rounds. With its tab hidden, the change does not concern
    // the page and a failed reload keeps the value; with the tab showing, the same failure removes
    // it.
    for (const isBehind of [true, false]) {
      void record.refresh();
      await answer('旧');
      tab.classList.toggle('ion-page-hidden', isBehind);
      TestBed.inject(Changes).leftBehind.next(shell);
      void record.refresh();
      await answer(new Error());
      expect(record.value).toBe(isBehind ? '旧' : undefined);
    }
  });

  it('keeps nobody on the page whose line is dead after an editor has saved it', async () => {
    const { page, record } = recordPage();
    void record.refresh();
    await answer('旧');
    const overlay = { present: async () => undefined, dismiss: vi.fn() };
    vi.spyOn(TestBed.inject(LoadingController), 'create').mockResolvedValue(overlay as never);
    // Only now, since `answer` above waits for a real timeout.
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    TestBed.inject(Changes).leftBehind.next(page.nativeElement);
    const refreshed = record.refresh();
    // Nobody waits while another page covers this one.
    await vi.advanceTimersByTimeAsync(1000);
    await leavePage(page);
    await vi.advanceTimersByTimeAsync(60_000);
    overlay.dismiss.mockClear();
    await enterPage(page);
    await vi.advanceTimersByTimeAsync(7000);
    // The minute under cover does not count: seven seconds after the return the old value still
    // stands, and within the next two it goes and the overlay closes.
    expect([record.value, overlay.dismiss.mock.calls.length]).toEqual(['旧', 0]);
    await vi.advanceTimersByTimeAsync(2000);
    expect([record.value, record.loading, overlay.dismiss.mock.calls.length]).toEqual([undefined, true, 1]);
    // Giving up the old value has not ended the request, so its late answer is still taken.
    requests.at(-1)!.next('新');
    expect([await refreshed, record.value]).toEqual([true, '新']);
  });

  it('has failed where the load ends without an answer', async () => {
    const { record } = recordPage();
    const refreshed = record.refresh();
    // `firstValueFrom` would reject on an empty stream; its default of `undefined` makes `take`
    // see a load without an answer.
    requests[0].complete();
    expect([await refreshed, record.loading, record.failed]).toEqual([false, false, true]);
  });

  it('gives up a value that the user has changed when the new one does not come', async () => {
    const { record } = recordPage();
    void record.refresh();
    await answer('旧');
    // `renew` marks the value as outdated before it asks; after a plain `refresh` the same failure
    // would leave it in place.
    void record.renew();
    await answer(new Error());
    expect([record.value, record.failed]).toEqual([undefined, true]);
  });
});
