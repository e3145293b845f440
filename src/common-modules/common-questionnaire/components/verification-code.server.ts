import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

@Injectable({ providedIn: 'root' })
export class VerificationCodeServer extends ServerApis {
  /** The code goes to the phone alone; whoever is sent it checks it. */
  sendVerificationAnon(phone: string) {
    return this.dataOrRefusal('PUT', 'g', 'message/sendVerificationAnon', { phone });
  }
}
