import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-reply-group-page',
  imports: [AppSharedModule],
  templateUrl: './social-reply-group.page.html',
})
export class SocialReplyGroupPage {}
