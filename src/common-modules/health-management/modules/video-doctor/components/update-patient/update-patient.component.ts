import { Component, Input, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import type { PatientFamily } from '../../video-order';

/**
 * Somebody for whom video consultations are held. What the user fills in is in the page's own record at once. The name is
 * the page's, and goes inside:
 *
 *     <update-patient-component [patientInfo]="patient"><ion-item> … </ion-item></update-patient-component>
 */
@Component({
  selector: 'update-patient-component',
  imports: [AppSharedModule],
  templateUrl: './update-patient.component.html',
})
export class UpdatePatientComponent {
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly toastUtils = inject(ToastUtils);

  @Input({ required: true }) patientInfo!: PatientFamily;
  /** Nothing can be changed. */
  @Input() readonly = false;

  readonly today = dateText(new Date());

  /** What the identity number says of a person need not be typed. */
  checkIdCrd(): void {
    const { idCard = '' } = this.patientInfo;
    if (!idCard) return;
    if (!this.idCardUtils.isIdCard(idCard)) {
      void this.toastUtils.showToast('请输入正确的身份证号');
      return;
    }
    const birthday = this.idCardUtils.getBirth(idCard, '-');
    const sex = this.idCardUtils.getSex(idCard).value;
    Object.assign(this.patientInfo, { birthday, sex, age: fullYears(birthday) });
  }
}

/** From a day, as "yyyy-MM-dd", to today. */
function fullYears(birthday: string): number {
  const today = dateText(new Date());
  const years = Number(today.slice(0, 4)) - Number(birthday.slice(0, 4));
  return today.slice(5) < birthday.slice(5) ? years - 1 : years;
}
