/*
 * Checks what a tap on the home page's services opens and what it tells the user. Server replies
 * are set per test, and the dialog for missing details is a mock, so each case controls what the
 * health house knows and which machines are open. The last test covers the clearing of stored end
 * times when the page starts.
 */
import { TestBed } from '@angular/core/testing';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { StateService } from '@core/state/state.service';
import { setStage } from '@core/testing/stage';
import { QuarnelVtqHomePage } from './quarnel-vtq-home.page';

const service = { beginTime: '08:00', endTime: '22:00' };
/**
 * Both flags have to be true for a service to open. The cases below turn off one at a time.
 */
const open = { ...service, switchFlag: true, businessTimeFlag: true };
const known = { checkResultFlag: true };
/**
 * A failed check brings the details known so far, with which the dialog is filled in.
 */
const unknown = { checkResultFlag: false, phone: '13800002002', gender: 0, birthday: '1980-12-02 00:00:00' };
const opensB = ['quarnel-vtq/examination', { queueType: 2 }];
/**
 * Contains the times of the service above, so the two must be changed together.
 */
const closed = '当前时段暂未开放该服务，开放时间为08:00 ~ 22:00';

describe('the home of the health house', () => {
  const openDialog = vi.fn();
  const showHome = (check: unknown, switches?: object) =>
    setStage(QuarnelVtqHomePage, {
      user: { userId: 7, name: '陈思远', phone: '13800002002' },
      replies: {
        'vtqPhysicalExaminationUserInfo/checkHealthHouseUserInfo': check,
        'vtqExaminationSwitch/detail ': switches,
      },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });

  // Each row gives the reply about the switches, the pages opened and the messages shown. Button B
  // looks up "02", so a reply with "01" alone has no entry for it: nothing opens, and no opening
  // hours can be told.
  it.each([
    ['is open', { code: 1, detail: { '02': open } }, [opensB], []],
    ['is closed for today', { code: 1, detail: { '02': { ...open, businessTimeFlag: false } } }, [], [closed]],
    ['is switched off', { code: 1, detail: { '02': { ...open, switchFlag: false } } }, [], [closed]],
    ['is not known', { code: 1, detail: { '01': open } }, [], []],
    ['cannot be asked for', { code: 0, detail: { '02': open } }, [], []],
  ])('leads to the machines when their service %s', async (_case, switches, opened, told) => {
    const home = showHome(known, switches);
    await home.tap('健康监测B');
    expect([home.opened, home.told]).toEqual([opened, told]);
  });

  it('asks for what is missing before anything opens, and keeps only the phone number', async () => {
    const home = showHome(unknown);
    // The first dialog is closed without an answer, the second one returns details. The same
    // button is therefore tapped twice, with different results.
    openDialog.mockResolvedValueOnce(undefined).mockResolvedValueOnce({ phone: '13900000000', gender: 1, birth: '' });
    await home.tap('健康评估');
    expect([home.opened, home.told]).toEqual([[], ['需要补充信息']]);
    await home.tap('健康评估');
    expect(home.opened).toEqual([['quarnel-vtq/health-questionnarie-master/0']]);
    const user = TestBed.inject(StateService).getState(userDetailInfoState.stateName);
    // Gender and birth came back from the dialog too, but must not turn up in the user's state.
    expect(user).toEqual({ userId: 7, name: '陈思远', phone: '13900000000' });
  });

  it('opens nothing when nobody can say what is missing', async () => {
    // A reply of null is no "unknown user": checkUserInfo() fails on it, so no dialog and no page
    // follow.
    const home = showHome(null);
    await home.tap('健康自查');
    expect(home.opened).toEqual([]);
  });

  it('forgets when examinations ended a day ago', () => {
    const hour = 3_600_000;
    // One end lies an hour beyond the day, one an hour within it. The third is stored as "{",
    // which is not valid JSON; it must neither break the clearing nor be removed.
    const ends = { endDate1: Date.now() - 25 * hour, endDate2: Date.now() - 23 * hour, endDate3: 'nonsense' };
    for (const [name, value] of Object.entries(ends)) {
      localStorage.setItem(`zelkorin_client-${name}`, name === 'endDate3' ? '{' : JSON.stringify({ value }));
    }
    // Creating the page is enough, as the clearing happens in ngOnInit().
    showHome(known);
    const left = Object.keys(localStorage).filter((key) => key.includes('endDate'));
    // Sorted, because localStorage promises no order of its keys.
    expect(left.sort()).toEqual(['zelkorin_client-endDate2', 'zelkorin_client-endDate3']);
  });
});
