/*
 * Lets the user enter another account and adds it on the server as a sub-account. The form object
 * lives in `account`, is filled in by `account-form-component`, and is checked and sent by
 * `processForm`.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { emptyAccount, withBirthDate } from '../../accounts';
import { AccountFormComponent } from '../../components/account-form/account-form.component';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/** Another account, for somebody of the family. */
@Component({
  selector: 'create-relatives-account-page',
  imports: [AppSharedModule, AccountFormComponent],
  template: `
    <ion-header heading="新增亲友账号">
      <ion-buttons slot="end"><ion-button (click)="processForm()">保存</ion-button></ion-buttons>
    </ion-header>

    <ion-content><account-form-component [formData]="account.form" /></ion-content>
  `,
})
export class CreateRelativesAccountPage {
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly formChecks = inject(FormChecks);

  /**
   * The form component is bound to this same `form` object, which is why `processForm` can read
   * the input without any event from it.
   */
  readonly account = storedForm(emptyAccount(), undefined, { unasked: (form) => form });

  async processForm(): Promise<void> {
    const { form } = this.account;
    const isFilledIn = this.formChecks.pass([
      [form.phone, '请填写手机号'],
      [form.birth, '请选择出生日期'],
      [form.idCardNo, '请填写身份证号'],
    ]);
    // Phone, birth date and identity number are all required, and nothing is sent until they pass.
    if (!isFilledIn) return;
    // The request is built inside the callback, with the birth date as `withBirthDate` puts it.
    await this.account.save(() => this.server.addSubAccount(withBirthDate(form)), { success: '保存成功' });
  }
}
