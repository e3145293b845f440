import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { ArticleItem } from '@shared/articles/article-item';
import type { QuestionnaireTemplate, TemplateQuery } from '../../questionnaires/questionnaire';
import type { RemindDetailForm, RemindMain, RemindRelationType, ReminderParams } from './reminder';

/** The reminders that doctors send their patients after a question ("随访提醒"). */
@Injectable({ providedIn: 'root' })
export class TovrServer extends ServerApis {
  myArticleList(expertCircleId: Id) {
    return this.reply<ArticleItem[]>('PUT', 'h', 'article/myArticleList', { expertCircleId });
  }

  findTopQuestionnaireTemplateList() {
    return this.reply<QuestionnaireTemplate[]>('GET', 'g', 'fuQuestionnaire/findTopQuestionnaireTemplateList');
  }

  findQuestionnaireTemplateListOfPage(query: TemplateQuery) {
    return this.reply<QuestionnaireTemplate[]>(
      'POST',
      'g',
      'fuQuestionnaire/findQuestionnaireTemplateListOfPage',
      query,
    );
  }

  getLastFuRemindMain(params: ReminderParams) {
    return this.reply<RemindMain>('POST', 'g', 'fuRemindMain/getLastFuRemindMain', params);
  }

  saveFuRemindDetail(
    items: ReminderParams & { relationType: RemindRelationType; remindDetailDTOList: RemindDetailForm[] },
  ) {
    return this.reply('POST', 'g', 'fuRemindMain/saveFuRemindDetail', items);
  }

  deleteFuRemindDetail(remindDetailId: Id) {
    return this.reply('POST', 'g', 'fuRemindMain/deleteFuRemindDetail', { remindDetailId });
  }

  /** Sent when `code` is 0. */
  sendFuRemindMain(reminder: ReminderParams & { content: string }) {
    return this.reply<{ code: number }>('POST', 'g', 'fuRemindMain/sendFuRemindMain', reminder);
  }
}
