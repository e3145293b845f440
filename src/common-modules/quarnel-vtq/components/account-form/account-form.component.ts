import { Component, Input, inject } from '@angular/core';
import { IdCardUtils } from '@core/person/id-card-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { VtqUserInfo } from '../../accounts';

/**
 * The fields of one person's account. They edit the record of the page around them, which checks and saves it:
 *
 *     <account-form-component [formData]="account.form" [readonly]="hasPhone" />
 */
@Component({
  selector: 'account-form-component',
  imports: [AppSharedModule],
  templateUrl: './account-form.component.html',
  styleUrl: './account-form.component.css',
})
export class AccountFormComponent {
  private readonly toastUtils = inject(ToastUtils);
  private readonly idCardUtils = inject(IdCardUtils);

  @Input({ required: true }) formData!: VtqUserInfo;
  /** The phone number stays as it is. */
  @Input() readonly = false;

  readonly today = new Date();

  /** A valid identity number says when its owner was born, and the sex. */
  checkIdCrd(): boolean {
    const { idCardNo } = this.formData;
    if (!idCardNo) return false;
    if (!this.idCardUtils.isIdCard(idCardNo)) {
      void this.toastUtils.showToast('请输入正确的身份证号');
      return false;
    }
    this.formData.birth = this.idCardUtils.getBirth(idCardNo, '-');
    this.formData.gender = this.idCardUtils.getSex(idCardNo).value;
    return true;
  }
}
