import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { isCodeZero } from '@core/http/server-reply';

/** All but the chosen document's number are empty. */
export interface IdentityForm {
  username: string;
  idCard: string;
  passport: string;
  pass: string;
  otherpass: string;
}

/** Whether the user's name and identity document are on file, and putting them there. */
@Injectable({ providedIn: 'root' })
export class ProfileProvider extends ServerApis {
  userInfoVerification() {
    return this.reply<{ result?: boolean; username?: string }>('POST', 'e', 'userCommon/userInfoVerification');
  }

  saveUserInfoVerification(form: IdentityForm) {
    return this.outcome('POST', 'e', 'userCommon/saveUserInfoVerification', form, isCodeZero);
  }
}
