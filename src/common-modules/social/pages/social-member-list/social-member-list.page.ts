import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-member-list-page',
  imports: [AppSharedModule],
  templateUrl: './social-member-list.page.html',
})
export class SocialMemberListPage {}
