import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import { RequestFailure } from './server-reply';

/**
 * For what has to follow a change: runs once the server has done it, and also where no answer says whether it has.
 *
 *     this.server.updateTreatment(plan).pipe(unlessRefused(() => this.calendar.initMedicineReminderCalendar()));
 */
export const unlessRefused = <T>(follow: () => void): MonoTypeOperatorFunction<T> =>
  tap({
    next: () => follow(),
    error: (error: unknown) => {
      if (RequestFailure.of(error).isUnanswered) follow();
    },
  });
