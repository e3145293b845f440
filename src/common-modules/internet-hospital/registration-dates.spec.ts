/*
 * Pins down how the hospital's dates, hours, flags and campus codes are read, mostly as tables of
 * input and expected result. Whatever depends on the present moment runs on a fake clock that `at`
 * sets in local time. The date utilities keep no state, so one instance serves all the cases.
 */
import { campusCodeOf, campuses } from './campuses';
import { dayWindow, isFlag } from './gateway-values';
import { RegistrationDateUtils } from './registration-date-utils';

describe('the days and hours of the hospital', () => {
  const utils = new RegistrationDateUtils();
  // Months count from 0, as in `Date`: `at(2024, 2, 5)` is 5 March.
  const at = (...time: [number, number, number, number?, number?, number?]) => vi.setSystemTime(new Date(...time));

  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // Colons are dropped before the digits are cut up, so "14:30:15" becomes 143015. A text with no
  // digit or blank in fifth place, or shorter than five characters, comes back unchanged.
  it.each([
    ['20240305', '-', '2024-03-05'],
    ['20240305', '/', '2024/03/05'],
    ['202403051430', '-', '2024-03-05 14:30'],
    ['2024030514:30:15', '-', '2024-03-05 14:30:15'],
    ['202403051', '-', '2024-03-05 1:'],
    ['2024/03/05', '-', '2024/03/05'],
    ['2024', '-', '2024'],
    [null, '-', ''],
  ])('%s with %s is %s', (text, separator, written) => expect(utils.formatDate(text, separator)).toBe(written));

  // Only the end of the range counts. An unknown code stands for itself and has no end, so it is
  // not over even at 23:00.
  it.each([
    ['13:00-16:00', [15, 59, 0], false],
    ['13:00-16:00', [16, 0, 1], true],
    ['上午3', [23, 0, 0], false],
    ['09:00-?', [23, 0, 0], false],
  ])('%s at %j is over: %s', (range, [hour, minute, second], isOver) => {
    at(2024, 2, 5, hour, minute, second);
    expect(utils.isTimeout(utils.transferTime(range))).toBe(isOver);
  });

  // Both checks compare with midnight exactly, so a text that carries 08:00 is neither today nor
  // past.
  it.each([
    ['2024-03-05', true, false],
    ['2024-03-05 08:00', false, false],
    ['2024/03/04', false, true],
    ['2024-03-06', false, false],
    ['待定', false, false],
  ])('%s is today: %s, past: %s', (date, isToday, isPast) => {
    at(2024, 2, 5, 12);
    expect([utils.isToday(date), utils.isPastDay(date)]).toEqual([isToday, isPast]);
  });

  it('sorts by day and hours, however the hours are written, and leaves what has no day in its place', () => {
    // 下午1 sorts as 13:00, while 夜间门诊 yields no hour and sorts as midnight, ahead of 08:00. 待定 has
    // no day and holds index 1 in both orders.
    const list = ['2024/3/6 下午1', '待定', '2024/03/05 17:00', '2024/03/06 08:00-09:00', '2024/03/06 夜间门诊'];
    const sorted = (order: 'asc' | 'desc') =>
      utils
        .sort(
          list.map((seq) => ({ seq })),
          order,
        )
        .map(({ seq }) => seq);
    expect(sorted('asc')).toEqual([list[2], '待定', list[4], list[3], list[0]]);
    expect(sorted('desc')).toEqual([list[0], '待定', list[3], list[4], list[2]]);
  });

  it('counts calendar days, early in the morning too', () => {
    // Half past midnight catches a window reckoned in UTC: east of Greenwich by an hour or more,
    // that would still be 30 January.
    at(2024, 0, 31, 0, 30);
    expect(dayWindow(15)).toEqual({ ksrq: '20240131', jsrq: '20240215' });
    expect(dayWindow(-31)).toEqual({ ksrq: '20231231', jsrq: '20240131' });
  });

  // An empty string and null both convert to 0 in JavaScript, but must not pass for the flag 0.
  it.each([
    [0, 0, true],
    ['0', 0, true],
    ['', 0, false],
    [null, 0, false],
    ['3', 3, true],
  ])('the flag %j is %s: %s', (value, flag, isIt) => expect(isFlag(value, flag)).toBe(isIt));

  it('takes every campus but the main one for the branch', () => {
    expect(['01', '02', '', undefined].map(campusCodeOf)).toEqual([
      campuses[0].code,
      ...Array(3).fill(campuses[1].code),
    ]);
  });
});
