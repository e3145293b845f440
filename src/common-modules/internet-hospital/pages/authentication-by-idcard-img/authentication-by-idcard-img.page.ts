import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { map } from 'rxjs';
import { IdentityFieldsComponent, identityChecks } from '../../components/identity-fields/identity-fields.component';
import { InternetHospitalServer } from '../../internet-hospital.server';
import { sendVerification } from '../../send-verification';

/** Proves who the user is by a photo with the identity card in hand, which somebody looks at later. */
@Component({
  selector: 'authentication-by-idcard-img-page',
  imports: [AppSharedModule, IdentityFieldsComponent, ImagePickerDirective],
  templateUrl: './authentication-by-idcard-img.page.html',
  styleUrl: './authentication-by-idcard-img.page.css',
})
export class AuthenticationByIdcardImgPage {
  private readonly formChecks = inject(FormChecks);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly send = sendVerification();

  readonly authenticationForm = { img: [] as string[], realName: '', idCard: '', state: 1 as const };

  constructor() {
    askBeforeLeaving(() => this.authenticationForm.img);
  }

  onUploadFinished(addresses: string[]): void {
    this.authenticationForm.img = addresses;
  }

  async validateForm(): Promise<void> {
    const form = this.authenticationForm;
    const isComplete = this.formChecks.pass([[form.img.length, '请上传您的手持身份证照片'], ...identityChecks(form)]);
    if (isComplete) await this.idCardImgVerify();
  }

  private idCardImgVerify(): Promise<void> {
    // Whatever the answer says, the photo is only on its way to be looked at.
    return this.send(() => this.internetHospitalServer.idCardImgVerify(this.authenticationForm).pipe(map(() => ({}))));
  }
}
