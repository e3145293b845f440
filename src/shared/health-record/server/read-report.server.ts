import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

/** Which uploads are interpreted. */
export enum RecentBatch {
  Latest = 1,
  LastYear = 2,
}

@Injectable({ providedIn: 'root' })
export class ReadReportApis extends ServerApis {
  /** `once` holds the interpretation of the latest upload, `year` that of the last year's. */
  appOCRRecentBatch(params: { type: RecentBatch }) {
    return this.reply<{ once?: object; year?: object }>('POST', 'b', 'ocrAPPReport/appOCRRecentBatch', params);
  }
}
