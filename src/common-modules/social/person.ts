import type { Id } from '@core/http/server-reply';
import type { PatientTag } from '@common-modules/group/tags/tag';

/** Somebody's page in the circles. */
export interface SocialUserDetail {
  userId: Id;
  username?: string;
  userFaceUrl?: string;
  /** A `UserRoleType`. */
  userRoleType?: string;
  /** An `AuthenticationState`. */
  doctorAuthentication?: number;
  /** The viewer follows the person. */
  followFlag?: boolean;
  /** The viewer's tags for a patient. */
  tagList?: PatientTag[] | null;
  position?: string;
  department?: string;
  hospital?: string;
  /** Only with the viewer's own page. */
  countFollow?: number;
  countFollower?: number;
  countCollection?: number;
}

export interface PopularDoctor {
  userId: Id;
  userName: string;
  userFaceUrl?: string;
  department?: string;
  position?: string;
  hospital?: string;
}

/** Somebody whom the user follows, or who follows the user. */
export interface FollowUserItem {
  userId: Id;
  userName: string;
  userFaceUrl?: string;
  position?: string;
  hospital?: string;
  /** The user follows the person. */
  isFriendFlag?: boolean;
}

/** Somebody whom the user follows. */
export interface FriendItem {
  friendId: Id;
  friendName: string;
  friendFaceUrl?: string;
}

/** Somebody whom a search has found. */
export interface FoundUser {
  userId: Id;
  userName: string;
  userFaceUrl?: string;
  userRoleType?: string;
  hospital?: string;
  followFlag?: boolean;
}

/** Somebody who follows a circle. */
export interface SocialCircleUser {
  userId: Id;
  name: string;
  faceUrl?: string;
  followFlag?: boolean;
  tagList?: PatientTag[] | null;
}

/** A patient of a circle, for those who look after it. */
export interface CirclePatient {
  userId: Id;
  username: string;
  userFaceUrl?: string;
  tagList?: PatientTag[] | null;
}

/** A patient's tags in one line. */
export const tagLine = (tags: readonly PatientTag[] | null | undefined): string =>
  (tags ?? []).map(({ tagName }) => `#${tagName}#,`).join('');

/** What is done with several patients of a circle at once. */
export enum PatientOperation {
  Remove = 1,
  /** Into an expert community. */
  Invite = 2,
}
