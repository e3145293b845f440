/*
 * Runs OwnStorage on the real local storage and switches users through the shared state, from
 * which it reads the current user at each call. The cases follow entries by key: one per user, old
 * ones without a user, and what tidying leaves as the clock moves on.
 */
import { TestBed } from '@angular/core/testing';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { BaseLocalStorage } from './local-storage';
import { OwnStorage } from './own-storage';
import { StateService } from './state.service';

describe('what a user leaves on the phone', () => {
  let own: OwnStorage;
  let phone: BaseLocalStorage;
  const use = (userId?: number) => TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId });

  beforeEach(() => {
    localStorage.clear();
    own = TestBed.inject(OwnStorage);
    phone = TestBed.inject(BaseLocalStorage);
  });
  afterEach(() => vi.useRealTimers());

  it('is there for this user alone, beside what others have left', () => {
    for (const [userId, name] of [
      [1, '王桂兰'],
      [11, '李秀珍'],
    ] as const) {
      use(userId);
      expect([own.getItem('respondent'), own.names]).toEqual([null, []]);
      own.setItem('respondent', name);
    }
    // User 11 is still the current one, so the entry of user 1 must survive this.
    own.removeItem('respondent');
    use(undefined);
    expect([own.setItem('respondent', '张建军'), own.getItem('respondent')]).toEqual([false, null]);
    use(1);
    expect([own.getItem('respondent'), own.names]).toEqual(['王桂兰', ['respondent']]);
  });

  it('goes after 30 days, also when its user never comes back, unless it is no draft', () => {
    vi.useFakeTimers({ now: new Date(2026, 4, 1) });
    phone.setItem('baseInfoColumnList101', [{ name: '王桂兰' }]);
    phone.setItem('staff', '丁国平');
    use(1);
    expect(own.getItem('staff')).toBeNull();
    // Stored without a time, so it never counts as old, and its key "staff@1" escapes the pattern
    // that removes plain "staff".
    own.keepItem('staff', '方敏');
    own.setItem('respondent', '王桂兰');
    phone.setItem('of an earlier version', '李秀珍', { userId: 2 });
    // Days of May 2026, running on into June. On day 30 both ownerless entries go, and the earlier
    // version's entry moves to user 2 with a new time. On day 32 the respondent is 31 days old and
    // goes; on day 61 so is the moved entry.
    for (const [day, left] of [
      [30, 3],
      [32, 2],
      [61, 1],
    ]) {
      vi.setSystemTime(new Date(2026, 4, day));
      own.tidyUp();
      expect(phone.names.filter((name) => !/UserDetailInfo/.test(name))).toHaveLength(left);
    }
    expect(own.getItem('staff')).toBe('方敏');
  });

  it.each([
    ['its owner', { userId: 1 }, '王桂兰'],
    ['another user', { userId: 2 }, null],
    ['nobody said whose it was', undefined, '王桂兰'],
  ])('is taken over from an earlier version: %s', (_, extras, expected) => {
    phone.setItem('respondent', '王桂兰', extras);
    use(1);
    // Reading moves the old entry to its owner's key, or to the reader's if no owner is given.
    expect(own.getItem('respondent')).toBe(expected);
    own.removeItem('respondent');
    expect(own.getItem('respondent')).toBeNull();
    use(2);
    // If user 1 was the one to get it, the move and the removal leave nothing for user 2;
    // otherwise it waits under user 2's key.
    expect(own.getItem('respondent')).toBe(expected ? null : '王桂兰');
  });
});
