import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { CircleName } from './circle';
import { openPerson } from './open-person';
import { SocialUser } from './social-user';
import { type SocialTopic, TopicType } from './topic';

/** What was tapped on a post's card. */
export type TopicTap =
  | { handleName: 'ItemSelected'; params: SocialTopic }
  /** The author. */
  | { handleName: 'Info'; params: Pick<SocialTopic, 'userId' | 'topicType'> }
  | { handleName: 'Circle'; params: CircleName };

/**
 * Opens what was tapped on the cards of a list of posts:
 *
 *     readonly open = topicTaps();
 *
 *     <group-item-component [items]="topics.rows" (childEvent)="open($event)" />
 *
 * A page that does something else with one of the taps says so: `topicTaps({ Circle: (circle) => … })`.
 */
export function topicTaps(own: TapHandlers = {}): (tap: TopicTap) => void {
  const appNavCtrl = inject(AppNavController);
  const open = openPerson();
  const user = inject(SocialUser);
  const handlers: Required<TapHandlers> = {
    ItemSelected: (item) => appNavCtrl.push('social/social-post-info', { item }),
    Info: ({ userId, topicType }) =>
      (user.is(userId) || Number(topicType) !== TopicType.WithoutProfile) && open(userId),
    Circle: ({ id }) => appNavCtrl.push('social/social-info', { socialCircleId: id }),
    ...own,
  };
  return ({ handleName, params }) => void handlers[handleName](params as never);
}

/** The same on a person's own page, where all posts are by that person. */
export const topicTapsOfPerson = () => topicTaps({ Info: () => undefined });

type TapHandlers = { [Tap in TopicTap as Tap['handleName']]?: (params: Tap['params']) => unknown };
