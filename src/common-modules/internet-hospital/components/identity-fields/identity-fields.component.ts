import { Component, Input, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { FormCheck } from '@shared/forms/form-checks';
import type { Identity } from '../../internet-hospital.server';

/** What every form of the real-name verification has to hold. */
export const identityChecks = ({ realName, idCard }: Identity): FormCheck[] => [
  [realName, '请填写您的真实姓名'],
  [idCard, '请填写您的身份证号'],
];

/** Name and identity number, as rows of a form's list. */
@Component({
  selector: 'identity-fields',
  imports: [AppSharedModule],
  template: `
    <ion-item>
      <ion-input label="真实姓名" placeholder="请填写您的姓名" [(ngModel)]="form.realName" />
    </ion-item>
    <ion-item>
      <ion-input
        label="身份证号"
        placeholder="请填写您的身份证件号码"
        autocapitalize="characters"
        [(ngModel)]="form.idCard"
        (ionBlur)="checkIdCard()"
      />
    </ion-item>
  `,
})
export class IdentityFieldsComponent {
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly toastUtils = inject(ToastUtils);

  /** Edited in place. */
  @Input({ required: true }) form!: Identity;

  /** Only a warning: the server decides. */
  checkIdCard(): void {
    if (!this.idCardUtils.isIdCard(this.form.idCard)) void this.toastUtils.showToast('请输入正确的身份证号');
  }
}
