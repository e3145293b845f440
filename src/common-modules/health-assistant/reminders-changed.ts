import { inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { unlessRefused } from '@core/http/unless-refused';
import { changesRecord } from '@shared/health-record/entry-saved';
import { type MonoTypeOperatorFunction, pipe } from 'rxjs';

/**
 * For what changes reminders: the phone's calendar follows, and other pages let go of what they show of them. Also when the
 * user has left by then, or no answer has come:
 *
 *     private readonly changesReminders = changesReminders();
 *
 *     this.server.getTreatmentRemind(reminder).pipe(this.changesReminders());
 */
export function changesReminders(): <T>() => MonoTypeOperatorFunction<T> {
  const calendar = inject(CalendarUtils);
  const changesEntries = changesRecord();
  return <T>() =>
    pipe(
      unlessRefused<T>(() => calendar.initMedicineReminderCalendar()),
      changesEntries<T>(),
    );
}
