/*
 * Tests how the record hub keeps its chosen concern, changes to another person and checks the
 * user's identity. The page runs without its template on a stage that supplies server replies and
 * the results of opened pages. Replies that must arrive at a certain moment come from a `Subject`,
 * so that a test can destroy the page or enter it again in between.
 */
import { TestBed } from '@angular/core/testing';
import { Changes } from '@core/http/changes';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { isLoading } from '@core/overlays/open-dialog';
import { StateService } from '@core/state/state.service';
import { setStage } from '@core/testing/stage';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import { Subject } from 'rxjs';
import { HealthRecordOverviewPage } from './health-record-overview.page';

describe('the overview of a record', () => {
  const openDialog = vi.fn();

  // The dialog mock is shared by the tests, so its calls and behaviour are reset first. `answers`
  // is handed over uncopied because the first test deletes from it midway.
  function openPage(replies: object, answers = {}) {
    openDialog.mockReset();
    TestBed.overrideComponent(HealthRecordOverviewPage, { set: { template: '', imports: [] } });
    return setStage(HealthRecordOverviewPage, {
      params: { healthRecordPageState: ownRecordState(1001) },
      replies: { ...replies },
      answers,
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });
  }

  it('asks for the chosen concern on every entry, until it shows another person', async () => {
    const answers: Record<string, unknown> = { 'health-record/display-module-list': { id: 3 } };
    const stage = openPage({ 'healthRecords/getUserInfo': { recMain: { name: '周建国' } } }, answers);
    const { page } = stage;
    // Enters the page and gives the body of the latest concern request; earlier entries have left
    // theirs in the same list.
    const askedFor = async () => {
      await stage.enter();
      return stage.sent('concernTypeModuleElement/concernTypeModuleElementPage').at(-1);
    };
    // `toEqual` treats an undefined property like a missing one, so this holds whether or not the
    // key is sent.
    expect(await askedFor()).toEqual({ healthRecordUserId: 1001, concernTypeModuleId: undefined });

    await page.navToDisplayModuleList();
    expect(await askedFor()).toEqual({ healthRecordUserId: 1001, concernTypeModuleId: 3 });
    // What shows already stays, and is not asked for anew.
    page.concernModule.value!.id = 3;
    // The shown id was set to 3 by hand, so the chosen 3 equals it and the method returns before
    // `forget`.
    await page.navToDisplayModuleList();
    expect(page.concernModule.isThere).toBe(true);
    // From here the list closes without a choice, which must leave the 3 in the page state.
    delete answers['health-record/display-module-list'];
    await page.navToDisplayModuleList();
    expect(await askedFor()).toEqual({ healthRecordUserId: 1001, concernTypeModuleId: 3 });

    expect(page.person.value).toBeDefined();
    // The page reads the new account from the state and not from the result of the account page,
    // so the state is changed beforehand.
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId: 1002 });
    await page.switchAccount();
    expect(page.person.value).toBeUndefined();
    expect(await askedFor()).toEqual({ healthRecordUserId: 1002, concernTypeModuleId: undefined });
    expect(page.healthRecordPageState).toEqual(ownRecordState(1002));
  });

  // A flag left out of a row is undefined and counts as false. So only the first row replies that
  // the identity is on file, and a dialog without `closedWith` ends with no result.
  it.each([
    { title: 'is on file', onFile: true, asks: false, closes: false },
    { title: 'is given', closedWith: { hasVerification: true }, asks: true, closes: false },
    { title: 'is not given', asks: true, closes: true },
    { title: 'is asked for too late', goneBeforeReply: true, asks: false, closes: false },
    { title: 'is not given, but the page is gone', goneBeforeAnswer: true, asks: true, closes: false },
  ])('when the identity $title', async ({ onFile, closedWith, goneBeforeReply, goneBeforeAnswer, asks, closes }) => {
    const verification = new Subject<object>();
    const stage = openPage({ 'userCommon/userInfoVerification': verification });
    openDialog.mockImplementation(async () => {
      // Yields once, so that the page is already waiting for the dialog when it is destroyed.
      await Promise.resolve();
      if (goneBeforeAnswer) stage.fixture.destroy();
      return closedWith;
    });

    // A `Subject` drops what it emits before anyone subscribes, so the check has to start before
    // `next` and is awaited only afterwards.
    const check = stage.page.completeBasicInformation();
    if (goneBeforeReply) stage.fixture.destroy();
    verification.next({ result: onFile });
    await check;
    expect(openDialog).toHaveBeenCalledTimes(asks ? 1 : 0);
    expect(stage.closedWith).toHaveLength(closes ? 1 : 0);
  });

  it('asks once for the identity where the page is entered again before the first answer', async () => {
    const verification = new Subject<object>();
    const stage = openPage({ 'userCommon/userInfoVerification': verification });
    // This dialog never closes, so the second check stays pending for the rest of the test.
    openDialog.mockReturnValue(new Promise(() => undefined));
    const checks = [stage.page.completeBasicInformation(), stage.page.completeBasicInformation()];
    verification.next({ result: false });
    // Only the first check can be awaited: the second one has superseded it, so it ends without a
    // dialog.
    await checks[0];
    await stage.settle();
    expect(openDialog).toHaveBeenCalledTimes(1);
    // Back from an editor that has saved, the record can be used before the next answer.
    TestBed.inject(Changes).leftBehind.next(document.documentElement);
    // No reply follows for this third check, so it is still pending when the loading state is
    // read.
    void stage.page.completeBasicInformation();
    expect(isLoading()).toBe(false);
  });
});
