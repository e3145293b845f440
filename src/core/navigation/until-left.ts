import { DestroyRef, ElementRef, inject } from '@angular/core';
import {
  Observable,
  ReplaySubject,
  concatMap,
  filter,
  firstValueFrom,
  from,
  fromEvent,
  map,
  merge,
  takeUntil,
} from 'rxjs';
import { type FailureTexts, tellFailure } from '@core/overlays/tell-failure';
import { PageOnScreen } from './page-on-screen';

export type UntilLeft = <T>(work: Observable<T> | Promise<T>, texts?: FailureTexts) => Promise<T | undefined>;

/**
 * Passes on what a page or dialog waits for, and nothing more once it is left for another page, closed or taken away.
 * Components follow the page or dialog that they stand in. What comes while another page is on its way waits until that
 * one shows: it may fail to load, or be this very page, as after a tap on the open tab.
 *
 * Only the result is dropped. The request goes on to its end, so that leaving in the middle of a save loses nothing.
 */
export function whileShown(): <T>(work: Observable<T> | Promise<T>) => Observable<T> {
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const pageOnScreen = inject(PageOnScreen);
  const destroyed = new ReplaySubject<void>(1);
  inject(DestroyRef).onDestroy(() => destroyed.next());
  // The framework tells only the page itself, but the document sees the event on its way there.
  const left = fromEvent(document, 'ionViewDidLeave', { capture: true }).pipe(
    filter(({ target }) => (target as Node).contains(host)),
  );

  return <T>(work: Observable<T> | Promise<T>) =>
    new Observable<T>((subscriber) => {
      const results = new ReplaySubject<T>();
      from(work).subscribe(results);
      const ifShown = (result: T) =>
        pageOnScreen.covers(host).pipe(
          filter((isCovered) => !isCovered),
          map(() => result),
        );
      return results.pipe(concatMap(ifShown), takeUntil(merge(destroyed, left))).subscribe(subscriber);
    });
}

/**
 * Waits for a reply only as long as the page is on the screen, so that a late one opens no dialog over another page and
 * closes none. For what a page shows beside its main thing, which is a `pagedList` or `loaded`:
 *
 *     private readonly untilLeft = untilLeft();
 *
 *     async ionViewWillEnter() {
 *       const tags = await this.untilLeft(this.server.tagList());
 *       if (tags) this.tags = tags;
 *     }
 *
 * The result is missing when the page was left meanwhile, and when the call failed; the page then keeps what it shows. A
 * failure without a reason is not told unless the page gives a text for it: `{ failure: '标签加载失败' }`.
 */
export function untilLeft(): UntilLeft {
  const shown = whileShown();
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
