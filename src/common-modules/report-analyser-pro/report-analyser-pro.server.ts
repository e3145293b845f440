/*
 * Posts a report's optional id to the interpretation endpoint and hands on the reply without
 * mapping it.
 */
import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';

@Injectable({ providedIn: 'root' })
export class ReportAnalyserProServerApis extends ServerApis {
  medicalReportInterpretDetail(params: { medicalReportId?: Id }) {
    return this.reply('POST', 'b', 'medicalReport/medicalReportInterpretDetail', params);
  }
}
