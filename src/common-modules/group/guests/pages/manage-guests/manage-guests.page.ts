import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The guest doctors of a community. */
@Component({
  selector: 'manage-guests-page',
  imports: [AppSharedModule],
  templateUrl: './manage-guests.page.html',
})
export class ManageGuestsPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly groupServer = inject(GroupServer);
}
