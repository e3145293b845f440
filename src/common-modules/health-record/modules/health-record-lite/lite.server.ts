import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { IndexValue } from '@shared/health-record/server/index-value';
import type { PageRequest } from '@shared/lists/paged-list';

/** What a record of a list is: "1" to "4" reports, then treatment, operation, disease history, family disease history. */
export type RecordType = '1' | '2' | '3' | '4' | '5' | '6' | '7' | '8';

/** A record as its card shows it. Which fields it has depends on the type. */
export interface RecordItem {
  id: Id;
  time?: string;
  /** Of a report. */
  reportImage?: string;
  hospital?: string;
  checkTime?: string;
  /** Of a treatment: 1 for an immunization programme. */
  type?: number | string;
  startTime?: string;
  endTime?: string;
  /** `isUnderway` is 2 for a drug that was stopped. */
  drugList?: { name: string; isUnderway?: number | string }[] | null;
  operationName?: string;
  disease?: string;
}

/** A record among others of all types. */
export interface TypedRecord {
  type: RecordType;
  detail: RecordItem;
}

interface RecentUpdate extends TypedRecord {
  time: string;
}

/** The reports of one day. */
interface ReportGroup {
  time: string;
  list?: TypedRecord[] | null;
}

interface RecordGroup {
  type: RecordType;
  list?: RecordItem[] | null;
}

export interface ReportDetail {
  examDate?: string;
  hospitalName?: string;
  indexList?: IndexValue[] | null;
  reportImageUrl?: string;
  /** The ids of the report's templates, joined by ",". */
  reportIds?: string;
}

/** The lists of the simplified record, always of the account in use. */
@Injectable({ providedIn: 'root' })
export class LiteServerApis extends ServerApis {
  getRecentUpdates() {
    return this.rows<RecentUpdate>('POST', 'k', 'healthAppForPatient/recentUpdates');
  }

  examFiles(params: PageRequest) {
    return this.rows<ReportGroup>('POST', 'k', 'healthAppForPatient/examFiles', params);
  }

  recordFiles() {
    return this.rows<RecordGroup>('POST', 'k', 'healthAppForPatient/recordFiles');
  }

  recordFilesMore(params: PageRequest & { fileType: RecordType }) {
    return this.rows<RecordItem>('POST', 'k', 'healthAppForPatient/recordFilesMore', params);
  }

  examDetail(examId: Id) {
    return this.data<ReportDetail>('POST', 'k', 'healthAppForPatient/examDetail', { examId });
  }
}
