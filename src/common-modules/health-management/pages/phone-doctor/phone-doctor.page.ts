/*
 * Shows the hotline's number as a link to dial, together with the user's own phone number and the
 * end of the service. The hotline's data comes from the settings and the user's number from the
 * shared state; the page itself loads and changes nothing.
 */
import { Component, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';

/** The doctors' hotline. Nobody can extend the service yet. */
@Component({
  selector: 'phone-doctor-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="电话医生" />

    <ion-content>
      <section class="card">
        <img src="assets/imgs/doctor-icon1.png" alt="" />
        <p>24小时为您提供服务</p>
        <ion-button expand="block" class="main-button" [href]="'tel:' + service.phone">立即拨打</ion-button>
      </section>
      <section class="card">
        <p class="muted">*您的手机号是{{ userPhone }}，服务有效期至{{ service.validUntil }}</p>
        <ion-button expand="block" fill="outline" disabled>延期</ion-button>
      </section>
    </ion-content>
  `,
  styles: `
    section {
      text-align: center;
    }
    img {
      width: 180px;
      margin-top: 8px;
    }
  `,
})
export class PhoneDoctorPage {
  /**
   * Gives the template both the number behind the dial button and the date up to which the service
   * is valid.
   */
  readonly service = settings.phoneDoctor;
  /**
   * Taken once, when the page is created. The state is read by the name that userDetailInfoState
   * carries, and the type argument is not checked at run time.
   */
  readonly userPhone = inject(StateService).getState<UserDetailInfo>(userDetailInfoState.stateName).phone;
}
