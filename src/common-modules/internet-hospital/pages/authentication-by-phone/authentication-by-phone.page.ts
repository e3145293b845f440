import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { IdentityFieldsComponent, identityChecks } from '../../components/identity-fields/identity-fields.component';
import { InternetHospitalServer } from '../../internet-hospital.server';
import { sendVerification } from '../../send-verification';

/** Proves who the user is by the phone number that is registered in the same name. */
@Component({
  selector: 'authentication-by-phone-page',
  imports: [AppSharedModule, IdentityFieldsComponent],
  templateUrl: './authentication-by-phone.page.html',
})
export class AuthenticationByPhonePage {
  private readonly formChecks = inject(FormChecks);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly send = sendVerification();

  readonly authenticationForm = { phone: '', realName: '', idCard: '' };

  async validateForm(): Promise<void> {
    const form = this.authenticationForm;
    if (this.formChecks.pass([[form.phone, '请填写您的手机号码'], ...identityChecks(form)])) await this.phoneVerify();
  }

  private phoneVerify(): Promise<void> {
    return this.send(() => this.internetHospitalServer.phoneVerify(this.authenticationForm));
  }
}
