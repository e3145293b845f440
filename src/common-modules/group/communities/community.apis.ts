import { ServerApis } from '@core/http/server-apis';
import type { Id, Outcome, OutcomeTest, Sent } from '@core/http/server-reply';
import type { PlacedOrder } from '@core/payment/payment';
import type { ArticleItem } from '@shared/articles/article-item';
import type { PageRequest } from '@shared/lists/paged-list';
import type {
  CircleDoctor,
  CircleOverview,
  CreateCircleCharge,
  CreateGroupData,
  ExpertCircle,
  MyCircles,
  QAAssignmentType,
} from './community';
import type {
  ApplicationDecision,
  ApplicationQuery,
  ApplyState,
  ChangeCircleRecord,
  ChangeCircleRequest,
  CircleApplication,
  CircleOrderRequest,
} from './membership';

/** The part of `GroupServer` about communities: finding, joining, leading and moving between them. */
export abstract class CommunityApis extends ServerApis {
  myCircleList() {
    return this.reply<MyCircles>('PUT', 'h', 'expertCircle/myCircleList');
  }

  /** The communities of a doctor. */
  getCircleList(query: PageRequest & { userId?: Id }) {
    return this.reply<{ list?: ExpertCircle[] | null }>('POST', 'g', 'expertCircle/getCircleList', query);
  }

  /** Counts over the doctor's communities. */
  myCircleInfo() {
    return this.circle<{ patientNum: number; replyNum: number; noReplyNum: number }>('myCircleInfo');
  }

  /** For the badge of the tab. */
  circleNoReadNumber() {
    return this.circle<{ hospitalId?: Id; noReadNumber?: number }>('circleNoReadNumber');
  }

  /** Whether the doctor works at the hospital whose patients can be filtered by their indexes. */
  doctorFromPlumoraHospital() {
    return this.circle<{ result: boolean }>('doctorFromPlumoraHospital');
  }

  recommendCircleForQuery(pageNum: number, pageSize: number) {
    return this.circle<Outcome & { list?: ExpertCircle[] | null }>('recommendCircleForQuery', { pageNum, pageSize });
  }

  /** By the name of the community or of its doctor, or by department; "" finds all. */
  queryCircle(query: PageRequest & { keyword: string }) {
    return this.circle<{ expertCircles?: ExpertCircle[] | null }>('queryCircle', query);
  }

  getCircleDetail(expertCircleId: Id) {
    return this.circle<ExpertCircle>('getCircleDetail', { expertCircleId });
  }

  /** The latest of each kind. */
  circleCategoryList(query: { expertCircleId: Id }) {
    return this.circle<CircleOverview>('circleCategoryList', query);
  }

  getCircleDoctorList(query: PageRequest & { circleId: Id }) {
    return this.circle<{ list?: CircleDoctor[]; msg?: string }>('getCircleDoctorList', query);
  }

  /** `circleQAType` "2" are the articles. */
  getCircleQAList(
    query: PageRequest & { expertCircleId: Id; sortName: string; sortOrder: 'asc' | 'desc'; circleQAType: string },
  ) {
    return this.circle<{ questionArticles?: { article: ArticleItem }[] | null }>('getCircleQAList', query);
  }

  getDefaultCreateCircleCharge() {
    return this.circle<CreateCircleCharge>('getDefaultCreateCircleCharge');
  }

  /** Creates a community, or saves its settings when the record names one. Any `data` means saved. */
  expertCircle(community: CreateGroupData) {
    return this.circle<object>('expertCircle', community);
  }

  /** Saves the settings of an inquiry room. */
  updateCircle(room: CreateGroupData) {
    return this.circle<object>('updateCircle', room);
  }

  updateCircleName(community: { expertCircleId: Id; circleName: string }) {
    return this.circle('updateCircleName', community);
  }

  deleteExpertCircle(expertCircleId: Id) {
    return this.circle('deleteExpertCircle', { expertCircleId });
  }

  getQAAssignmentType(eccCircleId: Id) {
    return this.circle<{ qaAssignmentType: QAAssignmentType }>('getQAAssignmentType', { eccCircleId });
  }

  updateQAAssignmentType(eccCircleId: Id, qaAssignmentType: QAAssignmentType) {
    return this.circleOutcome('updateQAAssignmentType', { eccCircleId, qaAssignmentType });
  }

  /** The patient leaves. */
  outCircle(expertCircleId: Id) {
    return this.circle('outCircle', { expertCircleId });
  }

  /** Makes the community's doctor the patient's main one. */
  updateUserMainDoctor(choice: { mainCircleId: Id; mainDoctorId?: Id }) {
    return this.circle('updateUserMainDoctor', choice);
  }

  applyCircleByPatient(application: {
    applyReason: string;
    expertCircleId: Id;
    money?: number | string;
    ownerId: Id;
    state: ApplyState;
  }) {
    return this.circleOutcome('applyCircleByPatient', application);
  }

  applyCircleList(query: ApplicationQuery) {
    return this.circle<CircleApplication[]>('applyCircleList', query);
  }

  applyCircleDetail(applyCircleId: Id) {
    return this.circle<CircleApplication>('applyCircleDetail', { applyCircleId });
  }

  applyCircleByDoctor(decision: ApplicationDecision) {
    return this.circleOutcome('applyCircleByDoctor', decision);
  }

  /** An order for a membership; the application is named where the community has asked for one. */
  createExpertCircleOrderMain(order: CircleOrderRequest & { applyId?: Id }) {
    return this.circleOrder('createExpertCircleOrderMain', order);
  }

  /** An order for another year. */
  createExpandOrderMain(order: CircleOrderRequest) {
    return this.circleOrder('createExpandOrderMain', order);
  }

  /** An order for the difference between the fees of two communities. */
  createChangeCircleOrderMain(order: CircleOrderRequest & { changeCircleRecordId: Id; balance: number }) {
    return this.circleOrder('createChangeCircleOrderMain', order);
  }

  /** The communities into which the doctor may move patients. */
  myChangeCircleList() {
    return this.circle<{ ownerCircleList?: ExpertCircle[] | null }>('myChangeCircleList');
  }

  changeCircle(move: ChangeCircleRequest) {
    return this.circleOutcome('changeCircle', move);
  }

  changeCirclePage(changeCircleRecordId: Id) {
    return this.circle<{ info: ChangeCircleRecord }>('changeCirclePage', { changeCircleRecordId });
  }

  rejectChangeCircle(changeCircleRecordId: Id) {
    return this.circleOutcome('rejectChangeCircle', { changeCircleRecordId });
  }

  /** `subscribe` is 0 for a user who does not follow the app's official account. */
  checkWechatSubscribe() {
    return this.circle<{ subscribe: number }>('checkWechatSubscribe');
  }

  /** Where no other feature knows an operation, the platform has it under the name that it has here. */
  protected circle<T extends Sent<T>>(operation: string, params?: object) {
    return this.reply<T>('POST', 'g', `circle/${operation}`, params);
  }

  /** For operations that tell in `data` whether they have done it: a refusal is a failure like any other. */
  protected circleOutcome(operation: string, params: object, test?: OutcomeTest) {
    return this.outcome('POST', 'g', `circle/${operation}`, params, test);
  }

  private circleOrder(operation: string, order: object) {
    return this.data<PlacedOrder>('POST', 'g', `circle/${operation}`, order);
  }
}
