import { Injectable, inject } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, required } from '@core/http/server-reply';
import type { Dosing } from '@shared/health-record/dosing';
import { changesRecord } from '@shared/health-record/entry-saved';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { OcrIndex, OcrResult } from '@shared/health-record/ocr-records';
import type { IndexValue } from '@shared/health-record/server/index-value';
import { ReportProvider } from '@shared/health-record/server/report.server';
import { map } from 'rxjs';

/** What a report is: a lab sheet with measured values, or an examination with findings in words. */
export enum ReportType {
  Lab = 1,
  AccessoryExam = 2,
}

/** A template that the record holds lab reports of, with its latest values. */
export interface ExamTemplateSummary {
  examTemplateId: Id;
  examTemplateName: string;
  /** When the newest of its reports was made, in milliseconds. */
  lastCheckTime: number;
  indexList?: IndexValue[] | null;
}

/** A template that the record holds accessory examinations of. */
export interface AccessoryExamTemplateSummary {
  examTemplateId: Id;
  examTemplateName: string;
}

/** One dated sheet, to read. */
export interface ReportDetail {
  reportId: Id;
  checkTime: string;
  /** A sheet may hold the indexes of several templates. Their ids are joined by ",". */
  examTemplateIds?: string;
  examTemplateNames?: string;
  indexList?: IndexValue[] | null;
  /** The photographed sheet. */
  reportImageUrl?: string | null;
}

export interface DatedValue {
  /** "yyyy-MM-dd" */
  date: string;
  value: number | string;
  /** The value in the data grid. */
  displayString: number | string;
  /** The report that holds it. */
  reportId: Id;
}

/** All values of one index, newest first. */
export interface IndexChartValues {
  indexId: Id;
  indexName: string;
  indexUnit?: string;
  indexValueFlag?: unknown;
  referenceValue?: string;
  examTemplateId: Id;
  values: DatedValue[];
}

/** An immunization programme as it was on one day. */
export interface TreatmentPlan {
  id: Id;
  recTreatmentList?: TreatmentPlanItem[] | null;
}

export interface TreatmentPlanItem extends Dosing {
  drugName: string;
  /** What that day changed: 1 begun, 2 raised, 3 lowered, 4 stopped. */
  variationType?: number | string | null;
  /** By how much the dose was raised or lowered. */
  variation?: number | string | null;
}

/** A node of the tree of templates, which comes as a flat list. */
export interface ExamTemplateTreeNode {
  id: number;
  /** Missing on a root. */
  parentId?: number | null;
  level: number;
  /** 0 while the template is still being prepared. */
  examTemplateId: Id;
  examName: string;
}

export interface SavedIndex {
  indexId: Id;
  indexValue?: string;
  indexUnit?: string;
  indexAnomaly?: string;
  referenceValue?: string;
}

/** One dated sheet, to edit. */
export interface SavedReport {
  checkTime: string;
  hospitalId?: Id;
  hospitalName?: string;
  reportImageUrl?: string | null;
  examList: { examTemplateId: Id; indexList: SavedIndex[] }[];
}

/** What was read from a photograph. */
export interface OcrParseResult {
  detail: {
    checkTime?: number | string | null;
    hospitalId?: Id | null;
    hospitalName?: string | null;
    ocrList: OcrIndex[];
  };
  reportImageUrl?: string | null;
  wechatImageUrl?: string | null;
}

/** A template as the server calls it. */
interface ReportGroup {
  reportId: Id;
  reportName: string;
}

interface ChartValuesReply extends Omit<IndexChartValues, 'examTemplateId' | 'values'> {
  reportId: Id;
  values?: (Omit<DatedValue, 'reportId'> & { examId: Id })[] | null;
}

interface SavedReportReply extends Omit<SavedReport, 'checkTime' | 'examList'> {
  examDate: string;
  examList?: { reportId: Id; detailList?: (Omit<SavedIndex, 'indexUnit'> & { unit?: string })[] | null }[] | null;
}

/**
 * The reports of a health record and the values in them.
 *
 * The server calls a template `reportId` or `basReportId`, and a dated sheet `examId`. Here they are `examTemplateId` and
 * `reportId`, in both directions.
 */
@Injectable({ providedIn: 'root' })
export class IndexReportServerApis extends ServerApis {
  private readonly changesRecord = changesRecord();
  private readonly reportProvider = inject(ReportProvider);

  getExamTemplateListWithReports(healthRecordUserId: OwnerId, indexName: string) {
    return this.data<{ reportList?: (ReportGroup & Omit<ExamTemplateSummary, 'examTemplateId'>)[] | null }>(
      'POST',
      'k',
      'recExamDetail/getExamDetailGroupByReport',
      { healthRecordUserId, indexName, type: 1 },
    ).pipe(
      map((data) =>
        required(data?.reportList).map(({ reportId, reportName, lastCheckTime, indexList }): ExamTemplateSummary => {
          return { examTemplateId: reportId, examTemplateName: reportName, lastCheckTime, indexList };
        }),
      ),
    );
  }

  getAccessoryExamTemplateListWithReports(healthRecordUserId: OwnerId) {
    return this.data<{ reportList?: (ReportGroup & Partial<AccessoryExamTemplateSummary>)[] | null }>(
      'POST',
      'k',
      'recExamDetail/getCTExamDetailGroupByReport',
      { healthRecordUserId },
    ).pipe(
      map((data) =>
        required(data?.reportList).map((group): AccessoryExamTemplateSummary => {
          return { examTemplateId: group.reportId, examTemplateName: group.reportName, ...group };
        }),
      ),
    );
  }

  /** Deletes every report that the record holds of a template. */
  deleteReportsByExamTemplateId(newPatientUserId: OwnerId, basReportId: Id) {
    return this.reply('POST', 'k', 'recExam/deleteExamByReportId', { newPatientUserId, basReportId }).pipe(
      this.changesRecord(),
    );
  }

  /** The reports of a template, or those that hold an index. */
  getReportIdList(filter: { healthRecordUserId: OwnerId; indexId?: Id; examTemplateId?: Id }) {
    const { healthRecordUserId, indexId, examTemplateId: reportId } = filter;
    const params = { healthRecordUserId, indexId, reportId };
    return this.data<{ examId: Id }[]>('PUT', 'k', 'recExam/getExamIdsByReportId', params).pipe(
      map((rows) => required(rows).map(({ examId }) => ({ reportId: examId }))),
    );
  }

  /** `reportIds` are joined by ",". */
  getReportDetails(healthRecordUserId: OwnerId, reportIds: string, type = ReportType.Lab, examTemplateId?: Id) {
    const params = { healthRecordUserId, examIds: reportIds, type, reportId: examTemplateId };
    return this.rows<ReportDetail>('PUT', 'k', 'recExam/getIndexListByReportIdAndExamIds', params);
  }

  /** `indexIds` are joined by ",". */
  getIndexChartValues(healthRecordUserId: OwnerId, indexIds: string) {
    const params = { healthRecordUserId, indexId: indexIds };
    return this.rows<ChartValuesReply>('PUT', 'k', 'healthApp/getDateIndexMapListNew', params).pipe(
      map((rows) =>
        rows.map(({ reportId: examTemplateId, values, ...index }): IndexChartValues => {
          const renamed = (values ?? []).map(({ examId, ...value }) => ({ ...value, reportId: examId }));
          return { ...index, examTemplateId, values: renamed };
        }),
      ),
    );
  }

  /** The immunization programmes that were in force on a day, given as "yyyy-MM-dd". */
  getTreatmentListByQueryTime(queryTime: string, newPatientUserId: OwnerId, isStablePeriod = 1) {
    const params = { queryTime, newPatientUserId, isStablePeriod };
    return this.rows<TreatmentPlan>('PUT', 'k', 'recTreatment/treatmentListByQueryTime', params);
  }

  getExamTemplateTreeList(reportType = ReportType.Lab) {
    return this.reportProvider.getNewReportTree(reportType).pipe(
      map(({ data }) =>
        (data?.tree ?? []).map(({ reportId, reportName, ...node }): ExamTemplateTreeNode => {
          return { ...node, examTemplateId: reportId, examName: reportName };
        }),
      ),
    );
  }

  /** One row for each index of that name. */
  searchExamTemplate(indexName: string) {
    return this.reportProvider.searchReport(indexName);
  }

  reloadReport(reportId: Id) {
    const params = { examId: reportId };
    return this.data<SavedReportReply>('POST', 'k', 'recExamDetail/getExamDetailByExamGroupByReport', params).pipe(
      map((data): SavedReport | null => {
        if (!data) return null;
        const { examDate: checkTime, examList, ...report } = data;
        return {
          ...report,
          checkTime,
          examList: (examList ?? []).map(({ reportId: examTemplateId, detailList }) => ({
            examTemplateId,
            indexList: (detailList ?? []).map(({ unit: indexUnit, ...index }) => ({ ...index, indexUnit })),
          })),
        };
      }),
    );
  }

  deleteReport(examId: Id, newPatientUserId: OwnerId, basReportId?: Id) {
    return this.reply('POST', 'k', 'recExam/deleteExamByReport', { examId, newPatientUserId, basReportId }).pipe(
      this.changesRecord(),
    );
  }

  /** Reads a photographed sheet. `path` is the address of the uploaded picture. */
  parseWithOCR(path: string) {
    return this.data<OcrResult & { wechatImageUrl?: string | null }>('PUT', 'k', 'healthApp/ocrListForAppNew', {
      path,
    }).pipe(
      map((data): OcrParseResult => {
        const { hospitalId, hospitalName, ocrList, reportImageUrl, wechatImageUrl } = data ?? {};
        const { checkTime, indexDetailArray } = ocrList ?? {};
        const detail = { checkTime, hospitalId, hospitalName, ocrList: indexDetailArray ?? [] };
        return { detail, reportImageUrl, wechatImageUrl };
      }),
    );
  }
}
