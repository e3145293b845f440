import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

/** One time at which the user takes a medicine. */
export interface MedicineReminder {
  drugName?: string | null;
  /** Local date and time, the date parts separated by "-". */
  remindTime?: string | null;
}

@Injectable({ providedIn: 'root' })
export class MedicineReminderServerApis extends ServerApis {
  findMessageRemindByRecMainId() {
    return this.rows<MedicineReminder>('PUT', 'k', 'treatmentRemind/read/findMessageRemindByRecMainId');
  }
}
