import type { Id } from '@core/http/server-reply';

export enum LetterType {
  Text = 1,
  /** A tap opens its circle. */
  Circle = 2,
}

export interface PersonalLetter {
  id: Id;
  sender: Id;
  senderUrl?: string;
  content: string;
  createTime?: string;
  letterType?: LetterType;
  circleId?: Id | null;
}

/** The letters between the user and one other person. */
export interface LetterGroup {
  friendId: Id;
  friendName: string;
  friendUrl?: string;
  /** The friend's role, a `UserRoleType`. */
  userType?: string;
  /** Of the latest letter. */
  content: string;
  createTime?: string;
  unReadNum?: number;
}
