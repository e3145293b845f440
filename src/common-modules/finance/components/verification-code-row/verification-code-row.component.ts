import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { SmsCodeRowComponent } from '@shared/forms/sms-code-row.component';
import { FinanceServerApis } from '../../finance.server';

/**
 * The row of a form for the code that the server sends to the phone of whoever is signed in:
 *
 *     <verification-code-row [(code)]="form.verificationCode" />
 */
@Component({
  selector: 'verification-code-row',
  imports: [SmsCodeRowComponent],
  template: `
    <sms-code-row
      [seconds]="59"
      release="at zero"
      countsFromTap
      [code]="code"
      (codeChange)="codeChange.emit($event)"
      [waitingText]="waitingText"
      [send]="sendCode"
    />
  `,
})
export class VerificationCodeRowComponent {
  private readonly serverApis = inject(FinanceServerApis);
  private readonly underLoading = underLoading();

  @Input({ required: true }) code!: string;
  @Output() readonly codeChange = new EventEmitter<string>();
  /** Told once the code is on its way. */
  @Input() success = '';

  readonly waitingText = (seconds: number) => `重新获取${seconds}`;

  readonly sendCode = async (): Promise<boolean> => {
    const texts = { success: this.success, overlay: false, onlyReads: true };
    return !!(await this.underLoading(() => this.serverApis.sendLoginUserVerificationCode(), texts));
  };
}
