import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-add-group-page',
  imports: [AppSharedModule],
  templateUrl: './social-add-group.page.html',
})
export class SocialAddGroupPage {}
