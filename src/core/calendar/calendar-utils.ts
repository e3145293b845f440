import { Injectable, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { CalendarMedicineReminder } from './calendar-medicine-reminder';

/** The way to the phone's calendar for every page; only the phone shell has one. */
@Injectable({ providedIn: 'root' })
export class CalendarUtils {
  readonly isEnabled = inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.NativeShell;
  private readonly calendarMedicineReminder = this.isEnabled ? inject(CalendarMedicineReminder) : undefined;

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

  /** Clears the calendar for whoever has come in. */
  async deleteMedicineReminderCalendar(): Promise<void> {
    if (this.calendarMedicineReminder) await this.calendarMedicineReminder.deleteFormerUsers();
    else this.warn();
  }

  private warn(): void {
    console.warn('CalendarUtils: calendar not available.');
  }
}
