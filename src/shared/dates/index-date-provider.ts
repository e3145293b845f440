import { Injectable } from '@angular/core';
import { DateRange } from './date-range';
import { dateText, readDate } from './date-text';

/** Date arithmetic of the index charts, which hold one point for every calendar day. All in the phone's time. */
@Injectable({ providedIn: 'root' })
export class IndexDateProvider {
  /** The day as "yyyy-MM-dd". */
  getDatetime(moment: Date | number): string {
    return dateText(moment);
  }

  /**
   * The first moment of a time frame. A day that the month reached does not have rolls over into the next month, so
   * 31 March less a month is 3 March. `All` has no start of its own and gets that of the last week.
   */
  getStartDate(range: DateRange, now: Date | number = Date.now()): Date {
    const start = new Date(now);
    start.setHours(0, 0, 0, 0);
    if (range === DateRange.LastMonth) start.setMonth(start.getMonth() - 1);
    else if (range === DateRange.LastHalfYear) start.setMonth(start.getMonth() - 6);
    else if (range === DateRange.LastYear) start.setFullYear(start.getFullYear() - 1);
    else start.setDate(start.getDate() - 7);
    return start;
  }

  /** Reads "yyyy-MM-dd", also with a time; no moment for a text that is no date. */
  getDateFromDatetime(text: string): Date {
    return readDate(text) ?? new Date(NaN);
  }

  getTimestampFromDatetime(text: string): number {
    return this.getDateFromDatetime(text).getTime();
  }

  /** The same time on the next day, also where the clocks change and a day has 23 or 25 hours. */
  getNextDate(moment: number): number {
    const next = new Date(moment);
    return next.setDate(next.getDate() + 1);
  }
}
