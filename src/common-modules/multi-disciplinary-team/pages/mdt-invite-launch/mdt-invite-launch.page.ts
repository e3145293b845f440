/*
 * Passes the doctors who have already joined from the opener on to the search, with fixed settings
 * for an invitation during a launch.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** Leads from the doctors of a consultation to the search for further ones. */
@Component({
  selector: 'mdt-invite-launch-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-invite-launch.page.html',
})
export class MdtInviteLaunchPage {
  private readonly appNavCtrl = inject(AppNavController);

  private readonly joinedMember =
    this.appNavCtrl.getParams<'multi-disciplinary-team/mdt-invite-launch'>()?.joinedMember;

  routeSearchDoctor(): void {
    const { joinedMember } = this;
    // joinedMember is undefined if the page was opened without params; otherwise it goes on
    // unchanged, for instance as the user ids [1, 2, 3, 4].
    const search = { inviteType: 1, pageType: 'launch', joinedMember };
    void this.appNavCtrl.push('multi-disciplinary-team/mdt-search-member', search);
  }
}
