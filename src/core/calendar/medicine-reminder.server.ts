import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { QUIET } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';

/** One time at which the user takes a medicine. */
export interface MedicineReminder {
  drugName: string;
  /** Local date and time, the date parts separated by "-". */
  remindTime: string;
  /** Who takes it, where that is not the user. */
  relative?: string;
}

/** As the server lists it, which may lack the one or the other. */
type ListedReminder = { [Field in 'drugName' | 'remindTime']?: string | null };

@Injectable({ providedIn: 'root' })
export class MedicineReminderServerApis extends ServerApis {
  private readonly quietly = new HttpContext().set(QUIET, true);

  findMessageRemindByRecMainId() {
    const operation = 'treatmentRemind/read/findMessageRemindByRecMainId';
    return this.rows<ListedReminder>('PUT', 'k', operation, {}, this.quietly);
  }
}

/** Not every web view reads a date whose parts are separated by "-". */
export const startOf = (remindTime: string): Date => new Date(remindTime.replaceAll('-', '/'));

export const isToCome = (remindTime: string): boolean => startOf(remindTime).getTime() > Date.now();

/** The time of the last one that is still to ring. */
export const lastOf = (reminders: readonly MedicineReminder[]): string | undefined =>
  reminders
    .map(({ remindTime }) => remindTime)
    .filter(isToCome)
    .sort()
    .at(-1);
