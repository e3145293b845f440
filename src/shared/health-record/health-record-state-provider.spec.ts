/*
 * Checks what a viewer may do under each permission, that a page's state is cut off from the
 * objects outside it, and when the owner's basic information still has to be asked for.
 */
import { TestBed } from '@angular/core/testing';
import { UserRoleType } from '@core/login/user-detail-info';
import { HealthRecordGlobalProvider } from './health-record-global-provider';
import { HealthRecordAccessPermission, type HealthRecordPageState } from './health-record-page-state';
import { HealthRecordStateProvider } from './health-record-state-provider';

describe('the state of a record page', () => {
  const open = (state?: HealthRecordPageState) => {
    const provider = new HealthRecordStateProvider();
    provider.initPageState(state);
    return provider;
  };
  const { NoPermission, Read, Write } = HealthRecordAccessPermission;

  // Reading is refused only by NoPermission, and writing needs exactly Write, so a missing
  // permission gives true and false. Opening with undefined also replaces the initial state, Read
  // included, by an empty one.
  it.each<[string, HealthRecordPageState | undefined, boolean, boolean]>([
    ['no state', undefined, true, false],
    ['no permission', { permissionReportIndex: NoPermission, permissionUserAccount: NoPermission }, false, false],
    ['reading', { permissionReportIndex: Read, permissionUserAccount: Read }, true, false],
    ['writing', { permissionReportIndex: Write, permissionUserAccount: Write }, true, true],
  ])('with %s', (_title, state, reads, writes) => {
    const provider = open(state);
    expect([provider.permissionReportIndexRead(), provider.permissionUserAccountRead()]).toEqual([reads, reads]);
    expect([provider.permissionReportIndexWrite(), provider.permissionUserAccountWrite()]).toEqual([writes, writes]);
  });

  it('is nobody else’s: neither the opener’s record nor a copy handed out', () => {
    const given = { viewerRoleType: UserRoleType.All, healthRecordUserId: 7, launch: true };
    const provider = open(given);
    // Neither change may reach the provider: 8 is set on the opener's object after it was copied
    // in, 9 on a copy handed out, so 7 stays.
    given.healthRecordUserId = 8;
    provider.getPageState().healthRecordUserId = 9;
    // The role `All` was turned into the patient's on the way in, and `launch`, which the state's
    // type does not name, survives the copying.
    expect(provider.getPageState()).toEqual({ viewerRoleType: 'patient', healthRecordUserId: 7, launch: true });
  });

  // An age of '35岁' counts as filled in: Number makes it NaN, which is not 0.
  it.each([
    [{}, true],
    [{ age: 35, gender: '男' }, false],
    [{ age: '35岁', gender: '男' }, false],
    [{ age: 35, gender: '未知' }, true],
    [{ age: 0, gender: '女' }, true],
  ])('asks for the basic information of %o: %s', (info, asks) => {
    const provider = TestBed.runInInjectionContext(() => new HealthRecordGlobalProvider());
    provider.updateBasicUserInfo(info);
    expect(provider.shouldUpdateBasicUserInfo()).toBe(asks);
  });
});
