import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-follow-page',
  imports: [AppSharedModule],
  templateUrl: './social-follow.page.html',
})
export class SocialFollowPage {}
