import { DestroyRef, inject } from '@angular/core';
import { Changes, changedAbove } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { tellFailure } from '@core/overlays/tell-failure';
import { coverOutdated } from '@shared/loading/cover-outdated';
import type { Loading } from '@shared/loading/load-state.component';
import type { LoadedOptions } from '@shared/loading/loaded';
import { whyFailed } from '@shared/loading/why-failed';
import { type Observable, Subject, firstValueFrom, from, takeUntil } from 'rxjs';

/** What a request for a page sends. */
export interface PageRequest {
  /** From 1. */
  pageNum: number;
  pageSize: number;
}

/** What came back: the rows, or the rows with the number of pages where the server tells it. */
export type Page<T> = readonly T[] | { rows?: readonly T[] | null; pages?: number } | null | undefined;

export interface PagedListOptions<Q = void, T = never> extends LoadedOptions {
  /** What the list is asked for at first: the search text or filter that its load takes beside the page. */
  query?: Q;
  /** 10 unless the feature says otherwise. */
  pageSize?: number;
  /**
   * The page after which no further one is asked for: the first where the list comes whole. The last page that the server
   * announces always ends the list.
   */
  end?: 'first page' | 'short page' | 'empty page' | 'never';
  /**
   * Pages come newest first and are shown oldest first, each further page above the ones before it. With `idOf`, a refresh
   * only brings what is new: in a conversation, older entries stay as they are.
   */
  newestAtBottom?: boolean;
  /**
   * What tells a row from all others, for lists that others write to as well: a row that has come in on top meanwhile moves
   * the rest, and the next page begins with what stands there already.
   */
  idOf?(row: T): unknown;
  /** What the opener has passed already: shown until the server has answered. */
  given?: T[];
}

/** So many pages are asked for side by side when a list loads again. */
const AT_ONCE = 4;

/** A load that takes a query needs a first one, or a refresh before the first search would send none. */
type OptionsFor<Q, T> = undefined extends Q
  ? [options?: PagedListOptions<Q, T>]
  : [options: PagedListOptions<Q, T> & { query: Q }];

type Load<T, Q> = (page: PageRequest, query: Q) => Observable<Page<T>> | Promise<Page<T>>;

/**
 * A list that loads page by page:
 *
 *     readonly hospitals = pagedList(
 *       (page, hospitalName: string) => this.server.hospitalList({ hospitalName, ...page }),
 *       { query: '', pageSize: 30 },
 *     );
 *
 *     ionViewWillEnter() {
 *       void this.hospitals.refresh();
 *     }
 *
 *     <search-field [wait]="600" (searched)="hospitals.search($event)" />
 *     @for (hospital of hospitals.rows; track hospital.id) { … }
 *     <more-rows [list]="hospitals" empty="没有找到医院" />
 *
 * Make it where fields are set up, since it ends with the page.
 */
export function pagedList<T, Q = void>(load: Load<T, Q>, ...[options = {}]: OptionsFor<Q, T>): PagedList<T, Q> {
  return new PagedList(load, options);
}

export class PagedList<T, Q = void> implements Loading {
  /** The rows to show: always the answer to the present query. Another list whenever rows have come. */
  rows: T[] = [];
  /** The server may have more than `rows`. */
  hasMore = false;
  /** The last row is there, as far as the server has been asked: a list that never ends is asked again all the same. */
  isOver = false;
  loading = false;
  /** The last page asked for did not come; `more` asks for the same one again. */
  failed = false;
  reason = '';

  /** Those that have brought something or that the server announces further ones after, and the first. */
  private loadedPages = 0;
  private query: Q;
  /** Ends with the next load: replies to what was asked before are late. */
  private turn = new Subject<void>();
  /** The rows are known to hold no longer. */
  private isOutdated = false;
  /** Rows have gone: those of the next page have moved up into the ones before it. */
  private hasMovedUp = false;

  private readonly changes = inject(Changes);
  private readonly tell = tellFailure();
  private readonly userHasChanged = userHasChanged();
  private readonly changedAbove = changedAbove();
  private readonly coverOutdated = coverOutdated();

  constructor(
    private readonly request: Load<T, Q>,
    private readonly options: PagedListOptions<Q, T>,
  ) {
    this.query = options.query as Q;
    this.rows = options.given ?? [];
    inject(DestroyRef).onDestroy(() => this.drop());
  }

  get isThere(): boolean {
    return !!this.rows.length;
  }

  /** The server has been asked and has nothing: time for the empty state. */
  get isEmpty(): boolean {
    return this.loadedPages > 0 && !this.rows.length;
  }

  /**
   * Starts over with another search text or filter, which all further pages keep, whatever the field says by then. The
   * rows of the former one go at once, or "全选" would take them.
   */
  async search(query: Q): Promise<void> {
    this.query = query !== null && typeof query === 'object' ? { ...query } : query;
    this.forget();
    await this.loadPages(1, 1);
  }

  /**
   * Loads at first, or again as far as the user has scrolled: all rows change at once, and the place stays. They stay, too,
   * when it fails, unless something was changed on a page above this one: then it goes the way of `renew`. May be given the
   * event of a pull, which it ends. Says whether the rows have come.
   */
  async refresh(event?: Event): Promise<boolean> {
    // The entries of a conversation stay as they are. The answer to an earlier `renew` may not have come yet.
    const isOutdated = (this.changedAbove() && !this.options.newestAtBottom) || this.isOutdated;
    const hasCome = await (isOutdated && this.isThere ? this.renew() : this.loadAgain());
    complete(event);
    return hasCome;
  }

  /**
   * Loads again after the user has changed something here. No former row passes for a present one: none can be tapped
   * meanwhile, and when it fails, they go.
   */
  renew(): Promise<boolean> {
    this.isOutdated = true;
    return this.coverOutdated(this.loadAgain(), () => {
      this.rows = [];
      this.loadedPages = 0;
    });
  }

  /** Loads the next page, or the one that failed. May be given the event of a scroll or a pull, which it ends. */
  async more(event?: Event): Promise<void> {
    const next = this.loadedPages + 1;
    if (!this.loading && this.hasMore) await this.loadPages(this.hasMovedUp ? 1 : next, next);
    complete(event);
  }

  /** Takes out what the user has just deleted, without another load: `entries.remove(({ id }) => id === deleted)`. */
  remove(isGone: (row: T) => boolean): void {
    this.rows = this.rows.filter((row) => !isGone(row));
    this.hasMovedUp = true;
  }

  /** For `load-state`. */
  retry(): Promise<void> {
    return this.more();
  }

  /** For rows that no longer hold: they must not stand there until the next ones come, or fail to. */
  forget(): void {
    this.drop();
    this.rows = [];
    this.loadedPages = 0;
    this.loading = this.failed = this.hasMore = this.isOutdated = this.hasMovedUp = false;
  }

  /** Lets go of replies that are still on their way. */
  private drop(): void {
    this.turn.next();
    this.turn = new Subject();
  }

  private async loadAgain(): Promise<boolean> {
    if (this.userHasChanged()) this.forget();
    const { newestAtBottom, idOf } = this.options;
    const addsNewest = newestAtBottom && idOf && this.isThere && !this.isOutdated;
    return addsNewest ? this.loadNewest(idOf) : this.loadPages(1, Math.max(1, this.loadedPages));
  }

  private loadPages(first: number, last: number): Promise<boolean> {
    return this.load(last, async (isWanted) => {
      const pages: Page<T>[] = [];
      let next = first;
      do {
        const count = Math.min(AT_ONCE, last - next + 1);
        pages.push(...(await Promise.all(Array.from({ length: count }, (_, index) => this.page(next + index)))));
        if (!isWanted()) return undefined;
        next += count;
        // The list may have become shorter meanwhile.
      } while (next <= last && this.hasMoreAfter(pages.at(-1), next - 1));
      return () => this.take(pages, first);
    });
  }

  /** From the newest page on, until one brings what is there already. What is older stays. */
  private loadNewest(idOf: (row: T) => unknown): Promise<boolean> {
    return this.load(1, async (isWanted) => {
      const known = new Set(this.rows.map(idOf));
      const newest: T[] = [];
      let mayBeMore = true;
      for (let pageNum = 1; mayBeMore && !newest.some((row) => known.has(idOf(row))); pageNum++) {
        const page = await this.page(pageNum);
        if (!isWanted()) return undefined;
        newest.push(...rowsOf(page));
        mayBeMore = this.hasMoreAfter(page, pageNum);
      }
      return () => {
        const fresh = new Set(newest.map(idOf));
        const firstFresh = this.rows.findIndex((row) => fresh.has(idOf(row)));
        const older = this.rows.slice(0, Math.max(0, firstFresh));
        this.rows = [...older, ...newest.reverse()];
        this.loadedPages = Math.max(1, Math.floor(this.rows.length / this.pageSize));
        if (!older.length) this.hasMore = mayBeMore;
      };
    });
  }

  /** Says whether what was asked for, up to this page, has come, and is still wanted. The work gives what shows it. */
  private async load(
    last: number,
    work: (isWanted: () => boolean) => Promise<(() => void) | undefined>,
  ): Promise<boolean> {
    this.drop();
    const { turn, failed: wasMissing } = this;
    const isWanted = () => turn === this.turn;
    this.loading = true;
    this.failed = false;
    let hasCome = true;
    try {
      const answer = this.changes.follow(() => work(isWanted)).pipe(takeUntil(turn));
      (await firstValueFrom(answer, { defaultValue: undefined }))?.();
    } catch (error) {
      hasCome = false;
      if (isWanted()) this.failed = this.fail(last, error) || wasMissing;
    }
    if (!isWanted()) return false;
    this.loading = false;
    return hasCome;
  }

  /** One that fails while the list loads again is asked for once more: it would throw all the others away. */
  private page(pageNum: number): Promise<Page<T>> {
    const ask = () => firstValueFrom(from(this.request({ pageNum, pageSize: this.pageSize }, this.query)));
    if (pageNum > this.loadedPages) return ask();
    return ask().catch((error: unknown) => {
      const { isRefused, isUnsent } = RequestFailure.of(error);
      if (isRefused || isUnsent) throw error;
      return ask();
    });
  }

  private take(pages: Page<T>[], first: number): void {
    this.isOutdated = this.hasMovedUp = false;
    const before = first === 1 ? [] : this.rows;
    const added = this.withoutRepeated(pages.flatMap(rowsOf), before);
    if (added.length || first === 1) {
      this.rows = this.options.newestAtBottom ? [...added.reverse(), ...before] : [...before, ...added];
    }
    const counted = pages.filter((page, index) => rowsOf(page).length || first + index < (announcedBy(page) ?? 0));
    this.loadedPages = Math.max(1, first - 1 + counted.length);
    this.hasMore = this.hasMoreAfter(pages.at(-1), first + pages.length - 1);
    this.isOver = !this.hasMore || !rowsOf(pages.at(-1)).length;
  }

  private hasMoreAfter(page: Page<T>, pageNum: number): boolean {
    const announced = announcedBy(page);
    const fewest = { 'first page': Infinity, 'short page': this.pageSize, 'empty page': 1, never: 0 };
    return announced ? pageNum < announced : rowsOf(page).length >= fewest[this.options.end ?? 'short page'];
  }

  private get pageSize(): number {
    return this.options.pageSize ?? 10;
  }

  private withoutRepeated(rows: T[], before: T[]): T[] {
    const { idOf } = this.options;
    if (!idOf) return rows;
    // One that comes without its id is like no other.
    const idIn = (row: T) => idOf(row) ?? row;
    const known = new Set(before.map(idIn));
    return rows.filter((row) => !known.has(idIn(row)) && known.add(idIn(row)));
  }

  /** Says whether the list lacks a page now: a reload that fails leaves the rows as they were. */
  private fail(last: number, error: unknown): boolean {
    const isClosed = !!this.options.mayBeClosed && RequestFailure.of(error).isRefused;
    const isReload = last <= this.loadedPages && !this.isOutdated && !isClosed;
    // The foot of the list says that a page is missing, and why; nothing would say that a reload has failed.
    if (isReload || this.options.failure) this.tell(error, this.options);
    if (isReload) return false;
    console.warn(error);
    if (!this.loadedPages || this.isOutdated || isClosed) this.forget();
    this.hasMore = true;
    this.reason = whyFailed(error);
    return true;
  }
}

const isRows = <T>(page: Page<T>): page is readonly T[] => Array.isArray(page);

const announcedBy = <T>(page: Page<T>): number | undefined => (isRows(page) ? undefined : page?.pages);

const rowsOf = <T>(page: Page<T>): readonly T[] => (isRows(page) ? page : page?.rows) ?? [];

/** Scrolls and pulls show their spinner until they are told that the load has ended. */
function complete(event?: Event): void {
  void (event?.target as HTMLIonInfiniteScrollElement | HTMLIonRefresherElement | undefined)?.complete();
}
