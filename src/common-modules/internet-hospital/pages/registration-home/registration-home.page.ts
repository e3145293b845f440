import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { CampusEntry, campuses, registrationContext } from '../../campuses';
import { editCardholder } from '../../components/cardholder-needed/cardholder-needed.component';
import { MedicalCardholderServer } from '../../medical-cardholder.server';
import { RegistrationDateUtils } from '../../registration-date-utils';
import { type PaidPlace, UnsettledPayments } from '../../unsettled-payments';

interface UnsettledHint {
  place: PaidPlace;
  /** Its hours have ended, and nobody knows whether it is paid: there is nothing to go on with. */
  isOver: boolean;
}

/** Where the way to a registration begins: the campus, and today or a later day. */
@Component({
  selector: 'registration-home-page',
  imports: [AppSharedModule],
  templateUrl: './registration-home.page.html',
  styleUrl: './registration-home.page.css',
})
export class RegistrationHomePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly underLoading = underLoading();
  private readonly editCardholder = editCardholder();
  private readonly unsettledPayments = inject(UnsettledPayments);
  private readonly alertUtils = inject(AlertUtils);
  private readonly dateUtils = inject(RegistrationDateUtils);

  readonly campuses = campuses;
  readonly entries = [
    { text: '挂号服务', entry: CampusEntry.SameDay },
    { text: '预约服务', entry: CampusEntry.Appointment },
  ];

  /** Whose money may be gone without a registration, as when the phone has ended the app behind Alipay. */
  unsettled: UnsettledHint[] = [];

  ionViewWillEnter(): void {
    this.unsettled = this.unsettledPayments.places.map((place) => {
      // What is paid for can still be settled after its hours. Where nobody knows, the user has to look.
      const isOver = !this.unsettledPayments.of(place)?.tradeNo && this.dateUtils.isOver(place.basicInfo);
      return { place, isOver };
    });
  }

  /** Nothing else reminds the user of this money. */
  async takeAway(place: PaidPlace): Promise<void> {
    if (!(await this.alertUtils.confirm({ message: '是否已确认没有扣款，或已联系医院？删除后不再提示。' }))) return;
    this.unsettledPayments.forget(place);
    this.ionViewWillEnter();
  }

  /** The payment page settles what is paid, and has nobody pay twice. */
  settle(place: PaidPlace) {
    registrationContext.HOSPITAL = place.campus;
    return this.appNavCtrl.push('internet-hospital/registration-payment', place);
  }

  register(campusCode: string, entry: CampusEntry) {
    registrationContext.ENTRY = entry;
    registrationContext.HOSPITAL = campusCode;
    return this.appNavCtrl.push('internet-hospital/outpatient-departments');
  }

  /** An empty form in place of a cardholder that has not come would make a second one. */
  async openCardholder(): Promise<void> {
    const cardholder = await this.underLoading(() => this.medicalCardServer.firstCardholder(), { onlyReads: true });
    if (cardholder !== undefined) void this.editCardholder(cardholder);
  }
}
