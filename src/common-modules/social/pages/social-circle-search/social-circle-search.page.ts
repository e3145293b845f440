import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-circle-search-page',
  imports: [AppSharedModule],
  templateUrl: './social-circle-search.page.html',
})
export class SocialCircleSearchPage {}
