/*
 * Offers three ways to one invitation: a search, the contacts, or a shared link. The first two go
 * through `open`, which pushes the next page with ids only, while the link is made from the whole
 * community and role. All three read the same `params`, so the page cannot work without them.
 */
import { Component, inject } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { shareGuestInvitation } from '../../invite-guest';

/** The ways to invite a doctor to the community `circleInfo` in the role `role`. */
@Component({
  selector: 'group-invite-guest-mode-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite-guest-mode.page.html',
})
export class GroupInviteGuestModePage {
  readonly appNavCtrl = inject(AppNavController);
  private readonly share = shareGuestInvitation();
  readonly hasContacts = isInShell();

  private readonly params = this.appNavCtrl.getParams<'group/group-invite-guest-mode'>()!;

  searchDoctors(): void {
    this.open('group/group-invite-guest-by-search');
  }

  chooseContact(): void {
    this.open('group/group-invite-guest-by-contacts');
  }

  sendLink(): void {
    void this.share(this.params.circleInfo, this.params.role);
  }

  /**
   * Renames on the way: `role.id` becomes `circleDoctorRoleId`, and `expertCircleId` becomes
   * `circleId`.
   */
  private open(address: string): void {
    const { role, circleInfo } = this.params;
    void this.appNavCtrl.push(address, { circleDoctorRoleId: role.id, circleId: circleInfo.expertCircleId });
  }
}
