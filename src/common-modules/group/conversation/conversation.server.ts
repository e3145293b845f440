import { Injectable } from '@angular/core';
import { type Code, isCode } from '@core/http/codes';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type Outcome, Refusal, type Sent, type ServerReply, isCodeZero } from '@core/http/server-reply';
import type { Conversation, Mark } from '@shared/conversation/conversation';
import type { PageRequest } from '@shared/lists/paged-list';
import { type Observable, map } from 'rxjs';
import type { InquiryAnswer } from '../diagnosis/inquiry';
import type { Answer, CodedReply, CommonPhrase, ConversationQuery, UserType } from './conversation';

/** The conversation that comes of a question, and the phrases that doctors answer with. */
@Injectable({ providedIn: 'root' })
export class ConversationServer extends ServerApis {
  /** A page of a conversation for those who take part in it. */
  getQuestionDetailByState(query: ConversationQuery) {
    return this.coded<Conversation>('getQuestionDetailByState', query);
  }

  /** A page of a conversation for everybody else. */
  getQuestionDetailByPreview(query: PageRequest & { conversationId: Id }) {
    return this.coded<Conversation>('getQuestionDetailByPreview', query);
  }

  /** The conversation that waits for the doctor after this one. */
  nextConversation(query: { conversationId?: Id; expertCircleId: Id }) {
    return this.reply<{ conversationId?: Id; currentUserId?: Id }>('POST', 'g', 'circle/nextConversation', query);
  }

  setConversation(marks: { questionId: Id; top?: Mark; privately?: Mark }) {
    return this.reply('POST', 'g', 'circle/setConversation', marks);
  }

  updateAssignedDoctor(assignment: { questionId: Id; toDoctorUserId: Id }) {
    return this.reply('POST', 'g', 'circle/updateAssignedDoctor', assignment);
  }

  answerQuestion(answer: Answer | InquiryAnswer) {
    return this.coded('answerQuestion', answer);
  }

  rejectAnswer(questionId: Id) {
    return this.reply('POST', 'g', 'circle/rejectAnswer', { questionId });
  }

  withdrawAnswer(answerId: Id) {
    return this.reply('POST', 'g', 'circle/withdrawAnswer', { answerId });
  }

  /** Gives the patient further free follow-ups. */
  addAskAgainNumber(gift: { conversationId?: Id; patientUserId: Id; circleId: Id; number: number | string }) {
    return this.reply('POST', 'g', 'circle/addAskAgainNumber', gift);
  }

  /** Replies that the system suggests. */
  autoAnswerList(query: PageRequest & { question: string }) {
    return this.reply<{ answerList?: string[] | null }>('POST', 'g', 'circle/autoAnswerList', query);
  }

  /** Whether the doctor wants suggested replies. */
  getAutoAnswerInfo() {
    return this.reply<Outcome & { autoAnswerFlag: boolean }>('POST', 'g', 'circle/getAutoAnswerInfo');
  }

  updateAutoAnswer(autoAnswerFlag: boolean) {
    return this.outcomeOrMsg('POST', 'g', 'circle/updateAutoAnswer', { autoAnswerFlag }, isCodeZero);
  }

  commonLanguageList() {
    return this.reply<{ list?: CommonPhrase[] | null }>('POST', 'h', 'commonLanguage/list');
  }

  saveOrUpdateCommonLanguage(phrase: CommonPhrase) {
    return this.reply('POST', 'h', 'commonLanguage/saveOrUpdate', phrase);
  }

  /** Sends a questionnaire into the conversation of a question. */
  sendQuestionnaire(questionnaire: { ecQuestionId: Id; templateId: Id }) {
    return this.outcome('POST', 'g', 'circle/sendQuestionnaire', questionnaire);
  }

  /** The labels that a community can give a patient. */
  userTypes() {
    return this.reply<UserType[]>('POST', 'g', 'circle/userTypes');
  }

  userTypeCircle(expertCircleId: Id, patientUserId: Id) {
    return this.reply<{ userType?: string; typeValue?: string }>('POST', 'g', 'circle/userTypeCircle', {
      expertCircleId,
      patientUserId,
    });
  }

  updateUserTypeCircle(label: { circleId: Id; userId: Id; userType: string }) {
    return this.reply('POST', 'g', 'circle/updateUserTypeCircle', label);
  }

  /** A `code` beside `data` can refuse what was asked, though the request itself has succeeded. */
  private coded<T extends Sent<T>>(operation: string, params: object): Observable<CodedReply<T>> {
    return this.reply<T>('POST', 'g', `circle/${operation}`, params).pipe(
      map((reply: ServerReply<T> & { code?: Code }) => {
        if (!isCode(reply.code ?? reply.httpCode, 200)) throw new Refusal(reply);
        return { ...reply, code: 200 };
      }),
    );
  }
}
