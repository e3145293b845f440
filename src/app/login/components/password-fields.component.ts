import { Component, Input, inject } from '@angular/core';
import type { SentCode } from '@core/login/common-login.server';
import { type ServerReply, accepted } from '@core/http/server-reply';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { FormCheck } from '@shared/forms/form-checks';
import { SmsCodeRowComponent } from '@shared/forms/sms-code-row.component';
import { type Observable, firstValueFrom } from 'rxjs';

export interface PasswordForm {
  /** `null` while the field is empty. */
  phone: number | null;
  password: string;
  passwordRepeat: string;
  verificationCode: string;
}

/** The fields that set a password for a phone number, which an SMS code proves to be the user's own. */
@Component({
  selector: 'password-fields-component',
  imports: [AppSharedModule, SmsCodeRowComponent],
  templateUrl: './password-fields.component.html',
})
export class PasswordFieldsComponent {
  private readonly toastUtils = inject(ToastUtils);
  private readonly tellFailure = tellFailure();

  @Input({ required: true }) form!: PasswordForm;
  @Input({ required: true }) phoneLabel!: string;
  @Input({ required: true }) send!: (phone: number) => Observable<ServerReply<SentCode>>;

  /** The phone number that the last code was asked for. */
  requestPhoneNum?: number;

  readonly requestCode = async (): Promise<boolean> => {
    const { phone } = this.form;
    if (!phone) {
      void this.toastUtils.showToast('请输入有效手机号码');
      return false;
    }
    this.requestPhoneNum = phone;
    try {
      accepted(await firstValueFrom(this.send(phone)), ({ verificationCode }) => !!verificationCode);
      void this.toastUtils.showToast('验证码已发送');
      return true;
    } catch (error) {
      this.tellFailure(error, { refused: '验证码发送失败', failure: '验证码发送失败，请检查网络后重试' });
      return false;
    }
  };

  /** What must hold before the form is sent. */
  checks(): FormCheck[] {
    const { phone, password, passwordRepeat, verificationCode } = this.form;
    return [
      [phone, '手机号未填写'],
      [password, '密码未填写'],
      [password === passwordRepeat, '两次输入的密码不一致'],
      [verificationCode, '验证码未填写'],
      [phone === this.requestPhoneNum, '与验证的手机号码不符'],
    ];
  }
}
