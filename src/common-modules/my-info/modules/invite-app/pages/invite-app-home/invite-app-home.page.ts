/*
 * Offers two ways to invite. The QR code is requested from the server and shown in a dialog; the
 * WeChat way builds a link on the phone and hands it to the share function. Both depend on the
 * signed-in user, but only the second checks for one here.
 */
import { Component, inject } from '@angular/core';
import { WechatShare } from '@core/device/wechat-share';
import { settings } from '@core/environment/settings';
import { INVITATION_ORIGIN, appInvitation } from '@core/login/app-invitation';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { InviteQrCodeComponent } from '../../components/invite-qr-code/invite-qr-code.component';
import { InviteRelationServer } from '../../invite-relation.server';

/** Where the user invites others to the app: by a QR code on the own screen, or by a link in WeChat. */
@Component({
  selector: 'invite-app-home-page',
  imports: [AppSharedModule],
  templateUrl: './invite-app-home.page.html',
  styleUrl: '../../invite-app.css',
})
export class InviteAppHomePage {
  private readonly stateService = inject(StateService);
  private readonly modalUtils = inject(ModalUtils);
  private readonly wechatShare = inject(WechatShare);
  private readonly serverApis = inject(InviteRelationServer);
  private readonly underLoading = underLoading();
  /**
   * Holds a function, not a link: inject-based helpers are set up while the class is being built,
   * and the link itself is made at the moment of sharing.
   */
  private readonly appInvitation = appInvitation();

  async inviteQRCode(): Promise<void> {
    // Wrapped in a function, so that underLoading decides when the request is made.
    const request = () => this.serverApis.getAdvertisedQRCode(INVITATION_ORIGIN);
    const answer = await this.underLoading(request, { failure: '服务器出错啦~~~', onlyReads: true });
    // Without an answer no dialog opens, since there would be no picture to show.
    if (answer) await this.modalUtils.openDialog(InviteQrCodeComponent, { QRCode: answer.qrCode });
  }

  async inviteWechat(): Promise<void> {
    // Ends silently when no user id is in the state, because the invitation would have no inviter
    // to name.
    if (!this.stateService.getState(userDetailInfoState.stateName).userId) return;
    await this.wechatShare.shareAndTell({
      title: '邀请您注册下载Vandrel',
      desc: '下载注册App，多种惊喜等着你',
      link: this.appInvitation(),
      imgUrl: `${settings.serverBaseAddresses.i}sftp/logo.png`,
    });
  }
}
