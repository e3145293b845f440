import type { Id } from '@core/http/server-reply';
import type { CircleType } from '@shared/conversation/conversation';
import type { TagChoice } from '../tags/tag';

/** What a doctor is in a community. */
export enum CircleIdentity {
  Owner = 1,
  Guest = 2,
}

/** How a community hands its patients' questions to the guest doctors. */
export enum QAAssignmentType {
  ByKeywords = 1,
  Everyone = 2,
}

/** In lists of communities a count may come as the text "null": there is none. */
type Count = number | 'null' | null;

/** Nothing where the server has sent none. */
export function countOf(count: Count | undefined): number | undefined {
  const number = Number(count ?? NaN);
  return Number.isNaN(number) ? undefined : number;
}

export interface CustomizedInfo {
  title: string;
  description: string;
}

/** An expert community ("智慧社区") as the signed-in user sees it. Lists leave out most of what the detail has. */
export interface ExpertCircle {
  expertCircleId: Id;
  name: string;
  faceUrl: string;
  /** Markup, like `workExperience` and `experience`. */
  introduce?: string;
  customizedInfos?: CustomizedInfo[];
  circleType?: CircleType | number;

  /** The owner. */
  userId: Id;
  userName: string;
  userFaceurl?: string;
  departmentName?: string;
  positionValue?: string;
  hospitalName?: string;
  workExperience?: string;
  /** Stands above the explanation of the fees. */
  experience?: string;

  /** Yuan, 0 for a free community. */
  feePerYear?: number | string;
  /** The end of a time without a yearly fee. */
  yearFreeEndTime?: string;
  freeQuestionNumber?: number;
  /** Yuan for each further question; in an inquiry room for every question. */
  extraFeePerQuestion?: number;
  /** Free follow-ups after each question, and the hours in which they are free. */
  askAgainNumber?: number;
  askAgainTime?: number;

  currentPatientNumber?: number;
  /** In an inquiry room, the patients who may ask at the same time. */
  maxPatientNumber?: Count;
  /** For the owner: what waits to be handled, and how many patients wait to be let in. */
  unfinishedTaskNumber?: Count;
  applyNumber?: Count;
  joinSwitch?: number;
  /** 1: the owner decides who joins. */
  joinCheckFlag?: number;

  /** The viewer's application to join: nothing or 0 without one. */
  applyState?: number;
  appyId?: Id;
  /** The viewer is or was a member. */
  isJoin?: boolean;
  expiredFlag?: boolean;
  willExpiredFlag?: boolean;
  expiredTime?: string;
  /** Unread by the viewer. */
  patientNoRead?: number;
  /** The viewer has made this community's doctor the main one. */
  isMainCircle?: boolean;
  mainDoctorId?: Id;
  /** The viewing doctor is a guest here. */
  isExpertJoin?: boolean;
  identity?: CircleIdentity;

  /** The tags by which the owner filters the members. The communities' home hands them on to the next record. */
  tagArray?: TagChoice[];
}

/** The owner decides who joins. */
export function needsReview({ joinCheckFlag }: ExpertCircle): boolean {
  return Number(joinCheckFlag) === 1;
}

/** The signed-in user's communities. */
export interface MyCircles {
  ownerCircleList?: ExpertCircle[] | null;
  /** Where the user is a guest doctor. */
  expertCircleList?: ExpertCircle[] | null;
  userCircleList?: ExpertCircle[] | null;
}

export interface CircleDoctor {
  userId: Id;
  name: string;
  faceUrl: string;
  department?: string;
  position?: string;
  hospital?: string;
}

/** The latest of each kind in a community, for its doctors. Without one, the part is missing or an empty record. */
export interface CircleOverview {
  question?: {
    conversationId?: Id;
    unfinishedQuestionNumber?: number;
    patientFaceUrl?: string;
    patientName?: string;
    memoName?: string;
    /** 0: not handled yet. */
    questionState?: number;
    /** Markup. */
    questionContent?: string;
  };
  article?: { articleId?: Id; title?: string; content?: string; createTime?: string; readNumber?: number };
  treament?: object;
}

/** The settings of a community, as its form keeps and sends them. */
export interface CreateGroupData {
  /** Missing for a new community. */
  expertCircleId?: Id;
  circleFaceUrl?: string;
  circleName: string;
  introduce: string;
  feePerYear?: number | string | null;
  freeQuestionNumber?: number | null;
  extraFeePerQuestion?: number | null;
  askAgainNumber?: number | null;
  askAgainTime?: number | null;
  maxPatientNumber?: Count;
  joinSwitch?: number;
  joinCheckFlag: boolean;
  column?: CustomizedInfo[];
  /** `column` as the server takes it. */
  jsonArrStr?: string;
}

/** Yuan: the yearly fee that the platform suggests, and the one that the doctor usually asks. */
export interface CreateCircleCharge {
  defaultCreateCircleCharge: number | string;
  doctorCreateCircleCharge: number | string;
}
