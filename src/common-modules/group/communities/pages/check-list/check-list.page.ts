import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Lets the doctor decide who joins: one application, or all that wait in a community. */
@Component({
  selector: 'check-list-page',
  imports: [AppSharedModule],
  templateUrl: './check-list.page.html',
})
export class CheckListPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
