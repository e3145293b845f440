/*
 * Reads from the login state whether the account is bound to WeChat and whether it is the user's
 * own, and offers the binding, the page about the app and the logout. Identity and inviter are
 * read at each entry, and the identity once more after an attempt to bind.
 */
import { Component, inject } from '@angular/core';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { unionIdState } from '@core/login/login-state';
import { OwnAccount } from '@core/login/own-account';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { AppBindWechatProvider } from '../../app-bind-wechat-provider';
import { MyInfoServer } from '../../my-info.server';

/** How the ids of accounts without a WeChat identity begin. */
const WITHOUT_WECHAT = 'dexom';

/** The account's binding to WeChat, the way to the page about the app, and the way out. */
@Component({
  selector: 'settings-page',
  imports: [AppSharedModule],
  templateUrl: './settings.page.html',
  styles: 'p { margin: var(--gap); text-align: center; }',
})
export class SettingsPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly ownAccount = inject(OwnAccount);
  private readonly commonLoginProvider = inject(CommonLoginProvider);
  private readonly appBindWechatProvider = inject(AppBindWechatProvider);
  private readonly serverApis = inject(MyInfoServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();

  /**
   * True until readIdentity has run, so that bindWechatAccount does nothing before the ids have
   * been looked at.
   */
  isWechatBound = true;
  /** The account in use is the one that has logged in, and no relative's. */
  isMainAccount = false;
  /** Who has invited the user, as the server puts it. */
  inviter = '';

  ionViewWillEnter(): void {
    this.readIdentity();
    void this.getInviterInfo();
  }

  async bindWechatAccount(): Promise<void> {
    if (this.isWechatBound) return;
    // Comes before the loading overlay: without WeChat on the device the user gets a hint, and no
    // binding is begun.
    if (!(await this.appBindWechatProvider.isWechatInstalled())) {
      return this.toastUtils.showToast('请先安装微信');
    }
    // Whatever the provider resolves with becomes true, a plain sign of success; a rejection goes
    // through to underLoading.
    const bind = () => this.appBindWechatProvider.bindWechatAccount().then(() => true);
    await this.underLoading(bind, { success: '绑定成功', failure: '绑定失败', onlyReads: true });
    // Runs after a failure too: the flag follows the stored ids and not the outcome of the
    // attempt.
    this.readIdentity();
  }

  about() {
    return this.appNavCtrl.push('my-info/about');
  }

  logout() {
    return this.commonLoginProvider.logout();
  }

  private readIdentity(): void {
    // The fallback object keeps the destructuring from throwing while no ids are stored.
    const { mainUnionId = '' } = this.stateService.getState(unionIdState.stateName) ?? {};
    // An id that begins with the prefix gives false and so opens the way to binding; another id
    // gives true.
    this.isWechatBound = !mainUnionId.startsWith(WITHOUT_WECHAT);
    this.isMainAccount = this.ownAccount.isInUse;
  }

  private async getInviterInfo(): Promise<void> {
    const inviterInfo = await this.untilClosed(this.serverApis.getInviterInfo());
    // The text counts only together with its flag. In other cases, also when no answer came, a
    // former text is cleared.
    this.inviter = (inviterInfo?.inviterInfoFlag && inviterInfo.msg) || '';
  }
}
