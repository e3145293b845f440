import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';

/** How a picker of the doctor search was closed. */
export enum PickerResult {
  Default = 0,
  Confirm = 1,
  /** The filter is to be cleared. */
  Refuse = 2,
}

/** As whom somebody reads an inquiry. */
export enum InquiryPageType {
  Review = 1,
  /** The patient who has asked. */
  Edit = 2,
}

/** A doctor whom patients can ask by text and pictures. */
export interface InquiryDoctor {
  userId: Id;
  faceUrl?: string;
  name: string;
  department?: string;
  position?: string;
  hospital?: string;
  /** As they are shown. */
  goodCommentRate?: number | string;
  consultRate?: number | string;
  consultNum?: number;
  introduce?: string;
  /** Yuan; 0 and nothing are free. */
  consultationFee?: number;
}

export interface InquiryDoctorDetail extends InquiryDoctor {
  /** For so many hours after a question, so many further ones are free. */
  askAgainTime?: number;
  askAgainNumber?: number;
  /** The doctor's inquiry room. */
  consultationCircleId: Id;
  /** The viewer follows the doctor. */
  followFlag?: boolean;
}

export interface DoctorPage {
  doctorInfo?: InquiryDoctorDetail | null;
  circleList?: { circleId: Id; expertCircleName: string; expertCircleFaceUrl?: string }[] | null;
  /** The viewer's question to this doctor that can be rated. */
  questionId?: Id | null;
}

/** What the doctor search is narrowed by; a filter that is not set stays out of the request. */
export interface DoctorFilter {
  keyword: string;
  areaId?: Id;
  departmentId?: Id;
  positionId?: Id;
  sortId?: Id;
}

/** A title, a sort order, a department of the quick list. */
export interface FilterItem {
  id: Id;
  name: string;
}

export interface DepartmentNode extends FilterItem {
  /** Empty at the top. */
  parentId?: Id | null;
}

/** What a patient says about a doctor. Nobody is named. */
export interface DoctorComment {
  faceUrl?: string;
  /** 1 to 5. */
  starNum: number;
  /** As it is shown. */
  time: string;
  content: string;
}

export interface CommentForm {
  content: string;
  questionId: Id;
  starNum: number;
}

/** An inquiry among those that a doctor has had. */
export interface DoctorConsultation {
  /** Of the conversation. */
  id: Id;
  question: string;
  time: string;
  /** 1: pinned. */
  top?: number;
}

/** An inquiry among the patient's own. */
export interface PatientConsultation {
  conversationId: Id;
  /** The doctor's. */
  faceUrl?: string;
  name: string;
  content: string;
  time: string;
}

export interface FollowedDoctor {
  doctorUserId: Id;
  doctorFaceUrl?: string;
  doctorName: string;
  department?: string;
  position?: string;
  hospital?: string;
}

/** Somebody for whom the patient may ask. */
export interface RelationAccount {
  userId: Id;
  name: string;
  gender?: string;
  age?: number;
}

export interface RelationAccountForm {
  name: string;
  /** "1" male, "2" female. */
  gender: string;
  idCode: string;
  phone: string;
  relationValue: string;
}

/** On what terms a patient may ask in an inquiry room. */
export interface AskFreeCondition {
  /** Free follow-up questions that are left. */
  freeAgainQuestions?: number;
  /** Yuan. */
  extraFeePerQuestion?: number;
}

export interface InquiryOrder {
  expertCircleId: Id;
  /** Yuan. */
  money: number;
  /** Symptoms, course and purpose, joined by "*#*". */
  questionContent: string;
  orderFrom: 'app';
  /** Addresses, joined by ",". */
  questionImages?: string;
}

export type OfDoctor = PageRequest & { userId: Id };
