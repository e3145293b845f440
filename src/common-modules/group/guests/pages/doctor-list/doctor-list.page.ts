import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The doctors of a community. */
@Component({
  selector: 'doctor-list-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-list.page.html',
})
export class DoctorListPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
