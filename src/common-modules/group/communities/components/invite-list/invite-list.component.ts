import personAdd from '@icons/person-add.svg';
import planet from '@icons/planet.svg';
import qrCode from '@icons/qr-code.svg';
import { Component, Input, inject } from '@angular/core';
import { WechatShare } from '@core/device/wechat-share';
import { webAppLink } from '@core/environment/web-app-link';
import type { Id } from '@core/http/server-reply';
import { appInvitation } from '@core/login/app-invitation';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { PopoverController } from '@core/overlays/popover-controller';
import { StateService } from '@core/state/state.service';
import type { WechatScene } from '@phone-bridge/phone-bridge';
import { AppSharedModule } from '@shared/app-shared.module';
import wechat from '@theme/icons/wechat.svg';
import type { ExpertCircle } from '../../community';

/** What a community is shared as. */
export enum InviteLink {
  Community = 1,
  /** An invitation into the app, which names the user who sent it. */
  App = 2,
}

/** What the opener does next: each is the name of its method. */
export interface InviteChoice {
  itemSelectedName: 'groupInvite' | 'inviteFriend';
}

/**
 * Invites others to a community, or to a circle of friends (`module` "social"). It shares through WeChat by itself, and
 * closes with an `InviteChoice` where the opener has to go on:
 *
 *     const choice = await this.popoverUtils.openPopover<InviteChoice>(InviteListComponent, {
 *       cssClass: 'bottomCss',
 *       componentProps: { data: circle, type: InviteLink.Community },
 *     });
 */
@Component({
  selector: 'invite-list-component',
  imports: [AppSharedModule],
  templateUrl: './invite-list.component.html',
  styleUrl: './invite-list.component.css',
})
export class InviteListComponent {
  private readonly popoverController = inject(PopoverController);
  private readonly wechatShare = inject(WechatShare);
  private readonly appInvitation = appInvitation();

  @Input() data: Partial<ExpertCircle> & { id?: Id; module?: string } = {};
  @Input() type: InviteLink = InviteLink.Community;

  readonly userInfo = inject(StateService).getState(userDetailInfoState.stateName);
  readonly icons = { personAdd, planet, qrCode, wechat };

  share(scene: WechatScene): Promise<void> {
    const { expertCircleId, userName, name } = this.data;
    return this.shareViaWechat(scene, {
      title: `${userName}医生 邀请您加入${name}`,
      desc: '这是一个全新的智慧社区医疗服务模式',
      link:
        this.type === InviteLink.App
          ? this.appInvitation()
          : webAppLink('group-viewer', { expertCircleId, viewerRole: 'patient' }),
    });
  }

  shareSocial(scene: WechatScene): Promise<void> {
    const { id: socialCircleId, name } = this.data;
    return this.shareViaWechat(scene, {
      title: `${this.userInfo.name}邀请您关注${name}`,
      desc: '在这里，您可以发布帖子与不同用户进行交流，也可以加其他用户为好友私信沟通。',
      link: webAppLink('social-info', { socialCircleId }),
    });
  }

  close(itemSelectedName?: InviteChoice['itemSelectedName']): void {
    void this.popoverController.dismiss(itemSelectedName && { itemSelectedName });
  }

  private shareViaWechat(scene: WechatScene, message: { title: string; desc: string; link: string }): Promise<void> {
    return this.wechatShare.shareAndTell({ ...message, imgUrl: this.data.userFaceurl ?? '' }, scene);
  }
}
