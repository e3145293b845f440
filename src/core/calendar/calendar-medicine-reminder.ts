import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginState, loginState, unionIdState } from '@core/login/login-state';
import { OwnAccount } from '@core/login/own-account';
import { userLeaves } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { inTurn } from '@core/timing/in-turn';
import { BaseLocalStorage } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { type CalendarEvent, type CalendarOptions, phoneBridge } from '@phone-bridge/phone-bridge';
import { Subject, firstValueFrom, switchMap, timer } from 'rxjs';
import { type MedicineReminder, MedicineReminderServerApis } from './medicine-reminder.server';

const calendarName = 'Vandrel';
const permissionKey = '_static_calendar_perms';
/** The reminders that the calendar holds, all of them. */
const writtenKey = 'medicine-reminders-written';
/** Those of the account that has logged in. They go on while the user acts for a relative. */
const ownKey = 'medicine-reminders-own';
const reminderLength = 30 * 60 * 1000;
const MINUTE = 60_000;

/** Stored once the first event has been written. */
enum CalendarPermission {
  Granted = 1,
  /** Refused, or a calendar operation has failed. */
  Denied = -1,
}

/**
 * Copies the user's medicine reminders into a calendar of their own on the phone, which then sounds the alarms. While the
 * user acts for a relative, it calls both to their medicines.
 */
@Injectable({ providedIn: 'root' })
export class CalendarMedicineReminder {
  private readonly storage = inject(BaseLocalStorage);
  private readonly stateService = inject(StateService);
  private readonly ownAccount = inject(OwnAccount);
  private readonly medicineReminderServerApis = inject(MedicineReminderServerApis);
  private running?: Promise<void>;
  private askedAgain = false;
  /** Grows when the user leaves: what is still being written is the former one's. */
  private visit = 0;
  /** The calendar is deleted after the event that is just being written, not before. */
  private readonly inTurn = inTurn();
  /** Emits when a rebuild has failed, and tells how many had before it. A medicine no longer taken would go on ringing. */
  private readonly failed = new Subject<number>();
  private failures = 0;

  constructor() {
    userLeaves().subscribe(() => void this.letGo());
    this.failed
      .pipe(
        // After a minute, then two, and at last about once an hour.
        switchMap((failures) => timer(MINUTE * 2 ** Math.min(failures, 6))),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.renew());
  }

  /**
   * Has the calendar follow the list, which changes without this phone, too: a doctor ends a medicine, or the user does on
   * another phone. Leaves it alone without a user, and where the phone would have to ask for its permission.
   */
  async renew(): Promise<void> {
    if (this.stateService.getState(loginState.stateName).state !== LoginState.LoggedIn) return;
    const isAllowed = await phoneBridge()
      .calendar.hasReadWritePermission()
      .catch(() => false);
    if (isAllowed) await this.initCalendar();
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

  /** Deletes what a former user has left, once somebody is in. Who only acts for a relative now is no other user. */
  async deleteFormerUsers(): Promise<void> {
    if (!this.ownReminders) await this.deleteEventsFromCalendar();
  }

  async deleteEventsFromCalendar(name = calendarName): Promise<void> {
    this.storage.removeItem(writtenKey);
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
      try {
        await this.rebuild();
        this.failures = 0;
      } catch (error) {
        console.warn('CalendarMedicineReminder.initCalendar', error);
        this.failed.next(this.failures++);
      }
    } while (this.askedAgain);
    this.running = undefined;
  }

  /** The phone would go on sounding the alarms of the one who has left. */
  private async letGo(): Promise<void> {
    this.visit++;
    if (this.ownReminders) return;
    this.storage.removeItem(ownKey);
    await phoneBridge().ready();
    await this.clear().catch(() => undefined);
  }

  private async rebuild(): Promise<void> {
    const { visit } = this;
    const listed = await firstValueFrom(this.medicineReminderServerApis.findMessageRemindByRecMainId());
    if (visit !== this.visit) return;
    // One without a time must not silence all others.
    const reminders = this.withOwn(listed.filter(({ remindTime }) => startOf(remindTime).getTime()));
    const written = this.storage.getItem<MedicineReminder[]>(writtenKey);
    // Written anew, they would be missing when the app is closed in the middle, and one that rings would fall silent.
    if (written && stillToRing(written) === stillToRing(reminders)) return;
    await this.clear();
    for (const reminder of reminders) {
      if (visit !== this.visit) return;
      await this.addRemindEvent(reminder);
    }
    if (visit === this.visit) this.storage.setItem(writtenKey, reminders);
  }

  /** As they were when the own account was last in use. There are none once somebody else has logged in, or nobody is in. */
  private get ownReminders(): MedicineReminder[] | undefined {
    const { mainUnionId } = this.stateService.getState(unionIdState.stateName);
    const own = this.storage.getItem<{ mainUnionId: string; reminders: MedicineReminder[] }>(ownKey);
    return mainUnionId && own?.mainUnionId === mainUnionId ? own.reminders : undefined;
  }

  private withOwn(reminders: MedicineReminder[]): MedicineReminder[] {
    if (this.ownAccount.isInUse) {
      const { mainUnionId } = this.stateService.getState(unionIdState.stateName);
      this.storage.setItem(ownKey, { mainUnionId, reminders });
      return reminders;
    }
    const { name } = this.stateService.getState(userDetailInfoState.stateName);
    const ofRelative = reminders.map((reminder) => ({
      ...reminder,
      drugName: `${name ?? '亲属'}的${reminder.drugName ?? ''}`,
    }));
    return [...(this.ownReminders ?? []), ...ofRelative];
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
    const startDate = startOf(remindTime);
    const event: CalendarEvent = {
      title: `${drugName ?? ''}用药时间`,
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

/** Not every web view reads a date whose parts are separated by "-". */
const startOf = (remindTime?: string | null) => new Date(remindTime?.replaceAll('-', '/') ?? NaN);

const stillToRing = (reminders: readonly MedicineReminder[]): string =>
  JSON.stringify(
    reminders
      .filter(({ remindTime }) => startOf(remindTime).getTime() > Date.now())
      .map(({ drugName, remindTime }) => [drugName, remindTime]),
  );
