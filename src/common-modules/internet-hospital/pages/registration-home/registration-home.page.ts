import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { CampusEntry, campuses, registrationContext } from '../../campuses';
import { editCardholder } from '../../components/cardholder-needed/cardholder-needed.component';
import { MedicalCardholderServer } from '../../medical-cardholder.server';

/** Where the way to a registration begins: the campus, and today or a later day. */
@Component({
  selector: 'registration-home-page',
  imports: [AppSharedModule],
  templateUrl: './registration-home.page.html',
  styleUrl: './registration-home.page.css',
})
export class RegistrationHomePage {
  readonly appNavCtrl = inject(AppNavController);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly underLoading = underLoading();
  private readonly editCardholder = editCardholder();

  readonly campuses = campuses;
  readonly entries = [
    { text: '挂号服务', entry: CampusEntry.SameDay },
    { text: '预约服务', entry: CampusEntry.Appointment },
  ];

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
