import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-friend-info-page',
  imports: [AppSharedModule],
  templateUrl: './social-friend-info.page.html',
})
export class SocialFriendInfoPage {}
