/*
 * Lists consultation teams page by page for one role code, and opens the pages that create a team,
 * show it or show its tasks. Each entry into the page refreshes the list, so a team changed
 * elsewhere appears on return. The row tests compare a row's codes through isCode, and the
 * navigation methods hand the row's groupId on as mdtGroupId.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { MdtDoctorState, MdtRoleType } from '../../mdt-codes';
import type { MdtGroupItem } from '../../mdt-team';
import { MdtServerApis } from '../../mdt.server';

/** The teams that the user leads, and those to which he belongs. */
@Component({
  selector: 'team-list-page',
  imports: [AppSharedModule],
  templateUrl: './team-list.page.html',
})
export class TeamListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);

  /**
   * Read once when the page is built; a role that changes in the state later is not seen here.
   */
  readonly isDoctor = inject(StateService).getState(userDetailInfoState.stateName).roleType === UserRoleType.Doctor;
  /** "2" leads, "1" belongs to. */
  roleType = '2';
  /**
   * The loader takes the role from the list's query, not from the field. The query copies the
   * string once, here, so roleType must be declared above, and assigning it later does not alter
   * the query by itself.
   */
  readonly teamList = pagedList(
    (page, roleType: string) => this.mdtServerApis.getMyMdtGroupList({ ...page, roleType }),
    { query: this.roleType },
  );

  ionViewWillEnter(): void {
    void this.teamList.refresh();
  }

  isLed({ roleType }: MdtGroupItem): boolean {
    return isCode(roleType, MdtRoleType.Leader);
  }

  isInvited({ state }: MdtGroupItem): boolean {
    return isCode(state, MdtDoctorState.Invited);
  }

  createTeam(): void {
    void this.appNavCtrl.push('multi-disciplinary-team/create-team');
  }

  showTeam({ groupId: mdtGroupId }: MdtGroupItem): void {
    void this.appNavCtrl.push('multi-disciplinary-team/team-detail', { mdtGroupId });
  }

  showTasks({ groupId: mdtGroupId }: MdtGroupItem): void {
    void this.appNavCtrl.push('multi-disciplinary-team/mdt-task-tabs', { mdtGroupId });
  }
}
