import type { DatedValue, IndexChartValues } from '../../index-report.server';

/** One day of the table. */
export interface IndexDataGridRow {
  date: string;
  /** One entry an index, each with the report that holds it; none where the index has no value on that day. */
  valueArray: (DatedValue | undefined)[];
}

/** The days on which any of the indexes has a value, newest first. */
export function mergeIndexDataList(indexes: IndexChartValues[]): IndexDataGridRow[] {
  const rows = new Map<string, IndexDataGridRow>();
  indexes.forEach(({ values }, position) => {
    for (const value of values) {
      if ((value.displayString ?? '') === '') continue;
      const row = rows.get(value.date) ?? { date: value.date, valueArray: indexes.map(() => undefined) };
      row.valueArray[position] = value;
      rows.set(value.date, row);
    }
  });
  return [...rows.values()].sort((one, other) => (one.date < other.date ? 1 : -1));
}
