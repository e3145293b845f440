/*
 * Collects the fields for a new account or for a phone number to bind, with `action` telling which
 * request they go to. submit() checks the form before it sends anything, then runs register() or
 * bindPhone() under the loading overlay. Both return the same OpenLogin shape, which becomes the
 * inputs of the role choice, the next page in either case.
 */
import { Component, inject } from '@angular/core';
import { CommonLoginServerApis, type LoginReply } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { underLoading } from '@core/overlays/under-loading';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppSharedModule } from '@shared/app-shared.module';
import { type FormCheck, FormChecks } from '@shared/forms/form-checks';
import { firstValueFrom } from 'rxjs';
import { LoginHeaderComponent } from '../../components/login-header.component';
import { PasswordFieldsComponent, type PasswordForm } from '../../components/password-fields.component';
import { RegulationLinkComponent } from '../../components/regulation-link.component';
import type { OpenLogin } from '../../login-completion';
import { AppRoleTypeSelectPage } from '../app-role-type-select/app-role-type-select.page';

/** Registers an account by phone number, or binds a phone number to the WeChat account that has just logged in. */
@Component({
  selector: 'app-register-user-page',
  imports: [AppSharedModule, LoginHeaderComponent, PasswordFieldsComponent, RegulationLinkComponent],
  templateUrl: './app-register-user.page.html',
  styleUrls: ['../login-pages.css'],
})
export class AppRegisterUserPage {
  private readonly nav = inject(IonNav);
  private readonly formChecks = inject(FormChecks);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly underLoading = underLoading();

  /** Handed in, as is the reply of the WeChat login when it binds a phone number. */
  action: 'register' | 'bindPhone' = 'register';
  loginResponse?: LoginReply;

  readonly userInput: PasswordForm & { name: string } = {
    name: '',
    phone: null,
    password: '',
    passwordRepeat: '',
    verificationCode: '',
  };
  isAgreedChecked = false;

  /**
   * An arrow function in a field keeps `this` when it is passed on as a value.
   */
  readonly sendCode = (phone: number) => this.commonLoginServerApis.sendVerificationCode(phone);

  async submit(phoneChecks: FormCheck[]): Promise<void> {
    const isBinding = this.action === 'bindPhone';
    // Binding asks for no name. For a registration a name of blanks only, such as '  ', is trimmed
    // to '' and does not pass.
    const isNamed = isBinding || this.userInput.name.trim();
    if (!this.formChecks.pass([[this.isAgreedChecked], [isNamed, '请填写用户名'], ...phoneChecks])) return;
    const login = await this.underLoading(() => (isBinding ? this.bindPhone() : this.register()), {
      failure: isBinding ? '绑定失败，请检查网络后重试' : '注册失败，请检查网络后重试',
      onlySets: true,
    });
    // Without a result the user stays on this page, and the input is still there for another try.
    if (login) await this.nav.push(AppRoleTypeSelectPage, login);
  }

  private async register(): Promise<OpenLogin> {
    const formData = this.filledForm();
    // Registering also logs the user in, so the request runs inside logIn, as a login by password
    // does.
    const loginResponse = await this.loginStateProvider.logIn(async () => {
      const reply = await firstValueFrom(this.commonLoginServerApis.registerUser(formData));
      // Lifts the fields of `data` to the top level, where a LoginReply is read: { data: {
      // roleType: 2 } } becomes { data: { roleType: 2 }, roleType: 2 }. Where both levels have a
      // field, the one from `data` wins, because it is spread last.
      return { ...reply, ...reply.data } as LoginReply;
    });
    return { loginResponse, formData };
  }

  /**
   * The account is logged in already, so logIn is not called again and the reply handed in is
   * passed on. There is no formData in the result, which the role page has to allow for.
   */
  private async bindPhone(): Promise<OpenLogin> {
    await firstValueFrom(this.commonLoginServerApis.confirmUserInfo(this.filledForm()));
    return { loginResponse: this.loginResponse };
  }

  /**
   * The repeated password is left out of the request. The phone number starts as null, so this may
   * be called only after submit() has run its checks.
   */
  private filledForm() {
    const { name, phone, password, verificationCode } = this.userInput;
    return { name, phone: phone!, password, verificationCode };
  }
}
