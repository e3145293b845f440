import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';

/** Values that are only shown, as the server sends them. */
type Shown<Field extends string> = Partial<Record<Field, number | string | null>>;

/** What the partner knows of a transplanted organ. Without `accepterInfo` nobody is linked to it yet. */
export interface OrganInfo {
  organRecord?: Shown<
    'recordTime' | 'writer' | 'repairDoctor' | 'hbpAge' | 'diabetesAge' | 'serumCreatinine' | 'cpr' | 'numeration'
  >;
  donorInfo?: Shown<
    | 'name'
    | 'age'
    | 'sex'
    | 'height'
    | 'weight'
    | 'bloodType'
    | 'hla'
    | 'donationTime'
    | 'deathCause'
    | 'warmIschemiaTime'
    | 'medication'
    | 'lavage'
    | 'beforeWeight'
    | 'afterWeight'
    | 'afterwashEffect'
  >;
  accepterInfo?: Shown<
    | 'name'
    | 'birthday'
    | 'sex'
    | 'height'
    | 'weight'
    | 'bloodType'
    | 'hypertensionYear'
    | 'diabetesYear'
    | 'serumCreatinine'
    | 'protopathy'
    | 'dialysisMonth'
    | 'hla'
    | 'transplantTimes'
  >;
  postoperativeInfo?: Shown<
    | 'organId'
    | 'coldIschemiaTime'
    | 'transplantTime'
    | 'dgf'
    | 'inHospitalDays'
    | 'weight'
    | 'outHospitalSerumCreatinine'
  >;
}

type InfuseQuantity = 'systolic' | 'flowRate' | 'resistance' | 'infuseTemperature';

/** The organ's time on the perfusion machine, with each measured quantity now, by the minute and by the hour. */
export interface InfuseInfo {
  infuseRecord?: Shown<'organId' | 'deviceId' | 'startTime' | 'endTime'>;
  infuseData?: Shown<InfuseQuantity | `${InfuseQuantity}Min` | `${InfuseQuantity}Hour`>;
}

/** The organ records of a partner's transplant system. */
@Injectable({ providedIn: 'root' })
export class FenwikServer extends ServerApis {
  bindingOrganInfo(organId: Id, patientUserId: OwnerId) {
    const params = { organId, patientUserId };
    return this.reply<{ organInfo?: OrganInfo; msg?: string }>('PUT', 'k', 'organ/bindingOrganInfo', params);
  }

  infuseInfo(patientUserId: OwnerId) {
    return this.reply<InfuseInfo>('PUT', 'k', 'organ/infuseInfo', { patientUserId });
  }

  organInfo(patientUserId: OwnerId) {
    return this.reply<OrganInfo>('PUT', 'k', 'organ/organInfo', { patientUserId });
  }
}
