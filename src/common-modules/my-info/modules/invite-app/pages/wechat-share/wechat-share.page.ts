/*
 * Receives an invitation in the navigation parameters, sends it to the server together with the
 * visitor's phone number, and keeps the download address from the answer. One flag records that
 * this has succeeded, and it changes only after an answer has come.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { WechatShareBindPhoneComponent } from '../../components/wechat-share-bind-phone/wechat-share-bind-phone.component';
import { WechatShareDownloadAppComponent } from '../../components/wechat-share-download-app/wechat-share-download-app.component';
import { InviteRelationServer } from '../../invite-relation.server';

/** Where an invitation leads, without a login: the visitor leaves a phone number, and gets the app. */
@Component({
  selector: 'wechat-share-page',
  imports: [AppSharedModule, WechatShareBindPhoneComponent, WechatShareDownloadAppComponent],
  templateUrl: './wechat-share.page.html',
})
export class WechatSharePage {
  private readonly toastUtils = inject(ToastUtils);
  private readonly serverApis = inject(InviteRelationServer);
  private readonly underLoading = underLoading();
  /**
   * Opened without parameters, the page still works with an empty invitation.
   */
  private readonly invitation = inject(AppNavController).getParams<'my-info/invite-app/wechat-share'>() ?? {};

  /** The phone number is on record. */
  isBind = false;
  downloadURL = '';

  async bindPhone(phone: string): Promise<void> {
    // Only a missing number is refused here; its form is not checked.
    if (!phone) return this.toastUtils.showToast('请输入手机号码');
    // The origin gets a default because the request type demands a string, while the two ids may
    // stay undefined.
    const { origin = '', recommenderUserId, orgId } = this.invitation;
    const request = () => this.serverApis.saveAdvertisedRelationAnon({ origin, phone, recommenderUserId, orgId });
    const answer = await this.underLoading(request, { failure: '服务器出错啦~~~', onlyReads: true });
    // After a failure isBind stays false, so the visitor can submit again.
    if (!answer) return;
    this.isBind = true;
    this.downloadURL = answer.download_app_url ?? '';
  }
}
