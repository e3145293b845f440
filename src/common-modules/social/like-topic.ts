import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { coverLatestTap } from '@core/overlays/second-tap';
import { tap } from 'rxjs';
import { type Liked, Likes } from './likes';
import { SocialServer } from './social.server';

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
  const likes = inject(Likes);
  const untilClosedHere = untilClosed();
  return async (topicId, topic) => {
    const like = likes.begin(topicId, topic);
    if (!like) return false;
    // On a fast line, a second tap would take it back.
    coverLatestTap();
    const request = like.likes ? server.goodTopic(topicId) : server.cancelGoodTopic(topicId);
    // Who leaves meanwhile has liked it all the same.
    const sent = request.pipe(tap({ next: () => likes.done(like), error: () => likes.refused(like) }));
    return !!(await untilClosedHere(sent, { failure: like.likes ? '点赞失败' : '取消失败' }));
  };
}
