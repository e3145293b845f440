import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'doctor-launch-create-patient.page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch-create-patient.page.html',
})
export class DoctorLaunchCreatePatientPage {}
