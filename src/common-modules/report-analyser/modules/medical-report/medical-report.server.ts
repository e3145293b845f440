import { Injectable } from '@angular/core';
import { type Outcome, isCodeZero } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';

/** The report of a physical examination. */
export interface MedicalReportItem {
  /** The examination's number. */
  tjbh: string;
  patientName: string;
  /** 1 is a man. */
  sex?: number | string;
  age?: number | string;
  /** 1 once the conclusions are audited. */
  auditComplete?: number | string;
  /** The conclusions. They have lines, and may be wrapped in quotation marks. */
  checkedAdvise?: string | null;
  checkedoverview?: string | null;
  checkedVisitAdvise?: string | null;
  deepAdvise?: MedicalReportDeepAdvice[] | null;
  templateList?: MedicalReportTemplate[] | null;
  dicomList?: MedicalReportImaging[] | null;
}

export interface MedicalReportTemplate {
  templateName: string;
  doctorName?: string | null;
  indexList?: MedicalReportIndex[] | null;
  /** The doctor's first opinion. */
  summary?: string | null;
}

export interface MedicalReportIndex {
  indexName: string;
  indexValue?: string | number;
  indexUnit?: string | null;
  referenceValue?: string | null;
  /** Whatever is true marks an abnormal value. */
  promptFlag?: unknown;
}

export interface MedicalReportImaging {
  /** What was examined, the findings and the conclusion. */
  jcbw: string;
  jcsj?: string | null;
  jcjl?: string | null;
}

export interface MedicalReportDeepAdvice {
  abnormalIndexTitle: string;
  /** Whatever is true stands for urgent. */
  abnormalIndexSerious?: unknown;
  abnormalIndexNames?: string | null;
  abnormalIndexExplanation?: string | null;
  diagnosisAdvise?: { advise: string }[] | null;
}

/** Who asks: by the WeChat id alone where it is bound to a record, else with an identity number, phone and SMS code. */
export interface MedicalReportQuery {
  openId: string;
  /** The identity number. */
  keyword?: string;
  phone?: string;
  verificationCode?: string;
}

@Injectable({ providedIn: 'root' })
export class MedicalReportServerApis extends ServerApis {
  getReportTJBHAndSFZHAnon(params: object) {
    return this.reply('POST', 'b', 'medicalReport/getReportTJBHAndSFZHAnon', params);
  }

  /** Sends an SMS code. `keyword` is the identity number. */
  getCodeByKeywordAnon(params: { keyword: string; phone: string }) {
    return this.outcome('POST', 'b', 'medicalReport/getCodeByKeywordAnon', params, isCodeZero);
  }

  getReportWechaListAnon(query: MedicalReportQuery) {
    type Found = { data?: MedicalReportItem[] | null };
    return this.outcome<Found>('POST', 'b', 'medicalReport/getReportWechaListAnon', query, isCodeZero);
  }

  /** A `code` of 0: bound. */
  isBindHealthRecordUserAnon(openId: string) {
    return this.data<Outcome>('POST', 'b', 'medicalReport/isBindHealthRecordUserAnon', { openId });
  }
}
