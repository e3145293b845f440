import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { map } from 'rxjs';
import type { IndexValue } from './index-value';

/** The owner's basic information as the record's homes show it, every value in words. */
export interface RecMain {
  name?: string;
  /** "男" or "女". */
  gender?: string;
  age?: number | string;
  marriageFlag?: string;
  /** "是" when pregnant. */
  pregnancyFlag?: string;
  pregnancyDate?: string;
  faceUrl?: string;
}

export interface BasicUserInfo {
  recMain?: RecMain | null;
  tagList?: { tagId?: Id; tagName: string }[] | null;
}

/** A report template with the indexes that the owner has values for. */
export interface ExamTemplate {
  examTemplateId: Id;
  examTemplateName: string;
  indexList?: IndexValue[] | null;
}

export interface RadarChartDetail {
  indexScoreList?: { indexName?: string | null; score: number }[] | null;
  healthScore?: number | string | null;
  warning?: string | null;
}

/** The owner's basic information as its form edits it. */
export interface RecMainDetail {
  faceUrl?: string;
  name?: string;
  idCode?: string;
  passport?: string;
  pass?: string;
  otherpass?: string;
  socialInsurance?: string;
  /** "0" not chosen, "1" man, "2" woman. */
  gendor?: string;
  /** 1 married, 2 not married. */
  marriageFlag?: number;
  birthday?: string;
  /** "0" unknown, "1" A, "2" B, "3" AB, "4" O. */
  bloodType?: string;
  /** 0 not chosen, 1 yes, 2 no. */
  pregnancyFlag?: number;
  pregnancyDate?: string;
  height?: number | string;
  weight?: number | string;
}

interface ReportGroup {
  reportId: Id;
  reportName: string;
  indexList?: IndexValue[] | null;
}

@Injectable({ providedIn: 'root' })
export class HealthRecordServerApis extends ServerApis {
  getBasicUserInfo(healthRecordUserId: OwnerId) {
    return this.data<BasicUserInfo>('POST', 'k', 'healthRecords/getUserInfo', { healthRecordUserId });
  }

  getHomePageExamTemplateList(healthRecordUserId: OwnerId) {
    const params = { healthRecordUserId, type: 0 };
    return this.data<{ reportList?: ReportGroup[] | null }>(
      'POST',
      'k',
      'recExamDetail/getExamDetailGroupByReport',
      params,
    ).pipe(
      map((data) =>
        (data?.reportList ?? []).map(({ reportId, reportName, indexList }): ExamTemplate => {
          return { examTemplateId: reportId, examTemplateName: reportName, indexList };
        }),
      ),
    );
  }

  getRadarChartDetail(userId: OwnerId) {
    return this.data<RadarChartDetail>('PUT', 'k', 'healthApp/healthRecordsIndexPage', { userId });
  }

  getRecMainDetail(userId: OwnerId) {
    return this.data<RecMainDetail>('PUT', 'k', 'healthApp/getRecMain', { userId });
  }

  editUserInfo(form: RecMainDetail & { userId: OwnerId }) {
    return this.reply('PUT', 'k', 'recMain/editUserInfo', form);
  }

  /** The name under which the viewing doctor remembers the patient. */
  getMemoName(patientId: OwnerId) {
    return this.reply<{ memoName?: string }>('PUT', 'h', 'userMemoName/getMemoName', { patientId });
  }
}
