import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { DateRange } from '@shared/dates/date-range';
import { IndexDateProvider } from '@shared/dates/index-date-provider';
import type { DatedValue, IndexChartValues } from './index-report.server';

/** An empty text stands for a day without a value. */
interface IndexChartPoint {
  date: string;
  value: number | '';
  /** As it stands in the table: a word is drawn by its place among the possible ones. */
  text?: number | string;
}

/** What the line chart draws: one line an index, all over the same days. */
export interface IndexChartData {
  series: { dataName: string; indexUnit?: string; indexId: Id; dataValue: IndexChartPoint[] }[];
}

/** Makes the lines of a chart from the values of a record's indexes: one point for every day of a time frame. */
@Injectable({ providedIn: 'root' })
export class IndexChartProvider {
  private readonly indexDateProvider = inject(IndexDateProvider);

  generateChartData(range: DateRange, indexes: IndexChartValues[]): IndexChartData {
    const start =
      range === DateRange.All ? this.getStartDateFromChart(indexes) : this.indexDateProvider.getStartDate(range);
    const end = Date.now();
    return {
      series: indexes.map(({ indexName: dataName, indexUnit, indexId, values }) => {
        return { dataName, indexUnit, indexId, dataValue: this.generateChartLineData(start, end, values) };
      }),
    };
  }

  /** The day of the earliest value, which is the last of its index; a week ago where there is none. */
  getStartDateFromChart(indexes: IndexChartValues[]): Date | number {
    const earliest = indexes
      .flatMap(({ values }) => values.at(-1) ?? [])
      .map(({ date }) => this.indexDateProvider.getTimestampFromDatetime(date));
    return earliest.length ? Math.min(...earliest) : this.indexDateProvider.getStartDate(DateRange.LastWeek);
  }

  generateChartLineData(start: Date | number, end: Date | number, values: DatedValue[]): IndexChartPoint[] {
    const valuesByDate = new Map(values.map((value) => [value.date, value]));
    const points: IndexChartPoint[] = [];
    for (let moment = Number(start); moment <= Number(end); moment = this.indexDateProvider.getNextDate(moment)) {
      const date = this.indexDateProvider.getDatetime(moment);
      const { value, displayString: text } = valuesByDate.get(date) ?? {};
      // An empty text would count as 0.
      points.push({ date, value: (value ?? '') === '' ? '' : Number(value), text });
    }
    return points;
  }
}
