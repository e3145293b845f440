import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-patient-management-page',
  imports: [AppSharedModule],
  templateUrl: './social-patient-management.page.html',
})
export class SocialPatientManagementPage {}
