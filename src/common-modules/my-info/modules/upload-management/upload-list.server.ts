/*
 * Lists, deletes and reads the sheets by their `ocrId`. The list request names no user and no
 * page. The detail goes through `required`, so the type its callers get leaves out a missing
 * answer.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, required } from '@core/http/server-reply';
import type { OcrBatchItem, OcrResult } from '@shared/health-record/ocr-records';
import { map } from 'rxjs';

/** The lab sheets that the signed-in user has photographed. */
@Injectable({ providedIn: 'root' })
export class UploadListServerApis extends ServerApis {
  getEcOcrList() {
    return this.rows<OcrBatchItem>('POST', 'h', 'question/ecOcrList');
  }

  delEcOcrList(ocrId: Id) {
    return this.reply('POST', 'h', 'question/delEcOcrList', { ocrId });
  }

  getEcOcrDetail(ocrId: Id) {
    return this.data<OcrResult>('POST', 'h', 'question/ecOcrDetail', { ocrId }).pipe(map(required));
  }
}
