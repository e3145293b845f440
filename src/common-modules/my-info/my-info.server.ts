import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

@Injectable({ providedIn: 'root' })
export class MyInfoServer extends ServerApis {
  /** How many reminders the user has not read. */
  getMessageReminder() {
    return this.data<{ total: number }>('POST', 'h', 'messageReminder/getMessageReminder', { noRead: true });
  }
}
