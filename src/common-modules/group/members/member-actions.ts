/*
 * Builds the list of actions for several members, leaving out those that do not suit the kind of
 * community or the client.
 */
import downloadOutline from '@icons/download-outline.svg';
import notificationsOutline from '@icons/notifications-outline.svg';
import peopleOutline from '@icons/people-outline.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import type { MemberMenuItem } from './member';

/** What can be done with several members at once. */
export function memberActions(isInquiryRoom: boolean, isClientOrg: boolean): MemberMenuItem[] {
  // An action that does not apply becomes `false` in its place.
  const actions: (MemberMenuItem | false)[] = [
    !isInquiryRoom && { id: 1, title: '转群', type: 'changeGroup', icon: swapHorizontal, hue: 'hue-teal' },
    !isClientOrg && {
      id: 2,
      title: '导出健康档案',
      type: 'exportHealthRecord',
      icon: downloadOutline,
      hue: 'hue-blue',
    },
    !isClientOrg && { id: 3, title: '关注交流圈', type: 'followSocialGroup', icon: peopleOutline, hue: 'hue-green' },
    { id: 4, title: '提醒患者', type: 'remind', icon: notificationsOutline, hue: 'hue-amber' },
  ];
  // Drops the `false` places while the ids stay fixed: with both arguments true, only the reminder
  // is left, still with id 4.
  return actions.filter((item) => !!item);
}
