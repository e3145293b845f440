import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-post-info-page',
  imports: [AppSharedModule],
  templateUrl: './social-post-info.page.html',
})
export class SocialPostInfoPage {}
