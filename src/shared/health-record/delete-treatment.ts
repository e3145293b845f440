import { inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { unlessRefused } from '@core/http/unless-refused';
import { TreatmentServerApis } from './server/treatment.server';

/** Deletes a treatment plan or an immunization program, and its reminders in the phone's calendar. */
export function deleteTreatment() {
  const serverApis = inject(TreatmentServerApis);
  const calendar = inject(CalendarUtils);

  return (...entry: Parameters<TreatmentServerApis['deleteTreatment']>) =>
    serverApis.deleteTreatment(...entry).pipe(unlessRefused(() => calendar.initMedicineReminderCalendar()));
}
