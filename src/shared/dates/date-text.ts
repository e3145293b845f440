/**
 * Year, month and perhaps a day, with or without signs between them, then perhaps a time, then perhaps a time zone. A
 * month of one digit needs a sign behind it, or the second digit of "2021-11" would pass for the day.
 */
const written =
  /^(\d{4})[-/.年]?(\d{2}|\d(?=[-/.月]))[-/.月]?(?:(\d{1,2})日?)?(?:[T\s]*(\d{1,2}):?(\d{2})(?::?(\d{2})(?:[.,]\d+)?)?)?\s*(Z|[+-]\d{2}:?\d{2})?$/;

/**
 * The moment that a value of the server means, or nothing when there is none. Reads milliseconds as number or text, and
 * "2021-03-01 08:00:00", "2021-03-01T08:00:00.000+0800", "2021/3/1", "20210301", "2021030108:00" and their like.
 * Web views differ in which of these `new Date` reads; this does not. A day without a time is a local day, a month
 * without a day its first.
 */
export function readDate(value: unknown): Date | undefined {
  if (value instanceof Date) return usable(value);
  if (typeof value === 'number') return usable(new Date(value));
  if (typeof value !== 'string') return undefined;
  const text = value.trim();
  if (/^-?\d{9,13}$/.test(text)) return usable(new Date(Number(text)));

  const parts = written.exec(text);
  if (!parts) return undefined;
  const [, year, month, day = '1', hour = '0', minute = '0', second = '0', zone] = parts;
  const monthIndex = Number(month) - 1;
  if (new Date(Number(year), monthIndex, Number(day)).getMonth() !== monthIndex) return undefined;
  const numbers = [year, monthIndex, day, hour, minute, second].map(Number) as [number, number, number];
  return zone ? new Date(Date.UTC(...numbers) - minutesOf(zone) * 60_000) : new Date(...numbers);
}

/**
 * A date of any form that `readDate` knows in the given format, in the phone's time; empty for anything else.
 * Templates write `{{ order.createTime | dateText: 'yy-MM-dd HH:mm' }}`. A format is made of yyyy, yy, MM, M, dd, d, HH,
 * mm and ss, with any signs between them. The framework's own formatting knows more, all of which would load with the first
 * screen.
 */
export function dateText(value: unknown, format = 'yyyy-MM-dd'): string {
  const date = readDate(value);
  if (!date) return '';
  const two = (number: number) => String(number).padStart(2, '0');
  const year = String(date.getFullYear()).padStart(4, '0');
  const parts: Record<string, string | number> = {
    yyyy: year,
    yy: year.slice(-2),
    MM: two(date.getMonth() + 1),
    M: date.getMonth() + 1,
    dd: two(date.getDate()),
    d: date.getDate(),
    HH: two(date.getHours()),
    mm: two(date.getMinutes()),
    ss: two(date.getSeconds()),
  };
  return format.replace(/yyyy|yy|MM?|dd?|HH|mm|ss/g, (part) => String(parts[part]));
}

const usable = (date: Date) => (Number.isNaN(date.getTime()) ? undefined : date);

function minutesOf(zone: string): number {
  if (zone === 'Z') return 0;
  const [, sign, hours, minutes] = /([+-])(\d{2}):?(\d{2})/.exec(zone)!;
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes));
}
