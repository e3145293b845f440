import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-info-page',
  imports: [AppSharedModule],
  templateUrl: './social-info.page.html',
})
export class SocialInfoPage {}
