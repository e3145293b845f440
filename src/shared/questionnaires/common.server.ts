import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { HmModuleType } from './questionnaire-enums';
import type { Id } from '@core/http/server-reply';

/** Who answers a client programme's questionnaires. What else a programme asks for goes along. */
export interface RespondentInfo {
  name: string;
  idCode?: string;
  phoneNo?: string;
  verificationCode?: string;
  healthQualificationLevel?: number | string;
  mdHousekeepHospitalId?: Id;
  hmModuleType: HmModuleType;
}

/** `code` 0 is success; otherwise `msg` says what is wrong. */
export interface RespondentOutcome {
  code: number;
  msg?: string;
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
    return this.reply<RespondentOutcome | undefined>('POST', 'o', 'questionnaire/updateUserInfo', info);
  }
}
