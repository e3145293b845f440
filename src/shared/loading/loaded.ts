import { RequestFailure } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { type UntilClosed, untilClosed } from '@core/navigation/until-closed';
import { type LoadingTexts, type OpenOverlay, pageOverlay } from '@core/overlays/loading-overlay';
import type { FailureTexts } from '@core/overlays/tell-failure';
import { type Observable, catchError, from, map, of } from 'rxjs';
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
 */
export function loaded<T>(
  load: Load<T>,
  { given, ...options }: LoadedOptions & { given?: NoInfer<T> | null } = {},
): Loaded<T> {
  const record = new Loaded(load, untilClosed(), userHasChanged(), pageOverlay(), options);
  record.value = given ?? undefined;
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

  private latest?: symbol;
  /** The value is known to hold no longer. */
  private isOutdated = false;

  constructor(
    private readonly load: Load<T>,
    private readonly untilClosed: UntilClosed,
    private readonly userHasChanged: () => boolean,
    private readonly openOverlay: OpenOverlay,
    private readonly options: LoadedOptions = {},
  ) {}

  get isThere(): boolean {
    return this.value !== undefined;
  }

  /**
   * Asks the server again. Says whether the answer has come, and is still wanted, for what the page does next:
   *
   *     if ((await this.report.refresh()) && this.report.isEmpty) this.appNavCtrl.pop();
   */
  async refresh(): Promise<boolean> {
    if (this.userHasChanged()) this.forget();
    const turn = (this.latest = Symbol());
    this.loading = true;
    this.failed = false;
    // Without a value, `load-state` says that the load has failed, and why; with one, nothing on the page would.
    let hasValue = this.value !== undefined && !this.isOutdated;
    const { mayBeClosed, ...ownTexts } = this.options;
    const isShown = !hasValue && !Object.keys(ownTexts).length;
    const texts = !hasValue ? ownTexts : { failure: undefined, ...ownTexts };
    // Null is the answer that there is no such record; nothing at all stands for a failure.
    const answer = await this.untilClosed(
      from(this.load()).pipe(
        map((value) => value ?? null),
        catchError((error: unknown) => {
          if (turn === this.latest) this.reason = whyFailed(error);
          if (mayBeClosed && RequestFailure.of(error).isRefused) hasValue = false;
          if (!isShown) throw error;
          console.warn(error);
          return of(undefined);
        }),
      ),
      texts,
    );
    // The page may have asked again, or have turned to another record.
    if (turn !== this.latest) return false;
    this.loading = this.isOutdated = false;
    this.isEmpty = answer === null;
    if (answer === undefined) this.failed = !hasValue;
    if (answer !== undefined || !hasValue) this.value = answer ?? undefined;
    return answer !== undefined;
  }

  /**
   * Asks again after the user has changed something: the former value cannot be tapped meanwhile, and goes when the answer
   * does not come, so that it never passes for the present one.
   */
  async renew(texts?: LoadingTexts): Promise<boolean> {
    const closeOverlay = this.openOverlay(texts);
    this.isOutdated = true;
    return this.refresh().finally(closeOverlay);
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
    this.latest = undefined;
    this.value = undefined;
    this.loading = this.failed = this.isEmpty = this.isOutdated = false;
  }
}
