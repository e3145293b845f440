import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Invites a doctor from the phone’s contacts as a guest. */
@Component({
  selector: 'group-invite-guest-by-contacts-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite-guest-by-contacts.page.html',
})
export class GroupInviteGuestByContactsPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
