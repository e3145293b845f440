import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'doctor-launch-member-list-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch-member-list.page.html',
})
export class DoctorLaunchMemberListPage {}
