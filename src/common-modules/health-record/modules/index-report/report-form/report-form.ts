import type { Id } from '@core/http/server-reply';
import type { ReportIndexInput } from '@shared/components/index-input-row/report-index-input-row.component';
import { isEnteredNumber } from '@shared/components/index-row/numeric-value';
import type { TemplateIndex } from '@shared/health-record/server/report.server';
import type { ExamTemplateDef } from '../index-report.server';

/** One index in the form. Only what has a row is checked and saved. */
export interface ReportIndexRow extends TemplateIndex, Pick<ReportIndexInput, 'errorTip'> {
  examTemplateId?: Id;
  /** The value's place on the photographed sheet. */
  sequence?: number;
}

/** Where a row stands in its group. The row itself is found by its `indexId`. */
export interface IndexSequenceEntry {
  indexId: Id;
  examTemplateId?: Id;
  animation?: string;
}

export interface ReportIndexGroup {
  groupName: string;
  /** Missing where the indexes of a photographed sheet stand together, whatever their templates. */
  examTemplateId?: number;
  /** Its indexes are findings in words. */
  isAccessoryExam: boolean;
  indexSequence: IndexSequenceEntry[];
}

/** By their ids, which are whole numbers: an object lists those in ascending order. */
export type ExamTemplates = Record<string, ExamTemplateDef>;

export interface ExamHospital {
  hospitalName?: string | null;
  hospitalId?: Id | null;
}

/** The values of one template. */
export interface ExamValues {
  examTemplateId: number;
  indexValueList: { indexId: Id; indexValue: string; indexUnit?: string; sequence?: number }[];
}

export function templatesById(templates: ExamTemplateDef[]): ExamTemplates {
  return Object.fromEntries(templates.map((template) => [String(template.examTemplateId), template]));
}

export const hasValue = ({ indexValue }: ReportIndexRow) => (indexValue ?? '') !== '';

/** A report while it is entered or corrected. The screen shows `reportView`; what is saved comes from `reportFormData`. */
export class ReportForm {
  hospital: ExamHospital = {};
  /** "yyyy-MM-dd", or empty. */
  checkTime = '';
  reportImageUrl = '';
  /** The rows by their `indexId`. */
  readonly reportFormData: Record<string, ReportIndexRow> = {};
  readonly reportView: ReportIndexGroup[] = [];

  constructor(readonly examTemplates: ExamTemplates) {}

  get rows(): ReportIndexRow[] {
    return Object.values(this.reportFormData);
  }

  addGroup(group: Omit<ReportIndexGroup, 'indexSequence'>, rows: ReportIndexRow[]): void {
    const shown = { ...group, indexSequence: [] };
    this.reportView.push(shown);
    rows.forEach((row) => this.addRow(shown, row));
  }

  /** Two lines of a sheet may name the same index: they share one row, which stays as long as one of them does. */
  removeIndex(removed: IndexSequenceEntry[]): void {
    for (const { indexId } of removed) {
      const isShown = this.reportView.some((group) =>
        group.indexSequence.some((entry) => String(entry.indexId) === String(indexId)),
      );
      if (!isShown) delete this.reportFormData[indexId];
    }
  }

  /** Copies of the templates' indexes that the form does not show. */
  missingIndexes(): ReportIndexRow[] {
    return Object.entries(this.examTemplates).flatMap(([examTemplateId, { indexList }]) =>
      indexList
        .filter(({ indexId }) => !this.reportFormData[indexId])
        .map((index): ReportIndexRow => ({ ...index, examTemplateId })),
    );
  }

  addIndexes(added: ReportIndexRow[]): void {
    for (const group of this.reportView) {
      const isOfGroup = ({ examTemplateId }: ReportIndexRow) =>
        group.examTemplateId === undefined || group.examTemplateId === Number(examTemplateId);
      added.filter(isOfGroup).forEach((index) => this.addRow(group, { ...index }));
    }
  }

  /** Takes over what is normal at another hospital. Indexes that it does not know stay as they are. */
  syncReferenceValue(templates: ExamTemplateDef[]): void {
    for (const { examTemplateId, indexList } of templates) {
      const known = this.examTemplates[examTemplateId]?.indexList ?? [];
      for (const { indexId, referenceValue } of indexList) {
        const row = this.reportFormData[indexId];
        const index = known.find((other) => String(other.indexId) === String(indexId));
        if (row && String(row.examTemplateId) === String(examTemplateId)) row.referenceValue = referenceValue;
        if (index) index.referenceValue = referenceValue;
      }
    }
  }

  /** What is to be saved, in the order of the templates, and the first value that should be a number and is none. */
  collectValues(): { examList: ExamValues[]; wrong?: ReportIndexRow } {
    const examList: ExamValues[] = [];
    let wrong: ReportIndexRow | undefined;
    for (const [examTemplateId, { indexList }] of Object.entries(this.examTemplates)) {
      const rows = indexList
        .map(({ indexId }) => this.reportFormData[indexId])
        .filter((row) => row?.indexValue?.trim());
      wrong ??= rows.find(({ indexType, indexValue }) => indexType === 'digital' && !isEnteredNumber(indexValue));
      const indexValueList = rows.map(({ indexId, indexValue, indexUnit, unit, sequence }) => {
        // Without a choice it is the unit that the row shows.
        return { indexId, indexValue: indexValue!, indexUnit: indexUnit || unit, sequence };
      });
      if (indexValueList.length) examList.push({ examTemplateId: Number(examTemplateId), indexValueList });
    }
    return { examList, wrong };
  }

  private addRow({ indexSequence }: ReportIndexGroup, row: ReportIndexRow): void {
    const { indexId, examTemplateId } = row;
    this.reportFormData[indexId] = row;
    indexSequence.push({ indexId, examTemplateId, animation: '' });
  }
}
