/*
 * Lists the guest doctors of one community and lets its owner invite them, change their roles,
 * remove them and open the earnings. The community comes with the navigation parameters, and its
 * id goes into each request made here. The list is refreshed on entry and renewed after a removal,
 * whereas a new role is written straight into the row. Changes to a guest reach the screen only
 * after the server call has succeeded.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import createOutline from '@icons/create-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleIdentity } from '../../../communities/community';
import { InviteRoleTypeComponent } from '../../components/invite-role-type/invite-role-type.component';
import { doctorSearch } from '../../doctor-search';
import type { Assistant, GuestRole } from '../../guest';
import { GuestServer } from '../../guest.server';
import { inviteGuest } from '../../invite-guest';

/** Lets the owner of the community `circleInfo` look after its guest doctors. */
@Component({
  selector: 'manage-guests-page',
  imports: [AppSharedModule],
  templateUrl: './manage-guests.page.html',
})
export class ManageGuestsPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GuestServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly underLoading = underLoading();
  private readonly inviteGuest = inviteGuest();

  readonly circleInfo = this.appNavCtrl.getParams<'group/manage-guests'>()!.circleInfo;
  /**
   * Read from `circleInfo`, so it has to stand after it: fields are set in the order they are
   * written.
   */
  private readonly circleId = this.circleInfo.expertCircleId;

  /**
   * The community and the guest identity are fixed for every query. `query` is spread last, so a
   * key of the same name in it would win.
   */
  readonly doctors = doctorSearch(
    (query) => this.server.getAssistantList({ circleId: this.circleId, identity: CircleIdentity.Guest, ...query }),
    { failure: '服务器出错啦~~' },
  );
  readonly icons = { createOutline };

  ionViewWillEnter(): void {
    void this.doctors.list.refresh();
  }

  isGuest({ identity }: Assistant): boolean {
    // `Number` lets an identity that arrives as text count too: '2' and 2 compare alike.
    return Number(identity) === CircleIdentity.Guest;
  }

  showFinance(): void {
    void this.appNavCtrl.push('group/question-finance', { expertCircleId: this.circleId });
  }

  invite(): void {
    void this.inviteGuest(this.circleInfo);
  }

  /**
   * Asks for the role first; a dialog closed without one ends here, before any request.
   */
  async changeRole(guest: Assistant): Promise<void> {
    const role = await this.modalUtils.openDialog<GuestRole>(InviteRoleTypeComponent);
    if (!role) return;
    const change = { assistantUserId: guest.doctorUserId, circleDoctorRoleId: role.id, circleId: this.circleId };
    const texts = { success: '编辑成功', failure: '服务器出错啦~~', onlySets: true };
    const changed = await this.underLoading(() => this.server.updateAssistant(change), texts);
    // Writes to the row in place, which spares loading the list again. The server's name for the
    // role comes first, and the name picked in the dialog stands in when the reply has none.
    if (changed) guest.roleType = changed.data?.roleType ?? role.roleName;
  }

  /**
   * Nothing is sent until the owner confirms. A guest without a `roleType` leaves that part of the
   * question empty.
   */
  async remove({ doctorUserId: assistantUserId, roleType }: Assistant): Promise<void> {
    if (!(await this.alertUtils.confirm({ header: '', message: `确定删除该嘉宾${roleType ?? ''}吗?` }))) return;
    const guest = { assistantUserId, circleId: this.circleId };
    const texts = { success: '已删除', failure: '服务器出错啦~~', onlySets: true };
    // The row goes by loading the list anew, and only if the deletion succeeded; after a failure
    // the list stays as it is.
    if (await this.underLoading(() => this.server.delAssistant(guest), texts)) await this.doctors.list.renew();
  }
}
