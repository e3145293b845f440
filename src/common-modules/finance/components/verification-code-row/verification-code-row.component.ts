import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { SmsCodeButtonComponent } from '@shared/forms/sms-code-button.component';
import { FinanceServerApis } from '../../finance.server';

/**
 * The row of a form for the code that the server sends to the phone of whoever is signed in:
 *
 *     <verification-code-row [(code)]="form.verificationCode" />
 */
@Component({
  selector: 'verification-code-row',
  imports: [AppSharedModule, SmsCodeButtonComponent],
  template: `
    <ion-item>
      <ion-input
        aria-label="验证码"
        placeholder="请输入验证码"
        inputmode="numeric"
        autocomplete="one-time-code"
        [ngModel]="code"
        (ngModelChange)="codeChange.emit($event)"
      />
      <sms-code-button
        slot="end"
        [seconds]="59"
        release="at zero"
        countsFromTap
        [waitingText]="waitingText"
        [send]="sendCode"
      />
    </ion-item>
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
    const texts = { success: this.success, overlay: false, onlyReads: true } as const;
    return !!(await this.underLoading(() => this.serverApis.sendLoginUserVerificationCode(), texts));
  };
}
