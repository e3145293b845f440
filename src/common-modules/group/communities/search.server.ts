/*
 * Asks the server for one page of members, conversations or articles that match a keyword. The
 * three requests share their shape and differ in path and row type.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { ArticleItem } from '@shared/articles/article-item';
import type { FoundConversation } from '../conversation/conversation';
import type { FoundMember } from '../members/member';

/** What a doctor finds by a word among the own patients, conversations and articles. */
@Injectable({ providedIn: 'root' })
export class SearchServer extends ServerApis {
  /**
   * A caller that leaves out `pageSize` asks for 10 rows at a time, as the search page does.
   */
  searchFromMemberList(keyword: string, pageNum: number, pageSize = 10) {
    return this.rows<FoundMember>('POST', 'g', 'circle/searchFromMemberList', { keyword, pageNum, pageSize });
  }

  searchFromConversationList(keyword: string, pageNum: number, pageSize = 10) {
    return this.rows<FoundConversation>('POST', 'g', 'circle/searchFromConversationList', {
      keyword,
      pageNum,
      pageSize,
    });
  }

  searchFromArticleList(keyword: string, pageNum: number, pageSize = 10) {
    return this.rows<ArticleItem>('POST', 'g', 'circle/searchFromArticleList', { keyword, pageNum, pageSize });
  }
}
