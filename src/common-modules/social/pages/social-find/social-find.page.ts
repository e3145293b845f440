import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-find-page',
  imports: [AppSharedModule],
  templateUrl: './social-find.page.html',
})
export class SocialFindPage {}
