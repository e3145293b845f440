import { DestroyRef, inject, untracked } from '@angular/core';
import { NavigationCancel, NavigationEnd, NavigationError, Router } from '@angular/router';
import { type Observable, Subject, delayWhen, filter, first, firstValueFrom, from, merge, of, takeUntil } from 'rxjs';

export type UntilLeft = <T>(work: Observable<T> | Promise<T>) => Promise<T | undefined>;

const ends = [NavigationEnd, NavigationCancel, NavigationError];

/** Emits when no page is on its way to the screen. */
export function pagesAtRest(router: Router): Observable<unknown> {
  if (!untracked(router.currentNavigation)) return of(undefined);
  return router.events.pipe(first((event) => ends.some((end) => event instanceof end)));
}

/**
 * Passes on what a page waits for while it is on the screen, and nothing more once the page is left for another, or
 * taken away with the dialog that it stands in. What comes while another page is on its way waits until that one shows:
 * it may fail to load, or be this very page, as after a tap on the open tab.
 */
export function whileShown(): <T>(work: Observable<T> | Promise<T>) => Observable<T> {
  const router = inject(Router);
  const destroyed = new Subject<void>();
  inject(DestroyRef).onDestroy(() => destroyed.next());
  return (work) => {
    const { url } = router;
    const left = router.events.pipe(filter((event) => event instanceof NavigationEnd && router.url !== url));
    return from(work).pipe(
      delayWhen(() => pagesAtRest(router)),
      takeUntil(merge(destroyed, left)),
    );
  };
}

/**
 * Waits for a reply only as long as the page is on the screen, so that a late one opens no dialog over another page and
 * closes none. For what a page loads on every entry:
 *
 *     private readonly untilLeft = untilLeft();
 *
 *     async ionViewDidEnter() {
 *       const addresses = await this.untilLeft(this.server.addressList());
 *       if (addresses) this.addresses = addresses;
 *     }
 *
 * The result is missing when the page was left meanwhile, and when the call failed; the request client has then told
 * the user, and the page keeps what it shows.
 */
export function untilLeft(): UntilLeft {
  const shown = whileShown();
  return async (work) => {
    try {
      return await firstValueFrom(shown(work), { defaultValue: undefined });
    } catch (error) {
      console.warn(error);
      return undefined;
    }
  };
}
