import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-circle-patient-operate-page',
  imports: [AppSharedModule],
  templateUrl: './social-circle-patient-operate.page.html',
})
export class SocialCirclePatientOperatePage {}
