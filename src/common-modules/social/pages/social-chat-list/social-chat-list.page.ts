import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-chat-list-page',
  imports: [AppSharedModule],
  templateUrl: './social-chat-list.page.html',
})
export class SocialChatListPage {}
