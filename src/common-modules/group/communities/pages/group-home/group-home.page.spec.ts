/*
 * Checks what GroupHomePage keeps and drops when its data is replaced. A change of user must clear
 * the former user's communities at once, while a reload for the same user must keep the filter
 * tags set on a community.
 */
import { TestBed } from '@angular/core/testing';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { StateService } from '@core/state/state.service';
import { setStage } from '@core/testing/stage';
import { NEVER } from 'rxjs';
import { GroupHomePage } from './group-home.page';

it('shows no communities of one person to another who acts on the same phone', async () => {
  const patient = { userId: 1001, roleType: UserRoleType.Patient };
  // Kept in a variable because the test swaps one of the replies halfway through.
  const replies: Record<string, unknown> = {
    'expertCircle/myCircleList': { userCircleList: [{ expertCircleId: 501, name: '肾友之家' }] },
  };
  const stage = setStage(GroupHomePage, {
    user: patient,
    replies,
    providers: [{ provide: PopoverUtils, useValue: {} }],
  });
  await stage.enter();
  expect(stage.text).toContain('肾友之家');

  // From here on the list never arrives, so any community still on screen could only be the former
  // user's.
  replies['expertCircle/myCircleList'] = NEVER;
  // Only the user id differs, which shows that the same role does not keep the old data alive.
  TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { ...patient, userId: 1002 });
  expect(stage.text).not.toContain('肾友之家');
});

it('keeps the tags by which the members of a community are filtered', async () => {
  // The reply is a function, so a reload yields a new record without tags, and not the object that
  // the test has changed.
  const stage = setStage(GroupHomePage, {
    user: { userId: 2001, roleType: UserRoleType.Doctor, authentication: 1 },
    replies: {
      'expertCircle/myCircleList': () => ({ ownerCircleList: [{ expertCircleId: 501, currentPatientNumber: 4 }] }),
    },
    providers: [{ provide: PopoverUtils, useValue: {} }],
  });
  await stage.enter();
  const community = () => stage.page.myCircles.value!.ownerCircleList![0]!;
  const first = community();
  // The array exists although the reply has none, because the page gives each community it leads
  // an empty one.
  first.tagArray!.push({ tagId: 802, tagDetails: '糖尿病' });
  await stage.enter();
  // Proves that the record was really replaced, so the tags below were carried over and not merely
  // left in place.
  expect(community()).not.toBe(first);
  expect(community().tagArray).toEqual([{ tagId: 802, tagDetails: '糖尿病' }]);
});
