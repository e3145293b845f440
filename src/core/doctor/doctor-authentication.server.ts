import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ServerApis } from '@core/http/server-apis';
import { type Observable, map } from 'rxjs';
import { type HospitalPage, type HospitalQuery, hospitalQuery } from './hospital';

export interface Department {
  id: number;
  /** The department above; 0 at the top. */
  pId: number;
  name: string;
}

/** A professional title. */
export interface Position {
  id: number;
  name: string;
}

/** What proves the profession. The doctor's profile sends a single field of it to change that one. */
export interface DoctorAuthenticationForm {
  userName: string;
  hospitalId: Id;
  departmentId: Id;
  positionId: Id;
  /** Picture addresses joined by ",". */
  certDocPracList: string;
  titleCertList: string;
  docCertList: string;
  /** The identity card: portrait side, emblem side. */
  idCardList: string;
}

/** The entry that stands for all departments. */
const ALL_DEPARTMENTS = '1';

@Injectable({ providedIn: 'root' })
export class DoctorAuthenticationServerApis extends ServerApis {
  /** The departments at the top. */
  getDepartmentList(): Observable<Department[]> {
    return this.rows<Department>('POST', 'h', 'doctor/getDepartment', {}).pipe(
      map((departments) => departments.filter(({ id, pId }) => String(pId) === '0' && String(id) !== ALL_DEPARTMENTS)),
    );
  }

  getPositionList(): Observable<Position[]> {
    return this.rows<{ key: string; value: string }>('POST', 'h', 'doctor/getPosition', {}).pipe(
      map((positions) => positions.map(({ key, value }) => ({ id: Number(key), name: value }))),
    );
  }

  getHospitalList(query?: HospitalQuery, accessType?: number | string): Observable<HospitalPage> {
    return this.reply('PUT', 'q', 'medHospital/read/list', { ...hospitalQuery(query), accessType });
  }

  authenticationDoctor(form: Partial<DoctorAuthenticationForm>) {
    return this.reply('POST', 'h', 'doctor/updateAuthenticationDoctor', form);
  }
}
