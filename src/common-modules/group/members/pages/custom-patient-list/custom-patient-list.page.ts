import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { SortUtils } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The patients of all the doctor’s communities. */
@Component({
  selector: 'custom-patient-list-page',
  imports: [AppSharedModule],
  templateUrl: './custom-patient-list.page.html',
})
export class CustomPatientListPage {
  readonly events = inject(AppEvents);
  readonly groupServer = inject(GroupServer);
  readonly sortUtils = inject(SortUtils);
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
}
