import type { Id } from '@core/http/server-reply';
import type { MenuEntry } from '@shared/dialogs/member-menu.component';
import type { PatientTag, TagChoice } from '../tags/tag';

/** What a patient lets doctors do with the health record. */
export enum HealthPublic {
  Open = 1,
  Closed = 2,
}

/** A member of a community, as its doctors see them. */
export interface CircleMember {
  userId: Id;
  patientName: string;
  /** The doctor's name for the patient. */
  memoName?: string;
  faceUrl?: string;
  tagList?: PatientTag[];
  healthPublic?: HealthPublic;
  /** A move to another community waits for the patient's answer. */
  changeCircleFlag?: boolean;
  /** Of the membership. */
  createTimeStamp?: number;
  endTimeStamp?: number;
  endTime?: string;
  /** Joined without paying, so the doctor may remove them. */
  joinByFree?: boolean;
  /** 2: a guest doctor. */
  identity?: number;
  expertCircleId?: Id;
  /** Where members of several communities stand together: a patient of two of them stands there twice. */
  circleName?: string;
  circleType?: number;
  /** The choice on the screen. */
  checked?: boolean;
}

/** Doctors cannot look into the patient's health record. */
export const hasClosedRecord = ({ healthPublic }: CircleMember) => Number(healthPublic) === HealthPublic.Closed;

/** As the pages and the server take several. A patient of two communities stands in a list twice, and is named once. */
export const idsOf = (members: readonly CircleMember[]): string =>
  [...new Set(members.map(({ userId }) => userId))].join();

export interface MemberCounts {
  countUser: number;
  countMaleUser: number;
  countFemaleUser: number;
}

/** What a doctor does with many patients at once. */
export type MemberAction = 'changeGroup' | 'followSocialGroup' | 'remind' | 'exportHealthRecord';

/** An entry of the menu that acts on members. */
export interface MemberMenuItem<Action extends string = MemberAction> extends MenuEntry {
  /** What the page does. */
  type: Action;
  id: number;
}

/** What a member list tells its page: which of the page's handlers is to run, and for whom. */
export interface MemberEvent {
  handleName: 'questionInfo' | 'consultation' | 'changeGroup' | 'delete' | 'editMemoName' | 'checkOnChange';
  item: CircleMember | Event;
}

/** How the value of an index is compared. */
export enum IndexRule {
  Fixed = '1',
  Greater = '2',
  Less = '3',
  Between = '4',
}

export interface IndexCondition {
  indexId: Id;
  type: IndexRule;
  charSequence?: string;
  beginValue?: string;
  endValue?: string;
}

/** An index by which patients can be filtered. */
export interface IndexValueRange {
  indexId: Id;
  indexName: string;
  indexUnit?: string;
  beginValue?: number | string;
  endValue?: number | string;
  /** The values that the index can take, where they are fixed. */
  charSequence?: string[];
}

export interface PatientQuery {
  pageNum: number;
  pageSize: number;
  queryName?: string;
  /** "" without any. */
  queryParam: '' | IndexCondition[];
  tagArray?: TagChoice[];
}

/** A patient whom a search has found. */
export interface FoundMember extends CircleMember {
  circleList?: { circleId?: Id; circleName: string }[];
}

export interface PatientDetail {
  name: string;
  age?: number;
  gendor?: string;
  faceUrl?: string;
  healthPublic?: HealthPublic;
  circleList?: { circleId: Id; circleName: string; circleFaceUrl?: string; createTime?: string; endTime?: string }[];
}

/** A circle of friends among patients ("交流圈"). */
export interface SocialCircle {
  circleId: Id;
  circleName: string;
  circleFaceUrl?: string;
  userNum?: number;
}

/** A length by which a membership can be extended. */
export interface ExpandTime {
  key: Id;
  value: string;
}
