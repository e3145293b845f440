/*
 * Supplies a page with batches of popular circles and one handler for the taps on them. A tap
 * brings the next batch, opens a circle or follows it, and only a follow that succeeds calls back
 * to the page.
 */
import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { type Batches, batches } from './batches';
import type { SocialCircleRow } from './circle';
import type { PopularCircleTap } from './components/popular-social.component';
import { followCircle } from './follow';
import { SocialServer } from './social.server';

/**
 * The popular circles of a page, which loads again once the user follows one of them:
 *
 *     readonly popular = popularCircles(() => this.refresh());
 *
 *     <popular-social-component [items]="popular.circles.items" (childEvent)="popular.tapped($event)" />
 */
export function popularCircles(followed: () => unknown, place?: 'middle'): PopularCircles {
  // `inject` needs Angular's injection context, so `popularCircles` has to be called from a field
  // or a constructor, not from an event handler.
  const appNavCtrl = inject(AppNavController);
  const server = inject(SocialServer);
  const follow = followCircle({ followed: '关注成功，正在为您获取该圈的信息', place });
  const circles = batches((page) => server.popularCircleList(page));

  const tapped = async ({ handleName, params }: PopularCircleTap) => {
    // Any tap that is neither of the two named ones counts as a wish to follow; a new kind of tap
    // needs its own branch before that.
    if (handleName === 'SocialSelected') await circles.next();
    else if (handleName === 'ItemSelected') {
      await appNavCtrl.push('social/social-info', { socialCircleId: params.circleId });
    } else if (await follow(params.circleId, true)) followed();
  };
  return { circles, tapped };
}

/**
 * The page shows `circles` and passes taps to `tapped`, which does not depend on `this` and can be
 * handed on freely.
 */
interface PopularCircles {
  readonly circles: Batches<SocialCircleRow>;
  readonly tapped: (tap: PopularCircleTap) => Promise<void>;
}
