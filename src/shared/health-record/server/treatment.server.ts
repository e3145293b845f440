import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';

export interface Treatment {
  id: Id;
  /** May hold the two characters backslash and n where a line was broken; lists show it without them. */
  name: string;
  recTreatmentList?: object[] | null;
}

export interface Medicine {
  id: Id;
  showName: string;
}

export interface ImmunosuppressantQuery {
  name?: string;
  /** The category. */
  dictValue?: string;
  pageNum?: number;
  pageSize?: number;
}

@Injectable({ providedIn: 'root' })
export class TreatmentServerApis extends ServerApis {
  getTreatmentList(healthRecordUserId: OwnerId) {
    return this.rows<Treatment>('PUT', 'k', 'recTreatment/read/list', { healthRecordUserId });
  }

  getTreatmentDetail(id: Id) {
    return this.data<Treatment>('PUT', 'k', 'recTreatment/read/detail', { id });
  }

  /** After a success the caller copies the medicine reminders into the phone's calendar again. */
  updateTreatment(record: object) {
    return this.reply('POST', 'k', 'recTreatment', record);
  }

  deleteTreatment(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recTreatment/delete', { id, newPatientUserId });
  }

  getDrugByParam(name: string) {
    return this.rows<Medicine>('POST', 'k', 'basDrug/getByParam', { name });
  }

  /** The immunization programmes. */
  getRecTreatmentList(healthRecordUserId: OwnerId) {
    return this.rows<Treatment>('POST', 'k', 'healthRecords/getRecTreatmentList', { healthRecordUserId });
  }

  getImmunosuppressant() {
    return this.rows<object>('PUT', 'k', 'basDict/read/immunosuppressant');
  }

  findDrugByImmunosuppressant(query: ImmunosuppressantQuery = {}) {
    const { name = '', dictValue = '', pageNum = 1, pageSize = 30 } = query;
    const params = { name, dictValue, pageNum, pageSize };
    return this.rows<Medicine>('POST', 'k', 'basDrug/findDrugByImmunosuppressant', params);
  }
}
