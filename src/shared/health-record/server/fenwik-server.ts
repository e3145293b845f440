/*
 * Asks the server under key 'k' for a patient's organ and perfusion data, or binds an organ to a
 * patient, and hands back replies whose parts are bare `object`, so callers must narrow them
 * before reading a field.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

type Id = number | string;

/** The organ records of a partner's transplant system. */
@Injectable({ providedIn: 'root' })
export class FenwikServer extends ServerApis {
  /**
   * The one call here that names an organ beside the patient.
   */
  bindingOrganInfo(organId: Id, patientUserId: Id | null | undefined) {
    return this.reply<{ organInfo?: object; msg?: string }>('PUT', 'k', 'organ/bindingOrganInfo', {
      organId,
      patientUserId,
    });
  }

  infuseInfo(patientUserId: Id | null | undefined) {
    return this.reply<{ infuseRecord?: object; infuseData?: object[] }>('PUT', 'k', 'organ/infuseInfo', {
      patientUserId,
    });
  }

  organInfo(patientUserId: Id | null | undefined) {
    return this.reply<{ organRecord?: object; accepterInfo?: object; donorInfo?: object }>(
      'PUT',
      'k',
      'organ/organInfo',
      { patientUserId },
    );
  }
}
