import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** The doctors whom the patient follows. */
@Component({
  selector: 'doctor-list-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-list.page.html',
})
export class FollowedDoctorListPage {}
