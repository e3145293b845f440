import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

/** A text that a doctor need not type again. */
export interface CommonLanguage {
  id: Id;
  content: string;
}

@Injectable({ providedIn: 'root' })
export class CommonLanguageServer extends ServerApis {
  commonLanguageList() {
    return this.rows<CommonLanguage>('POST', 'h', 'commonLanguage/list');
  }

  /** Without an id it is a new one. */
  saveOrUpdateCommonLanguage(phrase: { commonLanguageId?: Id; content: string }) {
    return this.reply('POST', 'h', 'commonLanguage/saveOrUpdate', phrase);
  }

  /** Takes one id, or several joined by ",". */
  deleteCommonLanguage(commonLanguageIds: Id) {
    return this.reply('POST', 'h', 'commonLanguage/delete', { commonLanguageIds });
  }
}
