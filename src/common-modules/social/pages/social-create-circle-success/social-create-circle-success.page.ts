import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-create-circle-success-page',
  imports: [AppSharedModule],
  templateUrl: './social-create-circle-success.page.html',
})
export class SocialCreateCircleSuccessPage {}
