import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'doctor-launch-info-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch-info.page.html',
})
export class DoctorLaunchInfoPage {}
