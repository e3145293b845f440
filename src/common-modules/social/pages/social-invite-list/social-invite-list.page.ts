import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-invite-list-page',
  imports: [AppSharedModule],
  templateUrl: './social-invite-list.page.html',
})
export class SocialInviteListPage {}
