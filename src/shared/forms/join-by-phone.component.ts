/*
 * Collects a phone number and the SMS code sent to it, and hands both to the page, which does the
 * joining itself. The code row calls getCode, which sends through the page's sendCode and answers
 * whether the row may start its countdown. Submitting checks the phone first, then the code, and
 * emits only if both are there.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Observable } from 'rxjs';
import { FormChecks } from './form-checks';
import { SmsCodeRowComponent } from './sms-code-row.component';

export interface PhoneProof {
  phone: number;
  verificationCode: string;
}

/**
 * Where the link of an invitation leads, a doctor who may not be logged in joins with the phone number of the account:
 *
 *     <join-by-phone [sendCode]="sendCode" (join)="join($event)" />
 *
 *     readonly sendCode = (phone: number) => this.server.sendVerificationCode(phone);
 */
@Component({
  selector: 'join-by-phone',
  imports: [AppSharedModule, SmsCodeRowComponent],
  template: `
    <form (ngSubmit)="submit()">
      <h2 class="section-title">请输入手机号码</h2>
      <ion-list class="card">
        <ion-item>
          <ion-input
            type="number"
            inputmode="numeric"
            autocomplete="tel"
            placeholder="手机号"
            aria-label="手机号"
            name="phone"
            [(ngModel)]="phone"
          />
        </ion-item>
        <sms-code-row placeholder="验证码" [(code)]="code" [send]="getCode" [waitingText]="waitingText" />
      </ion-list>
      <ion-button type="submit" expand="block" class="main-button">立即加入</ion-button>
    </form>
  `,
})
export class JoinByPhoneComponent {
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  /**
   * Called as a member of this component, so a page passes an arrow function if it needs its own
   * this.
   */
  @Input({ required: true }) sendCode!: (phone: number) => Observable<unknown>;
  @Output() readonly join = new EventEmitter<PhoneProof>();

  /**
   * Undefined, null and 0 all count as missing, both for sending and for joining.
   */
  phone?: number | null;
  code = '';

  /**
   * Shows "0s" in the last second, where the row's own default would already show the button's
   * text.
   */
  readonly waitingText = (seconds: number): string => `${seconds}s`;

  /**
   * An arrow function because the row calls it as its own send, where a method's this would be the
   * row.
   */
  readonly getCode = async (): Promise<boolean> => {
    const { phone } = this;
    if (!phone) {
      void this.toastUtils.showToast('请输入手机号');
      // False keeps the row from counting down, so the button can be tapped again at once.
      return false;
    }
    const sent = await this.underLoading(() => this.sendCode(phone), { onlyReads: true, failure: '服务器出错啦~~' });
    if (sent) void this.toastUtils.showToast('已发送');
    return !!sent;
  };

  submit(): void {
    const { phone, code: verificationCode } = this;
    const isComplete = this.formChecks.pass([
      [phone, '请输入注册手机号'],
      [verificationCode, '请输入验证码'],
    ]);
    // The first check has ruled out a missing phone, which the compiler cannot see.
    if (isComplete) this.join.emit({ phone: phone!, verificationCode });
  }
}
