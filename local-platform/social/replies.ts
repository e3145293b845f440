/*
 * Answers the requests about replies to posts: reading them below a post, sending one, and listing
 * those a user has written or received. Each operation picks its records from the shared `replies`
 * of the world, and seenBy or newsOf turns them into what the app shows. Sending adds to the same
 * list, so later reads find the new reply. Replies are two levels deep: `parentId` names the one
 * at the top, `answeredId` the very one that was answered.
 */
import type { ReplyNews, TopicReply, TopicReplyGroup } from '../../src/common-modules/social/topic';
import type { Id } from '../../src/core/http/server-reply';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { timeText } from '../framework/days';
import { type Call, Refusal, findOrRefuse, operation, pageOf } from '../framework/operation';
import { accountOf } from '../people/accounts';
import { type Reply, replies, topicOf, topics } from './records/topics';
import { answer } from './social-operation';
import { circleNames } from './topics';

/** So many answers to an answer stand below it on the post's own page. */
const SHOWN = 3;

const seenBy =
  ({ world }: Call) =>
  ({ id, parentId, userId, toUserId, content, time }: Reply): TopicReply => {
    const { name, faceUrl } = accountOf(world, userId);
    return {
      id,
      parentId,
      content,
      createUserName: name,
      createUserFaceUrl: faceUrl,
      createTime: timeText(time),
      toUserId,
      toUserName: toUserId ? accountOf(world, toUserId).name : undefined,
    };
  };

/** With what it answers. */
function newsOf(call: Call, reply: Reply): ReplyNews {
  const { world } = call;
  const topic = topicOf(world, reply.topicId);
  // A reply to the post itself has no `answeredId`, so nothing is found: the news then quotes the
  // post's title and names its author.
  const answered = replies(world).find(({ id }) => id === reply.answeredId);
  const toUserId = reply.toUserId ?? topic.userId;
  const { name, faceUrl, roleType } = accountOf(world, reply.userId);
  return {
    topicId: reply.topicId,
    content: reply.content,
    createDate: timeText(reply.time),
    replyTopicFlag: !answered,
    toContent: answered?.content ?? topic.title,
    toUserName: toUserId ? accountOf(world, toUserId).name : '交流圈小助手',
    circleList: circleNames(call, topic),
    createUserId: reply.userId,
    createUserName: name,
    createUserFaceUrl: faceUrl,
    createUserRoleType: roleType,
    isRead: reply.isRead ? '1' : '0',
  };
}

/** Those to posts that are still there, the newest first. */
const newest = ({ world }: Call) => {
  // Deleting a post leaves its replies in the records, and newsOf would refuse on such a reply, so
  // they are dropped here.
  const there = new Set(topics(world).map(({ id }) => id));
  return replies(world)
    .filter(({ topicId }) => there.has(topicId))
    .sort((a, b) => b.time.getTime() - a.time.getTime());
};

export const replyOperations = [
  operation<PageRequest & { topicId: Id }, { topicReply: TopicReplyGroup[] }>(
    'PUT',
    't',
    'socialTopic/findTopicReplyDetail',
    ({ topicId, ...page }, call) => {
      const { id } = topicOf(call.world, topicId);
      const ofTopic = replies(call.world).filter((reply) => reply.topicId === id);
      const groups = ofTopic
        .filter(({ parentId }) => !parentId)
        .map((first): TopicReplyGroup => {
          // The count covers every answer, not just the shown ones: with 5 answers the group holds
          // 4 entries, the first reply included, and a count of 5.
          const answers = ofTopic.filter(({ parentId }) => parentId === first.id);
          const shown = [first, ...answers.slice(0, SHOWN)];
          return { topicReplyDetail: shown.map(seenBy(call)), count: answers.length };
        });
      return { topicReply: pageOf(groups, page) };
    },
  ),

  answer('groupReplyList', 'PUT', 't', 'socialTopicReply/', ({ replyId, ...page }, call) => {
    const first = findOrRefuse(replies(call.world), { id: replyId }, '该回复已删除');
    const group = [first, ...replies(call.world).filter(({ parentId }) => parentId === first.id)];
    return pageOf(group, page).map(seenBy(call));
  }),

  answer('sendReply', 'PUT', 't', 'socialTopicReply/reply', ({ content, replyId, socialTopicId }, call) => {
    const { world, account } = call;
    const { id: topicId } = topicOf(world, socialTopicId);
    if (!content.trim()) throw new Refusal('内容不能为空');
    // No `replyId`, or 0, means that the post itself is answered; otherwise the reply has to
    // belong to this very post.
    const answered = Number(replyId)
      ? findOrRefuse(replies(world), { id: replyId, topicId }, '该回复已删除')
      : undefined;
    // An answer to 8001, which stands below 8000, gets `parentId` 8000 and `answeredId` 8001, so
    // nothing goes deeper than the second level.
    replies(world).push({
      id: world.newId(),
      topicId,
      parentId: answered?.parentId || answered?.id || 0,
      answeredId: answered?.id,
      userId: account.userId,
      toUserId: answered?.userId,
      content,
      time: new Date(),
      isRead: false,
    });
  }),

  answer('commentList', 'PUT', 't', 'socialTopicReply/', (page, call) => {
    const own = newest(call).filter(({ userId }) => userId === call.account.userId);
    return pageOf(own, page).map((reply) => newsOf(call, reply));
  }),

  /** Whoever has seen them once has read them. */
  answer('replyList', 'PUT', 't', 'socialTopicReply/', (page, call) => {
    const { userId: own } = call.account;
    const toUser = newest(call).filter(
      ({ userId, toUserId, topicId }) => userId !== own && (toUserId ?? topicOf(call.world, topicId).userId) === own,
    );
    const shown = pageOf(toUser, page);
    const news = shown.map((reply) => newsOf(call, reply));
    // This comes after the news is built, so that a reply still shows as unread the first time;
    // replies on other pages stay unread.
    for (const reply of shown) reply.isRead = true;
    return news;
  }),
];
