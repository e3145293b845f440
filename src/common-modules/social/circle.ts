import type { Id } from '@core/http/server-reply';

/** A circle as a post names it. */
export interface CircleName {
  id: Id;
  name: string;
}

/** A circle ("交流圈") in a list. */
export interface SocialCircleRow {
  circleId: Id;
  circleName: string;
  circleImgUrl?: string;
  /** Of those who follow it. */
  userNum?: number;
  /** The viewer follows it. */
  followFlag?: boolean;
}

/** A circle by itself, which has other names for its fields. */
export interface SocialCircleInfo {
  id: Id;
  name: string;
  imgUrl?: string;
  userNum?: number;
  /** 1: the viewer follows it. */
  concerns?: number;
  /** The picture of a shared link. */
  userFaceurl?: string;
}

/** A kind of circles, by which they are found. */
export interface CircleTag {
  id: Id;
  name: string;
}
