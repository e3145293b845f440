import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'doctor-launch-group.page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch-group.page.html',
})
export class DoctorLaunchGroupPage {}
