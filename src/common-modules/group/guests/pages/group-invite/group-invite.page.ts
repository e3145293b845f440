import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The QR code that leads into a community or a circle of friends. */
@Component({
  selector: 'group-invite-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite.page.html',
})
export class GroupInvitePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
}
