/*
 * Checks which days a chart covers and what it draws on days with no, several or unreadable
 * values. The clock is fixed, because the chart ends today and most time frames count back from
 * there. `index` builds the input and `draw` returns the finished lines.
 */
import { TestBed } from '@angular/core/testing';
import { DateRange } from '@shared/dates/date-range';
import { IndexChartProvider } from './index-chart-provider';
import type { IndexChartValues } from './index-report.server';

describe('the lines of an index chart', () => {
  // Months count from 0, so this is 31 March 2026, 8:00 local time. Faking `Date` alone leaves
  // real timers running.
  beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 31, 8), toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  // Values are given newest first, because the provider takes the last one of an index as its
  // earliest.
  const index = (...values: [date: string, value: number | string][]): IndexChartValues => ({
    indexId: 1301,
    indexName: '肌酐',
    indexUnit: 'μmol/L',
    examTemplateId: 13,
    values: values.map(([date, value]) => ({ date, value, displayString: value, reportId: 7 })),
  });
  const draw = (range: DateRange, ...indexes: IndexChartValues[]) =>
    TestBed.inject(IndexChartProvider).generateChartData(range, indexes).series;

  // Both ends count: 24 to 31 March are 8 days. For `All`, the second index starts the chart on 20
  // March, and the first line begins there too although its own values start on the 27th.
  it.each([
    [DateRange.LastWeek, '2026-03-24', 8],
    [DateRange.LastMonth, '2026-03-03', 29],
    [DateRange.LastHalfYear, '2025-10-01', 182],
    [DateRange.LastYear, '2025-03-31', 366],
    [DateRange.All, '2026-03-20', 12],
  ])('in time frame %s begin on %s and have %s days', (range, first, count) => {
    const series = draw(range, index(['2026-03-30', 92], ['2026-03-27', 90]), index(['2026-03-20', 5]));
    for (const { dataValue } of series) {
      expect(dataValue).toHaveLength(count);
      expect([dataValue[0].date, dataValue.at(-1)!.date]).toEqual([first, '2026-03-31']);
    }
  });

  it('have no point on a day without a value, and the last of several', () => {
    // The first and last dates lie outside the week. Of the two values on 30 March the later in
    // the list wins, even though it is 0.
    const values: [string, number | string][] = [
      ['2026-04-01', 99],
      ['2026-03-30', '7.2'],
      ['2026-03-30', 0],
      ['2026-03-29', ''],
      ['2026-03-28', '阴性'],
      ['2025-01-01', 99],
    ];
    const [{ dataValue, ...line }] = draw(DateRange.LastWeek, index(...values));
    expect(line).toEqual({ dataName: '肌酐', indexUnit: 'μmol/L', indexId: 1301 });
    // The days run from 24 to 31 March: the word on the 28th gives NaN, the empty text on the 29th
    // stays empty instead of becoming 0, and the 30th keeps its real 0.
    expect(dataValue.map(({ value }) => value)).toEqual(['', '', '', '', NaN, '', 0, '']);
  });

  it('show a week where there is no value at all', () => {
    // With no earliest value to start from, `All` falls back to the last week. No index at all
    // means no line, not an empty one.
    expect(draw(DateRange.All, index())[0].dataValue).toHaveLength(8);
    expect(draw(DateRange.All)).toEqual([]);
  });
});
