import { Injectable, inject } from '@angular/core';
import type { TagChoice } from '@common-modules/group/tags/tag';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type OutcomeTest, Refusal, type ServerReply } from '@core/http/server-reply';
import type { UserRoleType } from '@core/login/user-detail-info';
import type { PageRequest } from '@shared/lists/paged-list';
import { type Observable, map, tap } from 'rxjs';
import type { CircleTag, SocialCircleInfo, SocialCircleRow } from './circle';
import type { LetterGroup, PersonalLetter } from './letter';
import { Likes } from './likes';
import type {
  CirclePatient,
  FollowUserItem,
  FoundUser,
  FriendItem,
  PopularDoctor,
  SocialCircleUser,
  SocialUserDetail,
} from './person';
import type { NewTopic, OwnTopic, ReplyNews, SocialTopic, TopicContent, TopicReply, TopicReplyGroup } from './topic';

type Search = PageRequest & { keyword: string };

/** Which patients of a circle are asked for. */
export interface PatientFilter extends PageRequest {
  socialCircleId: Id;
  keyword: string;
  tagArray?: TagChoice[];
}

/** Operations that say nothing of what they have done, unless they have not done it. */
const unlessRefused: OutcomeTest = ({ success }) => success !== false;

/** Operations that say in the envelope alone whether they have done what was asked. */
function confirmed<T>(reply: ServerReply<T>): Partial<T> {
  if (reply.msg !== '请求成功') throw new Refusal(reply);
  return reply.data ?? {};
}

/** The answer to the post stands above those to itself, whichever is the newest. */
const depth = ({ parentId }: TopicReply) => (Number(parentId) ? 1 : 0);

/** The circles ("交流圈"), in which doctors, assistants and patients write to one another. */
@Injectable({ providedIn: 'root' })
export class SocialServer extends ServerApis {
  private readonly likes = inject(Likes);

  // ---- Circles ----

  /** Those that the user follows. */
  myCircle(query: PageRequest & { keyword?: string }) {
    return this.rows<SocialCircleRow>('PUT', 't', 'socialCircle/myCircle', query);
  }

  /** The same, all at once. */
  mySocialCircleList() {
    return this.rows<SocialCircleRow>('PUT', 't', 'socialCircleUser/mySocialCircleList');
  }

  listByKeyword(query: Search & { tagIds: Id[] }) {
    return this.rows<SocialCircleRow>('PUT', 't', 'socialCircle/listByKeyword', query);
  }

  querySocialCircle(queryName: string) {
    return this.rows<SocialCircleRow>('PUT', 't', 'socialCircle/querySocialCircle', { queryName });
  }

  popularCircleList(page: PageRequest) {
    return this.data<Batch<SocialCircleRow>>('PUT', 't', 'socialCircle/popularCircleList', page);
  }

  popularDoctorList(page: PageRequest) {
    return this.data<Batch<PopularDoctor>>('PUT', 't', 'socialCircle/popularDoctorList', page);
  }

  socialDetail(socialCircleId: Id) {
    return this.data<{ circleInfo?: SocialCircleInfo }>('PUT', 't', 'socialCircle/socialDetail', {
      socialCircleId,
    }).pipe(map((data) => data?.circleInfo ?? null));
  }

  addSocialCircle(circleId: Id) {
    const circleIds = [String(circleId)];
    return this.outcomeOrMsg('POST', 't', 'socialCircleUser/addSocialCircle', { circleIds }, unlessRefused);
  }

  cancelSocialCircle(circleId: Id) {
    const circleIds = [String(circleId)];
    return this.outcomeOrMsg('POST', 't', 'socialCircleUser/cancelSocialCircle', { circleIds }, unlessRefused);
  }

  /** Tells a friend of the circle. */
  sendInviteJPush(invitation: { circleId: Id; invitedUser: Id }) {
    return this.reply('PUT', 't', 'socialCircle/sendInviteJPush', invitation).pipe(map(confirmed));
  }

  /** Applies for a new circle. */
  editCircle(socialCircle: { name: string; imgUrl: string }, tagIds: Id[]) {
    return this.outcomeOrMsg(
      'POST',
      't',
      'socialCircle/editCircle',
      { app: true, socialCircle, tagIds },
      unlessRefused,
    );
  }

  tagDict() {
    return this.rows<CircleTag>('PUT', 't', 'socialTag/tagDict');
  }

  // ---- Those who follow a circle ----

  socialCircleUserList(query: Search & { circleId: Id; roleType: 'doctor' | 'patient' }) {
    return this.data<SocialCircleUser[]>('PUT', 't', 'socialCircleUser/socialCircleUserList', query);
  }

  patientList(query: PatientFilter) {
    return this.data<PatientCounts & { list?: CirclePatient[] | null }>('PUT', 't', 'me/patientList', query);
  }

  /** Takes a patient out of a circle. */
  outSocialCircle(patients: { socialCircleId: Id; userIds: Id }) {
    return this.outcome('POST', 't', 'socialCircleUser/outSocialCircle', patients);
  }

  /** The same for the patients that a doctor has ticked, which is confirmed in the envelope. */
  outSocialCirclePatients(patients: { socialCircleId: Id; userIds: string }) {
    return this.reply('POST', 't', 'socialCircleUser/outSocialCircle', patients).pipe(map(confirmed));
  }

  /**
   * Invites patients of a circle, by their ids joined by ",", into an expert community. Gives what the server says of it,
   * which may be that some of them could not be invited.
   */
  inviteEccCircle(invitation: { expertCircleId: Id; socialCircleId: Id; userIds: string }): Observable<string> {
    return this.reply<{ msg?: string }>('POST', 't', 'me/inviteEccCircle', invitation).pipe(
      map(({ msg, data }) => (msg === '请求成功' ? data?.msg : msg) || '邀请成功'),
    );
  }

  /** Whether the patient lets the doctors of the circles read the health record. */
  healthAuthentication(patientUserId: Id) {
    return this.data<{ authentication?: boolean }>('POST', 't', 'me/healthAuthentication', { patientUserId }).pipe(
      map((data) => !!data?.authentication),
    );
  }

  // ---- Posts ----

  /** Of the circles that the user follows. */
  socialTopicList(page: PageRequest) {
    return this.topics('socialTopic/list', page);
  }

  popularList(page: PageRequest) {
    return this.topics('socialTopic/popularList', page);
  }

  listByCircle(query: PageRequest & { socialCircleId: Id }) {
    return this.topics('socialTopic/listByCircle', query);
  }

  topic_listByKeyword(query: Search) {
    return this.topics('socialTopic/listByKeyword', query);
  }

  /** Somebody's posts, or without a `userId` the user's own. */
  myList(query: PageRequest & { userId?: Id }) {
    return this.topics('socialTopic/myList', query);
  }

  /** All posts of the user. The server has had two names for the list. */
  mySocialTopicList() {
    return this.data<Partial<Record<'socialTopicList' | 'SocialTopicList', OwnTopic[] | null>>>(
      'POST',
      't',
      'socialTopic/mySocialTopicList',
      {},
    ).pipe(
      map((data) => data?.SocialTopicList ?? data?.socialTopicList ?? []),
      map((topics) =>
        topics.map(({ imgUrl, ...topic }): SocialTopic => ({ ...topic, imgUrlList: imgUrl ? imgUrl.split(',') : [] })),
      ),
    );
  }

  findTopicContentDetail(topicId: Id) {
    const content = this.data<TopicContent>('PUT', 't', 'socialTopic/findTopicContentDetail', { topicId });
    return this.likes.keptIn(content, (topic) => (topic ? [[topicId, topic]] : []));
  }

  createSocialTopic(topic: NewTopic) {
    return this.outcome('POST', 't', 'socialTopic/createSocialTopic', topic);
  }

  delSocialTopic(socialTopicId: Id) {
    return this.reply<{ msg?: string }>('POST', 't', 'socialTopic/delSocialTopic', { socialTopicId }).pipe(
      map(confirmed),
    );
  }

  goodTopic(socialTopicId: Id) {
    return this.reply('POST', 't', 'socialTopic/goodTopic', { socialTopicId }).pipe(map(confirmed));
  }

  cancelGoodTopic(socialTopicId: Id) {
    return this.reply('POST', 't', 'socialTopic/cancelGoodTopic', { socialTopicId }).pipe(map(confirmed));
  }

  topicCollectionList(page: PageRequest) {
    return this.topics('topicCollection/list', page);
  }

  addTopicCollection(topicId: Id) {
    return this.outcome('POST', 't', 'topicCollection/add', { topicId });
  }

  delTopicCollection(topicId: Id) {
    return this.outcome('POST', 't', 'topicCollection/del', { topicId });
  }

  private topics(url: string, query: PageRequest) {
    const topics = this.rows<SocialTopic>('PUT', 't', url, query);
    return this.likes.keptIn(topics, (rows) => rows.map((topic) => [topic.socialTopicId, topic]));
  }

  // ---- Answers to posts ----

  findTopicReplyDetail(query: PageRequest & { topicId: Id }) {
    return this.data<{ topicReply?: TopicReplyGroup[] | null }>(
      'PUT',
      't',
      'socialTopic/findTopicReplyDetail',
      query,
    ).pipe(
      map((data) => data?.topicReply ?? []),
      tap((groups) => {
        for (const { topicReplyDetail } of groups) topicReplyDetail?.sort((one, other) => depth(one) - depth(other));
      }),
    );
  }

  /** An answer with all that belong to it. */
  groupReplyList(query: PageRequest & { replyId: Id }) {
    return this.rows<TopicReply>('PUT', 't', 'socialTopicReply/groupReplyList', query);
  }

  /** Answers the post, or with a `replyId` other than 0 an answer. */
  sendReply(answer: { content: string; replyId: Id; socialTopicId: Id }) {
    return this.reply('PUT', 't', 'socialTopicReply/reply', answer).pipe(map(confirmed));
  }

  /** Those that the user has written. */
  commentList(page: PageRequest) {
    return this.rows<ReplyNews>('PUT', 't', 'socialTopicReply/commentList', page);
  }

  /** Those to posts and answers of the user. */
  replyList(page: PageRequest) {
    return this.rows<ReplyNews>('PUT', 't', 'socialTopicReply/replyList', page);
  }

  // ---- People ----

  /** Who the user is in the circles. */
  getUserRoleType() {
    return this.data<{ role?: UserRoleType; userId?: Id }>('PUT', 't', 'me/getUserRoleType');
  }

  /** Somebody's page, or without a `userId` the user's own. */
  baseInfo(userId?: Id) {
    return this.data<{ detail?: SocialUserDetail }>(
      'PUT',
      't',
      'me/baseInfo',
      userId === undefined ? undefined : { userId },
    ).pipe(map((data) => data?.detail ?? null));
  }

  user_listByKeyword(query: Search) {
    return this.rows<FoundUser>('PUT', 't', 'socialCircleUser/listByKeyword', query);
  }

  /** The server calls those whom one follows friends. */
  addFriend(userId: Id) {
    return this.outcome('PUT', 't', 'socialFriendRelation/addFriend', { userId });
  }

  cancelFriend(userId: Id) {
    return this.outcome('PUT', 't', 'socialFriendRelation/cancelFriend', { userId });
  }

  myFriendList(page: PageRequest) {
    return this.data<{ friendList?: FriendItem[] | null }>('PUT', 't', 'socialFriendRelation/myFriendList', page).pipe(
      map((data) => data?.friendList ?? []),
    );
  }

  followDoctorList(page: PageRequest) {
    return this.rows<FollowUserItem>('PUT', 't', 'me/followDoctorList', page);
  }

  followPatientList(page: PageRequest) {
    return this.rows<FollowUserItem>('PUT', 't', 'me/followPatientList', page);
  }

  followerDoctorList(page: PageRequest) {
    return this.rows<FollowUserItem>('PUT', 't', 'me/followerDoctorList', page);
  }

  followerPatientList(page: PageRequest) {
    return this.rows<FollowUserItem>('PUT', 't', 'me/followerPatientList', page);
  }

  // ---- Private letters ----

  groupPersonalLetter(page: PageRequest) {
    return this.data<{ groupList?: LetterGroup[] | null }>('PUT', 't', 'personalLetter/groupPersonalLetter', page).pipe(
      map((data) => data?.groupList ?? []),
    );
  }

  /** Those between the user and one other person, the oldest first. */
  list(friendUserId: Id) {
    return this.rows<PersonalLetter>('PUT', 't', 'personalLetter/list', { friendUserId });
  }

  create(letter: { receiver: Id; content: string }) {
    return this.outcomeOrMsg('POST', 't', 'personalLetter/create', letter, unlessRefused);
  }
}

/** A few rows at a time: "换一批" goes through the pages. */
export interface Batch<T> {
  list?: T[] | null;
  pages?: number;
}

export interface PatientCounts {
  countUser?: number;
  countMaleUser?: number;
  countFemaleUser?: number;
}
