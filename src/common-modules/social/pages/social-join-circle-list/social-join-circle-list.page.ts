import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-join-circle-list-page',
  imports: [AppSharedModule],
  templateUrl: './social-join-circle-list.page.html',
})
export class SocialJoinCircleListPage {}
