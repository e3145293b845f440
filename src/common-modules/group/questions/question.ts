import type { Id } from '@core/http/server-reply';
import type { UserRoleType } from '@core/login/user-detail-info';

/** As whom somebody reads questions. "anonymous" sees what everybody may see. */
export type ViewerRole = `${UserRoleType}` | 'anonymous';

/** A row of a question list. Its codes may come as text. */
export interface QuestionSummary {
  conversationId: Id;
  questionContent: string;
  patientFaceUrl?: string;
  patientName?: string;
  /** The doctor's name for the patient. */
  memoName?: string;
  createTime: number | string;
  memberExpiredFlag?: boolean;
  /** The viewer's part in the community: 1 owner, 2 guest doctor. */
  identity?: number | string;
  /** 1: closed. */
  questionState?: number | string;
  /** 0: handed to a doctor, 1: waits for the owner. */
  assignedState?: number | string;
}

export interface QuestionQuery {
  circleId?: Id;
  pageType: string;
  /** "0" not answered yet, "1" answered. */
  state: string;
  pageNum: number;
  pageSize: number;
}

/** On what terms a patient may ask in a community. */
export interface AskFreeCondition {
  expertCircleId: Id;
  /** How long follow-ups are still free. Nothing, "" and 0 mean not at all; the text "0" counts as set. */
  askFreeTime?: number | string | null;
  freeNewQuestions?: number | string;
  freeAgainQuestions?: number | string;
  /** Yuan: what the next question costs. Missing, or 0, where only the community's own price is told. */
  money?: number | string | null;
  /** Yuan: what the community asks for a question that is not free. */
  extraFeePerQuestion?: number | string | null;
}

export interface QuestionOrder {
  expertCircleId: Id;
  /** Yuan. */
  money: number | string;
  /** As typed. */
  questionContent: string;
  orderFrom: 'app';
  /** Addresses, joined by ",". */
  questionImages?: string;
  /** The pictures belong into the patient's health record, too. */
  remark?: 'ocr';
}
