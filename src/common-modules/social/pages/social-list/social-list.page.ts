import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-list-page',
  imports: [AppSharedModule],
  templateUrl: './social-list.page.html',
})
export class SocialListPage {}
