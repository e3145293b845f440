import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { map } from 'rxjs';
import { EncipheredServerApis } from './encipherment';

/** In whose name the user registers: ties the app's user to a patient's file at the hospital. */
export interface MedicalCardholder {
  id: Id;
  name: string;
  idCard: string;
  phoneNo: string;
  gender: '男' | '女';
  /** "yyyyMMdd" */
  birthdayStr: string;
  /** The hospital's number of the file. Without it, the hospital goes by the name alone, and others may bear that. */
  patientId?: Id | null;
  /** Number of the visit card, once it is known. */
  patientIdCard?: string | null;
}

@Injectable({ providedIn: 'root' })
export class MedicalCardholderServer extends EncipheredServerApis {
  queryCardholders() {
    return this.deciphered<MedicalCardholder[]>('PUT', 'k', 'recMedicalCardholder/read/list').pipe(
      map(({ data }) => data || []),
    );
  }

  /** The one that all pages go by; null for a user without any. */
  firstCardholder() {
    return this.queryCardholders().pipe(map(([first]) => first ?? null));
  }

  getCardholderDetail(id: Id) {
    return this.deciphered<MedicalCardholder>('PUT', 'k', 'recMedicalCardholder/read/detail', { id }).pipe(
      map(({ data }) => data || null),
    );
  }

  /** Creates a record where it has no id. Sends these fields alone, whatever else a stored record carries. */
  updateMedicalCardholder(record: Omit<MedicalCardholder, 'id'> & { id: Id | null }) {
    const { id, birthdayStr, gender, idCard, name, patientId, phoneNo, patientIdCard } = record;
    const body = this.encodeParamsProviders.getEncodeParams({
      ...{ id, birthdayStr, gender, idCard, name, patientId, phoneNo },
      patientIdCard: patientIdCard || undefined,
    });
    return this.reply('POST', 'k', 'recMedicalCardholder', body);
  }
}
