import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Invites a doctor of the platform as a guest. */
@Component({
  selector: 'group-invite-guest-by-search-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite-guest-by-search.page.html',
})
export class GroupInviteGuestBySearchPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
