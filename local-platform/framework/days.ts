import type { World } from './world';

/** A day counted back from today, so that the samples never grow old. Days to come have negative counts. */
export const daysAgo = (days: number): string => dayText(new Date(), -days);

/** A number of days after another one. */
export const daysLater = (day: string, days: number): string => dayText(new Date(`${day}T00:00`), days);

function dayText(date: Date, days: number): string {
  date.setDate(date.getDate() + days);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

/** How old somebody is on a day. */
export function ageOn(birthday: string, day = daysAgo(0)): number {
  const years = Number(day.slice(0, 4)) - Number(birthday.slice(0, 4));
  return day.slice(5) < birthday.slice(5) ? years - 1 : years;
}

/** A moment as "yyyy-MM-dd HH:mm:ss". */
export const timeText = (time: Date): string => `${dayText(new Date(time), 0)} ${time.toTimeString().slice(0, 8)}`;

export const now = (): string => timeText(new Date());

/** The day in a world, where more days may have passed than by the calendar. */
export const today = ({ daysAhead }: World): string => daysAgo(-daysAhead);
