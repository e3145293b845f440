/*
 * Searches doctors through the server and invites one of them at a time. The community and the
 * role are settled before the page opens and arrive as navigation parameters. Each entry refreshes
 * the list, and `invite` joins those parameters with the id of the doctor it is given.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { doctorSearch } from '../../doctor-search';
import type { FoundDoctor } from '../../guest';
import { GuestServer } from '../../guest.server';

/** Finds doctors of the platform and invites them to a community, in a role that has been picked. */
@Component({
  selector: 'group-invite-guest-by-search-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite-guest-by-search.page.html',
})
export class GroupInviteGuestBySearchPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GuestServer);
  private readonly underLoading = underLoading();

  /**
   * Must be there with both ids: the `!` checks nothing at run time, and `invite` destructures the
   * object straight away.
   */
  readonly navParams = this.appNavCtrl.getParams<'group/group-invite-guest-by-search'>()!;
  readonly doctors = doctorSearch((query) => this.server.queryDoctorList(query));

  ionViewWillEnter(): void {
    void this.doctors.list.refresh();
  }

  /**
   * Takes only `doctorUserId` from the found doctor and sends it under the name `inviteUserId`.
   */
  async invite({ doctorUserId: inviteUserId }: FoundDoctor): Promise<void> {
    const { circleDoctorRoleId, circleId } = this.navParams;
    const invitation = { inviteUserId, circleDoctorRoleId, circleId };
    const texts = { success: '邀请成功', failure: '服务器出错啦~~', to: inviteUserId };
    await this.underLoading(() => this.server.inviteAssistant(invitation), texts);
  }
}
