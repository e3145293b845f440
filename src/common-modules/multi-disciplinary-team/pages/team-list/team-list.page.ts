import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'team-list-page',
  imports: [AppSharedModule],
  templateUrl: './team-list.page.html',
})
export class TeamListPage {}
