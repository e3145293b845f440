/*
 * Checks which months the appointment calendar offers and which of their days have places. Both
 * tests go through `monthsOn`, which sets the faked clock before the months are worked out,
 * because the result depends on today's date.
 */
import { appointmentMonths } from './appointment-months';
import type { NumberPoolDay } from './medical-exam-package.server';

describe('the months of an appointment', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  const monthsOn = (today: string, ...pool: NumberPoolDay[]) => {
    // A date with a time but no zone is read as local time; a bare date would be read as UTC and
    // could fall on another day.
    vi.setSystemTime(new Date(`${today}T09:00`));
    return appointmentMonths(pool);
  };

  // The cases stand on both sides of the 15th, at the turn of the year and before a leap February
  // with 29 days.
  it.each([
    ['2027-01-15', ['2027-1: 31 days from 5']],
    ['2027-01-16', ['2027-1: 31 days from 5', '2027-2: 28 days from 1']],
    ['2027-01-31', ['2027-1: 31 days from 5', '2027-2: 28 days from 1']],
    ['2027-12-31', ['2027-12: 31 days from 3', '2028-1: 31 days from 6']],
    ['2028-01-31', ['2028-1: 31 days from 6', '2028-2: 29 days from 2']],
  ])('on %s they are %o', (today, months) => {
    const shown = monthsOn(today).map(
      (item) => `${item.year}-${item.month}: ${item.days.length} days from ${item.weekDay}`,
    );
    expect(shown).toEqual(months);
  });

  it('offer the days to come that have places, by the latest word on each', () => {
    const open = { number: 5, startTime: '08:00', endTime: '10:30' };
    // With the 30th as today, the 29th and 30th drop out and 1 February has no places. The later
    // entry wins for 2 February, giving 2 places and no time, and closes 28 February with its 0.
    const months = monthsOn(
      '2027-01-30',
      { ...open, appointmentTime: '2027-01-29' },
      { ...open, appointmentTime: '2027-01-30' },
      { ...open, appointmentTime: '2027-01-31' },
      { ...open, appointmentTime: '2027-02-01', number: 0 },
      { ...open, appointmentTime: '2027-02-02' },
      { appointmentTime: '2027/2/2', number: '2' },
      { ...open, appointmentTime: '2027-02-28' },
      { ...open, appointmentTime: '2027-02-28', number: 0 },
    );
    const offered = months.flatMap(({ days }) => days).filter(({ number }) => number);
    expect(offered).toEqual([
      { day: 31, date: '2027-01-31', number: 5, time: '08:00-10:30' },
      { day: 2, date: '2027-02-02', number: 2, time: '' },
    ]);
  });
});
