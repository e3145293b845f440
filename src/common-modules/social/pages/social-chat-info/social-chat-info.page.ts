import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-chat-info-page',
  imports: [AppSharedModule],
  templateUrl: './social-chat-info.page.html',
})
export class SocialChatInfoPage {}
