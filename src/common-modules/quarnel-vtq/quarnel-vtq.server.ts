/*
 * Gives each request to the health house a typed method, which names the verb, the path and the
 * body and leaves the sending to `ServerApis`. The inherited helpers differ in what they make of a
 * reply: `outcome` and `outcomeOrMsg` take a test that decides whether it was a success, `data`
 * and `rows` give the content, and `reply` hands over the reply itself. The class holds no state
 * of its own, so the order of calls matters only where one needs an id from another, as a
 * questionnaire's result needs the id of the saved record.
 */
import { Injectable } from '@angular/core';
import { isGranted } from '@common-modules/mall/mall-server-utils';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type OutcomeTest, type Sent, isCodeZero, required } from '@core/http/server-reply';
import { type Observable, map, tap } from 'rxjs';
import type { SubAccount, VtqMemberInfo, VtqSetupInfo, VtqUserCheck, VtqUserInfo } from './accounts';
import type {
  TemplateAssessment,
  VtqAbnormalIndex,
  VtqBodyIndex,
  VtqBodyInfo,
  VtqExamRecord,
  VtqExamRecordDetail,
  VtqInterpretation,
  VtqItemResult,
  VtqRecommendation,
} from './examinations';
import type {
  VtqAuthorization,
  VtqExamItem,
  VtqQueueInfo,
  VtqQueueType,
  VtqSwitchDetail,
  VtqVoucherInfo,
} from './kiosk-queue';
import type {
  HqAnswer,
  HqResultItem,
  HqSection,
  InvestigationAnswer,
  InvestigationQuestion,
  InvestigationRecord,
  InvestigationRecordSummary,
  InvestigationTemplate,
} from './questionnaires';

/**
 * Takes 1 as a number or as a string. For this one request 1 is the success, where most others
 * here are tested with `isCodeZero`, so the two tests cannot be exchanged.
 */
const isOpened: OutcomeTest = ({ code }) => String(code) === '1';

/** The health house: its queues and machines, what they have measured, its questionnaires, and the accounts of a family. */
@Injectable({ providedIn: 'root' })
export class QuarnelVtqServerApis extends ServerApis {
  // The user and the accounts

  authorize(phone: string) {
    const url = 'vtqPhysicalExaminationUserInfo/authorize';
    return this.outcome<VtqAuthorization>('POST', 'r', url, { phone }, isCodeZero);
  }

  getUserInfo() {
    // Both parts may be missing or null even in a reply that passes the test, so callers have to
    // check each.
    return this.outcomeOrMsg<{ userInfo?: VtqUserInfo | null; memberInfo?: VtqMemberInfo | null }>(
      'POST',
      'r',
      'vtqPhysicalExaminationUserInfo/getUserInfo',
      {},
      isGranted,
    );
  }

  getUserBodyInfo() {
    return this.data<VtqBodyInfo>('POST', 'r', 'vtqPhysicalExaminationUserInfo/getUserBodyInfo');
  }

  checkUserInfo() {
    return this.data<VtqUserCheck>('POST', 'r', 'vtqPhysicalExaminationUserInfo/checkHealthHouseUserInfo');
  }

  /**
   * The caller may bring another test of success; without one it is `isGranted`, as for the
   * sub-accounts below.
   */
  updateUserInfo(info: VtqSetupInfo | VtqUserInfo, test = isGranted) {
    return this.outcomeOrMsg('POST', 'r', 'vtqPhysicalExaminationUserInfo/updateUserInfo', info, test);
  }

  subAccountList() {
    return this.outcomeOrMsg<{ list?: SubAccount[] | null }>('POST', 'r', 'subAccount/list', {}, isGranted);
  }

  /**
   * The type leaves out `faceUrl`, but TypeScript checks surplus fields only on object literals. A
   * whole `VtqUserInfo` in a variable would pass, and its `faceUrl` would be sent as well.
   */
  addSubAccount(account: Omit<VtqUserInfo, 'faceUrl'>) {
    return this.outcomeOrMsg('POST', 'r', 'subAccount/add', account, isGranted);
  }

  // The queues and the machines

  vtqExaminationSwitchDetail() {
    // The server knows the path with the blank at its end, and the signature is over it.
    return this.outcome<VtqSwitchDetail>('POST', 'r', 'vtqExaminationSwitch/detail ', {}, isOpened);
  }

  preQueue(queueType: VtqQueueType) {
    return this.outcome<VtqVoucherInfo>('POST', 'r', 'vtqQueue/preQueue', { queueType }, isCodeZero);
  }

  addQueue(queueType: VtqQueueType, userId: Id) {
    // The reply to joining has no `state`. Whoever needs it has to ask `myQueueInfo`, whose type
    // includes it.
    return this.outcome<Omit<VtqQueueInfo, 'state'>>(
      'POST',
      'r',
      'vtqQueue/addQueue',
      { userId, queueType },
      isCodeZero,
    );
  }

  /** Null for somebody without a place. */
  myQueueInfo(queueType: VtqQueueType) {
    return this.data<VtqQueueInfo>('POST', 'r', 'vtqQueue/myQueueInfo', { queueType });
  }

  /**
   * A place is given up by queue, user and order number together, while `updateQueueClose` takes
   * the id of the queue entry alone.
   */
  quitQueue(queueType: VtqQueueType, userId: Id, orderNumber: Id) {
    return this.outcome('POST', 'r', 'vtqQueue/quitQueue', { queueType, userId, orderNumber }, isCodeZero);
  }

  getList(queueType: VtqQueueType, orderNumber: Id) {
    return this.rows<VtqExamItem>('POST', 'r', 'vtqExaminationItem/getList', { queueType, orderNumber });
  }

  /** Closes the examination, and makes a record of it. */
  finishExamAnon(queueType: VtqQueueType) {
    const url = 'vtqPhysicalExaminationMain/finishExamAnon';
    // The id in the reply goes by the name under which `getExamRecordDetail` expects it. The
    // interpretation requests send theirs as `examMainId`.
    return this.outcome<{ vtqPhysicalExaminationMainId: Id }>('POST', 'r', url, { queueType }, isCodeZero);
  }

  updateQueueClose(examQueueId: Id) {
    return this.outcome('POST', 'r', 'vtqQueue/updateQueueClose', { examQueueId }, isCodeZero);
  }

  /** What one machine has measured so far. */
  getExamItemDetail(queueType: VtqQueueType, vtqExaminationItemId: Id, orderNumber: Id) {
    const query = { queueType, vtqExaminationItemId, orderNumber };
    // Goes through `list`, so a machine without values yet must come as an empty list and not as a
    // missing one.
    return this.list<VtqItemResult>('vtqPhysicalExaminationMainDetail/getExamItemDetail', query);
  }

  // Examinations and what they mean

  getExamRecordList() {
    return this.list<VtqExamRecord>('vtqPhysicalExaminationMain/getExamRecordList');
  }

  getExamRecordDetail(vtqPhysicalExaminationMainId: Id) {
    const url = 'vtqPhysicalExaminationMain/getExamRecordDetail';
    // The check runs in `tap`, so the record itself goes on unchanged and what `required` returns
    // is dropped. The `?.` lets a null record reach the same check as a record without a list.
    return this.data<VtqExamRecordDetail>('POST', 'r', url, { vtqPhysicalExaminationMainId }).pipe(
      tap((record) => required(record?.list)),
    );
  }

  getHealthRecord() {
    return this.data<VtqInterpretation>('POST', 'r', 'vtqInterpretation/getHealthRecord');
  }

  getHealthMachine(examMainId: Id) {
    return this.data<VtqInterpretation>('POST', 'r', 'vtqInterpretation/getHealthMachine', { examMainId });
  }

  getHealthAssessmentAndMachine(examMainId: Id) {
    const url = 'vtqInterpretation/getHealthAssessmentAndMachine';
    return this.data<VtqInterpretation>('POST', 'r', url, { examMainId });
  }

  /**
   * Takes the id that `saveOrUpdateRecord` answers with, not the id of an examination.
   */
  getHealthOfElder(investigationRecordId: Id) {
    const url = 'vtqInterpretation/getHealthOfElder';
    return this.data<TemplateAssessment & { examinationTime?: string | null }>('POST', 'r', url, {
      investigationRecordId,
    });
  }

  getBody() {
    return this.rows<VtqBodyIndex>('POST', 'r', 'vtqInterpretation/getBody');
  }

  /** An empty list says that all is well; null says nothing at all. */
  getAbnormalIndex(examMainId: Id) {
    // Uses `data` and not `rows`, so that the caller can still tell null from an empty list.
    return this.data<VtqAbnormalIndex[]>('POST', 'r', 'vtqInterpretation/getAbnormalIndex', { examMainId });
  }

  /**
   * Both ids are optional in the type, so the compiler does not notice a call that gives neither.
   */
  examRecommendList(params: { examinationMainId?: Id | null; questionnaireHistoryId?: Id | null }) {
    return this.data<{ physicalExamination?: VtqRecommendation | null }>(
      'GET',
      'b',
      'questionnaire/getQuestionnaireResultByExaminationMainId',
      params,
    );
  }

  // Investigation questionnaires

  getInvestigationTemplateList() {
    return this.rows<InvestigationTemplate>('PUT', 'r', 'investigationTemplate/list');
  }

  /**
   * The questionnaire page catches failures of the latest record and of the record list, but not
   * of this request: without questions it has nothing to show. The id is sent as `templateId`
   * here, and as `investigationTemplateId` in the three requests that follow.
   */
  getListByTemplate(templateId: Id) {
    return this.rowsOrRefusal<InvestigationQuestion>('PUT', 'r', 'investigationQuestion/getListByTemplate', {
      templateId,
    });
  }

  /**
   * Expects the list from `investigationAnswers`. An entry with a `recordDetailId` replaces that
   * stored answer, so dropping the field on the way would lose the link to it.
   */
  saveOrUpdateRecord(detailList: InvestigationAnswer[], investigationTemplateId: Id) {
    const url = 'investigationRecord/saveOrUpdateRecord';
    return this.outcome<{ investigationRecordId: Id }>(
      'POST',
      'r',
      url,
      { detailList, investigationTemplateId },
      isCodeZero,
    );
  }

  /**
   * Sent with PUT although it fetches, like the other questionnaire lookups here; the verb does
   * not tell reading from writing. The record may be null, and so may the whole data.
   */
  getLatestRecord(investigationTemplateId: Id) {
    const url = 'investigationRecord/getLatestRecord';
    return this.data<{ record?: InvestigationRecord | null }>('PUT', 'r', url, { investigationTemplateId });
  }

  /** Newest first. The first page is 0. */
  getRecordList(investigationTemplateId: Id, pageNum: number, pageSize: number) {
    // The questionnaire page asks for page 0 with 10 entries, so it shows the ten newest records
    // at most.
    const query = { investigationTemplateId, pageNum, pageSize };
    return this.rows<InvestigationRecordSummary>('PUT', 'r', 'investigationRecord/getRecordList', query);
  }

  /**
   * Takes the `recordId` of an entry from `getRecordList`. The data may be null here; the
   * questionnaire page passes it through `required` itself.
   */
  getRecordDetail(recordId: Id) {
    const url = 'investigationRecord/getRecordDetail';
    return this.data<{ record?: InvestigationRecord | null }>('PUT', 'r', url, { recordId });
  }

  // The health assessment, and the home page

  getQuestionnaireContent(gender?: number) {
    return this.rows<HqSection>('GET', 'b', 'questionnaire/getQuestionnaireContent', { gender });
  }

  /** `content` is JSON: a list of `HqAnswer`. */
  updateQuestionnaireHistory(params: { content: string }) {
    // The caller turns the answers into a string first; a list put here directly would not
    // compile.
    return this.outcome('POST', 'b', 'questionnaire/updateQuestionnaireHistory', params, isCodeZero);
  }

  getLastQuestionnaireHistoryContent() {
    const url = 'questionnaire/getLastQuestionnaireHistoryContent';
    return this.data<{ answerList?: HqAnswer[] | null }>('GET', 'b', url);
  }

  /**
   * The same answers in words, ready to be shown, where the method above gives them as `HqAnswer`
   * entries.
   */
  getLastQuestionnaireHistoryByPlainText() {
    return this.data<{ answerList?: HqResultItem[] | null; vtqPhysicalExaminationMainId?: Id | null }>(
      'GET',
      'b',
      'questionnaire/getLastQuestionnaireHistoryByPlainText',
    );
  }

  homePageList() {
    return this.rows<{ title: string }>('POST', 'r', 'advertisement/homePageList');
  }

  // Known to the servers, and not asked for by any page

  startExamAnon(queueType: VtqQueueType, accessCode: string, orderNumber: Id) {
    // This and the methods after it return the bare reply: no test of its code is passed and its
    // data has no type, so a page that starts to use one has to add both.
    const url = 'vtqPhysicalExaminationMain/startExamAnon';
    return this.reply('POST', 'r', url, { queueType, accessCode, orderNumber });
  }

  getWaitingNumber(queueType: VtqQueueType) {
    return this.reply('POST', 'r', 'vtqQueue/getWaitingNumber', { queueType });
  }

  getInterpretation(vtqPhysicalExaminationMainId: Id) {
    const url = 'vtqPhysicalExaminationMain/getInterpretation';
    return this.reply('POST', 'r', url, { vtqPhysicalExaminationMainId });
  }

  getQuestionnaireResult() {
    return this.reply('GET', 'b', 'questionnaire/getQuestionnaireResult');
  }

  getQuestionnaireContentByExamQueueId(examQueueId: Id) {
    return this.reply('GET', 'b', 'questionnaire/getQuestionnaireContentByExamQueueId', { examQueueId });
  }

  getAppointmentCalendar(hospitalId: Id) {
    return this.reply('POST', 'r', 'vtqPhysicalExaminationNumberPool/getAppointmentCalendar', { hospitalId });
  }

  getHospitalInfo() {
    return this.reply('PUT', 'r', 'orgInfo/getHospitalInfo');
  }

  getHmQuestionnaireContentByCopy(templateId: Id) {
    return this.reply('GET', 'o', 'hmQuestionnaire/getHmQuestionnaireContentByCopy', { templateId });
  }

  /** What was measured: a reply without a list has not come whole, and is no examination without values. */
  private list<T extends Sent<T>>(url: string, params?: object): Observable<T[]> {
    // The cast only tells the compiler what to expect. At run time `{ list: [] }` gives an empty
    // array, while null data or data without a list hands undefined or null to `required`.
    return this.reply('POST', 'r', url, params).pipe(
      map(({ data }) => required((data as { list?: T[] | null } | null | undefined)?.list)),
    );
  }
}
