import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Takes the values that a diagnosis still lacks. */
@Component({
  selector: 'supply-index-page',
  imports: [AppSharedModule],
  templateUrl: './supply-index.page.html',
})
export class SupplyIndexPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
