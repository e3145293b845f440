/*
 * Sets a new password for a phone number that an SMS code has confirmed. The fields component
 * fills the shared userInput object and asks for the code through sendCode; submit then checks,
 * sends, and returns to the page before.
 */
import { Component, inject } from '@angular/core';
import { CommonLoginServerApis } from '@core/login/common-login.server';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppSharedModule } from '@shared/app-shared.module';
import { type FormCheck, FormChecks } from '@shared/forms/form-checks';
import { LoginHeaderComponent } from '../../components/login-header.component';
import { PasswordFieldsComponent, type PasswordForm } from '../../components/password-fields.component';

@Component({
  selector: 'app-forget-password-page',
  imports: [AppSharedModule, LoginHeaderComponent, PasswordFieldsComponent],
  templateUrl: './app-forget-password.page.html',
  styleUrls: ['../login-pages.css'],
})
export class AppForgetPasswordPage {
  private readonly nav = inject(IonNav);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private readonly underLoading = underLoading();

  readonly userInput: PasswordForm = { phone: null, password: '', passwordRepeat: '', verificationCode: '' };

  /**
   * An arrow function keeps its this when it is handed on as a value.
   */
  readonly sendCode = (phone: number) => this.commonLoginServerApis.sendVerificationCodeForPassword(phone);

  async submit(phoneChecks: FormCheck[]): Promise<void> {
    if (!this.formChecks.pass(phoneChecks)) return;
    const { phone, password, verificationCode } = this.userInput;
    // The repeated password serves the checks alone and is not sent.
    const form = { phone: phone!, password, verificationCode };
    const reply = await this.underLoading(() => this.commonLoginServerApis.changePassword(form), {
      failure: '修改失败，请检查网络后重试',
      onlySets: true,
    });
    // Without a reply the page stays open with everything that was typed.
    if (!reply) return;
    // Not awaited, so the page goes back while the message is still showing.
    void this.toastUtils.showToast('密码修改成功');
    await this.nav.pop();
  }
}
