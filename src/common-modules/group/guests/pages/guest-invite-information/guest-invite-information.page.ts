import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Where the link of a guest invitation leads: the doctor accepts with the phone number. */
@Component({
  selector: 'guest-invite-information-page',
  imports: [AppSharedModule],
  templateUrl: './guest-invite-information.page.html',
})
export class GuestInviteInformationPage {
  readonly route = inject(ActivatedRoute);
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
