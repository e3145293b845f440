import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The communities that the doctor has founded. */
@Component({
  selector: 'doctor-group-list-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-group-list.page.html',
})
export class DoctorGroupListPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
}
