import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-write-post-page',
  imports: [AppSharedModule],
  templateUrl: './social-write-post.page.html',
})
export class SocialWritePostPage {}
