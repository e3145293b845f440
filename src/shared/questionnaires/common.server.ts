import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isCodeZero } from '@core/http/server-reply';
import type { HmModuleType } from './questionnaire-enums';

/** Who answers a client programme's questionnaires. What else a programme asks for goes along. */
export interface RespondentInfo {
  name: string;
  idCode?: string;
  phoneNo?: string | number;
  /** As text. */
  gender?: string;
  /** "2021-03-01". */
  birthday?: string;
  verificationCode?: string;
  healthQualificationLevel?: number | string;
  mdHousekeepHospitalId?: Id;
  hmModuleType?: HmModuleType;
}

export interface StoredRespondent {
  healthQualificationLevel?: number | string;
  authorInfoId?: Id;
}

/** The respondent information of the client questionnaire programmes. */
@Injectable({ providedIn: 'root' })
export class CommonServer extends ServerApis {
  /** Whether the signed-in user's information is on file. */
  getUserInfo() {
    return this.reply<{ exist: boolean }>('GET', 'o', 'questionnaire/getUserInfo');
  }

  updateUserInfo(info: RespondentInfo) {
    return this.outcomeOrMsg<StoredRespondent>('POST', 'o', 'questionnaire/updateUserInfo', info, isCodeZero);
  }
}
