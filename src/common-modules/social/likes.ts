import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userChanges } from '@core/login/session';
import { type Observable, defer, tap } from 'rxjs';
import type { SocialTopic } from './topic';

/** What a post says of its likes, wherever it stands. */
export type Liked = Pick<SocialTopic, 'goodByCurrent' | 'goodNum'>;

/** A like that the user has given, or taken back. */
interface Like {
  likes: boolean;
  /** The turn in which the server has answered. */
  doneIn: number;
  shownIn: Liked[];
}

/**
 * The user's latest likes. They show at once, also in posts that were asked for before the server knew of them: a list that
 * loads again while the user taps would otherwise bring back what was there before.
 */
@Injectable({ providedIn: 'root' })
export class Likes {
  private readonly latest = new Map<string, Like>();
  private turn = 0;

  constructor() {
    userChanges().subscribe(() => this.latest.clear());
  }

  /** Nothing while the like before is still on its way. */
  begin(topicId: Id, post: Liked): Like | undefined {
    if (this.latest.get(String(topicId))?.doneIn === Infinity) return undefined;
    const like = { likes: !post.goodByCurrent, doneIn: Infinity, shownIn: [post] };
    this.latest.set(String(topicId), like);
    mark(post, like.likes);
    return like;
  }

  done(like: Like): void {
    like.doneIn = ++this.turn;
  }

  refused(like: Like): void {
    for (const post of like.shownIn) mark(post, !like.likes);
    like.doneIn = 0;
  }

  /** Posts as the server sends them, with the likes that it may not have known of when it was asked. */
  keptIn<T>(answer: Observable<T>, postsOf: (answer: T) => (readonly [Id, Liked])[]): Observable<T> {
    return defer(() => {
      const asked = this.turn;
      return answer.pipe(
        tap((posts) => {
          for (const [id, post] of postsOf(posts)) {
            const like = this.latest.get(String(id));
            if (!like || like.doneIn <= asked) continue;
            if (!!post.goodByCurrent !== like.likes) mark(post, like.likes);
            like.shownIn.push(post);
          }
        }),
      );
    });
  }
}

function mark(post: Liked, likes: boolean): void {
  post.goodByCurrent = likes;
  post.goodNum = Math.max(0, (post.goodNum ?? 0) + (likes ? 1 : -1));
}
