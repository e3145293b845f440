import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'doctor-launch.page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch.page.html',
})
export class DoctorLaunchPage {}
