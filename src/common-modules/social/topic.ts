import type { Id } from '@core/http/server-reply';
import type { CircleName } from './circle';

/** What a post is. Its author chooses among the first three. */
export enum TopicType {
  Post = 0,
  Article = 1,
  Notice = 2,
  /** Speaks for nobody whose profile could be opened. */
  WithoutProfile = 4,
}

/** What stands behind the title. */
export const typeNames: Record<string, string> = { [TopicType.Article]: '[文章]', [TopicType.Notice]: '[公告]' };

/** A post ("帖子") in a list. */
export interface SocialTopic {
  socialTopicId: Id;
  /** The author. */
  userId: Id;
  userName?: string;
  userFaceUrl?: string;
  /** A `UserRoleType`. */
  roleType?: string;
  /** As it is to be shown. */
  time?: string;
  title: string;
  /** Comes as number or as text. */
  topicType?: TopicType | string;
  /** Markup. */
  content?: string;
  imgUrlList?: string[] | null;
  /** The circles that it was written into. */
  circleNameList?: CircleName[] | null;
  /** The viewer likes it. */
  goodByCurrent?: boolean;
  goodNum?: number;
  replyNum?: number;
  readNum?: number;
}

/** A post of `mySocialTopicList`, which sends the pictures' addresses joined by ",". */
export type OwnTopic = Omit<SocialTopic, 'imgUrlList'> & { imgUrl?: string | null };

/** A post by itself, which has other names for some of its fields. */
export interface SocialTopicDetail {
  /** The author. */
  createBy: Id;
  userName?: string;
  faceUrl?: string;
  createTime?: string;
  title: string;
  topicType?: TopicType | string;
  /** Markup. */
  content?: string;
  imgUrlList?: string[] | null;
  circleNameList?: CircleName[] | null;
}

/** A post with how the viewer stands to it. */
export interface TopicContent {
  socialTopicDetail?: SocialTopicDetail | null;
  /** The viewer has written it. */
  topicBySelfFlag?: boolean;
  collectFlag?: boolean;
  goodByCurrent?: boolean;
  goodNum?: number;
  replyNum?: number;
  readNum?: number;
}

/** An answer to a post, or to another answer. */
export interface TopicReply {
  id: Id;
  /** 0: it answers the post itself. */
  parentId: Id;
  content: string;
  createUserName?: string;
  createUserFaceUrl?: string;
  createTime?: string;
  /** Whom an answer to an answer is meant for. */
  toUserId?: Id | null;
  toUserName?: string | null;
}

/** An answer to the post, with the first answers that it has got itself. */
export interface TopicReplyGroup {
  topicReplyDetail?: TopicReply[] | null;
  /** Of all answers that belong to it. */
  count?: number;
}

/** An answer in the message centre: one that the user has written, or one to something of the user's. */
export interface ReplyNews {
  topicId: Id;
  content: string;
  createDate?: string;
  /** What was answered: a post, or else a comment. */
  replyTopicFlag?: boolean;
  toContent?: string;
  toUserName?: string;
  circleList?: CircleName[] | null;
  createUserId?: Id;
  createUserName?: string;
  createUserFaceUrl?: string;
  createUserRoleType?: string;
  /** "1" once the user has read it. */
  isRead?: string;
}

export interface NewTopic {
  circleIds: string[];
  title: string;
  content: string;
  topicType: TopicType;
  /** Addresses joined by ",". */
  imgUrl: string;
}
