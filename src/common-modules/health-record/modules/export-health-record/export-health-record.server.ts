import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

export interface ExportRequest {
  /** The community in which a doctor has chosen the members. */
  circleId?: Id;
  /** The members' ids, joined by ",". Without any the record is the caller's own. */
  patientUserIds?: string;
  email: string;
  /** "0" for Excel, "1" for PDF. */
  fileType: string;
}

@Injectable({ providedIn: 'root' })
export class ExportHealthRecordServerApis extends ServerApis {
  emailHealthExcel(params: ExportRequest) {
    return this.reply('PUT', 'k', 'healthRecords/emailHealthExcel', params);
  }
}
