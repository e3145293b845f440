/*
 * Writes dates back as text through `dateText` to check how they are read, formatted and refused,
 * then checks where the chart frames of `IndexDateProvider` start. Most values go through one full
 * format, so a part lost in reading shows up as a difference. Expected texts are local times.
 */
import { DateRange } from './date-range';
import { dateText } from './date-text';
import { IndexDateProvider } from './index-date-provider';

const full = 'yyyy-MM-dd HH:mm:ss';

describe('dateText', () => {
  // Bare digits are told apart by their count: 9 to 13 are milliseconds, so the 8 of "20210301"
  // and the 14 of "20210301080509" are read as written dates.
  it.each([
    ['2021-03-01 08:05:09', '2021-03-01 08:05:09'],
    ['2021-03-01 08:05:09.0', '2021-03-01 08:05:09'],
    ['2021-03-01T08:05', '2021-03-01 08:05:00'],
    ['2021-03-01', '2021-03-01 00:00:00'],
    ['2021/3/1', '2021-03-01 00:00:00'],
    ['2021.03.01', '2021-03-01 00:00:00'],
    ['2021年3月1日', '2021-03-01 00:00:00'],
    ['20210301', '2021-03-01 00:00:00'],
    ['2021-11', '2021-11-01 00:00:00'],
    ['2021年3月', '2021-03-01 00:00:00'],
    ['2021030108:05', '2021-03-01 08:05:00'],
    ['20210301080509', '2021-03-01 08:05:09'],
    [new Date(2021, 2, 1, 8, 5), '2021-03-01 08:05:00'],
    [new Date(2021, 2, 1, 8, 5).getTime(), '2021-03-01 08:05:00'],
    [String(new Date(2021, 2, 1, 8, 5).getTime()), '2021-03-01 08:05:00'],
    [new Date(2021, 2, 1, 8, 5).toISOString(), '2021-03-01 08:05:00'],
  ])('reads %s', (value, text) => expect(dateText(value, full)).toBe(text));

  it.each([
    ['yy-MM-dd HH:mm', '21-03-01 08:05'],
    ['yyyyMMdd', '20210301'],
    ['yyyy年M月d日', '2021年3月1日'],
    ['yyyy年MM月dd日', '2021年03月01日'],
  ])('writes %s', (format, text) => expect(dateText('2021-03-01 08:05:09', format)).toBe(text));

  it('turns a moment with a time zone into the phone’s time', () => {
    // All three are 00:05 UTC on 1 March: 08:05 less 8 hours, 19:05 the day before plus 5.
    const moment = dateText(Date.UTC(2021, 2, 1, 0, 5), full);
    expect(dateText('2021-03-01T08:05:00.000+0800', full)).toBe(moment);
    expect(dateText('2021-02-28T19:05:00-05:00', full)).toBe(moment);
  });

  // `Date` rolls 30 February over to 2 March, so the month no longer matches and the text is
  // refused. Month 00 gives index -1, which no date has.
  it.each([undefined, null, '', '暂无', '2021-13-01', '2021-02-30', '0000-00-00', '2021-00-10', '08:00', NaN, {}])(
    'is empty for %s',
    (value) => expect(dateText(value)).toBe(''),
  );
});

describe('IndexDateProvider', () => {
  const provider = new IndexDateProvider();

  // Six months before 31 March 2024 would be 31 September, hence 1 October.
  it.each([
    [DateRange.LastWeek, '2024-01-05', '2023-12-29'],
    [DateRange.All, '2024-01-05', '2023-12-29'],
    [DateRange.LastMonth, '2024-01-15', '2023-12-15'],
    [DateRange.LastMonth, '2023-03-31', '2023-03-03'],
    [DateRange.LastMonth, '2024-03-31', '2024-03-02'],
    [DateRange.LastHalfYear, '2024-08-15', '2024-02-15'],
    [DateRange.LastHalfYear, '2023-08-31', '2023-03-03'],
    [DateRange.LastHalfYear, '2024-03-15', '2023-09-15'],
    [DateRange.LastHalfYear, '2024-03-31', '2023-10-01'],
    [DateRange.LastYear, '2024-02-29', '2023-03-01'],
  ])('starts frame %s on %s at %s', (range, today, start) => {
    const now = provider.getDateFromDatetime(`${today} 23:59:00`);
    expect(dateText(provider.getStartDate(range, now), full)).toBe(`${start} 00:00:00`);
    expect(provider.getDatetime(now)).toBe(today);
  });

  it('has no moment for a text that is no date', () => {
    expect(provider.getTimestampFromDatetime('')).toBeNaN();
  });
});
