import { Component, inject } from '@angular/core';
import { LoginState, loginState } from '@core/login/login-state';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { catchError, of } from 'rxjs';
import { CampusEntry, campuses, registrationContext } from '../../campuses';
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
  private readonly stateService = inject(StateService);
  private readonly underLoading = underLoading();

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

  /** Where the cardholders cannot be had, as where there is none, the editor opens for a new one. */
  async openCardholder(): Promise<void> {
    const first = () => this.medicalCardServer.firstCardholder().pipe(catchError(() => of(null)));
    const cardholder = await this.underLoading(first);
    // Whoever logs in again would find an empty form in place of their cardholder.
    const { state } = this.stateService.getState(loginState.stateName);
    if (cardholder === undefined || state === LoginState.NotLoggedIn) return;
    const params = cardholder ? { holderId: cardholder.id } : undefined;
    void this.appNavCtrl.push('internet-hospital/update-medical-card-holder', params);
  }
}
