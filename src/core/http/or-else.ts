import { UserHasLeft } from '@core/login/session';
import { type OperatorFunction, catchError, of } from 'rxjs';

/**
 * For a look that comes before what the user has asked for: where it fails, that goes on with this value.
 *
 *     const before = await this.underLoading(() => this.server.otherPlans().pipe(orElse([])), { onlyReads: true });
 *     if (before) …
 *
 * A missing result still means that the page was closed, or its user has left: then nothing may be sent.
 */
export const orElse = <T, D>(value: D): OperatorFunction<T, T | D> =>
  catchError((error: unknown) => {
    if (error instanceof UserHasLeft) throw error;
    console.warn(error);
    return of(value);
  });
