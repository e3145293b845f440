import type { Id, Outcome, Sent, ServerReply } from '@core/http/server-reply';
import type { PlacedOrder } from '@core/payment/payment';
import type { ArticleItem } from '@shared/articles/article-item';
import type { Conversation, Mark } from '@shared/conversation/conversation';
import type { PageRequest } from '@shared/lists/paged-list';
import { type Observable, map } from 'rxjs';
import { CommunityApis } from '../communities/community.apis';
import type { InquiryAnswer } from '../diagnosis/inquiry';
import type { AskFreeCondition, QuestionOrder, QuestionQuery, QuestionSummary } from '../questions/question';
import type { Answer, CodedReply, CommonPhrase, ConversationQuery, FoundConversation, UserType } from './conversation';

/** The part of `GroupServer` about patients' questions and the conversations that come of them. */
export abstract class ConversationApis extends CommunityApis {
  getAskFreeCondition(circleId: Id) {
    return this.reply<AskFreeCondition>('POST', 'h', 'conversation/askFreeCondition', { circleId });
  }

  /** The order stands beside the reply's `data`. */
  createQuestionOrderMain(order: QuestionOrder): Observable<ServerReply<PlacedOrder> & PlacedOrder> {
    return this.reply('PUT', 'h', 'orderMain/createQuestionOrderMain', order);
  }

  /** The questions of a community as everybody may see them. */
  getQuestionListByPreview(query: PageRequest & { circleId?: Id }) {
    return this.circle<{ QAList?: QuestionSummary[] | null }>('getQuestionListByPreview', query);
  }

  /** The viewer's own questions, or those that wait for the viewer. */
  getQuestionListByState(query: QuestionQuery) {
    return this.circle<{ QAList?: QuestionSummary[] | null }>('getQuestionListByState', query);
  }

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
    return this.circle<{ conversationId?: Id; currentUserId?: Id }>('nextConversation', query);
  }

  setConversation(marks: { questionId: Id; top?: Mark; privately?: Mark }) {
    return this.circle('setConversation', marks);
  }

  updateAssignedDoctor(assignment: { questionId: Id; toDoctorUserId: Id }) {
    return this.circle('updateAssignedDoctor', assignment);
  }

  answerQuestion(answer: Answer | InquiryAnswer) {
    return this.coded('answerQuestion', answer);
  }

  rejectAnswer(questionId: Id) {
    return this.circle('rejectAnswer', { questionId });
  }

  withdrawAnswer(answerId: Id) {
    return this.circle('withdrawAnswer', { answerId });
  }

  /** Gives the patient further free follow-ups. */
  addAskAgainNumber(gift: { conversationId?: Id; patientUserId: Id; circleId: Id; number: number | string }) {
    return this.circle('addAskAgainNumber', gift);
  }

  /** Replies that the system suggests. */
  autoAnswerList(query: PageRequest & { question: string }) {
    return this.circle<{ answerList?: string[] | null }>('autoAnswerList', query);
  }

  /** Whether the doctor wants suggested replies. */
  getAutoAnswerInfo() {
    return this.circle<Outcome & { autoAnswerFlag: boolean }>('getAutoAnswerInfo');
  }

  updateAutoAnswer(autoAnswerFlag: boolean) {
    return this.circleOutcome('updateAutoAnswer', { autoAnswerFlag });
  }

  commonLanguageList() {
    return this.reply<{ list?: CommonPhrase[] | null }>('POST', 'h', 'commonLanguage/list');
  }

  saveOrUpdateCommonLanguage(phrase: CommonPhrase) {
    return this.reply('POST', 'h', 'commonLanguage/saveOrUpdate', phrase);
  }

  /** Sends a questionnaire into the conversation of a question. */
  sendQuestionnaire(questionnaire: { ecQuestionId: Id; templateId: Id }) {
    return this.circleOutcome('sendQuestionnaire', questionnaire);
  }

  /** The labels that a community can give a patient. */
  userTypes() {
    return this.circle<UserType[]>('userTypes');
  }

  userTypeCircle(expertCircleId: Id, patientUserId: Id) {
    return this.circle<{ userType?: string; typeValue?: string }>('userTypeCircle', { expertCircleId, patientUserId });
  }

  updateUserTypeCircle(label: { circleId: Id; userId: Id; userType: string }) {
    return this.circle('updateUserTypeCircle', label);
  }

  searchFromConversationList(keyword: string, pageNum: number) {
    return this.found<FoundConversation>('searchFromConversationList', keyword, pageNum);
  }

  searchFromArticleList(keyword: string, pageNum: number) {
    return this.found<ArticleItem>('searchFromArticleList', keyword, pageNum);
  }

  /** Searches give the rows of a page and nothing else. */
  protected found<T extends Sent<T>>(operation: string, keyword: string, pageNum: number, pageSize = 10) {
    return this.rows<T>('POST', 'g', `circle/${operation}`, { keyword, pageNum, pageSize });
  }

  private coded<T extends Sent<T>>(operation: string, params: object): Observable<CodedReply<T>> {
    return this.circle<T>(operation, params).pipe(map((reply) => ({ ...reply, code: reply.httpCode })));
  }
}
