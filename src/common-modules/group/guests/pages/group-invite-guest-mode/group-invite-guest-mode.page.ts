import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';

/** The ways to invite a guest doctor. */
@Component({
  selector: 'group-invite-guest-mode-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite-guest-mode.page.html',
})
export class GroupInviteGuestModePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
}
