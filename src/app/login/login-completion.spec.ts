/*
 * Checks what pages can observe around a login: which user's details are in the state at the
 * moment the login is announced. The state service and the login state provider are the real ones,
 * while the server's details come from a Subject, so each test decides when they arrive.
 */
import { TestBed } from '@angular/core/testing';
import { CommonLoginServerApis, type LoginReply } from '@core/login/common-login.server';
import { LoginState, loginState, unionIdState } from '@core/login/login-state';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { Subject } from 'rxjs';
import { LoginCompletion } from './login-completion';

describe('LoginCompletion', () => {
  const details = new Subject<{ userId: number }>();
  const userDetailInfo = vi.fn(() => details);
  const loginResponse = { unionId: 'new', openId: 'open' } as LoginReply;
  let state: StateService;
  let completion: LoginCompletion;
  /** The user ids that pages find when they hear of a login. */
  let seen: unknown[];

  beforeEach(() => {
    // Local storage outlives a test, so what an earlier one has stored goes first.
    localStorage.clear();
    seen = [];
    TestBed.configureTestingModule({
      providers: [
        LoginCompletion,
        { provide: AppNavController, useValue: { getCurrentUrlSegments: () => '', back: () => undefined } },
        { provide: IonModalToken, useValue: { dismiss: async () => true } },
        { provide: CommonLoginServerApis, useValue: { userDetailInfo } },
      ],
    });
    completion = TestBed.inject(LoginCompletion);
    state = TestBed.inject(StateService);
    state.updateState(userDetailInfoState.stateName, { userId: 1 });
    state.updateState(unionIdState.stateName, { mainUnionId: 'former', roleUnionId: 'former' });
    // Reads the details inside the callback, as a page would, so seen records their value at each
    // announcement and not at the end of the test.
    state.subscribeState(loginState.stateName).subscribe(({ state: login }) => {
      if (login === LoginState.LoggedIn) seen.push(state.getState(userDetailInfoState.stateName).userId);
    });
  });

  const detailsArrive = async () => {
    details.next({ userId: 2 });
    // A timer fires after the pending promise callbacks, so the code that awaits the details has
    // gone on before the test looks.
    await new Promise((resolve) => setTimeout(resolve));
  };

  // Each row gives the title, waitForDetails, and the ids seen before and after the details
  // arrive. In the second row undefined comes first: the former user's id 1 must be gone by then,
  // and 2 follows.
  it.each([
    ['waits for the new user’s details', true, [], [2]],
    ['announces a login that did not wait once more', false, [undefined], [undefined, 2]],
  ])('%s, and never shows the former user’s', async (_title, waitForDetails, before, after) => {
    void completion.complete({ loginResponse }, waitForDetails);
    expect(seen).toEqual(before);
    await detailsArrive();
    expect(seen).toEqual(after);
    expect(state.getState(unionIdState.stateName)).toMatchObject({ mainUnionId: 'new', roleUnionId: 'new' });
  });

  it('does not log in again who has logged out before his details came', async () => {
    void completion.complete({ loginResponse }, false);
    TestBed.inject(LoginStateProvider).updateLogoutState();
    await detailsArrive();
    expect(seen).toEqual([undefined]);
  });

  it('takes no late reply about who was logged in before', async () => {
    const former = new Subject<{ userId: number }>();
    // Only the next call gets this stream; the one after it gets details again. The older request
    // is thus answered last, with id 1, and the state must keep 2.
    userDetailInfo.mockReturnValueOnce(former);
    void TestBed.inject(LoginStateProvider).initUserDetailInfo();
    void completion.complete({ loginResponse });
    await detailsArrive();
    former.next({ userId: 1 });
    await new Promise((resolve) => setTimeout(resolve));
    expect(state.getState(userDetailInfoState.stateName).userId).toBe(2);
  });
});
