import type { Id } from '@core/http/server-reply';

export enum FeedbackState {
  Untreated = 1,
  Treated = 2,
}

export interface FeedbackType {
  title: string;
}

/** What a user writes to customer service. */
export interface FeedbackForm {
  /** A phone number or one of a messenger; may be empty. */
  contact: string;
  feedbackContent: string;
  /** The pictures' addresses, joined by ",". */
  picUrl: string;
  /** The title of the chosen type. */
  type: string;
  state: FeedbackState;
  userId: Id;
  userName: string;
}

export interface FeedbackRecord {
  id: Id;
  type: string;
  updateTime: string;
  feedbackContent: string;
  state: FeedbackState | number;
}

export interface FeedbackDetail {
  type: string;
  feedbackContent: string;
  picUrl_?: string[] | null;
  updateTime: string;
  /** Missing until customer service has answered. */
  reply?: string | null;
}
