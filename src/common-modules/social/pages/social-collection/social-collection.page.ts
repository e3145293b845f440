import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-collection-page',
  imports: [AppSharedModule],
  templateUrl: './social-collection.page.html',
})
export class SocialCollectionPage {}
