import { Injectable } from '@angular/core';
import { type Hospital, type HospitalPage, type HospitalQuery, hospitalQuery } from '@core/doctor/hospital';
import { ServerApis } from '@core/http/server-apis';
import type { Observable } from 'rxjs';

/** The hospitals that a record's operations and reports may name. */
@Injectable({ providedIn: 'root' })
export class HospitalListServerApis extends ServerApis {
  getHospitalListForOperation(query?: HospitalQuery) {
    return this.rows<Hospital>('PUT', 'e', 'hospital/getHospitalByName', hospitalQuery(query));
  }

  getHospitalListForReport(query?: HospitalQuery) {
    return this.rows<Hospital>('PUT', 'q', 'medHospital/read/list', hospitalQuery(query));
  }
}

/** The hospital search of the report editors, which page by the reply's page count. */
@Injectable({ providedIn: 'root' })
export class OperationProvider extends ServerApis {
  getHospitalList(query?: HospitalQuery): Observable<HospitalPage> {
    return this.reply('PUT', 'e', 'hospital/getHospitalByName', hospitalQuery(query));
  }
}
