import { Injectable } from '@angular/core';
import type { PreloadingStrategy, Route } from '@angular/router';
import { whenIdle } from '@core/timing/when-idle';
import { EMPTY, type Observable, from, switchMap, timer } from 'rxjs';

/**
 * Goes into a route whose code is to be there before the user asks for it: `{ path: 'health-record', data: likelyNext,
 * … }`.
 */
export const likelyNext = { isLikelyNext: true };

/** Until then the first page loads its data and pictures. */
const FIRST_PAGE_TIME = 1500;

/** Loads the code of likely next pages while the app is idle. */
@Injectable({ providedIn: 'root' })
export class LikelyNextPages implements PreloadingStrategy {
  private readonly firstPageTime = timer(FIRST_PAGE_TIME);

  preload({ data }: Route, load: () => Observable<unknown>): Observable<unknown> {
    if (!data?.['isLikelyNext']) return EMPTY;
    return this.firstPageTime.pipe(
      switchMap(() => from(whenIdle())),
      switchMap(load),
    );
  }
}
