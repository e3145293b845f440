import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-message-page',
  imports: [AppSharedModule],
  templateUrl: './social-message.page.html',
})
export class SocialMessagePage {}
