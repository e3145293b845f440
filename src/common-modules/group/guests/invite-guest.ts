import { inject } from '@angular/core';
import { WechatShare } from '@core/device/wechat-share';
import { webAppLink } from '@core/environment/web-app-link';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { ExpertCircle } from '../communities/community';
import { InviteRoleTypeComponent } from './components/invite-role-type/invite-role-type.component';
import type { GuestRole } from './guest';

/** What an invitation tells of the community. */
export type InvitingCircle = Pick<ExpertCircle, 'expertCircleId' | 'name' | 'userName' | 'userFaceurl'>;

/**
 * Invites a doctor through WeChat to be a guest of a community, once the user has picked the guest's role:
 *
 *     private readonly inviteGuest = inviteGuest();
 *
 *     <ion-button (click)="inviteGuest(circle)">邀请嘉宾</ion-button>
 */
export function inviteGuest(): (circle: InvitingCircle) => Promise<void> {
  const modalUtils = inject(ModalUtils);
  const share = shareGuestInvitation();

  return async (circle) => {
    const role = await modalUtils.openDialog<GuestRole>(InviteRoleTypeComponent, { isInvite: true });
    if (role) await share(circle, role);
  };
}

/** The same for a role that has been picked already. */
export function shareGuestInvitation(): (circle: InvitingCircle, role: GuestRole) => Promise<void> {
  const wechatShare = inject(WechatShare);

  return ({ expertCircleId, name, userName, userFaceurl }, { id: roleId, roleName }) =>
    wechatShare.shareAndTell({
      title: `${userName} 邀请您成为${name}社区的嘉宾${roleName}`,
      desc: '邀请消息',
      imgUrl: userFaceurl || '',
      link: webAppLink('guest-invite-information', { expertCircleId, roleId, roleName }),
    });
}
