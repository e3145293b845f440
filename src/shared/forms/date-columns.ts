import { dateText, readDate } from '@shared/dates/date-text';
import type { Chosen, PickerColumn, PickerOption } from './picker-columns';

const units = [
  { name: 'year', letter: 'y', suffix: '年', read: (date: Date) => date.getFullYear() },
  { name: 'month', letter: 'M', suffix: '月', read: (date: Date) => date.getMonth() + 1 },
  { name: 'day', letter: 'd', suffix: '日', read: (date: Date) => date.getDate() },
  { name: 'hour', letter: 'H', suffix: '时', read: (date: Date) => date.getHours() },
  { name: 'minute', letter: 'm', suffix: '分', read: (date: Date) => date.getMinutes() },
];

const unitsIn = (format: string) => units.filter(({ letter }) => format.includes(letter));

/** The year of a month and day that return every year, "02-29" among them. */
const LEAP_YEAR = 2000;

/** The moment that a field's value means. A time of day is one of today. */
export function momentOf(value: string): Date | undefined {
  if (!value) return undefined;
  return readDate(value) ?? readDate(`${dateText(new Date())} ${value}`) ?? readDate(`${LEAP_YEAR}-${value}`);
}

/** What the wheels of a format start with: the value, or now where there is none. */
export function chosenDate(value: string, format: string): Chosen {
  const date = momentOf(value) ?? new Date();
  return Object.fromEntries(unitsIn(format).map(({ name, read }) => [name, read(date)]));
}

/** The date that was chosen. What the format leaves out is the start of its unit. */
export function dateOf(chosen: Record<string, PickerOption>): Date {
  const part = (name: string, start: number) => Number(chosen[name]?.value ?? start);
  return new Date(part('year', LEAP_YEAR), part('month', 1) - 1, part('day', 1), part('hour', 0), part('minute', 0));
}

/**
 * The wheels for choosing a date of the given format between two moments, both included; a last day is meant whole.
 * Only what lies between them is offered: the months of the last year end with the last month. Times without a day know
 * no bounds.
 */
export function dateColumns(
  format: string,
  first = new Date(1900, 0, 1),
  last = new Date(2099, 11, 31),
): (chosen: Chosen) => PickerColumn[] {
  const end = new Date(last);
  if (!last.getHours() && !last.getMinutes()) end.setHours(23, 59);
  return (chosen) => {
    const bounded = format.includes('y');
    let onFirst = bounded;
    let onLast = bounded;
    return unitsIn(format).map(({ name, suffix, read }) => {
      const from = onFirst ? read(first) : name === 'month' || name === 'day' ? 1 : 0;
      const to = onLast ? read(end) : { month: 12, day: daysIn(chosen), hour: 23, minute: 59 }[name]!;
      const value = Math.min(Math.max(Number(chosen[name]), from), to);
      onFirst &&= value === from;
      onLast &&= value === to;
      const options = Array.from({ length: to - from + 1 }, (_, index) => from + index);
      const digits = name === 'year' ? 4 : 2;
      return {
        name,
        options: options.map((number) => ({ value: number, text: String(number).padStart(digits, '0') + suffix })),
      };
    });
  };
}

function daysIn({ year = LEAP_YEAR, month }: Chosen): number {
  return new Date(Number(year), Number(month), 0).getDate();
}
