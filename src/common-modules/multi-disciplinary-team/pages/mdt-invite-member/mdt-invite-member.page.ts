/*
 * Offers two ways into the same team: the search for a doctor inside the app, and a link shared
 * through WeChat. Both carry the team's id and the inviteType from the params, so the role offered
 * is the same whichever way is taken.
 */
import { Component, inject } from '@angular/core';
import { WechatShare } from '@core/device/wechat-share';
import { webAppLink } from '@core/environment/web-app-link';
import { isCode } from '@core/http/codes';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import wechat from '@theme/icons/wechat.svg';
import { MdtRoleType } from '../../mdt-codes';

/** Two ways to invite a doctor into a team, as a member or as its secretary. */
@Component({
  selector: 'mdt-invite-member-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-invite-member.page.html',
})
export class MdtInviteMemberPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly wechatShare = inject(WechatShare);
  readonly wechat = wechat;

  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/mdt-invite-member'>()!;
  private readonly groupInfo = this.params.groupInfo;
  /**
   * A missing type counts as 0, the code of an ordinary member.
   */
  private readonly inviteType = this.params.inviteType || 0;

  searchDoctor(): void {
    const { groupInfo, inviteType } = this;
    void this.appNavCtrl.push('multi-disciplinary-team/mdt-search-member', { mdtGroupId: groupInfo.id, inviteType });
  }

  shareLink(): Promise<void> {
    const { inviteType } = this;
    const { id: groupId, name = '', leaderName = '', imgUrl } = this.groupInfo;
    // Type 0 gives the invitation to join as a member; any other type words it as one to become
    // the secretary.
    const title = isCode(inviteType, MdtRoleType.Member)
      ? `${leaderName}医生 邀请您加入${name}多学科会诊工作组`
      : `${leaderName}医生 邀请您成为${name}多学科会诊工作组秘书`;
    // The link carries the id as groupId, whereas the search calls it mdtGroupId. The picture's
    // address gets a suffix, so 'a.png' becomes 'a.png_100x100.jpg'; a team without a picture
    // sends an empty address, not a bare suffix.
    return this.wechatShare.shareAndTell({
      title,
      desc: '这是一个全新的多学科会诊工作组模式',
      imgUrl: imgUrl ? `${imgUrl}_100x100.jpg` : '',
      link: webAppLink('join-group', { groupId, inviteType }),
    });
  }
}
