import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, Refusal, type ServerReply } from '@core/http/server-reply';
import type { PlacedOrder } from '@core/payment/payment';
import type { Area } from '@shared/areas/area';
import type { Conversation } from '@shared/conversation/conversation';
import type { PageRequest } from '@shared/lists/paged-list';
import { type Observable, map } from 'rxjs';
import type {
  AskFreeCondition,
  CommentForm,
  DepartmentNode,
  DoctorComment,
  DoctorConsultation,
  DoctorFilter,
  DoctorPage,
  FilterItem,
  FollowedDoctor,
  InquiryDoctor,
  InquiryOrder,
  OfDoctor,
  PatientConsultation,
  RelationAccount,
  RelationAccountForm,
} from './inquiry';

/** Doctors, and what patients ask them by text and pictures. */
@Injectable({ providedIn: 'root' })
export class ConsultationServer extends ServerApis {
  consultationSearch(filter: DoctorFilter & PageRequest) {
    return this.requiredRows<InquiryDoctor>('POST', 'g', 'consultation/search', filter);
  }

  /** The departments that are offered for a quick choice. */
  departmentList(page: PageRequest) {
    return this.rows<FilterItem>('POST', 'g', 'department/departmentList', page);
  }

  /** All departments in one list. */
  departmentTree(): Observable<DepartmentNode[]> {
    return this.data<{ tree?: DepartmentNode[] | null }>('POST', 'g', 'department/departmentTree').pipe(
      map((data) => data?.tree ?? []),
    );
  }

  getArea() {
    return this.rows<Area>('GET', 'e', 'area');
  }

  positionList() {
    return this.rows<FilterItem>('POST', 'g', 'department/positionList');
  }

  sortParamList() {
    return this.rows<FilterItem>('POST', 'g', 'consultation/sortParamList');
  }

  doctorPage(userId: Id) {
    return this.data<DoctorPage>('POST', 'g', 'consultation/doctorPage', { userId });
  }

  commentList(query: OfDoctor) {
    return this.requiredRows<DoctorComment>('POST', 'g', 'consultation/commentList', query);
  }

  /** The inquiries of a doctor that everybody may read. */
  doctorConsultationList(query: OfDoctor) {
    return this.requiredRows<DoctorConsultation>('POST', 'g', 'consultation/doctorConsultationList', query);
  }

  followList(page: PageRequest) {
    return this.requiredRows<FollowedDoctor>('POST', 'h', 'consultationFollowDoctor/followList', page);
  }

  followDoctor(doctorUserId: Id) {
    return this.coded('consultationFollowDoctor/followDoctor', { doctorUserId });
  }

  delFollow(doctorUserId: Id) {
    return this.coded('consultationFollowDoctor/delFollow', { doctorUserId });
  }

  comment(form: CommentForm) {
    return this.coded('consultation/comment', form);
  }

  /** The viewer's own inquiries: 1 answered, 0 not answered. */
  consultationList(query: PageRequest & { state: number }) {
    return this.requiredRows<PatientConsultation>('POST', 'h', 'consultation/list', query);
  }

  /** A page of an inquiry, newest first. */
  qaDetailFromList(query: PageRequest & { conversationId: Id }) {
    return this.data<Conversation>('POST', 'h', 'conversation/qaDetailFromList', query);
  }

  getAskFreeCondition(circleId: Id) {
    return this.data<AskFreeCondition>('POST', 'h', 'conversation/askFreeCondition', { circleId });
  }

  /** The order stands beside the reply's `data`. */
  createQuestionOrderMain(order: InquiryOrder): Observable<ServerReply<PlacedOrder> & PlacedOrder> {
    return this.reply('PUT', 'h', 'orderMain/createQuestionOrderMain', order);
  }

  getRelationAccount() {
    return this.rows<RelationAccount>('POST', 'g', 'consultation/getRelationAccount');
  }

  addRelationAccount(form: RelationAccountForm) {
    return this.reply('POST', 'g', 'consultation/addRelationAccount', form);
  }

  /** What somebody can be to the patient. */
  getRelationList() {
    return this.rows<{ relationValue?: string | null }>('POST', 'g', 'userRelation/getRelationList');
  }

  /** Only the `code` beside `data` tells whether the server has done it. Any but 200 is a failure with the reply's `msg`. */
  private coded(path: string, params: object): Observable<ServerReply> {
    return this.reply('POST', 'h', path, params).pipe(
      map((reply: ServerReply & { code?: number | string }) => {
        if (Number(reply.code) !== 200) throw new Refusal({ msg: reply.msg });
        return reply;
      }),
    );
  }
}
