/*
 * Logs a user in by phone number and password, as one page of the login dialog's stack. The form
 * starts with the phone number kept in the cached login state. On login a copy of it goes through
 * LoginStateProvider.logIn to the server, and the role in the reply decides what follows: an
 * account that still has UserRoleType.All goes on to the role choice, while one with another role
 * completes the login at once. Registering and resetting a password are pages pushed on top of
 * this one.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { CommonLoginServerApis, type PhoneLoginForm } from '@core/login/common-login.server';
import { phoneLoginCacheState } from '@core/login/login-state';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { UserRoleType } from '@core/login/user-detail-info';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppSharedModule } from '@shared/app-shared.module';
import { LoginHeaderComponent } from '../../components/login-header.component';
import { RegulationLinkComponent } from '../../components/regulation-link.component';
import { WelcomeComponent } from '../../components/welcome.component';
import { LoginCompletion } from '../../login-completion';
import { AppForgetPasswordPage } from '../app-forget-password/app-forget-password.page';
import { AppRegisterUserPage } from '../app-register-user/app-register-user.page';
import { AppRoleTypeSelectPage } from '../app-role-type-select/app-role-type-select.page';

@Component({
  selector: 'app-phone-login-page',
  imports: [AppSharedModule, LoginHeaderComponent, RegulationLinkComponent, WelcomeComponent],
  templateUrl: './app-phone-login.page.html',
  styleUrls: ['../login-pages.css'],
})
export class AppPhoneLoginPage implements OnInit {
  private readonly nav = inject(IonNav);
  private readonly stateService = inject(StateService);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly loginCompletion = inject(LoginCompletion);
  private readonly underLoading = underLoading();

  /** Handed in. Where WeChat is missing, there is no welcome page to go back to. */
  navBackDisabled = true;

  readonly form: PhoneLoginForm = { phone: '', password: '' };

  ngOnInit() {
    // Only the phone number is filled in beforehand; the password starts empty.
    this.form.phone = this.stateService.getState(phoneLoginCacheState.stateName).phone;
  }

  /**
   * The form is copied at the moment of the call, so typing during the request changes neither
   * what is sent nor what is handed on afterwards.
   */
  login() {
    const texts = { failure: '登录失败，请检查网络后重试' };
    // There is nothing to look at, and no harm in logging in twice.
    return this.underLoading(() => this.enter({ ...this.form }), { ...texts, onlyReads: true });
  }

  register() {
    return this.nav.push(AppRegisterUserPage);
  }

  resetPassword() {
    return this.nav.push(AppForgetPasswordPage);
  }

  private async enter(formData: PhoneLoginForm) {
    const loginResponse = await this.loginStateProvider.logIn(async () => {
      const reply = await this.commonLoginServerApis.phoneLogin(formData);
      // phoneLogin can hand back a failure as a value. Throwing it makes the callback given to
      // logIn reject, so a refusal does not pass for a login reply.
      if (reply instanceof RequestFailure) throw reply;
      return reply;
    });
    if (loginResponse.roleType === UserRoleType.All) {
      // Both values become inputs of the role page, which needs the form to complete the login
      // later. The push is not awaited, so the loading does not last until the page has moved in.
      void this.nav.push(AppRoleTypeSelectPage, { loginResponse, formData });
    } else {
      await this.loginCompletion.complete(formData);
    }
  }
}
