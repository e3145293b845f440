/*
 * Runs the real provider and dispatcher against replaced navigation, toasts and servers. Each case
 * hands extras to the handler that the phone would call, then compares the addresses pushed into
 * `opened` and, in the table, the texts in `told`. The cases steer the two things the provider
 * waits for, the home and the login dialog.
 */
import { TestBed } from '@angular/core/testing';
import { MembershipServer } from '@common-modules/group/communities/membership.server';
import { GroupServer } from '@common-modules/group/group.server';
import { RequestFailure } from '@core/http/server-reply';
import { Session } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { HistoryStack } from '@core/navigation/history-stack';
import { provideScreenFramework } from '@core/overlays/provide-screen-framework';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { of, throwError } from 'rxjs';
import { AppLoginProvider } from '../login/app-login-provider';
import { JPushUtils } from './j-push-utils';
// Loaded beforehand, so that no case waits for it.
import './notification-dispatcher';
import { NotificationProvider } from './notification-provider';
import type { PushExtras } from './push-extras';

describe('NotificationProvider', () => {
  // Shared by the cases and not reset between them. That does no harm: a promise left behind has
  // been resolved by its case, and awaiting undefined does not hold anything back either.
  const appLoginProvider: Pick<AppLoginProvider, 'onModalDidDismiss'> = {};
  const jPushUtils = { receiver: null as string | null };
  const application = { id: 601, circleId: 501, doctorId: 2001 as number | undefined };
  let opened: string[];
  let told: string[];

  // The handler returns nothing that could be awaited, and "nothing has opened" has no event to
  // wait for, so the cases give the pending promises 50 ms.
  const settled = () => new Promise((resolve) => setTimeout(resolve, 50));
  const receive = (extras: PushExtras) => TestBed.inject(NotificationProvider).getNotficationHandlers()(extras);

  beforeEach(() => {
    localStorage.clear();
    // The fakes below look up these variables only when they are called, so they fill the arrays
    // of the current case.
    [opened, told] = [[], []];
    vi.spyOn(console, 'log').mockImplementation(() => undefined);
    vi.spyOn(console, 'warn').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideScreenFramework({}),
        { provide: JPushUtils, useValue: jPushUtils },
        { provide: AppLoginProvider, useValue: appLoginProvider },
        {
          provide: AppNavController,
          useValue: { historyStack: new HistoryStack(), push: async (url: string) => void opened.push(url) },
        },
        { provide: ToastUtils, useValue: { showToast: async (text: string) => void told.push(text) } },
        {
          provide: MembershipServer,
          useValue: { applyCircleDetail: () => of({ httpCode: 200, data: application }) },
        },
        {
          provide: GroupServer,
          useValue: { getCircleDetail: () => throwError(() => new RequestFailure()) },
        },
      ],
    });
  });

  // When `opened` is found empty, the home is already open, so it is the unresolved login promise
  // that holds the page back.
  it('holds a notification back until the home stands and the login dialog has gone', async () => {
    let logIn!: () => void;
    appLoginProvider.onModalDidDismiss = new Promise((resolve) => (logIn = resolve));
    receive({ jpushType: '4', socialCircleId: '61' });
    await settled();
    TestBed.inject(NotificationProvider).homeOpened();
    await settled();
    expect(opened).toEqual([]);
    logIn();
    await vi.waitFor(() => expect(opened).toEqual(['social/social-info']));
  });

  // Each row breaks one half of the provider's check. The first changes the session's owner while
  // the receiver stays 'doctor7'; the second keeps the owner, but the receiver turns from
  // 'doctor7' into null.
  it.each([
    ['on the former one’s pages', () => TestBed.inject(Session).changeOwner()],
    ['after a restart', () => (jPushUtils.receiver = null)],
  ])('opens nothing for another user, who has come in after the tap: %s', async (_when, comeIn) => {
    jPushUtils.receiver = 'doctor7';
    let logIn!: () => void;
    appLoginProvider.onModalDidDismiss = new Promise((resolve) => (logIn = resolve));
    TestBed.inject(NotificationProvider).homeOpened();
    receive({ jpushType: '4', socialCircleId: '61' });
    await settled();
    // Must follow `receive`, because the provider notes owner and receiver at the tap and compares
    // them once the login is over.
    comeIn();
    logIn();
    await settled();
    expect(opened).toEqual([]);
  });

  const question = '{"conversationId":31,"questionId":32}';

  // A row without a fourth entry expects no toast. In the row without a network, the
  // `RequestFailure` passes through the dispatcher to the provider's `report`, which gives the
  // text.
  it.each<[about: string, extras: PushExtras, opened: string[], told?: string[]]>([
    ['a type without a page', { jpushType: '17' }, []],
    ['a question for no known role', { jpushType: '1', type: 'assistant', item: question }, [], ['找不到角色']],
    ['a question that is no record', { jpushType: '1', type: 'patient', item: '{oops' }, []],
    ['an inquiry for no known role', { jpushType: '2', item: '{}' }, [], ['找不到角色']],
    ['an inquiry without a network', { jpushType: '2', type: 'doctor', item: '{}' }, [], ['服务器出错啦~~~']],
    ['an application, for its doctor', { jpushType: '15' }, ['group/check-list']],
  ])('%s', async (_about, extras, pages, texts = []) => {
    // The server sends ids as numbers, the stored details may hold a text.
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId: '2001' });
    // The provider replays this signal, so it also counts for a notification that arrives later.
    TestBed.inject(NotificationProvider).homeOpened();
    receive(extras);
    await settled();
    // Comparing both lists at once also catches a toast that nobody expected.
    expect([opened, told]).toEqual([pages, texts]);
  });
});
