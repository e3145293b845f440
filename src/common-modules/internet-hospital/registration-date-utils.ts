import { Injectable } from '@angular/core';
import { readDate } from '@shared/dates/date-text';

/** The hours that the hospital's codes for the parts of a clinic day stand for. */
const timeRelationModel: Record<string, string | undefined> = {
  上午1: '09:00-10:00',
  上午2: '10:00-12:00',
  上午4: '08:00-09:00',
  上午5: '10:00-11:00',
  上午6: '11:00-11:30',
  上午7: '11:00-12:00',
  上午8: '12:00-12:30',
  上午9: '08:30-09:00',
  下午: '13:00-16:00',
  下午1: '13:00-14:00',
  下午2: '14:00-15:00',
  下午3: '15:00-16:00',
  下午4: '14:00-15:30',
  下午5: '16:00-17:00',
  下午6: '17:00-20:00',
};

export interface ClinicHours {
  /** "yyyy-MM-dd" */
  day?: string;
  /** Such as "09:00-10:00". */
  hours?: string;
}

/** What the user reads who comes too late. */
export const OVER = '该时段已截止，请重新选择';

/** Reads and writes the days and hours of the hospital's system, all in the phone's time. */
@Injectable({ providedIn: 'root' })
export class RegistrationDateUtils {
  /** "20240305" as "2024-03-05", and "202403051430" as "2024-03-05 14:30". A text that has such signs stays as it is. */
  formatDate(date: string | number | null | undefined, separator = '-'): string {
    const text = String(date ?? '');
    if (this.hasDateSymbol(text)) return text;
    const digits = text.replaceAll(':', '');
    const day = [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6, 8)].join(separator);
    if (digits.length <= 8) return day;
    const minute = `${day} ${digits.slice(8, 10)}:${digits.slice(10, 12)}`;
    return digits.length > 12 ? `${minute}:${digits.slice(12, 14)}` : minute;
  }

  hasDateSymbol(text: string): boolean {
    return !/^[^]{4}[\d ]/.test(text);
  }

  /** The hours of a code, "09:00-10:00"; a code that nobody knows stands for itself, and may be missing. */
  transferTime(code: string | null | undefined): string {
    return timeRelationModel[code ?? ''] ?? code ?? '';
  }

  /** Whether these hours of today are over. A text without an end never is. */
  isTimeout(range: string): boolean {
    const [, hour, minute] = /^\s*(\d{1,2}):(\d{2})\s*$/.exec(range.split('-')[1] ?? '') ?? [];
    return hour !== undefined && Date.now() > new Date().setHours(Number(hour), Number(minute), 0, 0);
  }

  isToday(date: string): boolean {
    return readDate(date)?.getTime() === startOfToday();
  }

  isPastDay(date: string): boolean {
    const time = readDate(date)?.getTime();
    return time !== undefined && time < startOfToday();
  }

  /**
   * Sorts a list in place by its records' `seq`: a day, then hours, the code of hours, or neither. A record without a day
   * keeps its place.
   */
  sort<T extends { seq: string }>(list: T[], order: 'asc' | 'desc' = 'asc'): T[] {
    const timed = list.flatMap((record, place) => {
      const time = this.timeOf(record.seq);
      return time === undefined ? [] : [{ record, place, time }];
    });
    const sorted = [...timed].sort((one, other) => (order === 'asc' ? one.time - other.time : other.time - one.time));
    timed.forEach(({ place }, index) => (list[place] = sorted[index]!.record));
    return list;
  }

  /** Whether the hours of a clinic have ended by now. A list may have been open for long. */
  isOver({ day = '', hours = '' }: ClinicHours = {}): boolean {
    return this.isPastDay(day) || (this.isToday(day) && this.isTimeout(hours));
  }

  private timeOf(seq: string): number | undefined {
    const [day, ...hours] = seq.trim().split(/\s+/);
    const [start] = /\d{1,2}:\d{2}/.exec(this.transferTime(hours.join(' '))) ?? [''];
    return readDate(`${day} ${start}`)?.getTime();
  }
}

const startOfToday = () => new Date().setHours(0, 0, 0, 0);
