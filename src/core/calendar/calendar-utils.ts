import { Injectable, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { OwnAccount } from '@core/login/own-account';
import { AlertUtils } from '@core/overlays/alert-utils';
import { CalendarMedicineReminder, type PhoneCalls } from './calendar-medicine-reminder';
import { startOf } from './medicine-reminder.server';
import { OwnReminders } from './own-reminders';

const DAY = 86_400_000;

/** The way to the phone's calendar for every page; only the phone shell has one. */
@Injectable({ providedIn: 'root' })
export class CalendarUtils {
  readonly isEnabled = inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.NativeShell;
  private readonly alertUtils = inject(AlertUtils);
  private readonly ownAccount = inject(OwnAccount);
  private readonly ownReminders = inject(OwnReminders);
  private readonly calendarMedicineReminder = this.isEnabled ? inject(CalendarMedicineReminder) : undefined;

  /** Whether the phone calls the user to the medicines of the account in use, for pages that show their times. */
  get calls(): PhoneCalls | undefined {
    return this.calendarMedicineReminder ? this.calendarMedicineReminder.calls : { obstacle: 'no phone' };
  }

  /** Starts to copy the medicine reminders into the phone's calendar. Called after every change of a reminder. */
  initMedicineReminderCalendar(): void {
    if (this.calendarMedicineReminder) void this.calendarMedicineReminder.initCalendar();
    else this.warn();
  }

  /** Brings the phone's calendar up to date now, and whenever the app comes back to the front. Called at the start. */
  keepUpToDate(): void {
    if (!this.isEnabled) return;
    this.renew();
    document.addEventListener('resume', () => this.renew());
  }

  /** What a doctor has changed rings as well, as soon as the user reads of it. */
  renew(): void {
    void this.calendarMedicineReminder?.renew();
  }

  /**
   * Before a relative's account comes into use: the phone goes on calling to the own medicines, as they are now. Where that
   * is not certain, the user says whether to go on.
   */
  async mayLeaveOwn(): Promise<boolean> {
    if (!this.calendarMedicineReminder || (await this.calendarMedicineReminder.keepOwn())) return true;
    const { until } = this.ownReminders;
    const message = `您自己的用药提醒没有更新成功。切换后，手机${until ? `只响铃提醒到${dayOf(until)}` : '不会提醒您用药'}。`;
    return this.alertUtils.confirm({ message, okText: '仍要切换' });
  }

  /** What becomes of the own medicines while a relative's account is in use; nothing where the user takes none. */
  get ownCalls(): string {
    const { copy, until } = this.ownReminders;
    if (this.ownAccount.isInUse || copy?.length === 0) return '';
    // Then it has never called to anything.
    if (['no phone', 'refused'].includes(this.calls?.obstacle ?? '')) return '';
    return until ? `您自己的用药响铃到${dayOf(until)}` : '您自己的用药不再响铃';
  }

  /** The own medicines ring for two days at most, or no more, and for longer only once the own account is in use again. */
  get areOwnCallsEnding(): boolean {
    const { until } = this.ownReminders;
    return !!this.ownCalls && (!until || startOf(until).getTime() < Date.now() + 2 * DAY);
  }

  /** Clears the calendar for whoever has come in. */
  async deleteMedicineReminderCalendar(): Promise<void> {
    if (this.calendarMedicineReminder) await this.calendarMedicineReminder.deleteFormerUsers();
    else this.warn();
  }

  private warn(): void {
    console.warn('CalendarUtils: calendar not available.');
  }
}

/** "2月6日" */
export const dayOf = (remindTime: string): string => {
  const day = startOf(remindTime);
  return `${day.getMonth() + 1}月${day.getDate()}日`;
};
