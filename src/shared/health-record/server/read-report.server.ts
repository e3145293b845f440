import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

/** Which sheets are interpreted: those of the last month, or of the last year. */
export enum RecentBatch {
  LastMonth = 1,
  LastYear = 2,
}

@Injectable({ providedIn: 'root' })
export class ReadReportApis extends ServerApis {
  /** `once` holds the interpretation of the last month's sheets, `year` that of the last year's. */
  appOCRRecentBatch(params: { type: RecentBatch }) {
    return this.reply<{ once?: object; year?: object }>('POST', 'b', 'ocrAPPReport/appOCRRecentBatch', params);
  }
}
