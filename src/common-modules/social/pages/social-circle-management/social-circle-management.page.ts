import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-circle-management-page',
  imports: [AppSharedModule],
  templateUrl: './social-circle-management.page.html',
})
export class SocialCircleManagementPage {}
