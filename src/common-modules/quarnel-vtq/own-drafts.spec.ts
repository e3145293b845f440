/*
 * Checks that OwnDrafts keeps drafts apart by the user id in the state, so that a change of
 * account changes what one name yields.
 */
import { TestBed } from '@angular/core/testing';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { BaseLocalStorage } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { OwnDrafts } from './own-drafts';

const useAccount = (userId: number) =>
  TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId });

it('keeps one draft a person, and gives nobody that of another', () => {
  const drafts = TestBed.inject(OwnDrafts);
  useAccount(1);
  drafts.write('hq_data', [{ questionId: 1 }]);
  useAccount(2);
  expect(drafts.read('hq_data')).toBeNull();
  // An empty list is a draft too, and reads as [] until it is removed.
  drafts.write('hq_data', []);
  expect(drafts.read('hq_data')).toEqual([]);
  drafts.remove('hq_data');
  expect(drafts.read('hq_data')).toBeNull();
  useAccount(1);
  expect(drafts.read('hq_data')).toEqual([{ questionId: 1 }]);
});

it.each([['[{"questionId":1}]'], [[{ questionId: 1 }]]])(
  'takes a draft that does not say whose it is: %j',
  (stored) => {
    // Stored directly, since write would file the draft under a user id.
    TestBed.inject(BaseLocalStorage).setItem('hq_data', stored);
    useAccount(1);
    expect(TestBed.inject(OwnDrafts).read('hq_data')).toEqual([{ questionId: 1 }]);
  },
);
