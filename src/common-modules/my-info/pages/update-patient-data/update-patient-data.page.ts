/*
 * Loads the user's data into a form, notes the phone as it was stored, and saves the form as a
 * whole. Comparing the two phones decides whether the number and its code are checked before
 * sending. Every save ends with reading the details again.
 */
import { Component, inject } from '@angular/core';
import { CommonLoginServerApis } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { OwnAccount } from '@core/login/own-account';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { SmsCodeRowComponent } from '@shared/forms/sms-code-row.component';
import { storedForm } from '@shared/forms/stored-form';
import { AvatarPickerDirective } from '@shared/pictures/image-picker.directive';
import { concatMap, from, tap } from 'rxjs';
import { MyInfoServer, type PatientForm } from '../../my-info.server';

/**
 * Eleven digits, the first a 1 and the second from 3 to 9: 13800001001 passes, 12800001001 and
 * 1660000100 do not.
 */
const phoneNumber = /^1[3-9]\d{9}$/;
const invalidPhone = '请输入有效的手机号码';

/** Picture, name and phone of whoever is no verified doctor. A new phone number is proved by an SMS code. */
@Component({
  selector: 'update-patient-data-page',
  imports: [AppSharedModule, AvatarPickerDirective, SmsCodeRowComponent],
  templateUrl: './update-patient-data.page.html',
  styleUrl: './update-patient-data.page.css',
})
export class UpdatePatientDataPage {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly loginServerApis = inject(CommonLoginServerApis);
  private readonly serverApis = inject(MyInfoServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly untilClosed = untilClosed();

  readonly patient = storedForm<PatientForm>(
    { faceUrl: '', name: '', phone: '', verificationCode: '' },
    () => from(this.loginStateProvider.user()).pipe(tap(({ phone = '' }) => (this.storedPhone = String(phone)))),
    { unasked: ({ name }) => name },
  );
  /** Only who has logged in changes the phone number, and not the relative whose account is in use. */
  readonly isMainAccount = inject(OwnAccount).isInUse;
  /**
   * Filled by the loader of the form, as the measure for isPhoneChanged.
   */
  private storedPhone = '';

  get isPhoneChanged(): boolean {
    // Both sides are made strings, so a phone that comes as a number does not look changed.
    return String(this.patient.form.phone) !== this.storedPhone;
  }

  /**
   * An arrow function in a field keeps its "this" when it is handed on as a value. True means that
   * a code is on its way, and false that the user may ask again at once.
   */
  readonly sendVerificationCode = async (): Promise<boolean> => {
    const { phone } = this.patient.form;
    if (!this.formChecks.pass([[phoneNumber.test(phone), invalidPhone]])) return false;
    const reply = await this.untilClosed(this.loginServerApis.sendVerificationCode(phone), {
      failure: '获取验证码失败',
    });
    if (!reply) return false;
    void this.toastUtils.showToast(reply.data?.msg || '获取验证码成功');
    // A msg from the server stands for a refusal even though the request itself went through.
    return !reply.data?.msg;
  };

  readonly waitingText = (seconds: number) => `重新获取(${seconds})`;

  saveOrUpdatPatient(): Promise<void> | undefined {
    const { form } = this.patient;
    // A code typed for another number is not sent once the old number is back. A changed number
    // needs both a valid form and a code; otherwise the method ends without a request.
    if (!this.isPhoneChanged) form.verificationCode = '';
    else if (
      !this.formChecks.pass([
        [phoneNumber.test(form.phone), invalidPhone],
        [form.verificationCode, '验证码不能为空'],
      ])
    ) {
      return undefined;
    }
    const send = (sent: PatientForm) =>
      this.serverApis.saveOrUpdatPatient(sent).pipe(concatMap(() => this.loginStateProvider.initUserDetailInfo()));
    return this.patient.save(send, { success: '保存成功' });
  }
}
