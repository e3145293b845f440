/*
 * Builds the requests behind lab reports: finding templates and their indexes, judging entered
 * values, reading photographed sheets and saving the result. The tree and the index search deliver
 * template ids, and the index list takes such ids to describe what can be filled in. The calls
 * that save or confirm a report end in the operator from `changesRecord`; the others, judgements
 * and searches among them, leave it out.
 */
import { Injectable } from '@angular/core';
import { type HospitalPage, type HospitalQuery, hospitalQuery } from '@core/doctor/hospital';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isNotRefused } from '@core/http/server-reply';
import type { IndexInput } from '@shared/components/index-input-row/index-input-row.component';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { Observable } from 'rxjs';
import { changesRecord } from '../entry-saved';
import type { IndexValue } from './index-value';

/** A node of the template tree, flat as the server sends it. Level 3 nodes are report templates. */
export interface ReportTreeNode {
  id: number;
  /**
   * The nodes come flat, so this is what ties a node to the `id` of the one above it.
   */
  parentId: number | null;
  level: number;
  reportId: number;
  reportName: string;
}

/** An index as its template describes it, without a value. */
export interface TemplateIndex extends IndexInput {
  indexId: Id;
  /** How the recognition of photographed sheets names it. */
  indexCode?: string;
}

interface ReportTemplate {
  reportId: Id;
  reportName: string;
  indexArray?: TemplateIndex[] | null;
}

export interface IndexHit {
  basReportId: Id;
  basReportName: string;
  indexId: Id;
  indexName: string;
  indexAlias?: string;
}

/**
 * A judgement holds no name or value, so callers match it to their rows by `indexId`.
 */
export type IndexJudgements = { indexList?: { indexId: Id; indexAnomaly: string }[] | null };

/** Whose values are judged where the person has no record. */
export interface AnonymousPerson {
  accessType?: string;
  gender?: number;
  birthday?: string;
  pregnancyDate?: string;
}

@Injectable({ providedIn: 'root' })
export class ReportProvider extends ServerApis {
  /**
   * Called while the instance is built, when Angular's injection context is open. The function it
   * returns is then called once for each save.
   */
  private readonly changesRecord = changesRecord();

  getNewReportTree(reportType = 1) {
    return this.reply<{ tree?: ReportTreeNode[] | null }>('POST', 'k', 'basReport/getNewReportTree', {
      reportType,
      type: 1,
    });
  }

  /** `reportIds` are joined by ",". */
  getBasIndexListByReport(reportIds: string, hospitalId?: Id) {
    // With no hospital chosen `hospitalId` is undefined, and JSON drops the key: '3,4' alone goes
    // out as { reportIds: '3,4', type: 1 }.
    return this.reply<{ fuZhuFlag: boolean; reportArray?: ReportTemplate[] | null }>(
      'PUT',
      'k',
      'healthApp/getBasIndexListByReport',
      { reportIds, hospitalId, type: 1 },
    );
  }

  saveExam(exam: object) {
    // The operator is piped after `outcome`, so it works on the result judged with `isNotRefused`,
    // not on the raw reply.
    return this.outcome('PUT', 'k', 'healthApp/saveExam', exam, isNotRefused).pipe(this.changesRecord());
  }

  updateExam(exam: object) {
    return this.outcome('POST', 'k', 'recExam/updateExam', exam, isNotRefused).pipe(this.changesRecord());
  }

  checkIndexAnomaly(patientUserId: OwnerId, checkDate: number | string, indexList: IndexValue[], hospitalId?: Id) {
    const params = { patientUserId, checkDate, indexList, hospitalId };
    return this.reply<IndexJudgements>('PUT', 'k', 'healthApp/checkIndexAnomaly', params);
  }

  /** The same for a person without a record: no patient id, only what the judgement needs. */
  checkDorvitsaIndexAnomaly(
    person: AnonymousPerson,
    checkDate: number | string,
    indexList: IndexValue[],
    hospitalId?: Id,
  ) {
    // Picks four fields by name, so whatever else the caller's object carries stays out of the
    // request.
    const { accessType, gender, birthday, pregnancyDate } = person;
    const params = { accessType, gender, birthday, pregnancyDate, checkDate, indexList, hospitalId };
    return this.reply<IndexJudgements>('PUT', 'k', 'healthApp/checkIndexAnomaly', params);
  }

  feedBackProblemOcr(userId: Id, reportImageUrl: string) {
    return this.reply('PUT', 'k', 'healthApp/saveReportEntry', { reportImageUrl, userId });
  }

  searchReport(indexName: string): Observable<IndexHit[]> {
    return this.rows('PUT', 'k', 'basIndex/getReportByIndexName', { indexName });
  }

  getHospitalListForIndexStandard(query?: HospitalQuery, accessType?: number | string): Observable<HospitalPage> {
    // `accessType` comes after the spread, so it would win over a key of that name in the query.
    return this.reply('PUT', 'q', 'medHospital/read/list', { ...hospitalQuery(query), accessType });
  }

  getOcrDataFromPicPath(path: string) {
    return this.reply('PUT', 'k', 'healthApp/ocrListForAppNew', { path });
  }

  confirmSaveOcrToHealth(ocrId: Id) {
    return this.reply('POST', 'b', 'ocrAPPReport/confirmSaveOcrToHealth', { ocrId }).pipe(this.changesRecord());
  }
}
