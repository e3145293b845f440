import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { settings } from '@core/environment/settings';
import { TIME_LIMIT } from '@core/http/request-marks';
import { type Id, type Outcome, accepted, isCodeZero, isNotRefused, required } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';
import type { OcrBatchItem, OcrResult } from '@shared/health-record/ocr-records';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';
import type { RecentBatch } from '@shared/health-record/server/read-report.server';
import { map } from 'rxjs';

/** Days as "yyyy-MM-dd". */
interface ReportPeriod {
  beginDate: string;
  endDate: string;
}

/** A report that the platform holds for the chosen period. */
export interface QueriedReport {
  reportName: string;
  exam_date: string;
  reportId: Id;
  /** "1" for an imaging examination; anything else is a lab sheet. */
  isDicom?: string;
}

interface QueriedReports {
  reportList?: QueriedReport[] | null;
  /** What the examinations of the period are asked for by; sent back as it came. */
  examIds?: unknown;
}

export interface QueriedReportDetail {
  jcxx?: { tjrq?: string };
  /** Of a lab sheet. */
  ybjcxm?: LabItem[] | null;
  /** Of an imaging examination. */
  yxjcxm?: ImagingItem[] | null;
}

interface LabItem {
  xmmc: string;
  nodes?: LabItemResult[] | null;
}

export interface LabItemResult {
  xmmc: string;
  /** The result, its unit and its reference value. */
  xmjg?: string;
  xmdw?: string;
  xmckz?: string;
  /** The mark beside the unit, and its kind: "high", "low", "abnormal" or nothing. */
  prompt?: string;
  indexAnomaly?: string;
  clinicalSignificance?: string;
}

interface ImagingItem {
  /** The part of the body, the examination's name and its conclusion, which has lines. */
  jcbw: string;
  jcmc: string;
  jcjl?: string | null;
}

/** An interpretation that the platform has kept. */
interface StoredInterpretation {
  id: Id;
  createTime: string | number;
}

/** Lab sheets of a person without a record here, who is known by what the client organisation passes. */
export interface AnonymousSheets {
  accessType: 'dorvitsa';
  birthday?: string;
  gender?: Id;
  /** The identity number, which is the user's id there as well. */
  idCard?: string;
  userId?: string;
  /** Joined by ",". */
  imageUrls: string;
  phone?: string;
  /** 1 pregnant, 2 not. */
  pregnancyFlag?: number;
  /** Only beside a `pregnancyFlag` of 1. */
  pregnancyDate?: string;
  realName?: string;
}

export interface AnonymousReading {
  batchNumber?: Id;
  ocrResult?: OcrResult;
}

/** The values of such a sheet as the user has corrected them. */
export interface AnonymousValues {
  accessType: 'dorvitsa';
  batchNumber?: Id;
  ocrResult: {
    /** The identity number. */
    sfzh?: string;
    checkTime?: string | number;
    hospitalName?: string;
    /** `type` is the name of the report template. */
    indexDetailArray: { basReportId: Id; type?: string; index_id: Id; value?: string; unit?: string }[];
  };
}

/** Lab sheets: photographed, read by the platform, and interpreted. Lists of ids travel as one text, joined by ",". */
@Injectable({ providedIn: 'root' })
export class ReportAnalyserServerApis extends ServerApis {
  queryReport(period: ReportPeriod) {
    return this.data<QueriedReports>('POST', 'b', 'ocrAPPReport/appUnscrambleList', period);
  }

  getIndexList(examIds: unknown, reportId: Id) {
    return this.data<QueriedReportDetail>('POST', 'b', 'ocrAPPReport/getIndexList', { examIds, reportId });
  }

  /** Has pictures read. `examMainId` is the examination that they join; empty for a new one. */
  ocrAnalysis(imageUrls: string, examMainId: Id) {
    return this.data<{ ocrIds: string }>('POST', 'b', 'ocrAPPReport/ocrAnalysis', { imageUrls, examMainId });
  }

  /** The sheets of the user's latest uploads that are not interpreted yet. */
  ocrList() {
    return this.data<{ list?: OcrBatchItem[] | null; healthRecordUserId: Id }>('POST', 'b', 'ocrAPPReport/ocrList');
  }

  ocrDetail(ocrId: Id) {
    return this.data<OcrResult>('POST', 'b', 'ocrAPPReport/ocrDetail', { ocrId }).pipe(map(required));
  }

  deleteOcrById(ocrId: Id) {
    return this.outcome('POST', 'b', 'ocrAPPReport/deleteOcrById', { ocrId }, isNotRefused);
  }

  deleteOcrByIds(ocrIds: string) {
    return this.outcome('POST', 'b', 'ocrAPPReport/deleteOcrByIds', { ocrIds }, isNotRefused);
  }

  /** Interprets saved examinations; `examIds` is one text, or what `queryReport` has given. */
  appOneKeyInterpretation(examIds: unknown) {
    return this.data<ReportInterpretation>('POST', 'b', 'ocrAPPReport/appOneKeyInterpretation', { examIds });
  }

  /** An empty record when there is no sheet to interpret. */
  appOCRRecentBatch(params: { type: RecentBatch }) {
    type Recent = { once?: ReportInterpretation; year?: ReportInterpretation };
    return this.data<Recent>('POST', 'b', 'ocrAPPReport/appOCRRecentBatch', params).pipe(
      map(required),
      map(({ once, year }): ReportInterpretation => once ?? year ?? {}),
    );
  }

  /** How many lab sheets the last month has brought. */
  getLastOcrReportCount() {
    return this.data<{ ocrReportCount: number }>('POST', 'b', 'ocrAPPReport/getLastOcrReportCount');
  }

  /** `reportState` 0: the user has no sheets at all. */
  getReportState() {
    return this.data<{ reportState: number }>('POST', 'b', 'ocrAPPReport/getReportState');
  }

  /** With an identity number for the client organisation whose users have no record here. */
  hisMedicalReportList(params: { sfzh?: string }) {
    return this.rows<StoredInterpretation>('POST', 'b', 'medicalReport/hisMedicalReportList', params);
  }

  medicalReportInterpretDetail(params: { medicalReportId: Id }) {
    return this.data<ReportInterpretation>('POST', 'b', 'medicalReport/medicalReportInterpretDetail', params);
  }

  ocrBatchAnalysisImagesAnon(sheets: AnonymousSheets) {
    const context = new HttpContext().set(TIME_LIMIT, settings.timeLimits.upload);
    const url = 'ocrWebReport/ocrBatchAnalysisImagesAnon';
    return this.reply<AnonymousReading & Outcome>('POST', 'b', url, sheets, context).pipe(
      map((reply) => accepted(reply, isCodeZero)),
    );
  }

  ocrInterpretationAnon(values: AnonymousValues) {
    return this.data<ReportInterpretation>('POST', 'b', 'ocrWebReport/ocrInterpretationAnon', values);
  }
}
