import type { Id } from '@core/http/server-reply';
import { isEnteredNumber } from '@shared/components/index-row/numeric-value';
import type { MovableRow } from '@shared/components/mutable-list-row/row-mover';
import { dateText } from '@shared/dates/date-text';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { TemplateIndex } from '@shared/health-record/server/report.server';

/** One line of a lab report, with a value of its own. */
export interface SheetRow extends TemplateIndex, MovableRow {
  /** Its template. */
  reportId: Id;
  /** That of the reference value; the value itself may come in another one. */
  referenceUnit?: string;
  /** The value's place on the photographed sheet. */
  sequence?: number | null;
  /** The unit on the photographed sheet, where the index comes in other units only. */
  foreignUnit?: string;
}

/** A report template with all of its indexes, which have no value yet. */
interface SheetTemplate {
  reportId: Id;
  reportName: string;
  indexArray: SheetRow[];
}

export interface SheetTemplates {
  /** In the order of their ids, in which their values are saved. */
  templates: SheetTemplate[];
  /** They hold findings in words. */
  isAccessoryExam: boolean;
}

/** Rows under one heading. */
export interface SheetGroup {
  name: string;
  /** Missing where the lines of a photographed sheet stand together, whatever their templates. */
  reportId?: Id;
  rows: SheetRow[];
}

export interface ExamHospital {
  hospitalId?: Id | null;
  hospitalName?: string | null;
}

/** What stands above and below the values. */
interface SheetHead extends ExamHospital {
  /** A date in any form that the servers send. */
  checkTime?: unknown;
  reportImageUrl?: string | null;
}

/** What is saved of one template. */
interface ExamDetail {
  basReportId: Id;
  dailyIndexInfoList: { indexId: Id; indexValue: string; indexUnit?: string; sequence?: number }[];
}

/** Blanks alone are no value. */
export const hasValue = ({ indexValue }: TemplateIndex) => !!indexValue?.trim();

/** The unit that stands beside the value on the screen. */
export const unitOf = ({ indexUnit, unit }: TemplateIndex) => indexUnit || unit;

const isSame = (one: unknown, other: unknown) => String(one) === String(other);

export const isSameIndex = (one: SheetRow, other: SheetRow) =>
  isSame(one.reportId, other.reportId) && isSame(one.indexId, other.indexId);

const hasRoomFor = ({ reportId }: SheetGroup, row: SheetRow) =>
  reportId === undefined || isSame(reportId, row.reportId);

/**
 * The day of an examination as "yyyy-MM-dd"; empty where the user has to choose it. Photographs are misread: a month
 * without a day, or a day that is yet to come, is no day of an examination.
 */
export function examDay(value: unknown): string {
  const isMonth = /^\d{4}[-/.年]?\d{1,2}[-/.月]?$/.test(String(value).trim());
  const day = isMonth ? '' : dateText(value);
  return day >= '1900' && day <= dateText(new Date()) ? day : '';
}

/** A lab report while it is entered or corrected. What the screen shows is what is saved. */
export class LabSheet {
  /** "yyyy-MM-dd", or empty. */
  checkTime: string;
  hospital: ExamHospital;
  /** Empty where there is no picture; a report that is saved says so, too. */
  readonly reportImageUrl: string;
  readonly groups: SheetGroup[] = [];
  readonly templates: readonly SheetTemplate[];
  readonly isAccessoryExam: boolean;

  constructor({ templates, isAccessoryExam }: SheetTemplates, head: SheetHead = {}) {
    const { checkTime, hospitalId, hospitalName, reportImageUrl } = head;
    this.templates = templates;
    this.isAccessoryExam = isAccessoryExam;
    this.checkTime = examDay(checkTime);
    this.hospital = { hospitalId, hospitalName };
    this.reportImageUrl = reportImageUrl || '';
  }

  get rows(): SheetRow[] {
    return this.groups.flatMap(({ rows }) => rows);
  }

  /** The rows with a value, in the order of the templates, whatever the order on the screen. */
  get results(): SheetRow[] {
    const rows = this.rows.filter(hasValue);
    return this.indexes.flatMap((index) => rows.filter((row) => isSameIndex(row, index)));
  }

  /** A numeric index with something else for a value. */
  get notANumber(): SheetRow | undefined {
    return this.results.find(({ indexType, indexValue }) => indexType === 'digital' && !isEnteredNumber(indexValue));
  }

  /** Lines of one index with different results, as "空腹" and "餐后2小时" may be. A report has room for one of them. */
  get rivals(): SheetRow[] {
    const { results } = this;
    const areRivals = (one: SheetRow, other: SheetRow) =>
      isSameIndex(one, other) && (one.indexValue !== other.indexValue || unitOf(one) !== unitOf(other));
    const first = results.find((row) => results.some((other) => areRivals(row, other)));
    return first ? results.filter((row) => isSameIndex(row, first)) : [];
  }

  /** Numbers that may have to be converted: the sheet prints a unit that the index does not come in. */
  get inForeignUnits(): SheetRow[] {
    return this.results.filter(({ foreignUnit, indexValue }) => foreignUnit && /\d/.test(indexValue!));
  }

  get examDetails(): ExamDetail[] {
    const { results } = this;
    return this.templates
      .map(({ reportId, indexArray }) => ({
        basReportId: reportId,
        dailyIndexInfoList: indexArray
          .flatMap((index) => results.find((row) => isSameIndex(row, index)) ?? [])
          .map((row) => {
            const { indexId, indexValue, sequence } = row;
            return { indexId, indexValue: indexValue!, indexUnit: unitOf(row), sequence: sequence || undefined };
          }),
      }))
      .filter(({ dailyIndexInfoList }) => dailyIndexInfoList.length);
  }

  /** The report as the server saves it. */
  examOf(newPatientUserId: OwnerId) {
    const { checkTime, hospital, reportImageUrl, examDetails } = this;
    return { newPatientUserId, checkTime, ...hospital, reportImageUrl, examDetails };
  }

  /** Copies of the indexes that the sheet does not show. */
  missing(): SheetRow[] {
    const { rows } = this;
    return this.indexes.filter((index) => !rows.some((row) => isSameIndex(row, index))).map((index) => ({ ...index }));
  }

  /** Puts added rows behind another one, or at the end of the group that they belong to. */
  add(added: SheetRow[], behind?: SheetRow): void {
    for (const group of this.groups) {
      const place = behind ? group.rows.indexOf(behind) + 1 : 0;
      group.rows.splice(place || group.rows.length, 0, ...added.filter((row) => hasRoomFor(group, row)));
    }
  }

  /** What is normal at one hospital says nothing at another: the reference values go before the new ones come. */
  changeHospital(hospital: ExamHospital): void {
    this.hospital = hospital;
    this.syncReferenceValue([]);
    this.forgetJudgements();
  }

  changeDate(checkTime: string): void {
    this.checkTime = checkTime;
    this.forgetJudgements();
  }

  syncReferenceValue(templates: readonly SheetTemplate[]): void {
    const renewed = templates.flatMap(({ indexArray }) => indexArray);
    for (const index of [...this.indexes, ...this.rows]) {
      const { referenceValue, referenceUnit } = renewed.find((other) => isSameIndex(other, index)) ?? {};
      Object.assign(index, { referenceValue, referenceUnit });
    }
  }

  private forgetJudgements(): void {
    for (const row of this.rows) row.indexAnomaly = '';
  }

  /** All that the templates have. */
  private get indexes(): SheetRow[] {
    return this.templates.flatMap(({ indexArray }) => indexArray);
  }
}
