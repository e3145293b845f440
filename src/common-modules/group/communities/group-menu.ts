/*
 * Works out which entries the communities' home offers, from the chosen tab, the user's role, the
 * project and the kind of build. The full list is returned each time with a flag on every entry,
 * and callers filter by that flag.
 */
import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT, Project } from '@core/environment/environment';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';

/** Which of the user's communities are shown. */
export enum GroupType {
  /**
   * The values are strings, so a number 1 does not equal `MyCreate`.
   */
  MyCreate = '1',
  MyJoin = '2',
}

interface GroupMenuItem {
  title: string;
  id: number;
  /** Offered to this user. */
  valid: boolean;
}

/** The menu of the communities' home. */
@Injectable({ providedIn: 'root' })
export class GroupMenu {
  private readonly environment = inject(ENVIRONMENT);
  private readonly stateService = inject(StateService);

  /**
   * In production, a doctor with `MyCreate` in a project other than the third-party one gets 1, 4,
   * 6, 7, 8, 9 and 10 as valid; with `MyJoin` only 1 and 3 remain.
   */
  getMenu(groupType: GroupType): GroupMenuItem[] {
    const { production, project } = this.environment;
    const isForThirdParty = project.projectId === Project.ThirdpartyH5;
    const leads = groupType === GroupType.MyCreate;
    // Read anew each time: another account may have logged in.
    const { roleType } = this.stateService.getState(userDetailInfoState.stateName);
    // Both conditions are needed: a doctor looking at joined communities is treated like any other
    // member.
    const isDoctor = leads && roleType === UserRoleType.Doctor;
    // The ids name the icon files and are what the popover closes with, so an entry keeps its id
    // even if its place in the list changes.
    return [
      { title: '搜索', id: 1, valid: true },
      { title: '消息', id: 2, valid: isForThirdParty },
      { title: '我的问答', id: 3, valid: groupType === GroupType.MyJoin },
      { title: '回复开关', id: 4, valid: leads },
      { title: '问卷库', id: 5, valid: leads && !production },
      { title: '我的文章', id: 6, valid: leads && !isForThirdParty },
      { title: '常用语', id: 7, valid: isDoctor },
      { title: '提醒患者', id: 8, valid: isDoctor },
      { title: '全部患者', id: 9, valid: isDoctor },
      { title: '创建社区', id: 10, valid: isDoctor },
    ];
  }
}
