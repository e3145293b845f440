import { ElementRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import {
  NEVER,
  type Observable,
  Subject,
  concatWith,
  defer,
  dematerialize,
  filter,
  finalize,
  from,
  materialize,
  repeat,
  skipUntil,
  take,
  takeUntil,
  tap,
} from 'rxjs';

type Ask<T> = () => Observable<T> | Promise<T>;

/**
 * What the user has had the server change, so that no page shows how it was before. `underLoading` and all that is built on
 * it make their changes here; a page only does so for what it sends by itself.
 */
@Injectable({ providedIn: 'root' })
export class Changes {
  /** Emits the page from which a change is sent, unless it is a minor one. */
  readonly begun = new Subject<Element | undefined>();
  /** Also where no answer has come: it may have been made all the same. */
  readonly ended = new Subject<void>();
  /** A page has closed on which something was changed. Emits the one that shows next, which still shows how it was. */
  readonly leftBehind = new Subject<Element>();

  private readonly pageOnScreen = inject(PageOnScreen);
  private latest = 0;
  private readonly underWay = new Set<number>();

  make<T>(work: Ask<T>, { isMinor = false } = {}): Observable<T> {
    return defer(() => {
      const change = ++this.latest;
      const end = () => {
        if (this.underWay.delete(change)) this.ended.next();
      };
      // What throws at once has not begun.
      const sent = from(work());
      this.underWay.add(change);
      if (!isMinor) this.begun.next(this.pageOnScreen.element);
      return sent.pipe(tap({ next: end, error: end }), finalize(end));
    });
  }

  /**
   * Asks again where something is changed before the answer comes: that would tell how it was. A change from before the
   * question is not waited for, since it may itself wait for the answer.
   */
  follow<T>(ask: Ask<T>): Observable<T> {
    return defer(() => {
      const { latest } = this;
      const isPresent = () => ![...this.underWay].some((change) => change > latest);
      const answer = defer(() => {
        // What is asked for in the very moment that a change has been answered tells what has come of it.
        const outdated = this.ended.pipe(skipUntil(Promise.resolve()));
        return from(ask()).pipe(materialize(), filter(isPresent), concatWith(NEVER), takeUntil(outdated));
      });
      // A page that loads again by itself after its change lets go of this question first.
      return answer.pipe(repeat({ delay: 0 }), take(1), dematerialize());
    });
  }
}

/** Says whether something was changed on a page above this one since this was last asked. */
export function changedAbove(): () => boolean {
  const host = inject<ElementRef<Element>>(ElementRef).nativeElement;
  // Nothing was opened from a tab that does not show.
  const isBehindTab = (page: Element) =>
    [...page.querySelectorAll('.ion-page-hidden')].some((tab) => tab.contains(host));
  let isChanged = false;
  inject(Changes)
    .leftBehind.pipe(takeUntilDestroyed())
    .subscribe((page) => (isChanged ||= page.contains(host) && !isBehindTab(page)));
  return () => {
    const wasChanged = isChanged;
    isChanged = false;
    return wasChanged;
  };
}
