import { type Observable, of, switchMap } from 'rxjs';
import type { PageRequest } from './paged-list';

/**
 * All rows at once, for what is done with everybody. One large page is no proof of that, since a server may send fewer rows
 * than it is asked for, or the same ones whatever page it is: the last page is the one that brings nothing new.
 *
 *     allRows((page) => this.server.branches({ cityId, ...page }), ({ id }) => id)
 */
export function allRows<T>(
  ask: (page: PageRequest) => Observable<readonly T[]>,
  idOf: (row: T) => unknown,
): Observable<T[]> {
  const goOn = (pageNum: number, before: T[]): Observable<T[]> =>
    ask({ pageNum, pageSize: 1000 }).pipe(
      switchMap((rows) => {
        const known = new Set(before.map(idOf));
        const added = rows.filter((row) => !known.has(idOf(row)));
        return added.length ? goOn(pageNum + 1, [...before, ...added]) : of(before);
      }),
    );
  return goOn(1, []);
}
