/*
 * Plays the discussion group with a phone plugin made of stubs, on which each test replaces the
 * calls it cares about. The page is entered, joins through the plugin and shows the history. From
 * there the tests cover sending, leaving, connecting again and a device without the plugin.
 */
import { TestBed } from '@angular/core/testing';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { readText, setStage } from '@core/testing/stage';
import type { JMessage, JMessagePlugin, PhoneBridge } from '@phone-bridge/phone-bridge';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { SeminarRoomPage } from './seminar-room.page';

describe('the discussion group of a consultation', () => {
  const target = { type: 'group', id: '70' };
  const said = (username: string, text: string): JMessage => ({ text, from: { username }, target });
  const removeReceiveMessageListener = vi.fn();

  // Calls passed in take the place of the stubs with the same name. Null stands for a build
  // without the plugin.
  function open(plugin: Partial<JMessagePlugin> | null = {}) {
    vi.spyOn(console, 'warn').mockReturnValue();
    const jmessage = plugin && {
      login: async () => undefined,
      createConversation: async () => undefined,
      // The newest comes first here, while the first test expects the oldest first on the screen.
      getHistoryMessages: async () => [said('b', '后'), said('a', '先')],
      addReceiveMessageListener: () => undefined,
      removeReceiveMessageListener,
      ...plugin,
    };
    window.phoneBridge = { jmessage } as unknown as PhoneBridge;
    // It follows the heights on the screen, of which there are none here.
    TestBed.overrideComponent(SeminarRoomPage, { remove: { imports: [NewestAtBottomDirective] } });
    // The user's id is the text '1' and the member's is the number 1; the page has to see them as
    // the same person.
    return setStage(SeminarRoomPage, {
      params: {
        patienInfo: { userId: 5 },
        jMessageGroupId: 70,
        roomInfo: { patientInfoId: 9, doctorRoleType: '0' },
        groupMemberList: [{ jMessageUserName: 'a', userId: 1, userName: '甲', userRoleType: 2 }],
      },
      user: { userId: '1', jmessageUsername: 'a' },
      replies: { 'user/userDetailInfo': { jmessagePassword: 'secret' } },
    });
  }
  afterEach(() => delete window.phoneBridge);

  // Messages can arrive after enter() has settled, so this draws the page and compares again until
  // the list fits or the time is up.
  const expectMessages = (stage: ReturnType<typeof open>, ...expected: string[]) =>
    vi.waitFor(() => {
      stage.fixture.detectChanges();
      expect([...stage.element.querySelectorAll('.message')].map(readText)).toEqual(expected);
    });

  it('logs in with what the server gives, and shows who has said what, the oldest first', async () => {
    const login = vi.fn(async () => undefined);
    const stage = open({ login });
    await stage.enter();
    expect(login).toHaveBeenCalledExactlyOnceWith({ username: 'a', password: 'secret' });
    // 'a' is in the member list and gets a role and a name. 'b' is not, so only the user name is
    // shown.
    await expectMessages(stage, '组长 甲 先', 'b 后');
    stage.fixture.destroy();
    expect(removeReceiveMessageListener).toHaveBeenCalledOnce();
  });

  it('keeps a message that could not be sent, and marks it', async () => {
    // The history fails as well, which leaves the sent message as the only one, and the user can
    // still write.
    const getHistoryMessages = () => Promise.reject(new Error());
    const stage = open({ getHistoryMessages, sendTextMessage: () => Promise.reject(new Error()) });
    await stage.enter();
    stage.page.text = '您好';
    await stage.tap('发送');
    await expectMessages(stage, '组长 甲 您好发送失败');
    expect(stage.page.text).toBe('您好');
    // An empty text sends nothing, so the failed message remains the only one.
    stage.page.text = '';
    await stage.tap('发送');
    expect(stage.page.messages).toHaveLength(1);
  });

  it('does not leave the phone logged in for a user who has left before the service answered', async () => {
    let answer = () => {};
    const logout = vi.fn(async () => undefined);
    // The login stays open until answer() is called, which by then is the resolve function of this
    // promise.
    const stage = open({ login: () => new Promise((resolve) => (answer = resolve)), logout });
    const loginStateProvider = TestBed.inject(LoginStateProvider);
    loginStateProvider.updateLoginState();
    void stage.enter();
    // Lets the steps before the login run. Without this wait answer would still be the empty
    // function, and the login would never end.
    await new Promise((resolve) => setTimeout(resolve));
    // There is no session to destroy at this point, so the phone has to be logged out after the
    // late login instead.
    loginStateProvider.updateLogoutState();
    answer();
    await vi.waitFor(() => expect(logout).toHaveBeenCalledOnce());
    await stage.settle();
    expect([stage.page.seminarInstance, stage.told]).toEqual([undefined, []]);
  });

  it('offers another try when the service does not answer', async () => {
    // Only the first login fails. The next call returns undefined, which counts as a success.
    const login = vi.fn<JMessagePlugin['login']>().mockRejectedValueOnce(new Error());
    const stage = open({ login });
    await stage.enter();
    expect(stage.told).toEqual(['连接错误']);
    await stage.tap('重新连接');
    await expectMessages(stage, '组长 甲 先', 'b 后');
  });

  it('sends users of the web builds, which have no such service, to the phone', async () => {
    const stage = open(null);
    await stage.enter();
    expect(readText(stage.element)).toContain('请使用 Vandrel 手机应用');
    // No joining was tried, so there is no error to tell either.
    expect([stage.told, stage.element.querySelector('.message-bar')]).toEqual([[], null]);
  });
});
