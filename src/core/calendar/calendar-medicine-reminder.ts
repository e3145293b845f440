import { Injectable, inject } from '@angular/core';
import { userLeaves } from '@core/login/session';
import { inTurn } from '@core/navigation/in-turn';
import { BaseLocalStorage } from '@core/state/local-storage';
import { type CalendarEvent, type CalendarOptions, phoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { type MedicineReminder, MedicineReminderServerApis } from './medicine-reminder.server';

const calendarName = 'Vandrel';
const permissionKey = '_static_calendar_perms';
const reminderLength = 30 * 60 * 1000;

/** Stored once the first event has been written. */
enum CalendarPermission {
  Granted = 1,
  /** Refused, or a calendar operation has failed. */
  Denied = -1,
}

/** Copies the user's medicine reminders into a calendar of their own on the phone, which then sounds the alarms. */
@Injectable({ providedIn: 'root' })
export class CalendarMedicineReminder {
  private readonly storage = inject(BaseLocalStorage);
  private readonly medicineReminderServerApis = inject(MedicineReminderServerApis);
  private running?: Promise<void>;
  private askedAgain = false;
  /** Grows when the user leaves: what is still being written is the former one's. */
  private visit = 0;
  /** The calendar is deleted after the event that is just being written, not before. */
  private readonly inTurn = inTurn();

  constructor() {
    userLeaves().subscribe(() => void this.letGo());
  }

  /**
   * Rebuilds the calendar from the server's list. Only one rebuild runs at a time, or every reminder would be written
   * several times; however many calls come meanwhile, one more run follows.
   */
  initCalendar(): Promise<void> {
    if (this.running) this.askedAgain = true;
    else this.running = this.rebuildWhileAsked();
    return this.running;
  }

  async deleteEventsFromCalendar(name = calendarName): Promise<void> {
    try {
      await this.inTurn(() => phoneBridge().calendar.deleteCalendar(name));
      console.log('delete events success');
    } catch (error) {
      console.warn('delete events error', error);
      throw error;
    }
  }

  private async rebuildWhileAsked(): Promise<void> {
    do {
      this.askedAgain = false;
      await this.rebuild().catch((error) => console.warn('CalendarMedicineReminder.initCalendar', error));
    } while (this.askedAgain);
    this.running = undefined;
  }

  /** The phone would go on sounding the alarms of the one who has left. */
  private async letGo(): Promise<void> {
    this.visit++;
    await phoneBridge().ready();
    await this.clear().catch(() => undefined);
  }

  private async rebuild(): Promise<void> {
    const { visit } = this;
    const reminders = await firstValueFrom(this.medicineReminderServerApis.findMessageRemindByRecMainId());
    if (visit === this.visit) await this.clear();
    for (const reminder of reminders) {
      if (visit !== this.visit) return;
      await this.addRemindEvent(reminder);
    }
  }

  /** Deletes what has been written, if anything. A phone that has refused before may refuse this too, and is asked again. */
  private async clear(): Promise<void> {
    const permission = this.storage.getItem<CalendarPermission>(permissionKey);
    if (permission === null) return;
    try {
      await this.deleteEventsFromCalendar();
    } catch (error) {
      if (permission === CalendarPermission.Granted) throw error;
    }
  }

  private async addRemindEvent({ drugName, remindTime }: MedicineReminder): Promise<void> {
    const startDate = new Date(remindTime.replaceAll('-', '/'));
    const event: CalendarEvent = {
      title: `${drugName}用药时间`,
      location: '',
      notes: '',
      startDate,
      endDate: new Date(startDate.getTime() + reminderLength),
    };
    const options: CalendarOptions = { calendarName, calendarId: 1, firstReminderMinutes: 0 };
    try {
      await this.inTurn(() => phoneBridge().calendar.createEventWithOptions(event, options));
    } catch (cause) {
      this.storage.setItem(permissionKey, CalendarPermission.Denied);
      throw new Error('calendar failed', { cause });
    }
    void this.hasReadWritePermission();
  }

  /** Remembers the phone's first answer; a failed question counts as a refusal. */
  private async hasReadWritePermission(): Promise<void> {
    try {
      const granted = await phoneBridge().calendar.hasReadWritePermission();
      if (this.storage.getItem(permissionKey) !== null) return;
      this.storage.setItem(permissionKey, granted ? CalendarPermission.Granted : CalendarPermission.Denied);
    } catch (error) {
      console.warn('CalendarMedicineReminder.hasReadWritePermission', error);
      this.storage.setItem(permissionKey, CalendarPermission.Denied);
    }
  }
}
