import { inject } from '@angular/core';
import { Changes, changedAbove } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { whenShown } from '@core/navigation/until-closed';
import type { LoadingTexts } from '@core/overlays/loading-overlay';
import { type FailureTexts, tellFailure } from '@core/overlays/tell-failure';
import { newDay } from '@core/timing/new-day';
import { type Observable, Subject, firstValueFrom, map, takeUntil } from 'rxjs';
import { coverOutdated } from './cover-outdated';
import type { Loading } from './load-state.component';
import { whyFailed } from './why-failed';

type Load<T> = () => Observable<T | null | undefined> | Promise<T | null | undefined>;

export interface LoadedOptions extends FailureTexts {
  /**
   * It is somebody else's, who may close it to the user at any time: when the server refuses to give it again, what the page
   * still shows goes.
   */
  mayBeClosed?: boolean;
}

/**
 * The one record that a page is about, loaded on every entry:
 *
 *     readonly report = loaded(() => this.server.reportDetail(this.id));
 *
 *     ionViewWillEnter() {
 *       void this.report.refresh();
 *     }
 *
 *     @if (report.value; as detail) { … } @else { <load-state [of]="report" empty="没有找到报告" /> }
 *
 * Make it where fields are set up, since it follows the page on which it is made. What a form takes from the record
 * belongs into the load, since a second try after a failure does not go through the page:
 *
 *     readonly report = loaded(() => this.server.reportDetail(this.id).pipe(tap((report) => this.fill(report))));
 *
 * What the opener has passed already shows from the beginning:
 *
 *     readonly report = loaded(() => this.server.reportDetail(this.id), { given: this.params.report });
 *
 * What holds for a day goes with it, also where the app is left open overnight:
 *
 *     readonly tasks = loaded(() => this.server.todaysTasks(), { ofToday: true });
 */
export function loaded<T>(
  load: Load<T>,
  { given, ofToday, ...options }: LoadedOptions & { given?: NoInfer<T> | null; ofToday?: boolean } = {},
): Loaded<T> {
  const record = new Loaded(load, options);
  record.value = given ?? undefined;
  if (ofToday) newDay().subscribe(() => record.isThere && void record.renew());
  return record;
}

export class Loaded<T> implements Loading {
  /** Missing until the first answer, and where the server has found nothing. A reload that fails leaves it alone. */
  value?: T;
  loading = false;
  /** There is no answer yet, and none on its way; `refresh` tries again. */
  failed = false;
  reason = '';
  /** The server has answered, and has found nothing. */
  isEmpty = false;

  /** Ends what was asked for last: a late answer would also fill a form that the user has changed since. */
  private latest = new Subject<void>();
  /** The value is known to hold no longer. */
  private isOutdated = false;

  private readonly changes = inject(Changes);
  private readonly whenShown = whenShown();
  private readonly tell = tellFailure();
  private readonly userHasChanged = userHasChanged();
  private readonly changedAbove = changedAbove();
  private readonly coverOutdated = coverOutdated();

  constructor(
    private readonly load: Load<T>,
    private readonly options: LoadedOptions,
  ) {}

  get isThere(): boolean {
    return this.value !== undefined;
  }

  /**
   * Asks the server again, in the way of `renew` when something was changed on a page above this one. Says whether the answer
   * has come, and is still wanted, for what the page does next:
   *
   *     if ((await this.report.refresh()) && this.report.isEmpty) this.appNavCtrl.pop();
   */
  refresh(): Promise<boolean> {
    // The answer to an earlier `renew` may not have come yet.
    const isOutdated = this.changedAbove() || this.isOutdated;
    return isOutdated && this.isThere ? this.renew() : this.ask();
  }

  /**
   * Asks again after the user has changed something: the former value goes when the answer does not come, so that it never
   * passes for the present one. It cannot be tapped meanwhile, unless the page does without the overlay.
   */
  renew({ overlay, ...texts }: LoadingTexts & { overlay?: false } = {}): Promise<boolean> {
    this.isOutdated = true;
    const loaded = this.ask();
    return overlay === false ? loaded : this.coverOutdated(loaded, () => (this.value = undefined), texts);
  }

  /** Takes out of a list what the user has just deleted: `cards.remove(({ id }) => id === deleted)`. */
  remove<Row>(this: Loaded<Row[]>, isGone: (row: Row) => boolean): void {
    this.value = this.value?.filter((row) => !isGone(row));
  }

  /** For `load-state`. */
  retry(): Promise<unknown> {
    return this.refresh();
  }

  /** For a page that turns to another record: nothing of the former one may stay, or come late. */
  forget(): void {
    this.begin();
    this.value = undefined;
    this.loading = this.failed = this.isEmpty = this.isOutdated = false;
  }

  private begin(): Subject<void> {
    this.latest.next();
    return (this.latest = new Subject());
  }

  private async ask(): Promise<boolean> {
    if (this.userHasChanged()) this.forget();
    const turn = this.begin();
    // The page may ask again meanwhile, or turn to another record.
    const isWanted = () => turn === this.latest;
    this.loading = true;
    this.failed = false;
    try {
      const answer = this.changes.follow(this.load).pipe(
        takeUntil(turn),
        map((value) => value ?? null),
      );
      const value = await firstValueFrom(this.whenShown(answer), { defaultValue: undefined });
      return isWanted() && this.take(value);
    } catch (error) {
      if (isWanted()) this.fail(error);
      return false;
    }
  }

  /** Null says that there is no such record; without an answer, as after a failure, only what is outdated goes. */
  private take(answer: T | null | undefined): boolean {
    const hasCome = answer !== undefined;
    if (hasCome || this.isOutdated) this.value = answer ?? undefined;
    this.isEmpty = answer === null;
    this.failed = !hasCome && !this.isThere;
    this.loading = this.isOutdated = false;
    return hasCome;
  }

  private fail(error: unknown): void {
    const { mayBeClosed, ...texts } = this.options;
    if (mayBeClosed && RequestFailure.of(error).isRefused) this.isOutdated = true;
    this.take(undefined);
    this.reason = whyFailed(error);
    // Without a value, `load-state` says that the load has failed, and why; with one, nothing on the page would.
    if (this.isThere || Object.keys(texts).length) this.tell(error, texts);
    else console.warn(error);
  }
}
