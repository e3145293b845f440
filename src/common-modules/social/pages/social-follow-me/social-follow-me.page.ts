import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-follow-me-page',
  imports: [AppSharedModule],
  templateUrl: './social-follow-me.page.html',
})
export class SocialFollowMePage {}
