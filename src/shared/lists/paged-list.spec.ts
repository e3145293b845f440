/*
 * Tests `pagedList` with two kinds of server. `listOf` keeps every request open until the test
 * answers it, so that replies can fail or come in the wrong order; `served` cuts its pages from an
 * array and notes which were asked for. Both make the list through `pageWith` with two rows a
 * page, so a single row is a short page. Toasts of lists from `listOf` end up in `told`.
 */
import { TestBed } from '@angular/core/testing';
import { Answers } from '@core/http/answers';
import { Changes } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { Session } from '@core/login/session';
import { pageWith } from '@core/navigation/testing/page-life';
import { isLoading } from '@core/overlays/open-dialog';
import { ToastUtils } from '@core/overlays/toast-utils';
import { Subject, of } from 'rxjs';
import { type Page, type PageRequest, type PagedListOptions, pagedList } from './paged-list';

type Reply = Subject<Page<number>>;

describe('PagedList', () => {
  // Both are filled anew by `listOf`, so a test has to call it before it reads them.
  let requests: (PageRequest & { query: unknown; reply: Reply })[];
  let told: string[];

  const listOf = (options: PagedListOptions<unknown> = {}) => {
    requests = [];
    told = [];
    const load = (page: PageRequest, query: unknown) => {
      const reply: Reply = new Subject();
      requests.push({ ...page, query, reply });
      return reply;
    };
    const showToast = (text: string) => told.push(text);
    TestBed.configureTestingModule({ providers: [{ provide: ToastUtils, useValue: { showToast } }] });
    return pageWith(() => pagedList(load, { pageSize: 2, ...options })).componentInstance.has;
  };
  // A timer runs only after the promise callbacks that are already waiting, so by then the list
  // has taken in a reply.
  const turn = () => new Promise((resolve) => setTimeout(resolve));
  // Answers the latest request unless the test names another, which is how replies come in the
  // wrong order.
  const answer = async (page: Page<number>, request = requests.at(-1)!) => {
    request.reply.next(page);
    request.reply.complete();
    await turn();
  };
  const fail = async (error: unknown = new Error()) => {
    requests.at(-1)!.reply.error(error);
    await turn();
  };
  // Of the scroll event there is only `target.complete`, which the list has to call when the page
  // is settled.
  const scroll = () => {
    const complete = vi.fn();
    return { complete, event: { target: { complete } } as unknown as Event };
  };

  it('shows nothing of a former user, also when the first page does not come', async () => {
    const list = listOf();
    void list.refresh();
    await answer([1, 2]);
    // Another owner object is another user. The rows must go at once, before any reply.
    TestBed.inject(Session).owner = {};
    void list.refresh();
    expect(list.rows).toEqual([]);
    await fail();
    expect([list.rows, list.failed, told]).toEqual([[], true, []]);
  });

  it('replaces with the first page, appends the others and keeps the filter of the search', async () => {
    const list = listOf();
    const filter = { name: 'a' };
    void list.search(filter);
    // Changed after the search: the list must have kept its own copy, or page 2 would be asked for
    // with "ab".
    filter.name = 'ab';
    // While the first page is on its way, the list is neither empty nor ready for more.
    expect([list.isEmpty, list.hasMore]).toEqual([false, false]);
    await answer([1, 2]);
    void list.more();
    // The second call comes while page 2 is under way and must not make a request of its own.
    void list.more();
    expect(requests.map(({ pageNum, pageSize, query }) => [pageNum, pageSize, query])).toEqual([
      [1, 2, { name: 'a' }],
      [2, 2, { name: 'a' }],
    ]);
    await answer([3]);
    expect([list.rows, list.hasMore]).toEqual([[1, 2, 3], false]);
  });

  it('shows a row once where others have moved it onto the next page, and goes on from there', async () => {
    // Rows 1 and 2 have no id, so they cannot be told apart as known or new, and both must stay.
    const list = listOf({ idOf: (row: number) => (row < 3 ? undefined : row) });
    void list.refresh();
    await answer([8, 7]);
    void list.more();
    // Row 7 is known from page 1, so only 6 is added. The page still counts as full, since two
    // rows came.
    await answer([7, 6]);
    void list.more();
    // Those that come without their ids may all be different.
    await answer([1, 2]);
    void list.more();
    await answer([5]);
    const asked = requests.map(({ pageNum }) => pageNum);
    expect([list.rows, asked, list.hasMore]).toEqual([[8, 7, 6, 1, 2, 5], [1, 2, 3, 4], false]);
  });

  it('misses none of the rows that move up when one goes', async () => {
    const list = listOf({ given: [0] as never[] });
    expect(list.rows).toEqual([0]);
    void list.refresh();
    await answer([1, 2]);
    // Row 3 now moves up onto page 1 of the server, where going straight on to page 2 would miss
    // it. So `more` asks for both pages again, which now hold [2, 3] and [4].
    list.remove((row) => row === 1);
    expect(list.rows).toEqual([2]);
    void list.more();
    requests[1].reply.error(new RequestFailure({ httpCode: 500 }));
    await turn();
    // Nothing else would say so to a user who has no more rows to scroll through.
    expect([list.rows, list.failed]).toEqual([[2], true]);
    void list.retry();
    // Requests 0 to 2 are the refresh and the two of the failed `more`; those of `retry` follow.
    const [first, second] = requests.slice(3);
    await answer([2, 3], first);
    await answer([4], second);
    expect([list.rows, list.hasMore]).toEqual([[2, 3, 4], false]);
  });

  it('asks for what it was made with until something else is searched for', async () => {
    const list = listOf({ query: '内科' });
    void list.refresh();
    await fail();
    expect([list.failed, told]).toEqual([true, []]);
    void list.retry();
    await answer([1]);
    expect([list.rows, requests.map(({ query }) => query)]).toEqual([[1], ['内科', '内科']]);
  });

  it('drops replies to an older search, also those to its later pages', async () => {
    const list = listOf();
    void list.search('a');
    await answer([1, 2]);
    const { complete, event } = scroll();
    void list.more(event);
    void list.search('b');
    void list.search('c');
    // In the order of asking: the first search, which is skipped, its second page, then the two
    // later searches.
    const [, more, b, c] = requests;
    await answer([3, 4], c);
    await answer([5, 6], b);
    await answer([7, 8], more);
    expect([list.rows, list.loading]).toEqual([[3, 4], false]);
    // The reply was dropped, but its scroll must still be ended, and only once.
    expect(complete).toHaveBeenCalledOnce();
  });

  it('asks for a failed page again and ends the scroll', async () => {
    const list = listOf({ failure: '加载失败' });
    void list.search('a');
    await answer([1, 2]);
    const { complete, event } = scroll();
    void list.more(event);
    await fail();
    // A later page that fails leaves the rows and `hasMore` as they were, and the toast says what
    // `failure` holds.
    expect([list.rows, list.failed, list.hasMore, told]).toEqual([[1, 2], true, true, ['加载失败']]);
    expect(complete).toHaveBeenCalledOnce();
    void list.refresh();
    await fail(new RequestFailure({ httpCode: 500 }));
    expect([list.rows, list.failed]).toEqual([[1, 2], true]);
    void list.more();
    // The failed refresh has kept page 1, so the list goes on with page 2.
    expect(requests.at(-1)!.pageNum).toBe(2);
    await answer([3, 4]);
    expect(list.rows).toEqual([1, 2, 3, 4]);
  });

  it('shows no rows of the last search when the next one fails, but keeps them when a refresh does', async () => {
    const list = listOf();
    void list.search('a');
    await answer([1]);
    const refreshed = list.refresh();
    // A refresh asks once more for a page that failed this way, so it takes two failures to make
    // it give up.
    await fail(new RequestFailure());
    await fail(new RequestFailure());
    expect(await refreshed).toBe(false);
    expect([list.rows, list.failed, list.hasMore, told]).toEqual([[1], false, false, ['服务器出错啦~']]);
    // Other than a refresh, a new search clears the rows before its reply is there.
    void list.search('b');
    expect(list.rows).toEqual([]);
    await fail();
    // A failure is not the same as nothing found, so `isEmpty` stays false.
    expect([list.rows, list.failed, list.isEmpty]).toEqual([[], true, false]);
    // With no rows loaded, `more` starts at page 1, with the query of the failed search.
    void list.more();
    expect(requests.at(-1)).toMatchObject({ pageNum: 1, query: 'b' });
    await answer([]);
    expect(list.isEmpty).toBe(true);
  });

  it('shows no row once their owner has closed them, whichever page is refused, and keeps them without a network', async () => {
    const list = listOf({ mayBeClosed: true });
    const refused = new RequestFailure({ httpCode: 500, msg: '未授权' });
    // Once with the refusal on the first page and once on a later one. A failure without a status
    // keeps the rows, while the refusal takes them and leaves its message in `reason`.
    for (const load of [() => list.refresh(), () => list.more()]) {
      void list.refresh();
      await answer([1, 2]);
      void load();
      await fail(new RequestFailure());
      expect(list.rows).toEqual([1, 2]);
      void load();
      await fail(refused);
      expect([list.rows, list.failed, list.loading, list.reason]).toEqual([[], true, false, '未授权']);
      void list.retry();
      expect(requests.at(-1)!.pageNum).toBe(1);
    }
  });

  it('loads again as far as the user has scrolled, all at once', async () => {
    const list = listOf();
    void list.refresh();
    await answer([1, 2]);
    void list.more();
    await answer([3, 4]);
    void list.refresh();
    // Two pages were loaded, so the refresh makes two requests without waiting for the first
    // reply.
    const [first, second] = requests.slice(2);
    await answer([5, 6], second);
    // The second page has come first; the old rows stay until both are there, so that old and new
    // never mix.
    expect(list.rows).toEqual([1, 2, 3, 4]);
    await answer([0, 1], first);
    expect([list.rows, list.hasMore]).toEqual([[0, 1, 5, 6], true]);
    void list.more();
    expect(requests.at(-1)!.pageNum).toBe(3);
  });

  it('shows no row that the user has changed when the new ones do not come', async () => {
    const list = listOf();
    void list.refresh();
    await answer([1, 2]);
    // `renew` says that the rows are out of date, so a failure takes them away, where `refresh`
    // would keep them.
    void list.renew();
    await fail();
    await fail();
    expect([list.rows, list.failed]).toEqual([[], true]);
  });

  it('shows no row as it was before the user changed it, here or in an editor', async () => {
    const list = listOf();
    void list.refresh();
    await turn();
    const changes = TestBed.inject(Changes);
    // The change falls between the request and its reply. That reply may show the row as it was
    // before, so [1] is dropped and the page asked for again.
    changes.make(() => of('done')).subscribe();
    await answer([1], requests[0]);
    expect(list.rows).toEqual([]);
    await answer([2]);
    expect([list.rows, requests.length]).toEqual([[2], 2]);

    // Marks what lies in this element, here the whole document, as outdated. The refresh that
    // follows covers the rows, and they go if it fails.
    changes.leftBehind.next(document.documentElement);
    void list.refresh();
    await turn();
    // Once more before the answer, as after the news of a payment.
    void list.refresh();
    await turn();
    expect(isLoading()).toBe(true);
    await fail();
    await fail();
    expect([list.rows, list.failed]).toEqual([[], true]);
  });

  it('lets outdated rows go with what covers them where the line is dead', async () => {
    const list = listOf();
    void list.refresh();
    await answer([1, 2]);
    // Only now, since `answer` above waits for a real timer.
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    TestBed.inject(Changes).leftBehind.next(document.documentElement);
    const refreshed = list.refresh();
    await vi.advanceTimersByTimeAsync(7000);
    // On a slow line, others come meanwhile.
    TestBed.inject(Answers).next();
    await vi.advanceTimersByTimeAsync(7000);
    expect(list.rows).toEqual([1, 2]);
    // The wait starts again with the other answer at 7 seconds: the rows still stand at 14, which
    // is 7 after it, and are gone at 16, which is 9 after it.
    await vi.advanceTimersByTimeAsync(2000);
    expect([list.rows, list.isEmpty, list.loading]).toEqual([[], false, true]);
    // Not through `answer`, whose timer would never run while the clock is a fake. The late reply
    // still counts.
    requests.at(-1)!.reply.next([3]);
    requests.at(-1)!.reply.complete();
    expect([await refreshed, list.rows]).toEqual([true, [3]]);
  });

  /** A server with these rows, newest first, and what a list asks it for, two rows a page. */
  const served = (rows: number[], options: PagedListOptions<void, number> = {}) => {
    // `most` is the highest number of requests that ran at the same time, and `failing` the page
    // that fails next, or 0 for none.
    const server = { rows, asked: [] as number[], most: 0, failing: 0 };
    let running = 0;
    const load = async ({ pageNum, pageSize }: PageRequest) => {
      server.asked.push(pageNum);
      server.most = Math.max(server.most, ++running);
      await turn();
      running--;
      if (server.failing !== pageNum) return server.rows.slice((pageNum - 1) * pageSize, pageNum * pageSize);
      // A page fails only once, so asking for it again succeeds.
      server.failing = 0;
      throw new RequestFailure();
    };
    const list = pageWith(() => pagedList(load, { pageSize: 2, ...options })).componentInstance.has;
    // Empties the record as it reads it, so each call tells only what was asked since the last
    // one.
    const asked = () => server.asked.splice(0).join(' ');
    return { server, list, asked };
  };

  it('loads a long list again a few pages at a time, and asks once more for one that fails', async () => {
    const rows = Array.from({ length: 13 }, (_, index) => index);
    const { server, list, asked } = served(rows);
    await list.refresh();
    // 13 rows make seven pages, the last with one row.
    while (list.hasMore) await list.more();
    expect(asked()).toBe('1 2 3 4 5 6 7');
    server.failing = 6;
    expect(await list.refresh()).toBe(true);
    // No more than four pages run at once, and the failed page 6 is asked for again after the
    // others.
    expect([asked(), server.most, list.rows]).toEqual(['1 2 3 4 5 6 7 6', 4, rows]);
    // Most of them are gone.
    server.rows = [0, 1, 2];
    await list.refresh();
    // Pages 1 to 4 were asked for together. Page 2 brings only row 2 and is therefore the last, so
    // 5 to 7 are not asked for.
    expect([asked(), list.rows, list.hasMore]).toEqual(['1 2 3 4', [0, 1, 2], false]);
  });

  it('counts no page that brought nothing, so that a list without an end asks for no more of them each time', async () => {
    const { server, list, asked } = served([1, 2, 3], { end: 'never' });
    await list.refresh();
    for (let count = 0; count < 3; count++) await list.more();
    // Page 3 is empty and does not count as loaded, so the next `more` asks for it again.
    expect(asked()).toBe('1 2 3 3');
    await list.refresh();
    expect(asked()).toBe('1 2');
    server.rows = [];
    await list.refresh();
    expect(list.isEmpty).toBe(true);
  });

  it('goes on after an empty page where the server announces further ones', async () => {
    const list = listOf({});
    void list.search('');
    // The announced number of pages decides here: the empty second page does not end the list, the
    // third does.
    for (const rows of [[1], [], [3]]) {
      await answer({ rows, pages: 3 });
      void list.more();
    }
    expect([list.rows, list.hasMore]).toEqual([[1, 3], false]);
  });

  it('asks for the newest entries of a conversation until it knows one, and leaves the older ones', async () => {
    const { server, list, asked } = served([9, 8, 7, 6, 5, 4, 3, 2, 1], { newestAtBottom: true, idOf: (row) => row });
    await list.refresh();
    for (let count = 0; count < 2; count++) await list.more();
    expect([asked(), list.rows]).toEqual(['1 2 3', [4, 5, 6, 7, 8, 9]]);
    // The last one was taken back.
    server.rows = [12, 11, 10, ...server.rows.slice(1)];
    await list.refresh();
    // Page 1 brings 12 and 11, both new. Page 2 brings 10 and the known 8, so loading stops there,
    // and 9 goes because it is missing between them.
    expect([asked(), list.rows]).toEqual(['1 2', [4, 5, 6, 7, 8, 10, 11, 12]]);
    // Eight rows are held, which makes four pages of two, so the next is page 5 with 3 and 2.
    await list.more();
    expect([asked(), list.rows, list.hasMore]).toEqual(['5', [2, 3, 4, 5, 6, 7, 8, 10, 11, 12], true]);
    // Unlike the refresh, this asks for every page again, down to the oldest one loaded.
    await list.renew();
    expect(asked()).toBe('1 2 3 4 5');
  });

  it.each([
    [{}, [1], false],
    [{}, [1, 2], true],
    [{ end: 'empty page' }, [1], true],
    [{ end: 'empty page' }, null, false],
    [{ end: 'never' }, [], true],
    [{ end: 'first page' }, [1, 2], false],
    [{}, { rows: [1], pages: 2 }, true],
    [{ end: 'never' }, { rows: [1, 2], pages: 1 }, false],
    [{ end: 'empty page' }, { rows: [1], pages: 0 }, true],
  ] as [PagedListOptions, Page<number>, boolean][])(
    'with %o and the page %o has more: %s',
    async (options, page, more) => {
      // By default a page of fewer than two rows is the last, and `end` sets another rule. A
      // number of pages from the server goes before either, except 0, which counts as none given.
      const list = listOf(options);
      void list.search('');
      await answer(page);
      expect(list.hasMore).toBe(more);
    },
  );

  it('puts older pages above newer ones, the newest row at the bottom', async () => {
    const list = listOf({ newestAtBottom: true });
    void list.search('');
    const sent = [9, 8];
    await answer(sent);
    void list.more();
    await answer([7, 6]);
    // The reply keeps its own order: the list must turn a copy round, not the array it was given.
    expect([list.rows, sent]).toEqual([
      [6, 7, 8, 9],
      [9, 8],
    ]);
  });
});
