import type { Id } from '@core/http/server-reply';
import type { MovableRow } from '@shared/components/mutable-list-row/row-mover';
import { isEnteredNumber } from '@shared/components/index-row/numeric-value';
import { type OcrIndex, isDoubtful } from '@shared/health-record/ocr-records';
import type { ReportTemplate, TemplateIndex } from '@shared/health-record/server/report.server';

export interface SheetIndex extends TemplateIndex {
  /** The value's position on the photographed sheet. */
  sequence?: number | null;
}

/** A line on the screen. */
export interface EditorInputRow extends MovableRow {
  reportId: Id;
  indexCode: string;
  indexDetail: SheetIndex;
}

/** What is saved of one report template. */
export interface ExamDetail {
  basReportId: Id;
  dailyIndexInfoList: { indexId: Id; indexValue?: string; indexUnit?: string; sequence?: number | null }[];
}

export const hasValue = ({ indexValue }: SheetIndex) => (indexValue ?? '') !== '';

/** The unit that stands beside the value on the screen. */
export const unitOf = ({ indexUnit, unit }: SheetIndex) => indexUnit || unit;

const isSame = (one: unknown, other: unknown) => String(one) === String(other);

/**
 * What was read from a photographed lab sheet, laid into the platform's report templates. The values stand in the
 * templates' indexes and are saved from there; the rows only show them, in an order of the user's own.
 */
export class EditedSheet {
  readonly rows: EditorInputRow[] = [];
  /** Lines that were read but belong to no index of the templates. */
  readonly unknown: OcrIndex[] = [];

  constructor(
    readonly templates: readonly ReportTemplate[],
    lines: readonly OcrIndex[],
  ) {
    for (const line of lines) {
      const indexDetail = this.find(line.basReportId, line.index_id);
      if (!indexDetail) {
        this.unknown.push(line);
        continue;
      }
      const { value, indexAnomaly, unit, sequence, originName } = line;
      indexDetail.indexValue = String(value ?? '');
      indexDetail.indexAnomaly = indexAnomaly ?? '';
      if (unit) indexDetail.unit = unit;
      indexDetail.error_tip = isDoubtful(line, unitOf(indexDetail));
      indexDetail.sequence = sequence;
      if (originName) indexDetail.indexName = originName;
      this.rows.push({ reportId: line.basReportId, indexCode: String(line.index_id), indexDetail });
    }
  }

  get indexes(): SheetIndex[] {
    return this.templates.flatMap(({ indexArray }) => indexArray ?? []);
  }

  /** The name of a numeric index with something else for a value. */
  get wrongNumber(): string | undefined {
    return this.indexes.find(
      (index) => index.indexType === 'digital' && hasValue(index) && !isEnteredNumber(index.indexValue),
    )?.indexName;
  }

  /** In the order of the templates, whatever the order on the screen. */
  get examDetails(): ExamDetail[] {
    return this.templates
      .map(({ reportId, indexArray }) => ({
        basReportId: reportId,
        dailyIndexInfoList: (indexArray ?? []).filter(hasValue).map((index: SheetIndex) => {
          const { indexId, indexValue, sequence } = index;
          return { indexId, indexValue, indexUnit: unitOf(index), sequence };
        }),
      }))
      .filter(({ dailyIndexInfoList }) => dailyIndexInfoList.length);
  }

  /** Copies of the indexes that the sheet does not show yet, each with the row that it would get. */
  missing(): Map<SheetIndex, EditorInputRow> {
    const rows = this.templates.flatMap(({ reportId, indexArray }) =>
      (indexArray ?? []).map((indexDetail) => ({ reportId, indexCode: String(indexDetail.indexCode), indexDetail })),
    );
    const isMissing = ({ indexCode, indexDetail }: EditorInputRow) =>
      !hasValue(indexDetail) && !this.rows.some((row) => isSame(row.indexCode, indexCode));
    return new Map(rows.filter(isMissing).map((row) => [{ ...row.indexDetail }, row]));
  }

  /** Empties what no row shows any more: it is not saved, and can be added again. */
  forget({ indexDetail }: EditorInputRow): void {
    if (this.rows.some((row) => row.indexDetail === indexDetail)) return;
    Object.assign(indexDetail, { indexValue: '', indexAnomaly: '', error_tip: false });
  }

  /** Another hospital has other reference values. */
  takeReferenceValues(templates: readonly ReportTemplate[]): void {
    for (const { reportId, indexArray } of templates) {
      for (const { indexCode, referenceValue } of indexArray ?? []) {
        const index = this.find(reportId, indexCode);
        if (index) index.referenceValue = referenceValue;
      }
    }
  }

  private find(reportId: Id, code: unknown): SheetIndex | undefined {
    const template = this.templates.find((item) => isSame(item.reportId, reportId));
    return template?.indexArray?.find(({ indexCode }) => isSame(indexCode, code));
  }
}
