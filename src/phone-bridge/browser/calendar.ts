/*
 * Keeps calendar events in local storage and hands them out with real dates. Changes go through
 * the permission check, then read the whole list, alter it and store it whole. Until a timer
 * writes the list, the copy in memory is the valid one and is read in place of the storage, so
 * several changes in a row build on one another.
 */
import type { CalendarEvent, CalendarOptions, CalendarPlugin } from '../phone-bridge';
import { ask } from './dialog';
import type { PhoneStandInSettings, StoredCalendarEvent } from './steering';

const storageKey = 'phone-stand-in:calendar';

/** The phone's calendar outlives the app, so its events lie in local storage. */
export class BrowserCalendar implements CalendarPlugin {
  /** On their way to the storage, all at once: to write a month of medicines one by one holds the page up for seconds. */
  private unsaved?: StoredCalendarEvent[];

  constructor(private readonly settings: PhoneStandInSettings) {}

  events(): StoredCalendarEvent[] {
    // A copy, because show() sorts what it gets in place and would otherwise reorder the list that
    // is about to be written.
    if (this.unsaved) return [...this.unsaved];
    const stored: StoredCalendarEvent[] = JSON.parse(localStorage.getItem(storageKey) ?? '[]');
    // JSON keeps dates as strings, so they are made into Date objects again; show() calls
    // getTime() on them.
    return stored.map((event) => ({
      ...event,
      startDate: new Date(event.startDate),
      endDate: new Date(event.endDate),
    }));
  }

  async show() {
    const events = this.events().sort((a, b) => a.startDate.getTime() - b.startDate.getTime());
    await ask({
      from: '手机',
      title: '日历',
      text: events.length ? undefined : '日历中没有事件',
      details: events.map((event) => [event.startDate.toLocaleString('zh-CN', timeFormat), event.title]),
      choices: [{ label: '关闭', value: undefined }],
    });
  }

  async createEventWithOptions(event: CalendarEvent, options: CalendarOptions) {
    this.checkPermission();
    this.store([...this.events(), { ...event, options }]);
  }

  async hasReadWritePermission() {
    return this.settings.calendarAllowed;
  }

  async deleteCalendar(calendarName: string) {
    this.checkPermission();
    // Events of other calendars stay.
    this.store(this.events().filter((event) => event.options.calendarName !== calendarName));
  }

  private checkPermission() {
    if (!this.settings.calendarAllowed) throw new Error('The user does not let the app use the calendar');
  }

  private store(events: StoredCalendarEvent[]) {
    // Only the first change starts a timer; those that follow before it fires just replace the
    // list. Ninety events created in one go thus end in a single write, which takes the list as it
    // stands when the timer runs.
    if (!this.unsaved) {
      setTimeout(() => {
        localStorage.setItem(storageKey, JSON.stringify(this.unsaved));
        this.unsaved = undefined;
      });
    }
    this.unsaved = events;
  }
}

const timeFormat: Intl.DateTimeFormatOptions = {
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
};
