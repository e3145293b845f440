/*
 * Tests how a user acts for relatives: switching accounts, what then belongs to whom, and how the
 * app behaves when a switch, a session or a request fails. The tests drive the pages and then ask
 * the server directly whose account it holds, since the name on the screen and the server's
 * session can differ. Sessions are ended behind the app's back, so its next request has to log in
 * again and return to the relative. Where that can't be done, the app must say so and fall back to
 * the own account rather than go on under the wrong name.
 */
import type { Page } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import {
  chooseIn,
  closePage,
  expect,
  expectOpened,
  logInByPhone,
  openPage,
  people,
  ringing,
  setPhone,
  shownPage,
  test,
  topPage,
} from './app';
import { ask } from './start-as';

const HOME = 'tabs-civoran/tabs/civoran-app-home/civoran-app-home';

/** For a moment after a switch, the former one is still there. */
const mine = (page: Page) => shownPage(page, 'my-info-home-page').last();
const list = (page: Page) => shownPage(page, 'multi-account-home-page');
/**
 * Looks only at the page on top, because covered pages stay in the document and often have buttons
 * of the same name.
 */
const tap = (page: Page, name: string | RegExp) => topPage(page).getByRole('button', { name }).first().click();

/**
 * Returns right after the taps, not when the switch is done; callers have to wait for its result,
 * which may also be a refusal.
 */
async function switchTo(page: Page, name: string) {
  await tap(page, '切换账户');
  // Impatiently: the second tap must not switch back, or elsewhere.
  await list(page).getByRole('button', { name }).dblclick();
}

/** The server forgets who is logged in, as it does after a while. */
const loseSession = (page: Page) => ask(page, 'POST', 'h/logout');

test('who acts for a relative does so everywhere, also with a renewed session and after a restart', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  // Triples the time limit, as this test goes through many pages and opens a second browser.
  test.slow();
  await openAs('patient');
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(mine(page)).toContainText('周建国');
  // The unread mark is the account's own: it is there for the user, gone after the switch, and
  // back once the relative has been sent a message.
  await expect(mine(page).getByRole('button', { name: '消息' })).toHaveClass(/unread/);
  await switchTo(page, '吴秀兰');
  await expect(list(page).locator('[aria-current]')).toHaveText(/吴秀兰\(当前账户\)\s*妻子/);
  await tap(page, '返回');
  await expect(mine(page)).toContainText('吴秀兰');
  await expect(mine(page).getByRole('button', { name: '消息' })).not.toHaveClass(/unread/);

  await test.step('what is saved is the relative’s', async () => {
    await loseSession(page);
    await tap(page, '查看健康档案');
    await tap(page, '基本信息 编辑');
    await expect(topPage(page).getByLabel('姓名')).toHaveValue('吴秀兰');
    // Lost a second time with the form already open. If the renewed session were the user's own,
    // saving would write the height into the wrong record.
    await loseSession(page);
    await topPage(page).getByLabel('身高').fill('158');
    await topPage(page).getByText('保存').click();
    await expect(shownPage(page, 'health-record-lite-home-page')).toContainText('吴秀兰');
    // Asks the server for record 1002, the relative's, instead of trusting what the page shows.
    const stored = await platform('PUT', 'k/healthApp/getRecMain', { userId: 1002 });
    expect(stored).toMatchObject({ data: { name: '吴秀兰', height: '158' } });
  });

  await test.step('notifications and messages are the relative’s', async () => {
    const doctor = await openBeside('doctor');
    const remind = (patientUserIds: string, message: string) =>
      ask(doctor, 'POST', 'g/circle/sendMessage', { patientUserIds, message });
    // The user's own reminder goes out first. Once the later one for the relative is visible, the
    // absence of the first means more than that it has not arrived yet.
    await remind('1001', '请复查血糖');
    await remind('1002', '请复查甲功');
    await expect(page.getByRole('button', { name: '请复查甲功' })).toBeVisible();
    await expect(page.getByRole('button', { name: '请复查血糖' })).toHaveCount(0);
    // A reload stands for the restart; the account in use has to outlast it.
    await page.reload();
    await page.getByRole('tab', { name: '我的' }).click();
    await expect(mine(page)).toContainText('吴秀兰');
    await expect(mine(page).getByRole('button', { name: '消息' })).toHaveClass(/unread/);
  });

  await test.step('what is paid is the relative’s', async () => {
    await loseSession(page);
    await setPhone(page, { wechatPayment: 'accept' });
    await openPage(page, 'reward/reward-home', { articleId: 9003 });
    await tap(page, '5 元');
    await expect(page.locator('payment-select-page')).toContainText('当前账户：吴秀兰');
    await page.locator('payment-select-page').getByRole('button', { name: '确认支付' }).click();
    await expect(page.getByText('支付成功')).toBeVisible();
    // The list of givers shows whose money it was: the relative's name with the 5 chosen above.
    const givers = await platform('POST', 'h/articleReward/articleRewardUserDetail', { articleId: 9003 });
    expect(givers).toMatchObject({ data: { list: [{ name: '吴秀兰', money: 5 }] } });
    await openPage(page, 'finance/withdraw');
    await expect(topPage(page)).toContainText('当前账户：吴秀兰');
  });

  await test.step('the way back is where the relative’s name stands', async () => {
    // Several open pages carry this sign, so the one on top is tapped with last(). After the
    // switch back none may be left, not even on covered pages.
    const sign = page.getByRole('button', { name: '当前账户：吴秀兰' });
    await openPage(page, 'social/social-chat-info', { id: 2001, name: '林若溪' });
    await sign.last().click();
    await page.getByRole('button', { name: '去切换' }).click();
    await list(page).getByRole('button', { name: '周建国' }).click();
    await expect(list(page).locator('[aria-current]')).toContainText('周建国');
    await expect(sign).toHaveCount(0);
    // What was open is the relative's.
    await closePage(page);
    await expectOpened(page, 'tabs-civoran/tabs/my-info/my-info-home');
  });
});

test('a switch that is refused, or never answered, leaves the own account in use', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  await page.getByRole('tab', { name: '我的' }).click();
  // The first failure comes with a message from the server, which is shown as it is; the second
  // brings no answer, so the app has to use words of its own.
  for (const [failure, told] of [
    ['refused', '服务繁忙，请稍后再试'],
    ['lost', '切换失败，请检查网络后重试'],
  ]) {
    await page.request.get(`/?${failure}=h/userRelation/changeLoginUser`);
    await switchTo(page, '吴秀兰');
    // Waits for the failure to be told before looking at the accounts, as switchTo does not wait.
    await expect(page.getByText(told)).toBeVisible();
    await expect(list(page).locator('[aria-current]')).toContainText('周建国(当前账户)');
    await tap(page, '返回');
    await expect(mine(page)).toContainText('周建国');
    // The pages' next request renews the session first.
    await expect.poll(() => platform('POST', 'h/user/userDetailInfo')).toMatchObject({ data: { userId: 1001 } });
  }
});

test('who has to log in again while writing for a relative goes on writing, unless the relative’s account is closed', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'multi-account');
  await list(page).getByRole('button', { name: '吴秀兰' }).click();
  await expect(list(page).locator('[aria-current]')).toContainText('吴秀兰');
  await openPage(page, 'social/social-chat-info', { id: 2001, name: '林若溪' });
  const letter = topPage(page).getByRole('textbox', { name: '私信' });
  const login = page.locator('app-login-root-page');
  const endSession = async () => {
    // Makes the silent login fail, so that the lost session can only be renewed by hand. The route
    // stays in place for the rest of the test.
    await page.route('**/e/appFastLogin', (route) => route.fulfill({ json: { httpCode: 400, msg: '请重新登录' } }));
    await loseSession(page);
    // Enter tries to send the letter, and this request is what runs into the ended session.
    await letter.press('Enter');
    await page.getByRole('button', { name: '其他方式登录' }).click();
  };
  await letter.fill('她的血压又高了');
  await endSession();
  // The login is the user's own, yet the app has to return to the relative by itself, with the
  // letter still unsent in its box.
  await logInByPhone(page, people.patient);
  await expect(login).toHaveCount(0);
  await expect(letter).toHaveValue('她的血压又高了');
  await letter.press('Enter');
  await expect(topPage(page).locator('.message').last()).toContainText('她的血压又高了');
  await expect(page.getByRole('button', { name: '当前账户：吴秀兰' }).last()).toBeVisible();
  // The login in between must not disturb the ringing for the user's own medicines, which goes on
  // at 08:00 and 18:00.
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['08:00', '18:00']);

  await letter.fill('她头晕');
  await endSession();
  // This time the way back to the relative is refused after the login. The alert then names the
  // own account and the app goes to its home page, so the letter begun for the relative can't go
  // out under the user's name.
  await page.request.get('/?refused=h/userRelation/changeLoginUser');
  await logInByPhone(page, people.patient);
  await expect(page.locator('ion-alert')).toContainText('当前账户：周建国');
  await page.locator('ion-alert').getByRole('button', { name: '确定' }).click();
  await expect(login).toHaveCount(0);
  await expectOpened(page, HOME);
});

test('the health house measures whom its pages name, also when the server has forgotten who that is', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'quarnel-vtq/relatives-account-list');
  await tap(page, '吴秀兰');
  await expect(topPage(page).locator('[aria-current]')).toContainText('吴秀兰');
  // The record opened next has to be the relative's although the server no longer knows of the
  // choice; her name and sex in it show whose it is.
  await loseSession(page);
  await openPage(page, 'quarnel-vtq/health-record');
  await expect(topPage(page)).toContainText(/吴秀兰\s*性别：女/);

  await loseSession(page);
  // Two failures together: the relative can't be chosen again, and the request that tells whose
  // account it is gets through to no one. The page must then offer a retry instead of showing
  // figures for an unknown person.
  await page.request.get('/?refused=r/subAccount/changeAccount');
  const details = '**/api/h/user/userDetailInfo*';
  await page.route(details, (route) => route.abort());
  await openPage(page, 'quarnel-vtq/exam-list');
  const again = page.locator('unknown-user').getByRole('button', { name: '点击重试' });
  await expect(again).toBeVisible();
  await page.unroute(details);
  // With the details available again, the retry finds the own account in use. That is announced
  // and leads home, and the record opened afterwards is the user's.
  await again.click();
  await expect(page.locator('ion-alert')).toContainText('当前账户：周建国');
  await page.locator('ion-alert').getByRole('button', { name: '确定' }).click();
  await expectOpened(page, HOME);
  await openPage(page, 'quarnel-vtq/health-record');
  await expect(topPage(page)).toContainText(/周建国\s*性别：男/);
});

test('a relative gets an account of their own, whose record opens in place of the user’s', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  // The page is opened expressly for user 1001. After the switch it must show the new relative all
  // the same, and nothing of this user.
  const own = {
    healthRecordUserId: 1001,
    viewerRoleType: 'patient',
    permissionUserAccount: 2,
    permissionReportIndex: 2,
  };
  await openPage(page, 'health-record', { healthRecordPageState: own });
  await expect(topPage(page)).toContainText('周建国');
  await topPage(page).locator('patient-basic-information-component button').first().click();
  await tap(page, '新增');
  const form = shownPage(page, 'update-account-page');
  await form.getByLabel('姓名').fill('周小雨');
  // Saving with only a name filled in shows that the relationship is demanded.
  await tap(page, '保存');
  await expect(page.getByText('请选择亲属关系')).toBeVisible();
  await form.getByText('亲属关系').click();
  await page.getByRole('button', { name: '子辈' }).click();
  await page.getByRole('button', { name: '女儿' }).click();
  await expect(form.getByPlaceholder('请选择').first()).toHaveValue('女儿');
  // Waits until the two-step choice of generation and relationship has closed, so that it can't
  // take the taps meant for the form.
  await expect(page.getByRole('button', { name: '女儿' })).toHaveCount(0);
  await form.getByLabel('证件号').fill('330102201805210028');
  // This is the user's own number, given to the child's account as well; the login at the end
  // checks that it still leads to the user.
  await form.getByLabel('手机号').fill('13800001001');
  await chooseIn(form, '性别', '女');
  await form.getByText('出生日期').click();
  await page.getByRole('button', { name: '确定' }).click();
  await tap(page, '保存');

  await list(page).getByRole('button', { name: '周小雨' }).click();
  await expect(list(page).locator('[aria-current]')).toHaveText(/周小雨\(当前账户\)\s*女儿/);
  await tap(page, '返回');
  await expect(shownPage(page, 'health-record-overview-page')).toContainText('周小雨');
  await expect(shownPage(page, 'health-record-overview-page')).not.toContainText('周建国');

  // The user's own phone number still opens the user's own account, and no relative's.
  const beside = await openBeside('patient');
  expect(await ask(beside, 'POST', 'h/user/userDetailInfo')).toMatchObject({ data: { name: '周建国' } });
});

test('a relative who logs in alone enters no account of others', async ({ platform }) => {
  // Calls made through platform share one session, so the attempt below is made as the relative
  // who has just logged in.
  await platform('POST', 'e/phoneLogin', { phone: '13800001002', password: SAMPLE_PASSWORD });
  // Names the user's account both as the one to enter and as the caller's own, though the caller
  // is the relative. The server must go by its session and not by this claim.
  const change = { chooseRelationUnionId: 'union-1001', selfUnionId: 'union-1001' };
  expect(await platform('POST', 'h/userRelation/changeLoginUser', change)).toMatchObject({ msg: '无法切换到该账号' });
  expect(await platform('POST', 'h/user/userDetailInfo')).toMatchObject({ data: { userId: 1002 } });
});

test('the phone goes on calling to the own medicines while a relative’s account is in use, and the app says how long', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await page.getByRole('tab', { name: '我的' }).click();
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['08:00', '18:00']);
  const calls = '**/api/k/treatmentRemind/read/findMessageRemindByRecMainId*';
  // The app needs this answer to set the user's own alarms before it leaves the account. Without
  // it the switch is put to the user, and cancelling keeps the own account.
  await page.route(calls, (route) => route.abort());
  await switchTo(page, '吴秀兰');
  await expect(page.locator('ion-alert')).toContainText('您自己的用药提醒没有更新成功');
  await page.getByRole('button', { name: '取消' }).click();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await expect(list(page).locator('[aria-current]')).toContainText('周建国');

  await page.unroute(calls);
  await tap(page, '吴秀兰');
  await expect(list(page).locator('[aria-current]')).toContainText('吴秀兰');
  await expect.poll(() => ringing(page, '吴秀兰的碳酸钙D3片', 30)).not.toEqual([]);
  // Both sets of alarms exist side by side: the relative's were added and the user's were not
  // replaced.
  expect(await ringing(page, '二甲双胍片', 30)).toEqual(['08:00', '18:00']);
  await tap(page, '返回');
  await expect(page.getByRole('button', { name: '当前账户：吴秀兰' }).first()).toContainText('您自己的用药响铃到');

  // Five weeks later they are about to fall silent.
  await page.request.get('/?days=34');
  await page.clock.setSystemTime(Date.now() + 34 * 86_400_000);
  await page.reload();
  await page.getByRole('button', { name: '去切换' }).click();
  await list(page).getByRole('button', { name: '周建国' }).click();
  await expect(page.getByText('手机不再提醒吴秀兰用药')).toBeVisible();
  // The own alarms were set weeks ago and near their end; back in the own account they must ring
  // on from the new date, while those for the relative stop.
  expect(await ringing(page, '二甲双胍片', 7)).toEqual(['08:00', '18:00']);
});
