import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Asks a patient to accept or refuse a move, and to pay the difference. */
@Component({
  selector: 'change-group-info-page',
  imports: [AppSharedModule],
  templateUrl: './change-group-info.page.html',
})
export class ChangeGroupInfoPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
