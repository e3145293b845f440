import { Injectable } from '@angular/core';
import { HomeServerApis } from '@shared/home/home.server';

@Injectable()
export class ZelkorinHomeServerApis extends HomeServerApis {
  /** `total` counts all reminders, or with `noRead` the unread ones. */
  getMessageReminder(noRead = false, pageNum = 1, pageSize = 20) {
    const params = { noRead, pageNum, pageSize };
    return this.reply<{ total: number }>('POST', 'h', 'messageReminder/getMessageReminder', params);
  }
}
