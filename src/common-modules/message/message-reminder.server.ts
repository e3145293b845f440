/*
 * Holds the requests for the user's messages: loading one page of them and marking them as read. A
 * page may come without `resultList` or with null in it, so whoever loads one has to allow for
 * both.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type { MessageReminder } from './message';

@Injectable({ providedIn: 'root' })
export class MessageReminderServer extends ServerApis {
  getMessageReminder(query: PageRequest & { pageType: number }) {
    return this.data<{ resultList?: MessageReminder[] | null }>(
      'POST',
      'h',
      'messageReminder/getMessageReminder',
      query,
    );
  }

  /** Without an id, all of the user's messages are read. */
  updateMessageRead(id?: Id) {
    return this.reply('POST', 'h', 'messageReminder/updateMessageRead', { id });
  }
}
