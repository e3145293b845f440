import { Injectable } from '@angular/core';
import type { Id, Sent } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';
import type { DayWindow, HisAnswer, HisPatient } from './his-gateway.server';
import type { HisGatewayResult } from './his-records';

/** Of the laboratory, of microbiology, or of an examination such as an ultrasound. */
export type ReportKind = 'lis' | 'mis' | 'ris';

/** What a report's results are asked for with. */
export interface ReportKey {
  /** The report's number. */
  bgdh: Id;
  /** Code of its category. */
  bglbdm: Id;
}

export interface HospitalReport extends ReportKey {
  /** The category's name. */
  bglbmc: string;
  /** When it was issued. */
  bgfbsj: string;
  /** The user has ticked it. */
  active?: boolean;
}

/** A ticked report, as it is sent to be kept or interpreted. */
export interface CheckedReport extends Omit<HospitalReport, 'active'> {
  type: 1;
}

export interface LisResult {
  jyzbxmmc: string;
  jyjg: string;
  /** The unit. */
  jgdw?: string | null;
  /** The normal range. */
  jgckz?: string | null;
}

export interface RisResult {
  zbxmmc: string;
  zbjg: string;
}

/** Reports that the hospital has issued. Its gateway answers these actions unenciphered, whichever the campus. */
@Injectable({ providedIn: 'root' })
export class QueryReportsServer extends ServerApis {
  queryAllReports(params: HisPatient & DayWindow & { jzlb: 1 }) {
    return this.ask<{
      lis?: { lisList?: HospitalReport[] | null } | null;
      mis?: { misList?: HospitalReport[] | null } | null;
      ris?: { risList?: HospitalReport[] | null } | null;
    }>('ALLREPORTS', params);
  }

  queryLisResult(report: ReportKey) {
    return this.ask<{ lisResults?: LisResult[] | null }>('GETLISRESULT', report);
  }

  queryMisResult(report: ReportKey) {
    return this.ask<{ misResults?: object[] | null }>('GETMISRESULT', report);
  }

  queryRisResult(report: ReportKey) {
    return this.ask<{ risResults?: RisResult[] | null }>('GETRISRESULT', report);
  }

  /** Keeps reports in the platform's own files. */
  updateReports(reports: { lis: CheckedReport[] }) {
    const url = 'internetHospitalDataProcessing/saveInternetHospitalReportDate';
    return this.data<{ msg?: string }>('POST', 'b', url, reports);
  }

  interpretationInternetHospitalReportDate(reports: { lis: CheckedReport[] }) {
    const url = 'internetHospitalDataProcessing/interpretationInternetHospitalReportDate';
    return this.data<ReportInterpretation>('POST', 'b', url, reports);
  }

  private ask<T extends Sent<T>>(action: string, params: object): HisAnswer<T> {
    const url = 'internetHospitalInterface/accessInterface';
    return this.data('POST', 'l', url, { action, params }) as HisAnswer<T & HisGatewayResult>;
  }
}
