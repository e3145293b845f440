import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'create-team-page',
  imports: [AppSharedModule],
  templateUrl: './create-team.page.html',
})
export class CreateTeamPage {}
