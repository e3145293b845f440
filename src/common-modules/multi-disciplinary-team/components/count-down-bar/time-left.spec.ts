/*
 * Pins down how a duration is split into calendar-like units.
 */
import { timeLeft } from './time-left';

const second = 1000;
const day = 86_400 * second;

// 400 days less 365 leave 35: one month and 5 days. 364 days make twelve months and 4 days.
it.each([
  [400 * day, { year: 1, month: 1, day: 5, hour: 0, minute: 0, second: 0 }],
  [364 * day, { year: 0, month: 12, day: 4, hour: 0, minute: 0, second: 0 }],
  [40 * day + 3 * 3600 * second + 5999, { year: 0, month: 1, day: 10, hour: 3, minute: 0, second: 5 }],
  [59_999, { year: 0, month: 0, day: 0, hour: 0, minute: 0, second: 59 }],
])('%i ms are left', (milliseconds, expected) => {
  expect(timeLeft(milliseconds)).toEqual(expected);
});
