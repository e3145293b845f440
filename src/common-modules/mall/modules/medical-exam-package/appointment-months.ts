import { dateText } from '@shared/dates/date-text';
import type { NumberPoolDay } from './medical-exam-package.server';

export interface CalendarDay {
  day: number;
  /** "yyyy-MM-dd" */
  date: string;
  /** How many places can still be taken; none on a day that is over, today among them. */
  number: number;
  /** "08:00-10:30" */
  time: string;
}

export interface CalendarMonth {
  year: number;
  /** From 1. */
  month: number;
  /** Of the 1st: how many cells stay empty before it in a week that begins on Sunday. */
  weekDay: number;
  days: CalendarDay[];
}

/** The day as the hospital offers it; missing unless an appointment can still be made for it. */
export function openDay(pool: readonly NumberPoolDay[], date: string): NumberPoolDay | undefined {
  if (date <= dateText(new Date())) return undefined;
  const entry = pool.filter(({ appointmentTime }) => dateText(appointmentTime) === date).at(-1);
  return Number(entry?.number) > 0 ? entry : undefined;
}

/** Where appointments are made: in the present month, and from its 16th day on in the next as well. */
export function appointmentMonths(pool: readonly NumberPoolDay[]): CalendarMonth[] {
  const today = new Date();
  // Counted from the 1st: a month after the 31st of January lies in March.
  const monthAfter = (months: number, day = 1) => new Date(today.getFullYear(), today.getMonth() + months, day);
  return (today.getDate() > 15 ? [0, 1] : [0]).map((ahead) => {
    const first = monthAfter(ahead);
    const length = monthAfter(ahead + 1, 0).getDate();
    return {
      year: first.getFullYear(),
      month: first.getMonth() + 1,
      weekDay: first.getDay(),
      days: Array.from({ length }, (_, index) => dayOf(pool, monthAfter(ahead, index + 1))),
    };
  });
}

function dayOf(pool: readonly NumberPoolDay[], day: Date): CalendarDay {
  const date = dateText(day);
  const open = openDay(pool, date);
  const time = [open?.startTime, open?.endTime].filter(Boolean).join('-');
  return { day: day.getDate(), date, number: Number(open?.number ?? 0), time };
}
