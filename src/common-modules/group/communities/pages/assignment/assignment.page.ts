import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** How a community hands its patients’ questions to the guest doctors. */
@Component({
  selector: 'assignment-page',
  imports: [AppSharedModule],
  templateUrl: './assignment.page.html',
})
export class AssignmentPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
