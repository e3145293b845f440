import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

/** One time at which the user takes a medicine. */
export interface MedicineReminder {
  drugName: string;
  /** Local date and time, the date parts separated by "-". */
  remindTime: string;
}

@Injectable({ providedIn: 'root' })
export class MedicineReminderServerApis extends ServerApis {
  findMessageRemindByRecMainId() {
    return this.rows<MedicineReminder>('PUT', 'k', 'treatmentRemind/read/findMessageRemindByRecMainId');
  }
}
