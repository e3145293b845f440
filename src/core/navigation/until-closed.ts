import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Session } from '@core/login/session';
import { type FailureTexts, tellFailure } from '@core/overlays/tell-failure';
import {
  Observable,
  type ObservableNotification,
  ReplaySubject,
  concatMap,
  dematerialize,
  firstValueFrom,
  from,
  map,
  materialize,
  takeUntil,
} from 'rxjs';
import { PageOnScreen } from './page-on-screen';

const NOTHING: ObservableNotification<never> = { kind: 'C' };

type WhenShown = <T>(work: Observable<T> | Promise<T>) => Observable<T>;

type UntilClosed = <T>(work: Observable<T> | Promise<T>, texts?: FailureTexts) => Promise<T | undefined>;

/**
 * Passes on what a page or dialog waits for, as long as that is open. Components follow the page or dialog that they
 * stand in. What comes while another page covers it, as one that a notification has opened, is held until it shows again,
 * unless that is to another user.
 *
 * Only the result is dropped when the page is closed. The request goes on to its end, so that leaving in the middle of a
 * save loses nothing.
 */
export function whenShown(): WhenShown {
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const pageOnScreen = inject(PageOnScreen);
  const session = inject(Session);
  const closed = new ReplaySubject<void>(1);
  inject(DestroyRef).onDestroy(() => closed.next());

  return <T>(work: Observable<T> | Promise<T>) =>
    new Observable<T>((subscriber) => {
      const results = new ReplaySubject<T>();
      from(work).subscribe(results);
      return results
        .pipe(
          // A failure waits for the user, too.
          materialize(),
          concatMap((result) => {
            const { owner } = session;
            return pageOnScreen.whenShown(host).pipe(map(() => (owner === session.owner ? result : NOTHING)));
          }),
          dematerialize(),
          takeUntil(closed),
        )
        .subscribe(subscriber);
    });
}

/**
 * Waits for a reply as long as the page is open. One that comes while another page covers it waits for the user to come
 * back, so that it opens no dialog over that page and closes none. For what a page shows beside its main thing, which
 * is a `pagedList` or `loaded`:
 *
 *     private readonly untilClosed = untilClosed();
 *
 *     async ionViewWillEnter() {
 *       const tags = await this.untilClosed(this.server.tagList());
 *       if (tags) this.tags = tags;
 *     }
 *
 * The result is missing when the page was closed meanwhile, and when the call failed; the page then keeps what it shows:
 * what a form or a filter begins with is a `loaded`, which tells the two apart. A failure without a reason is not told
 * unless the page gives a text for it: `{ failure: '标签加载失败' }`.
 */
export function untilClosed(): UntilClosed {
  const shown = whenShown();
  const tell = tellFailure();
  return async (work, texts) => {
    try {
      return await firstValueFrom(shown(work), { defaultValue: undefined });
    } catch (error) {
      tell(error, { failure: '', ...texts });
      return undefined;
    }
  };
}
