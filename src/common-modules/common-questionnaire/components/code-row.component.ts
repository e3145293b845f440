/*
 * Wraps the general `sms-code-row` with fixed texts and timing, and supplies the function that
 * requests a code for `phone`. The typed code passes through unchanged in both directions, so the
 * parent's form remains its owner.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { FormChecks } from '@shared/forms/form-checks';
import { SmsCodeRowComponent } from '@shared/forms/sms-code-row.component';
import { VerificationCodeServer } from './verification-code.server';

/**
 * The row of a form for the code that proves a phone number:
 *
 *     <code-row [phone]="form.phone" withoutPhone="请输入手机号码" [(code)]="form.code" />
 */
@Component({
  selector: 'code-row',
  imports: [SmsCodeRowComponent],
  template: `
    <sms-code-row
      label="验证码"
      placeholder=""
      [maxlength]="6"
      text="点击获取验证码"
      release="at zero"
      countsFromTap
      [seconds]="59"
      [code]="code"
      (codeChange)="codeChange.emit($event)"
      [waitingText]="waitingText"
      [send]="getVerifyCode"
    />
  `,
})
export class CodeRowComponent {
  @Input({ required: true }) phone!: string;
  /** Told when there is no number to send a code to. */
  @Input({ required: true }) withoutPhone!: string;
  @Input() code = '';
  @Output() readonly codeChange = new EventEmitter<string>();

  private readonly server = inject(VerificationCodeServer);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly waitingText = (seconds: number): string => `(${seconds}s)后重新发送`;

  /**
   * An arrow function in a field, because the template hands it over as a value and a plain method
   * would lose its `this`.
   */
  readonly getVerifyCode = async (): Promise<boolean> => {
    // Without a number nothing is sent; the parent's message is used and the row gets false.
    if (!this.formChecks.pass([[this.phone, this.withoutPhone]])) return false;
    const send = () => this.server.sendVerificationAnon(this.phone);
    // Reduces the outcome to a boolean, so the row learns whether a code was requested and not
    // what the server replied.
    return !!(await this.underLoading(send, { success: '发送成功', onlyReads: true }));
  };
}
