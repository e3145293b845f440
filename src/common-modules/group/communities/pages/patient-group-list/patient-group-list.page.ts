import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A patient’s communities, the recommended ones, and a search over all. */
@Component({
  selector: 'patient-group-list-page',
  imports: [AppSharedModule],
  templateUrl: './patient-group-list.page.html',
})
export class PatientGroupListPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
}
