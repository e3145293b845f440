import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { tap } from 'rxjs';
import { SocialServer } from './social.server';
import type { SocialTopic } from './topic';

/** What a post says of its likes, wherever it stands. */
export type Liked = Pick<SocialTopic, 'goodByCurrent' | 'goodNum'>;

/**
 * Likes a post, or takes the like back. It shows at once, and goes again where the server has not done it:
 *
 *     private readonly likeTopic = likeTopic();
 *
 *     if (await this.likeTopic(post.socialTopicId, post)) …
 *
 * Says whether it is done. Further taps on the same post wait for that.
 */
export function likeTopic(): (topicId: Id, topic: Liked) => Promise<boolean> {
  const server = inject(SocialServer);
  const untilClosedHere = untilClosed();
  const underWay = new WeakSet<Liked>();

  return async (topicId, topic) => {
    if (underWay.has(topic)) return false;
    underWay.add(topic);
    const likes = !topic.goodByCurrent;
    mark(topic, likes);
    const request = likes ? server.goodTopic(topicId) : server.cancelGoodTopic(topicId);
    // Who leaves meanwhile has liked it all the same.
    const sent = request.pipe(tap({ error: () => mark(topic, !likes) }));
    const done = await untilClosedHere(sent, { failure: likes ? '点赞失败' : '取消失败' });
    underWay.delete(topic);
    return !!done;
  };
}

function mark(topic: Liked, likes: boolean): void {
  topic.goodByCurrent = likes;
  topic.goodNum = Math.max(0, (topic.goodNum ?? 0) + (likes ? 1 : -1));
}
