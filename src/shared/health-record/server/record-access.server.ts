import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';

/** The communities' server knows which patients let doctors read their records. */
@Injectable({ providedIn: 'root' })
export class RecordAccessServerApis extends ServerApis {
  /** `result` is -1 for a record that is closed to doctors. */
  checkHealthRecordPublic(patientUserId: Id) {
    return this.reply<{ result?: number }>('POST', 'g', 'circle/checkHealthRecordPublic', { patientUserId });
  }
}
