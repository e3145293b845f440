import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-my-post-page',
  imports: [AppSharedModule],
  templateUrl: './social-my-post.page.html',
})
export class SocialMyPostPage {}
