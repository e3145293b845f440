import type { ExaminationEntry, ExaminationItem } from './questionnaire';

export interface CategoryGroup {
  categoryName: string;
  examinationList: ExaminationItem[];
}

/** Examinations of one category stand together, where the first of them is. Each entry counts with its first one. */
export function byCategory(entries: readonly ExaminationEntry[] | null | undefined): CategoryGroup[] {
  const groups = new Map<string, ExaminationItem[]>();
  for (const { categoryName, examinationList } of entries ?? []) {
    const group = groups.get(categoryName) ?? [];
    groups.set(categoryName, [...group, ...(examinationList ?? []).slice(0, 1)]);
  }
  return [...groups].map(([categoryName, examinationList]) => ({ categoryName, examinationList }));
}
