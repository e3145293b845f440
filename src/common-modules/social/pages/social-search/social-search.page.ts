import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-search-page',
  imports: [AppSharedModule],
  templateUrl: './social-search.page.html',
})
export class SocialSearchPage {}
