import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { PageRequest } from '@shared/lists/paged-list';

/** The picture of a sheet whose values are not in the record. */
export interface UnclassifiedFile {
  examId: Id;
  reportImageUrl: string;
  /** What it is, in the server's words. */
  reportType?: Id | null;
}

@Injectable({ providedIn: 'root' })
export class UnclassifiedFileServerApis extends ServerApis {
  /** `reportType` is the key of one of the `fileTypes`. */
  saveUnclassifiedFile(healthRecordUserId: OwnerId, reportImageUrl: string, reportType: number) {
    return this.reply('POST', 'k', 'noReportExam/save', { healthRecordUserId, reportImageUrl, reportType });
  }

  getUnclassifiedFilelist(healthRecordUserId: OwnerId, page: PageRequest) {
    return this.rows<UnclassifiedFile>('POST', 'k', 'noReportExam/list', { healthRecordUserId, ...page });
  }

  deleteUnclassifiedFile(healthRecordUserId: OwnerId, examId: Id) {
    return this.reply('POST', 'k', 'noReportExam/delete', { healthRecordUserId, examId });
  }
}
