import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'team-detail-page',
  imports: [AppSharedModule],
  templateUrl: './team-detail.page.html',
})
export class TeamDetailPage {}
