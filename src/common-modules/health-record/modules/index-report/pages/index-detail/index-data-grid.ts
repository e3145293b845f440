import type { Id } from '@core/http/server-reply';
import type { DatedValue, IndexChartValues } from '../../index-report.server';

/** One day of the table. */
export interface IndexDataGridRow {
  date: string;
  /** A report that holds a value of that day. */
  reportId: Id;
  /** One entry an index, empty where it has no value on that day. */
  valueArray: DatedValue['displayString'][];
}

/** The days on which any of the indexes has a value, newest first. */
export function mergeIndexDataList(indexes: IndexChartValues[]): IndexDataGridRow[] {
  const rows = new Map<string, IndexDataGridRow>();
  indexes.forEach(({ values }, position) => {
    for (const { date, reportId, displayString } of values) {
      const row = rows.get(date) ?? { date, reportId, valueArray: indexes.map(() => '') };
      row.valueArray[position] = displayString;
      rows.set(date, row);
    }
  });
  return [...rows.values()].sort((one, other) => (one.date < other.date ? 1 : -1));
}
