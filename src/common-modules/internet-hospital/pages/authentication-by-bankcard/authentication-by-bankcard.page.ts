import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { IdentityFieldsComponent, identityChecks } from '../../components/identity-fields/identity-fields.component';
import { InternetHospitalServer } from '../../internet-hospital.server';
import { sendVerification } from '../../send-verification';

/** Proves who the user is by a bank card in the same name. */
@Component({
  selector: 'authentication-by-bankcard-page',
  imports: [AppSharedModule, IdentityFieldsComponent],
  templateUrl: './authentication-by-bankcard.page.html',
})
export class AuthenticationByBankcardPage {
  private readonly formChecks = inject(FormChecks);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly send = sendVerification({ closesWhenRefused: true });

  readonly authenticationForm = { bankCard: '', realName: '', idCard: '' };

  async validateForm(): Promise<void> {
    const form = this.authenticationForm;
    if (this.formChecks.pass([[/\d/.test(form.bankCard), '请填写您的银行卡号'], ...identityChecks(form)]))
      await this.bankCardVerify();
  }

  private bankCardVerify(): Promise<void> {
    return this.send(() => this.internetHospitalServer.bankCardVerify(this.authenticationForm));
  }
}
