import { DestroyRef, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { type Observable, Subject, filter, firstValueFrom, from, merge, takeUntil } from 'rxjs';

export type UntilLeft = <T>(work: Observable<T> | Promise<T>) => Promise<T | undefined>;

/** Emits when the page is left for another, or taken away with the dialog that it stands in. */
export function pageLeft(): Observable<unknown> {
  const destroyed = new Subject<void>();
  inject(DestroyRef).onDestroy(() => destroyed.next());
  return merge(destroyed, inject(Router).events.pipe(filter((event) => event instanceof NavigationStart)));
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
  const left = pageLeft();
  return async <T>(work: Observable<T> | Promise<T>) => {
    try {
      return await firstValueFrom(from(work).pipe(takeUntil(left)), { defaultValue: undefined });
    } catch (error) {
      console.warn(error);
      return undefined;
    }
  };
}
