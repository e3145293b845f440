import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Invites patients to the doctor’s circles of friends. */
@Component({
  selector: 'circle-list-page',
  imports: [AppSharedModule],
  templateUrl: './circle-list.page.html',
})
export class CircleListPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
