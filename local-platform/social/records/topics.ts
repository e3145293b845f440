import type { Id } from '../../../src/core/http/server-reply';
import { findOrRefuse } from '../../framework/operation';
import { type World, worldPart } from '../../framework/world';
import { crowdIds } from '../../people/people';
import { sampleTopics } from './sample-topics';

/** A post. Everything stands here as it was typed. */
export interface Topic {
  id: number;
  /** Missing where the platform itself has written it. */
  userId?: number;
  topicType: number;
  title: string;
  content: string;
  images: string[];
  circleIds: number[];
  time: Date;
  readNum: number;
  likedBy: Set<number>;
  collectedBy: Set<number>;
}

/** An answer to a post (`parentId` 0), or to what was said below one of them. */
export interface Reply {
  id: number;
  topicId: number;
  parentId: number;
  /** What was answered: the one at the top (`parentId`), or another one below it. */
  answeredId?: number;
  userId: number;
  /** Whom an answer to an answer is meant for. */
  toUserId?: number;
  content: string;
  time: Date;
  isRead: boolean;
}

const before = (minutes: number) => new Date(Date.now() - minutes * 60_000);

const sampleId = (index: number) => 7000 + sampleTopics.length - index;

/** Newest first. */
export const topics = worldPart((): Topic[] =>
  sampleTopics.map(({ hoursAgo, pictures = [], likes = 0, author, type = 0, collectedBy = [], ...topic }, index) => ({
    id: sampleId(index),
    userId: author,
    topicType: type,
    title: topic.title,
    content: topic.content,
    images: pictures.map((name) => `/api/i/social/${name}.svg`),
    circleIds: topic.circles,
    time: before(hoursAgo * 60),
    readNum: likes * 9 + 17 + index,
    likedBy: new Set(crowdIds(likes)),
    collectedBy: new Set(collectedBy),
  })),
);

/** Oldest first. */
export const replies = worldPart((): Reply[] => {
  const made: Reply[] = [];
  sampleTopics.forEach(({ replies: lines = [], hoursAgo }, index) => {
    const topicId = sampleId(index);
    lines.forEach(([userId, content, ...answers], place) => {
      const add = (reply: Pick<Reply, 'userId' | 'content' | 'parentId' | 'answeredId' | 'toUserId'>) => {
        const id = 8000 + made.length;
        // All of them between the post and now.
        const time = before((hoursAgo * 60 * (lines.length - place)) / (lines.length + 1) - made.length / 60);
        made.push({ ...reply, id, topicId, time, isRead: hoursAgo > 48 });
        return id;
      };
      const parentId = add({ userId, content, parentId: 0 });
      for (const [answererId, answer, toUserId] of answers) {
        const answeredId = toUserId ? made.filter((other) => other.userId === toUserId).at(-1)!.id : parentId;
        add({ userId: answererId, content: answer, parentId, answeredId, toUserId: toUserId ?? userId });
      }
    });
  });
  return made;
});

export const topicOf = (world: World, id: Id): Topic => findOrRefuse(topics(world), { id }, '该帖子已删除');
