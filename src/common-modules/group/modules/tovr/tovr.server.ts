/*
 * Turns the calls of the reminder pages into requests. A method hands the HTTP verb, the path and,
 * where there is one, the body to a helper inherited from `ServerApis`, and the choice of helper
 * settles what the caller gets back. Items go to the server one kind at a time, while
 * `sendFuRemindMain` carries the text and no items.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isCodeZero } from '@core/http/server-reply';
import type { ArticleItem } from '@shared/articles/article-item';
import type { QuestionnaireTemplate, TemplateQuery } from '../../questionnaires/questionnaire';
import type { RemindDetailForm, RemindMain, RemindRelationType, ReminderParams } from './reminder';

/** The reminders that doctors send their patients after a question ("随访提醒"). */
@Injectable({ providedIn: 'root' })
export class TovrServer extends ServerApis {
  /** All articles of the community. */
  myArticleList(expertCircleId: Id) {
    return this.rows<ArticleItem>('PUT', 'h', 'article/myArticleList', { expertCircleId });
  }

  findTopQuestionnaireTemplateList() {
    return this.rowsOrRefusal<QuestionnaireTemplate>('GET', 'g', 'fuQuestionnaire/findTopQuestionnaireTemplateList');
  }

  findQuestionnaireTemplateListOfPage(query: TemplateQuery) {
    return this.rowsOrRefusal<QuestionnaireTemplate>(
      'POST',
      'g',
      'fuQuestionnaire/findQuestionnaireTemplateListOfPage',
      query,
    );
  }

  getLastFuRemindMain(params: ReminderParams) {
    return this.data<RemindMain>('POST', 'g', 'fuRemindMain/getLastFuRemindMain', params);
  }

  /**
   * `relationType` stands once beside the list, so a call saves items of one kind. `saveItems`
   * adds the ids from the parameters of its page.
   */
  saveFuRemindDetail(
    items: ReminderParams & { relationType: RemindRelationType; remindDetailDTOList: RemindDetailForm[] },
  ) {
    return this.reply('POST', 'g', 'fuRemindMain/saveFuRemindDetail', items);
  }

  deleteFuRemindDetail(remindDetailId: Id) {
    return this.reply('POST', 'g', 'fuRemindMain/deleteFuRemindDetail', { remindDetailId });
  }

  /** Sends the text together with all items that the server holds. */
  sendFuRemindMain(reminder: ReminderParams & { content?: string }) {
    // The one request here that passes `isCodeZero` along to judge the reply.
    return this.outcome('POST', 'g', 'fuRemindMain/sendFuRemindMain', reminder, isCodeZero);
  }
}
