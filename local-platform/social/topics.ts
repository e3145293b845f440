/*
 * Answers the requests about posts: the lists, a post's own page, writing and deleting, likes and
 * collections. The paged lists share one path: filter or sort the world's `topics`, cut out a
 * page, and build rows with rowFor for that page alone. Since `topics` is kept newest first, with
 * new posts put in front, a filtered list needs no sort of its own. Likes and collections are sets
 * of user ids on the post itself. Text is stored as typed and becomes markup only on the way out.
 */
import { type OwnTopic, type SocialTopic, TopicType, type TopicContent } from '../../src/common-modules/social/topic';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { escapeMarkup } from '../../src/shared/text/markup';
import { daysAgo, timeText } from '../framework/days';
import { type Call, Refusal, operation, pageOf } from '../framework/operation';
import { accountOf } from '../people/accounts';
import { circlesFollowedBy, socialCircles } from './records/circles';
import { type Topic, replies, topicOf, topics } from './records/topics';
import { answer } from './social-operation';

/** What was typed, with its lines and blanks, as the markup that the app shows. */
const asMarkup = (typed: string) =>
  typed
    .split(/\r?\n/)
    .map((line) => `<div>${escapeMarkup(line).replace(/ {2}/g, ' &nbsp;') || '<br>'}</div>`)
    .join('');

/** How long ago, then the day. */
function agoText(time: Date): string {
  const minutes = Math.floor((Date.now() - time.getTime()) / 60_000);
  const [day, clock] = timeText(time).split(' ');
  // The first matching case wins, so the day matters only from an hour on. At 00:30 a post from
  // 23:50 reads 40分钟前, and one from 23:00 reads 昨天 23:00. Anything older than yesterday shows its
  // day without the first five characters.
  if (minutes < 1) return '刚刚';
  if (minutes < 60) return `${minutes}分钟前`;
  if (day === daysAgo(0)) return `今天 ${clock.slice(0, 5)}`;
  if (day === daysAgo(1)) return `昨天 ${clock.slice(0, 5)}`;
  return day.slice(5);
}

/**
 * The names come in the order of the circles' own list, not of `circleIds`, and an id without a
 * circle is left out.
 */
export const circleNames = ({ world }: Call, { circleIds }: Topic) =>
  socialCircles(world)
    .filter(({ circleId }) => circleIds.includes(circleId))
    .map(({ circleId: id, circleName: name }) => ({ id, name }));

/**
 * A post without a `userId` has no account to look up, so it gets the id 0 and a fixed name.
 */
const authorOf = ({ world }: Call, { userId }: Topic) =>
  userId ? accountOf(world, userId) : { userId: 0, name: '交流圈小助手', faceUrl: '', roleType: undefined };

/** What a post has come to, and what the viewer has done with it. */
const standing = ({ world, account }: Call, { id, likedBy, readNum }: Topic) => ({
  goodByCurrent: likedBy.has(account.userId),
  goodNum: likedBy.size,
  replyNum: replies(world).filter(({ topicId }) => topicId === id).length,
  readNum,
});

const rowFor =
  (call: Call) =>
  (topic: Topic): SocialTopic => {
    const { userId, name, faceUrl, roleType } = authorOf(call, topic);
    return {
      socialTopicId: topic.id,
      userId,
      userName: name,
      userFaceUrl: faceUrl,
      roleType,
      time: agoText(topic.time),
      title: topic.title,
      topicType: topic.topicType,
      content: asMarkup(topic.content),
      imgUrlList: topic.images,
      circleNameList: circleNames(call, topic),
      ...standing(call, topic),
    };
  };

/**
 * Sorts a copy, because sorting in place would break the newest-first order that the other lists
 * rely on. Posts with equal likes stay newest first.
 */
const byLikes = (list: Topic[]) => [...list].sort((a, b) => b.likedBy.size - a.likedBy.size);

/**
 * Refuses before anything is removed. A post without a `userId` belongs to nobody, so nobody can
 * delete it here.
 */
const ownTopic = ({ world, account }: Call, id: Id) => {
  const topic = topicOf(world, id);
  if (topic.userId !== account.userId) throw new Refusal('只能删除自己的帖子');
  return topic;
};

export const topicOperations = [
  answer('socialTopicList', 'PUT', 't', 'socialTopic/list', (page, call) => {
    const followed = circlesFollowedBy(call.world, call.account.userId).map(({ circleId }) => circleId);
    // One shared circle is enough; a viewer who follows none gets an empty feed.
    const feed = topics(call.world).filter(({ circleIds }) => circleIds.some((id) => followed.includes(id)));
    return pageOf(feed, page).map(rowFor(call));
  }),

  answer('popularList', 'PUT', 't', 'socialTopic/', (page, call) =>
    pageOf(byLikes(topics(call.world)), page).map(rowFor(call)),
  ),

  answer('listByCircle', 'PUT', 't', 'socialTopic/', ({ socialCircleId, ...page }, call) => {
    const ofCircle = topics(call.world).filter(({ circleIds }) => circleIds.includes(Number(socialCircleId)));
    return pageOf(ofCircle, page).map(rowFor(call));
  }),

  answer('topic_listByKeyword', 'PUT', 't', 'socialTopic/listByKeyword', ({ keyword, ...page }, call) => {
    // The line break keeps a one-line keyword from matching across the end of the title and the
    // start of the content.
    const found = topics(call.world).filter(({ title, content }) => `${title}\n${content}`.includes(keyword));
    return pageOf(found, page).map(rowFor(call));
  }),

  answer('myList', 'PUT', 't', 'socialTopic/', ({ userId = 0, ...page }, call) => {
    const author = Number(userId || call.account.userId);
    return pageOf(
      topics(call.world).filter((topic) => topic.userId === author),
      page,
    ).map(rowFor(call));
  }),

  operation<object, { socialTopicList: OwnTopic[] }>('POST', 't', 'socialTopic/mySocialTopicList', (_params, call) => ({
    socialTopicList: topics(call.world)
      .filter(({ userId }) => userId === call.account.userId)
      .map(rowFor(call))
      .map(({ imgUrlList, ...topic }) => ({ ...topic, imgUrl: imgUrlList?.join() })),
  })),

  operation<{ topicId: Id }, TopicContent>('PUT', 't', 'socialTopic/findTopicContentDetail', ({ topicId }, call) => {
    const topic = topicOf(call.world, topicId);
    // Counted before standing reads it, so the reply includes this very view; opening a post again
    // counts again.
    topic.readNum++;
    const { userId, name, faceUrl } = authorOf(call, topic);
    return {
      ...standing(call, topic),
      topicBySelfFlag: userId === call.account.userId,
      collectFlag: topic.collectedBy.has(call.account.userId),
      socialTopicDetail: {
        createBy: userId,
        userName: name,
        faceUrl,
        createTime: timeText(topic.time),
        title: topic.title,
        topicType: topic.topicType,
        content: asMarkup(topic.content),
        imgUrlList: topic.images,
        circleNameList: circleNames(call, topic),
      },
    };
  }),

  answer('createSocialTopic', 'POST', 't', 'socialTopic/', ({ circleIds, imgUrl, ...typed }, { world, account }) => {
    const { userId, roleType } = account;
    const followed = circlesFollowedBy(world, userId).map(({ circleId }) => circleId);
    // Circles that the author does not follow are dropped without a word: of 3 and 5, with only 5
    // followed, 5 remains. The post is refused only when none is left.
    const chosen = circleIds.map(Number).filter((id) => followed.includes(id));
    if (!chosen.length) throw new Refusal('您没有关注所选的交流圈');
    if (!typed.title || !typed.content) throw new Refusal('请填写标题和内容');
    // Goes in front to keep the list newest first. Empty pieces between the commas of `imgUrl` are
    // not kept as pictures.
    topics(world).unshift({
      id: world.newId(),
      userId,
      title: typed.title,
      content: typed.content,
      // Only doctors write articles and notices.
      topicType: roleType === UserRoleType.Doctor ? typed.topicType : TopicType.Post,
      images: imgUrl.split(',').filter(Boolean),
      circleIds: chosen,
      time: new Date(),
      readNum: 0,
      likedBy: new Set(),
      collectedBy: new Set(),
    });
    return { success: true };
  }),

  operation<{ socialTopicId: Id }>('POST', 't', 'socialTopic/delSocialTopic', ({ socialTopicId }, call) => {
    const all = topics(call.world);
    // The shared list itself is changed. indexOf compares by identity, so ownTopic must hand back
    // the list's own object: a copy would give -1, and splice would take out the last post.
    all.splice(all.indexOf(ownTopic(call, socialTopicId)), 1);
    return { success: true, msg: '删除成功' };
  }),

  operation<{ socialTopicId: Id }>('POST', 't', 'socialTopic/goodTopic', ({ socialTopicId }, { world, account }) => {
    // A set holds a user once, so liking twice still counts as one.
    topicOf(world, socialTopicId).likedBy.add(account.userId);
  }),

  operation<{ socialTopicId: Id }>(
    'POST',
    't',
    'socialTopic/cancelGoodTopic',
    ({ socialTopicId }, { world, account }) => {
      topicOf(world, socialTopicId).likedBy.delete(account.userId);
    },
  ),

  answer('topicCollectionList', 'PUT', 't', 'topicCollection/list', (page, call) => {
    const collected = topics(call.world).filter(({ collectedBy }) => collectedBy.has(call.account.userId));
    return pageOf(collected, page).map(rowFor(call));
  }),

  operation<{ topicId: Id }>('POST', 't', 'topicCollection/add', ({ topicId }, { world, account }) => {
    topicOf(world, topicId).collectedBy.add(account.userId);
    return { success: true };
  }),

  operation<{ topicId: Id }>('POST', 't', 'topicCollection/del', ({ topicId }, { world, account }) => {
    topicOf(world, topicId).collectedBy.delete(account.userId);
    return { success: true };
  }),
];
