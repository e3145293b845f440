/*
 * Runs calls through `underLoading` on a small test page, with a fake overlay and fake toasts that
 * write into one list, `seen`, so that their order can be compared. The tests follow a call to its
 * outcome: whether a second one may run meanwhile, when the overlay stands, what the user is told,
 * and whether the same may be sent again without a question. That last state outlives a call, so
 * the order of the runs within a test matters.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { Refusal, RequestFailure } from '@core/http/server-reply';
import { UserHasLeft } from '@core/login/session';
import { enterPage, leavePage, pageWith } from '@core/navigation/testing/page-life';
import { LoadingController } from '@ionic/angular/loading-controller';
import { type Observable, Subject, of, throwError, timer } from 'rxjs';
import { AlertUtils } from './alert-utils';
import { isLoading } from './open-dialog';
import { type OrderInDoubt, orderInDoubt } from './order-in-doubt';
import { ToastUtils } from './toast-utils';
import { type UnderLoading, type UnderLoadingOptions, underLoading } from './under-loading';

describe('underLoading', () => {
  /** What has happened to the overlay, and what the user was told. */
  let seen: string[];
  let page: ComponentFixture<{ has: UnderLoading }>;
  let run: UnderLoading;
  const turn = () => new Promise((resolve) => setTimeout(resolve));

  beforeEach(() => {
    seen = [];
    vi.spyOn(console, 'warn').mockReturnValue();
    const overlay = {
      present: async () => seen.push('shown'),
      // As the framework does: what is not shown cannot be closed.
      dismiss: async () => seen.includes('shown') && seen.push('closed'),
      remove: () => seen.push('removed'),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: LoadingController, useValue: { create: () => turn().then(() => overlay) } },
        { provide: ToastUtils, useValue: { showToast: async (text: string) => seen.push(text) } },
      ],
    });
    page = pageWith(underLoading);
    run = page.componentInstance.has;
  });

  afterEach(() => vi.useRealTimers());

  it('runs one call at a time, and tells of its outcome once the page shows again', async () => {
    vi.useFakeTimers();
    const second = vi.fn(() => of(2));
    const reply = new Subject<number>();
    const first = run(() => reply, { success: '已保存' });
    expect(isLoading()).toBe(true);
    // The first call holds the turn, so this one returns before its work is called.
    expect(await run(second)).toBeUndefined();
    await vi.advanceTimersByTimeAsync(301);
    expect(seen).toEqual(['shown']);

    // Another page covers this one, and must not be covered itself.
    await leavePage(page);
    await vi.advanceTimersByTimeAsync(0);
    expect([seen, isLoading()]).toEqual([['shown', 'closed'], false]);
    // The answer is held back while the page is covered, and the turn with it: a second call still
    // gets undefined.
    reply.next(1);
    await vi.advanceTimersByTimeAsync(0);
    expect(await run(second)).toBeUndefined();
    expect(seen).not.toContain('已保存');

    await enterPage(page);
    expect([await first, seen.at(-1), isLoading()]).toEqual([1, '已保存', false]);
    expect(await run(second)).toBe(2);
  });

  it('covers no other page when its own is not on the screen, as for late news', async () => {
    await leavePage(page);
    void run(() => new Subject());
    expect(isLoading()).toBe(false);
    await enterPage(page);
    expect(isLoading()).toBe(true);
    page.destroy();
  });

  it('shows nothing for what takes a moment', async () => {
    vi.useFakeTimers();
    const result = run(() => timer(250));
    await vi.advanceTimersByTimeAsync(1000);
    expect([await result, seen, isLoading()]).toEqual([0, [], false]);
  });

  it('changes its text while a long call runs', async () => {
    const overlay = { message: '', present: async () => undefined, dismiss: async () => true };
    const create = async ({ message }: { message: string }) => Object.assign(overlay, { message });
    vi.spyOn(TestBed.inject(LoadingController), 'create').mockImplementation(create as never);
    vi.useFakeTimers();
    const reply = new Subject<number>();
    const result = run(() => reply, { message: '一', laterMessages: { 2000: '二', 4000: '三' } });
    const texts: string[] = [];
    // The clock stands at 1999, 2000, 3999 and 4000 ms after these steps. The answer comes at
    // 3999, so the text due at 4000 is not put up and the last one stays '二'.
    for (const time of [1999, 1, 1999, 1]) {
      await vi.advanceTimersByTimeAsync(time);
      texts.push(overlay.message);
      if (texts.length === 3) reply.next(1);
    }
    expect([texts, await result]).toEqual([['一', '二', '二', '二'], 1]);
  });

  it('asks before it sends the same again, and nothing else, where no answer has come', async () => {
    const lost = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    let reply: Observable<unknown> = lost;
    const sent: string[] = [];
    // The two differ in their source text, by which `underLoading` tells one kind of call from
    // another; with the same text they would share one doubt.
    const post = () => (sent.push('post'), reply);
    const choose = () => (sent.push('choose'), reply);
    const confirm = vi.fn(async () => false);
    TestBed.inject(AlertUtils).confirm = confirm;

    await run(post, { failure: '保存失败' });
    expect(seen).toEqual(['没有收到答复，可能已经成功，请先查看，以免重复提交']);
    await run(post);
    expect([sent, confirm.mock.calls.length]).toEqual([['post'], 1]);
    // What only sets a value keeps no record of an unanswered send, so both go out although
    // `confirm` would say no.
    await run(choose, { onlySets: true });
    await run(choose, { onlySets: true });
    expect([sent, confirm.mock.calls.length]).toEqual([['post', 'choose', 'choose'], 1]);

    confirm.mockResolvedValue(true);
    // The user has seen it there.
    await run(post, { look: async () => true });
    // A refusal says nothing of what was sent first.
    reply = throwError(() => new Refusal());
    await run(post);
    // The second question came before the send with the look. As the look showed the result, the
    // doubt was closed, and the refused send after it went out unasked.
    expect(confirm).toHaveBeenCalledTimes(2);
    reply = lost;
    await run(post, { look: async () => false });
    reply = throwError(() => new Refusal());
    await run(post);
    reply = of(1);
    await run(post);
    await run(post);
    // The third question comes before the refused send, which leaves the doubt open, and the
    // fourth before the answered one, which closes it; so the last send asks nothing.
    expect(confirm).toHaveBeenCalledTimes(4);
  });

  it('keeps nobody on the page where the look gets no answer either, and asks before it sends the same again', async () => {
    vi.useFakeTimers();
    const confirm = vi.fn(async () => false);
    TestBed.inject(AlertUtils).confirm = confirm;
    const send = vi.fn(() => throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))));
    // A look that does not settle loses the race against the limit of 8000 ms, which counts as not
    // seen: the overlay goes and the doubt stays open.
    void run(send, { look: () => new Promise(() => undefined) });
    await vi.advanceTimersByTimeAsync(10_000);
    expect(isLoading()).toBe(false);
    await run(send);
    expect([confirm.mock.calls.length, send.mock.calls.length]).toEqual([1, 1]);
  });

  it('sends to another row of a list meanwhile, where nothing covers the page', async () => {
    const reply = new Subject<string>();
    const sent: number[] = [];
    const invite = (to: number) => run(() => (sent.push(to), reply), { to, overlay: false });
    // The first two must have subscribed before the value comes, as the subject keeps none for
    // latecomers. The third finds row 1 taken and returns without a send.
    const answers = Promise.all([invite(1), invite(2), invite(1)]);
    reply.next('invited');
    expect([await answers, sent]).toEqual([
      ['invited', 'invited', undefined],
      [1, 2],
    ]);
  });

  it('takes a send to another row of a list for another one', async () => {
    let reply: Observable<unknown> = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    const confirm = vi.fn(async () => false);
    TestBed.inject(AlertUtils).confirm = confirm;
    // The work has the same source text for both rows, so `to` alone keeps their doubts apart.
    const invite = (to: number) => run(() => reply, { to });
    await invite(1);
    reply = of('invited');
    expect([await invite(2), confirm.mock.calls.length]).toEqual(['invited', 0]);
    expect([await invite(1), confirm.mock.calls.length]).toEqual([undefined, 1]);
  });

  it('asks about an order without an answer also after the app was closed, until the user has looked', async () => {
    const confirm = vi.fn(async () => false);
    TestBed.inject(AlertUtils).confirm = confirm;
    // Opens a new page with an order of the same name, as a new start of the app would. The order
    // is put on the function so that the test can reach it.
    const startAgain = () => {
      page.destroy();
      page = pageWith(() => {
        const order = orderInDoubt('withdrawal');
        return Object.assign(underLoading(order), { order });
      });
      return page.componentInstance.has as UnderLoading & { order: OrderInDoubt };
    };
    const reply = new Subject<number>();
    void startAgain()(() => reply);
    expect(startAgain().order.isOpen).toBe(true);
    const send = vi.fn(() => of(1));
    expect([await startAgain()(send), send.mock.calls.length, confirm.mock.calls.length]).toEqual([undefined, 0, 1]);
    // The page that sent it is gone, yet the late answer settles the order: `confirm` would still
    // say no, and the next send returns 1.
    reply.next(1);
    expect(await startAgain()(send)).toBe(1);

    // Another user's login has cut the answer off.
    await startAgain()(() => throwError(() => new UserHasLeft()));
    const { order } = startAgain();
    expect(order.isOpen).toBe(true);
    startAgain().order.settle();
    // `order` belongs to the page before and reads closed as well, so orders of one name share
    // their state.
    expect([order.isOpen, startAgain().order.isOpen]).toEqual([false, false]);
  });

  it('tells of what a change of the user has cut off, though not what it was, also when its page has gone', async () => {
    const reply = new Subject<number>();
    void run(() => reply, { failure: '发送失败' });
    page.destroy();
    // `seen` is compared in the same step, so the text has to come from the call's own error path,
    // not from the code that awaits its result.
    reply.error(new UserHasLeft());
    expect(seen).toEqual(['刚才提交的内容没有收到答复，可能没有成功，请回到原来的账户查看']);
  });

  const fail = (error: unknown) => () => throwError(() => error);
  // With this flag, `tellFailure` puts '没有网络' in place of a text that begins with '服务器出错'; other
  // words of the page stay.
  const unsent = Object.assign(new RequestFailure(), { isUnsent: true });
  const shutOut = Object.assign(new RequestFailure({ httpCode: 401 }), { isShutOut: true });
  // A bare `RequestFailure` has no response with status 0 and is told in the page's words, unlike
  // the unanswered ones above. The two cases with code 401 differ in `isShutOut`: with it nothing
  // is told, without it the standard text.
  it.each<[string, () => Observable<unknown>, UnderLoadingOptions, string[]]>([
    ['a success', () => of({}), { success: '已保存' }, ['已保存']],
    ['a reason that the request client has told', fail(new RequestFailure({ httpCode: 500, msg: '忙' })), {}, []],
    ['a lost session, where the login shows', fail(shutOut), {}, []],
    ['what the user may not use, session or not', fail(new RequestFailure({ httpCode: 401 })), {}, ['服务器出错啦~']],
    ['the reason of a refusal', fail(new Refusal({ msg: '已满员' })), { refused: '未保存' }, ['已满员']],
    ['a refusal in a reply that arrived well', fail(new Refusal({ httpCode: 200, msg: '已满员' })), {}, ['已满员']],
    [
      'a refusal that says "成功"',
      fail(new Refusal({ httpCode: 200, msg: '请求成功' })),
      { refused: '未保存' },
      ['未保存'],
    ],
    ['a refusal without a reason', fail(new Refusal()), { refused: '未保存', failure: '保存失败' }, ['未保存']],
    ['a lost connection', fail(new RequestFailure()), { refused: '未保存', failure: '保存失败' }, ['保存失败']],
    ['no network', fail(unsent), { failure: '服务器出错啦~~' }, ['没有网络']],
    ['no network, in the words of the page', fail(unsent), { failure: '保存失败' }, ['保存失败']],
    ['a failure for which the page has no words', fail(new RequestFailure()), {}, ['服务器出错啦~']],
  ])('tells once of %s', async (_title, work, texts, told) => {
    await run(work, texts);
    expect(seen.filter((text) => !['shown', 'closed', 'removed'].includes(text))).toEqual(told);
    // Had the call before kept its turn, this one would give undefined.
    expect(await run(() => of('again'))).toBe('again');
  });
});
