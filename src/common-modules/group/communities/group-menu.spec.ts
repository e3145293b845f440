/*
 * Checks which menu entries remain for different roles, tabs, projects and builds. Each row sets
 * up the environment and the logged-in user, then compares the ids of the valid entries, in order.
 */
import { TestBed } from '@angular/core/testing';
import { ENVIRONMENT, Project } from '@core/environment/environment';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { GroupMenu, GroupType } from './group-menu';

describe('GroupMenu', () => {
  const { MyCreate, MyJoin } = GroupType;
  const { Doctor, Assistant, Patient } = UserRoleType;
  const { InternetHospital, ThirdpartyH5 } = Project;

  // The two assistant rows differ in build and project: the test build adds 5, while the other app
  // adds 2 and drops 6. The doctor among joined communities gets the same as a patient, since the
  // role counts only in the other tab.
  it.each<[string, GroupType, UserRoleType, Project, boolean, number[]]>([
    ['a patient', MyJoin, Patient, InternetHospital, true, [1, 3]],
    ['a doctor', MyCreate, Doctor, InternetHospital, true, [1, 4, 6, 7, 8, 9, 10]],
    ['a doctor among the joined communities', MyJoin, Doctor, InternetHospital, true, [1, 3]],
    ['an assistant in a test build', MyCreate, Assistant, InternetHospital, false, [1, 4, 5, 6]],
    ['an assistant inside another app', MyCreate, Assistant, ThirdpartyH5, true, [1, 2, 4]],
  ])('offers %s what they can use', (_title, groupType, roleType, projectId, production, expected) => {
    const environment = { production, project: { projectId } };
    // The environment has to be provided before the first `inject`, because the menu takes it when
    // it is created.
    TestBed.configureTestingModule({ providers: [{ provide: ENVIRONMENT, useValue: environment }] });
    const menu = TestBed.inject(GroupMenu);
    // The role may be set after the menu exists, as `getMenu` reads the state on each call.
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { roleType });
    const offered = menu.getMenu(groupType).filter(({ valid }) => valid);
    expect(offered.map(({ id }) => id)).toEqual(expected);
  });
});
