import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id, ServerReply } from '@core/http/server-reply';
import type { PlacedOrder } from '@core/payment/payment';
import type { PageRequest } from '@shared/lists/paged-list';
import type { Observable } from 'rxjs';
import type { AskFreeCondition, QuestionOrder, QuestionQuery, QuestionSummary } from './question';

/** Patients' questions: asking one, and the lists of them. */
@Injectable({ providedIn: 'root' })
export class QuestionServer extends ServerApis {
  getAskFreeCondition(circleId: Id) {
    return this.reply<AskFreeCondition>('POST', 'h', 'conversation/askFreeCondition', { circleId });
  }

  /** The order stands beside the reply's `data`. */
  createQuestionOrderMain(order: QuestionOrder): Observable<ServerReply<PlacedOrder> & PlacedOrder> {
    return this.reply('PUT', 'h', 'orderMain/createQuestionOrderMain', order);
  }

  /** The questions of a community as everybody may see them. */
  getQuestionListByPreview(query: PageRequest & { circleId?: Id }) {
    return this.reply<{ QAList?: QuestionSummary[] | null }>('POST', 'g', 'circle/getQuestionListByPreview', query);
  }

  /** The viewer's own questions, or those that wait for the viewer. */
  getQuestionListByState(query: QuestionQuery) {
    return this.reply<{ QAList?: QuestionSummary[] | null }>('POST', 'g', 'circle/getQuestionListByState', query);
  }
}
