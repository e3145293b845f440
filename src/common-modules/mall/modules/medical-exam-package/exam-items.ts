import type { Id } from '@core/http/server-reply';

/** One examination. Those of a package and those chosen beside it name their project in different fields. */
export interface ExamItem {
  /** What the prices, the calendar, the vouchers and the order know it by. */
  storeCommodityDetailId?: Id;
  /** Of the project, where the item belongs to a package. */
  id?: Id;
  /** Of the project, where the item was chosen beside the package. */
  examinationProjectId?: Id;
  name?: string;
  /** The name of an item that can be chosen. */
  storeCommodityDetailName?: string;
  /** What it is good for. */
  description?: string | null;
  /** Stands in for a missing description. */
  content?: string | null;
  /** 0: free of x-rays. */
  hasRadiation?: number | string | null;
}

export interface ExamItemCategory {
  categoryName: string;
  examinationList?: ExamItem[] | null;
}

export const itemsIn = (categories: readonly ExamItemCategory[] | null | undefined): ExamItem[] =>
  (categories ?? []).flatMap(({ examinationList }) => examinationList ?? []);

/** How the server is told of what is asked for or bought. */
export const detailIds = (items: readonly ExamItem[]): string =>
  items.map(({ storeCommodityDetailId }) => storeCommodityDetailId).join(',');

/** For who takes no x-rays. A category stays, even without items. */
export const withoutXrays = (categories: readonly ExamItemCategory[]): ExamItemCategory[] =>
  categories.map((category) => ({
    ...category,
    examinationList: itemsIn([category]).filter(({ hasRadiation }) => Number(hasRadiation) === 0),
  }));
