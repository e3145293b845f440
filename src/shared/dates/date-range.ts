/** The time frames over which charts show values. */
export enum DateRange {
  LastWeek = 0,
  LastMonth = 1,
  LastHalfYear = 2,
  LastYear = 3,
  All = 4,
}

/** The frames with their labels, in the order in which they are offered. */
export const dateRangeNames: readonly { type: DateRange; name: string }[] = [
  { type: DateRange.LastWeek, name: '最近一周' },
  { type: DateRange.LastMonth, name: '最近一月' },
  { type: DateRange.LastHalfYear, name: '最近半年' },
  { type: DateRange.LastYear, name: '最近一年' },
  { type: DateRange.All, name: '全部' },
];
