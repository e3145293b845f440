import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { IdentityFieldsComponent, identityChecks } from '../../components/identity-fields/identity-fields.component';
import { InternetHospitalServer } from '../../internet-hospital.server';
import { sendVerification } from '../../send-verification';

/** Proves who the user is by name and identity number. */
@Component({
  selector: 'authentication-by-idcard-page',
  imports: [AppSharedModule, IdentityFieldsComponent],
  templateUrl: './authentication-by-idcard.page.html',
})
export class AuthenticationByIdcardPage {
  private readonly formChecks = inject(FormChecks);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly send = sendVerification();

  readonly authenticationForm = { realName: '', idCard: '' };

  async validateForm(): Promise<void> {
    const form = this.authenticationForm;
    if (this.formChecks.pass([...identityChecks(form)])) await this.idCardVerify();
  }

  private idCardVerify(): Promise<void> {
    return this.send(() => this.internetHospitalServer.idCardVerify(this.authenticationForm));
  }
}
