import type { Id } from '@core/http/server-reply';

/** Where a patient's application to join stands. */
export enum ApplyState {
  Pending = 1,
  /** The doctor has agreed, and the patient has not paid yet. */
  Agreed = 2,
  Passed = 3,
  Refused = 4,
}

/** A patient's application to join a community. */
export interface CircleApplication {
  id: Id;
  circleId: Id;
  circleName?: string;
  /** The community's doctor, who decides. */
  doctorId?: Id;
  /** The applicant: `name` where it is set, else `patientName`. */
  name?: string;
  patientName?: string;
  patientFaceUrl?: string;
  applyTime?: number | string;
  applyReason?: string;
  state?: ApplyState;
}

export interface ApplicationQuery {
  circleId: Id;
  keyword: string;
  roleType: string;
  /** The community's doctor. */
  userId?: Id;
  state: ApplyState;
  pageNum: number;
  pageSize: number;
}

/** The doctor's answer to one application, or to every one on the screen. */
export type ApplicationDecision =
  { id: Id; expertCircleId: Id; applyReason?: string; state: ApplyState } | { ids: Id[]; batchState: ApplyState };

/** Where a patient's move stands. What is neither waiting nor agreed is closed. */
export enum ChangeCircleState {
  NotAnswered = 0,
  Agreed = 1,
}

/** A patient's move from one community to another, which the patient has to accept. */
export interface ChangeCircleRecord {
  /** What the patient is told. */
  msg: string;
  beforeCircleName?: string;
  beforeCircleFaceUrl: string;
  /** Yuan a year. */
  beforeCircleMoney?: number | string;
  afterCircleId?: Id;
  afterCircleName?: string;
  afterCircleFaceUrl: string;
  afterCircleMoney?: number | string;
  /** Yuan that the patient pays for the move. */
  diffMoney?: number | string;
  changeCircleState?: ChangeCircleState | number;
}

/** Members of one community, or of several. */
export type ChangeCircleRequest =
  | { toCircleId: Id; fromCircleId: Id; patientUserIds: string }
  | { toCircleId: Id; array: { userId: Id; expertCircleId?: Id }[] };

/** An order for a membership, its renewal or a move. */
export interface CircleOrderRequest {
  expertCircleId: Id;
  /** Yuan. */
  money: number | string;
  orderFrom: 'app';
}
