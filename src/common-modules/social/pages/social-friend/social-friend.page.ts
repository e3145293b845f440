import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-friend-page',
  imports: [AppSharedModule],
  templateUrl: './social-friend.page.html',
})
export class SocialFriendPage {}
