import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginState, loginState } from '@core/login/login-state';
import { OwnAccount } from '@core/login/own-account';
import { userLeaves } from '@core/login/session';
import { ToastUtils } from '@core/overlays/toast-utils';
import { inTurn } from '@core/timing/in-turn';
import { BaseLocalStorage } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { type CalendarEvent, type CalendarOptions, phoneBridge } from '@phone-bridge/phone-bridge';
import { Subject, firstValueFrom, switchMap, timer } from 'rxjs';
import {
  type MedicineReminder,
  MedicineReminderServerApis,
  isToCome,
  lastOf,
  startOf,
} from './medicine-reminder.server';
import { OwnReminders } from './own-reminders';

const calendarName = 'Vandrel';
const permissionKey = '_static_calendar_perms';
/** The reminders that the calendar of this phone holds, all of them. Another phone may have taken over the app's storage. */
const writtenKey = () => `medicine-reminders-written-${window.phoneBridge?.device.uuid}`;
/** Stored after a save until all are written anew, which may take a restart. */
const anewKey = 'medicine-reminders-anew';
const reminderLength = 30 * 60 * 1000;
const MINUTE = 60_000;
/** Nothing else says it. */
const READING_TIME = 5000;

/** Stored once the first event has been written. */
enum CalendarPermission {
  Granted = 1,
  /** Refused, or a calendar operation has failed. */
  Denied = -1,
}

/** What the phone does about the medicines that the pages show. */
export interface PhoneCalls {
  /** The time of the last dose that it calls to; missing where it calls to none. */
  until?: string;
  /**
   * Why it calls to none, or not to all of them: there is no phone to ask, the user has not let the app use the calendar, or
   * the calendar could not be brought up to date.
   */
  obstacle?: 'no phone' | 'refused' | 'outdated';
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
  private readonly ownReminders = inject(OwnReminders);
  private readonly toastUtils = inject(ToastUtils);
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
  private isAllowed = true;

  /** What the phone does about the medicines of the account in use; missing until that is known. */
  calls?: PhoneCalls;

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
    if (await this.mayWrite()) await this.follow();
    else this.calls = this.callsWritten();
  }

  /**
   * Looks once more at what the user takes before a relative's account comes into use. Says whether the phone goes on
   * calling to all of it.
   */
  async keepOwn(): Promise<boolean> {
    if (!this.ownAccount.isInUse || !this.isAllowed) return true;
    try {
      this.ownReminders.keep(await this.listed());
      return true;
    } catch (error) {
      console.warn('CalendarMedicineReminder.keepOwn', error);
      return false;
    }
  }

  /** Writes all reminders anew: some may have been deleted in the phone's own calendar, which tells nobody. */
  initCalendar(): Promise<void> {
    this.storage.setItem(anewKey, true);
    return this.follow();
  }

  /**
   * Has the calendar hold what the server lists. Only one rebuild runs at a time, or every reminder would be written several
   * times; however many calls come meanwhile, one more run follows.
   */
  private follow(): Promise<void> {
    if (this.running) this.askedAgain = true;
    else this.running = this.rebuildWhileAsked();
    return this.running;
  }

  /** Deletes what a former user has left, once somebody is in. Who only acts for a relative now is no other user. */
  async deleteFormerUsers(): Promise<void> {
    if (!this.ownReminders.copy) await this.deleteEventsFromCalendar();
  }

  async deleteEventsFromCalendar(name = calendarName): Promise<void> {
    const { written } = this;
    // Before the deletion: the app may end in the middle.
    this.storage.removeItem(writtenKey());
    try {
      await this.inTurn(() => phoneBridge().calendar.deleteCalendar(name));
      console.log('delete events success');
    } catch (error) {
      console.warn('delete events error', error);
      // They go on ringing.
      if (written) this.storage.setItem(writtenKey(), written);
      throw error;
    }
  }

  private async rebuildWhileAsked(): Promise<void> {
    do {
      this.askedAgain = false;
      const { visit } = this;
      try {
        await this.rebuild();
        this.failures = 0;
      } catch (error) {
        console.warn('CalendarMedicineReminder.initCalendar', error);
        this.failed.next(this.failures++);
      }
      await this.mayWrite();
      if (visit === this.visit) this.calls = this.callsWritten();
    } while (this.askedAgain);
    this.running = undefined;
  }

  private async mayWrite(): Promise<boolean> {
    try {
      this.isAllowed = await phoneBridge().calendar.hasReadWritePermission();
    } catch {
      this.isAllowed = false;
    }
    return this.isAllowed;
  }

  /** What the phone's calendar holds, for all that is known here. */
  private get written(): WrittenReminder[] | null {
    return this.storage.getItem(writtenKey());
  }

  /** For whom the user acts. */
  private get relative(): string | undefined {
    return this.ownAccount.isInUse ? undefined : (this.ownAccount.relative ?? '亲属');
  }

  private callsWritten(): PhoneCalls {
    const written = this.written ?? [];
    const until = lastOf(written.filter(({ relative }) => relative === this.relative));
    return { until, obstacle: !this.isAllowed ? 'refused' : this.failures ? 'outdated' : undefined };
  }

  /** The phone would go on sounding the alarms of the one who has left. */
  private async letGo(): Promise<void> {
    this.visit++;
    // That the phone refuses holds for whoever comes next.
    this.calls = this.isAllowed ? undefined : { obstacle: 'refused' };
    // After a lapse the phone goes on calling to the medicines, until somebody else is in.
    if (this.ownReminders.copy || this.stateService.getState(loginState.stateName).hasLapsed) return;
    this.ownReminders.forget();
    try {
      await phoneBridge().ready();
      await this.clear();
    } catch {
      // Whoever comes in next has it deleted first.
    }
  }

  private async rebuild(): Promise<void> {
    const { visit } = this;
    const listed = await this.listed();
    if (visit !== this.visit) return;
    const reminders = this.withOwn(listed).map((reminder) => ({ ...reminder, at: momentOf(reminder) }));
    // The next one first: where the app is closed in the middle, it is the latest that are missing.
    reminders.sort((one, other) => one.at - other.at);
    const wanted = new Set(reminders.map(keyOf));
    const before = this.written;
    // Where nobody has changed anything, one that is about to ring must not fall silent.
    const stays = before?.every((reminder) => wanted.has(keyOf(reminder)) || momentOf(reminder) <= Date.now());
    if (!stays || this.storage.getItem(anewKey)) await this.clear();
    this.storage.removeItem(anewKey);
    // Also what the phone has refused to delete: it goes on ringing, and goes the next time.
    const written = (this.written ?? []).filter((one) => wanted.has(keyOf(one)) || momentOf(one) > Date.now());
    const there = new Set(written.map(keyOf));
    for (const reminder of reminders.filter((wantedOne) => !there.has(keyOf(wantedOne)))) {
      if (visit !== this.visit) return;
      await this.addRemindEvent(reminder);
      if (visit !== this.visit) return;
      written.push(reminder);
      this.storage.setItem(writtenKey(), written);
    }
    this.storage.setItem(writtenKey(), written);
    this.tellWhoIsLeft((before ?? []).filter((one) => !there.has(keyOf(one))));
  }

  /** Whoever has acted for a relative may have relied on the phone. */
  private tellWhoIsLeft(before: readonly MedicineReminder[]): void {
    const isLeft = ({ relative, remindTime }: MedicineReminder) =>
      relative && relative !== this.relative && isToCome(remindTime);
    const left = before.find(isLeft)?.relative;
    if (left) void this.toastUtils.showToast(`手机不再提醒${left}用药`, READING_TIME);
  }

  /** Those that can ring: one without a time must not silence the others. */
  private async listed(): Promise<MedicineReminder[]> {
    const listed = await firstValueFrom(this.medicineReminderServerApis.findMessageRemindByRecMainId());
    return listed
      .map(({ drugName, remindTime }) => ({ drugName: drugName ?? '', remindTime: remindTime ?? '' }))
      .filter(({ remindTime }) => !Number.isNaN(startOf(remindTime).getTime()));
  }

  private withOwn(reminders: MedicineReminder[]): MedicineReminder[] {
    if (this.ownAccount.isInUse) {
      this.ownReminders.keep(reminders);
      return reminders;
    }
    const { relative } = this;
    const ofRelative = reminders.map(({ drugName, remindTime }) => {
      return { drugName: `${relative}的${drugName}`, remindTime, relative };
    });
    return [...(this.ownReminders.copy ?? []), ...ofRelative];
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

  private async addRemindEvent(reminder: MedicineReminder): Promise<void> {
    const startDate = startOf(reminder.remindTime);
    const event: CalendarEvent = {
      title: `${reminder.drugName}用药时间`,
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

/** A reminder as it stands in the calendar: there it keeps its moment, also when the phone moves to another time zone. */
interface WrittenReminder extends MedicineReminder {
  at?: number;
}

const momentOf = ({ remindTime, at = startOf(remindTime).getTime() }: WrittenReminder) => at;

const keyOf = (reminder: WrittenReminder) => `${momentOf(reminder)} ${reminder.drugName}`;
