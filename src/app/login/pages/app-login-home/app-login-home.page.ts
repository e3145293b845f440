/*
 * Starts a login from the dialog's first page and decides which page comes next. Where WeChat is
 * not installed, the phone login is put on top at once. Otherwise the WeChat reply leads to
 * binding an account, to choosing a role, or straight to the completion of the login.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { UserRoleType } from '@core/login/user-detail-info';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppSharedModule } from '@shared/app-shared.module';
import wechat from '@theme/icons/wechat.svg';
import { RegulationLinkComponent } from '../../components/regulation-link.component';
import { WelcomeComponent } from '../../components/welcome.component';
import { LoginCompletion } from '../../login-completion';
import { WechatApis } from '@core/login/wechat-apis';
import { AppPhoneLoginPage } from '../app-phone-login/app-phone-login.page';
import { AppRegisterUserPage } from '../app-register-user/app-register-user.page';
import { AppRoleTypeSelectPage } from '../app-role-type-select/app-role-type-select.page';

/** The welcome page: login with WeChat, or another way. */
@Component({
  selector: 'app-login-home-page',
  imports: [AppSharedModule, RegulationLinkComponent, WelcomeComponent],
  templateUrl: './app-login-home.page.html',
  styleUrls: ['../login-pages.css'],
})
export class AppLoginHomePage implements OnInit {
  private readonly nav = inject(IonNav);
  private readonly toastUtils = inject(ToastUtils);
  private readonly wechatApis = inject(WechatApis);
  private readonly loginCompletion = inject(LoginCompletion);
  private readonly underLoading = underLoading();

  readonly wechat = wechat;

  /**
   * Stays false until the check in ngOnInit has answered.
   */
  isWechatFastLoginEnabled = false;

  async ngOnInit() {
    this.isWechatFastLoginEnabled = await this.wechatApis.isWechatInstalled();
    if (!this.isWechatFastLoginEnabled) {
      // Without animation the change to the phone page does not show as a step, and
      // navBackDisabled tells that page that there is no way back to this one.
      await this.nav.push(AppPhoneLoginPage, { navBackDisabled: true }, { animated: false });
    }
  }

  openPhoneLogin() {
    return this.nav.push(AppPhoneLoginPage, { navBackDisabled: false });
  }

  loginWithWechatAuth() {
    return this.underLoading(async () => {
      try {
        await this.enterWithWechat();
      } catch (error) {
        console.error('AppLoginHomePage.loginWithWechatAuth', error);
        // The error is recognised by its message text, so the comparison has to use the constant
        // of WechatApis. Any other failure ends with a toast on this page.
        if ((error as Error).message !== this.wechatApis.wechatLoginMessage.WECHAT_NOT_INSTALLED) {
          return this.toastUtils.showToast('登陆失败');
        }
        void this.toastUtils.showToast('微信尚未安装');
        void this.openPhoneLogin();
      }
    });
  }

  private async enterWithWechat() {
    const loginResponse = await this.wechatApis.loginWithWechatAuth();
    // Bindings come before the role: with bindWechat true and bindPhone false the user goes to the
    // registration page, even if the role type is All.
    if (!loginResponse.bindWechat || !loginResponse.bindPhone) {
      void this.nav.push(AppRegisterUserPage, { action: 'bindPhone', loginResponse });
    } else if (loginResponse.roleType === UserRoleType.All) {
      void this.nav.push(AppRoleTypeSelectPage, { loginResponse });
    } else {
      // Awaited, unlike the pushes above, so a failure here reaches the catch of
      // loginWithWechatAuth.
      await this.loginCompletion.complete();
    }
  }
}
