/*
 * Drives the app in a browser through the loss, renewal and change of a login, and checks for whom
 * it acts afterwards. The tests log in with openAs, end the session on the server or log out
 * through the page, and steer the requests that follow: a route refuses, aborts or holds them
 * until the test lets them go. The arrays from watchRequests keep filling while a test runs, so
 * they can be polled, or compared at the end to prove that nothing was sent. What the screen shows
 * is often checked against the server's own answer about the user. Some tests open a second tab in
 * the same browser context, where both share cookies and storage.
 */
import type { Page, Route } from '@playwright/test';
import {
  expect,
  expectOpened,
  logInByPhone,
  logOut,
  openPage,
  people,
  type Person,
  ringing,
  setPhone,
  shownPage,
  test,
  topPage,
  watchRequests,
} from './app';
import { ask } from './start-as';

const HOME = 'tabs-civoran/tabs/civoran-app-home/civoran-app-home';

/** Holds back requests to an address, until the returned function lets them go on. */
async function hold(page: Page, path: string): Promise<() => Promise<void>> {
  // The handler only collects the routes and neither answers nor continues them, so each request
  // stays pending in the app. Callers await hold before the action that sends the request, or it
  // would slip through.
  const held: Route[] = [];
  await page.route(`**/${path}`, (route) => void held.push(route));
  return async () => {
    // The route goes first. If the held requests were continued before that, one arriving in
    // between would be collected after the list was walked and would hang for good.
    await page.unroute(`**/${path}`);
    // The app may have given one up meanwhile.
    await Promise.allSettled(held.map((route) => route.continue()));
  };
}

/** The server forgets who is logged in, as it does after a while. */
const loseSession = (page: Page) => ask(page, 'POST', 'h/logout');

/**
 * Without exact, a name matches as a part of longer names too, and a click on several matches
 * fails.
 */
const openOwnRecord = (page: Page) => page.getByRole('button', { name: '健康档案', exact: true }).click();

/**
 * Expects the login page to be showing already. It returns only when that page is gone, so the
 * next step acts on what lay below it.
 */
async function logInAgain(page: Page, person: Person) {
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await logInByPhone(page, people[person]);
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
}

const record = (page: Page) => shownPage(page, 'health-record-lite-home-page');

test('a lapsed session is renewed unseen; a refused renewal asks for a login', async ({ page, openAs, platform }) => {
  // Watching starts before the app opens, so the one-element list below also proves that opening
  // needed no renewal.
  const renewals = watchRequests(page, 'e/appFastLogin');
  await openAs('patient');
  await expect(page.getByText('血压总在清晨升高')).toBeVisible();
  await loseSession(page);
  await page.getByRole('tab', { name: '用药指导' }).click();
  // The article of the first tab disappears once the new tab has taken over. This wait matters,
  // because the check of the renewals right after it looks only once.
  await expect(page.getByText('血压总在清晨升高')).toHaveCount(0);
  expect(renewals).toMatchObject([{ unionId: 'union-1001' }]);
  // The screen could look right with a wrong session, so the server is asked whose session it is
  // now.
  expect(await platform('POST', 'h/user/userDetailInfo')).toMatchObject({ data: { phone: people.patient } });

  // The refusal sits in the body: fulfill answers with HTTP status 200 unless told otherwise, and
  // only httpCode says 400.
  await page.route('**/e/appFastLogin', (route) => route.fulfill({ json: { httpCode: 400, msg: '请重新登录' } }));
  await loseSession(page);
  await page.getByRole('tab', { name: '推荐' }).click();
  await expect(page.getByText('请重新登录')).toBeVisible();
  await expect(page.getByRole('button', { name: '使用微信快捷登录' })).toBeVisible();
});

test('a renewal that comes late logs the former user in no more', async ({ page, openAs, platform }) => {
  const renewals = watchRequests(page, 'e/appFastLogin');
  await openAs('patient');
  const strip = page.locator('article-strip-component');
  await expect(strip).toContainText('体检报告上的箭头');
  const goOn = await hold(page, 'e/appFastLogin');
  await loseSession(page);
  await strip.getByText('用药指导').click();
  // The renewal must be on its way before the logout, otherwise there would be nothing to arrive
  // late.
  await expect.poll(() => renewals.length).toBe(1);

  await logOut(page);
  await logInAgain(page, 'doctor');
  // Only now may the patient's renewal go on, with the doctor already logged in. If it still
  // counted, the server would name the patient's phone below.
  await goOn();
  await expect(page.getByRole('button', { name: '我的答复' })).toBeVisible();
  expect(await platform('POST', 'h/user/userDetailInfo')).toMatchObject({ data: { phone: people.doctor } });
});

test('without an answer to its renewal a session waits for the next request', async ({ page, openAs }) => {
  await openAs('patient');
  const strip = page.locator('article-strip-component');
  await expect(strip).toContainText('体检报告上的箭头');
  // An abort leaves the app without any answer, unlike the refusal with httpCode 400, which does
  // bring up the login.
  await page.route('**/e/appFastLogin', (route) => route.abort());
  await loseSession(page);
  // The wait is set up before the click, since the failure could otherwise pass before anyone
  // listens.
  const lost = page.waitForEvent('requestfailed');
  await strip.getByText('用药指导').click();
  await lost;
  await expect(page.locator('app-login-root-page')).toHaveCount(0);

  await page.unroute('**/e/appFastLogin');
  // Going to another tab and back makes the strip ask again, and with the route gone this request
  // can renew the session.
  await strip.getByText('推荐').click();
  await strip.getByText('用药指导').click();
  await expect(strip).toContainText('抗排异药漏服一次怎么办');
});

test('the page below the login loads again for the same user', async ({ page, openAs }) => {
  await openAs('patient');
  await expect(page.locator('article-strip-component')).toContainText('体检报告上的箭头');
  await page.route('**/e/appFastLogin', (route) => route.fulfill({ json: { httpCode: 400, msg: '请重新登录' } }));
  await loseSession(page);
  await openOwnRecord(page);
  await logInAgain(page, 'patient');
  await expect(record(page)).toContainText('周建国');
});

test('who has just chosen a role finds the own record, however late the details come', async ({ page, openAs }) => {
  const bindings = watchRequests(page, 'h/jpush');
  await openAs('withoutRole');
  await logOut(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await logInByPhone(page, people.withoutRole);
  // Held before the role is confirmed, so the login page can close while the details are still
  // pending and unknown-user shows that it is loading.
  const goOn = await hold(page, 'h/user/userDetailInfo');
  await page.getByRole('button', { name: '普通用户' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
  await expect(page.locator('unknown-user')).toContainText('正在加载中');
  await goOn();
  await expect(page.locator('unknown-user')).toHaveCount(0);
  await page.goBack();
  await openOwnRecord(page);
  await expect(record(page)).toContainText('许明');
  // Only the last binding counts, as the login at the start may have sent one of its own.
  expect(bindings.at(-1)).toMatchObject({ userId: 4001 });
});

test('nobody uses the app for an unknown user: what lies below waits for the details, or for another login', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await logOut(page);
  // Watched from after the logout, so that the patient's binding is not in the list.
  const bindings = watchRequests(page, 'h/jpush');
  await page.route('**/h/user/userDetailInfo', (route) => route.abort());
  await logInAgain(page, 'doctor');
  const unknown = page.locator('unknown-user');
  await expect(unknown).toContainText('加载失败');
  await openPage(page, 'mall/shipping-address/update-shipping-address');
  // Neither a page opened underneath nor the back key gets past unknown-user: the address page is
  // still the opened one afterwards, and inert keeps the outlet from taking clicks and focus.
  await page.evaluate(() => window.phoneStandIn!.pressBackKey());
  await expectOpened(page, 'mall/shipping-address/update-shipping-address');
  await expect(page.locator('ion-router-outlet').first()).toHaveAttribute('inert');
  await unknown.getByText('点击重试').click();
  await expect(unknown).toContainText('加载失败');
  // Two failed attempts to load the details have bound the device to nobody.
  expect(bindings).toEqual([]);

  await unknown.getByText('退出登录').click();
  await logInAgain(page, 'assistant');
  // The details still fail while the assistant logs in, so it is the retry that brings them. The
  // single binding at the end is then for 3001, with none for the doctor.
  await page.unroute('**/h/user/userDetailInfo');
  await unknown.getByText('点击重试').click();
  await expect(unknown).toHaveCount(0);
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(shownPage(page, 'my-info-home-page')).toContainText('何静');
  await expect.poll(() => bindings).toMatchObject([{ userId: 3001 }]);
});

test('a letter on a slow line arrives in its writer’s name, or never', async ({ page, openAs, openBeside }) => {
  await openAs('patient');
  const doctor = await openBeside('doctor');
  // Reads the doctor's letters from the server as "sender：content". The test takes the first entry
  // for the newest.
  const received = async () => {
    const { data } = await ask(doctor, 'PUT', 't/personalLetter/groupPersonalLetter', { pageNum: 1, pageSize: 10 });
    const { groupList } = data as { groupList: { friendName: string; content: string }[] };
    return groupList.map(({ friendName, content }) => `${friendName}：${content}`);
  };
  // Sends a letter but stops it on the way, and returns the function that lets it go on. Waiting
  // for the request makes sure that it has really left the app before the caller goes on.
  const write = async (text: string) => {
    await openPage(page, 'social/social-chat-info', { id: 2001, name: '林若溪' });
    const field = shownPage(page, 'social-chat-info-page').getByRole('textbox', { name: '私信' });
    await field.fill(text);
    const goOn = await hold(page, 't/personalLetter/create');
    const sent = page.waitForRequest('**/t/personalLetter/create');
    await field.press('Enter');
    await sent;
    return goOn;
  };

  const arrive = await write('血压160，要加药吗');
  const changes = watchRequests(page, 'h/userRelation/changeLoginUser');
  await openPage(page, 'multi-account');
  const accounts = shownPage(page, 'multi-account-home-page');
  await accounts.getByRole('button', { name: '吴秀兰' }).click();
  await expect(page.getByText('切换中...')).toBeVisible();
  // The switch has been asked for, yet its request waits for the letter. Sent earlier, it would
  // change the session's user, and the letter could arrive under the relative's name.
  expect(changes).toEqual([]);
  await arrive();
  await expect(accounts.locator('[aria-current]')).toContainText('吴秀兰');
  const [newest] = await received();
  expect(newest).toBe('周建国：血压160，要加药吗');

  // This time the user logs out instead of switching. The app does not wait for the letter but
  // tells the next user that no answer came.
  const arriveTooLate = await write('给我妻子的药方');
  await logOut(page);
  await logInAgain(page, 'assistant');
  await expect(page.getByText('刚才提交的内容没有收到答复')).toBeVisible();
  await arriveTooLate();
  // The newest letter is still the one from before, so releasing the second has delivered nothing.
  expect((await received())[0]).toBe(newest);
});

test('a second tab starts over when somebody else comes in, and keeps its pages when the user leaves or comes back', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  // A page of the same context shares the login with the first, as a second tab does.
  const other = await page.context().newPage();
  await other.goto('/');
  await openPage(other, 'social/social-chat-info', { id: 2001, name: '林若溪' });
  const letter = topPage(other).getByRole('textbox', { name: '私信' });
  await letter.fill('血压又高了');
  await logOut(page);
  await expect(other.getByRole('button', { name: '其他方式登录' })).toBeVisible();
  await logInAgain(page, 'patient');
  await expect(other.locator('app-login-root-page')).toHaveCount(0);
  // The text survives only if the page stayed in place below the login and was not built anew.
  await expect(letter).toHaveValue('血压又高了');

  await openPage(page, 'mall/shipping-address');
  await openPage(other, 'multi-account');
  // The address page must show the patient's data first, so that the switch in the other tab has
  // something to clear away.
  await expect(topPage(page)).toContainText('周建国');
  await topPage(other).getByRole('button', { name: '吴秀兰' }).click();
  const relative = '当前账户：吴秀兰';
  await expect(page.getByRole('button', { name: relative })).toBeVisible();
  await expectOpened(page, HOME);
  await logOut(page);
  await logInAgain(page, 'patient');
  // A deliberate logout ends acting for the relative: after the new login both tabs stand at the
  // start for the patient's own account.
  for (const tab of [page, other]) {
    await expectOpened(tab, HOME);
    await expect(tab.getByRole('button', { name: relative })).toHaveCount(0);
  }
  await logOut(page);
  await logInAgain(page, 'doctor');
  await expect(other.getByRole('button', { name: '我的答复' })).toBeVisible();
});

test('whoever logs in again after a lapse goes on for the relative in every tab, also after another try', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'multi-account');
  await topPage(page).getByRole('button', { name: '吴秀兰' }).click();
  await expect(topPage(page).locator('[aria-current]')).toContainText('吴秀兰');
  // The reminders are set some time after the switch, hence the poll. Later the same two times
  // show that a lapse, unlike a logout, leaves them alone.
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['08:00', '18:00']);
  const other = await page.context().newPage();
  await other.goto('/');
  const tabs = [page, other];
  const letter = (tab: Page) => topPage(tab).getByRole('textbox', { name: '私信' });
  for (const tab of tabs) {
    await openPage(tab, 'social/social-chat-info', { id: 2001, name: '林若溪' });
    await letter(tab).fill('她的血压又高了');
  }
  await page.route('**/e/appFastLogin', (route) => route.fulfill({ json: { httpCode: 400, msg: '请重新登录' } }));
  await loseSession(page);
  // Sending needs a session. The renewal is refused, so the login covers the page while the text
  // stays in its field.
  await letter(page).press('Enter');
  await expect(page.locator('app-login-root-page')).toBeVisible();
  expect(await ringing(page, '二甲双胍片')).toEqual(['08:00', '18:00']);

  const renewals = watchRequests(page, 'e/appFastLogin');
  await page.unroute('**/e/appFastLogin');
  // This code leads to the registration page instead of into the app. Going back from there is the
  // other try, after which the login by phone must still find the relative.
  await setPhone(other, { wechatAuth: 'accept', wechatCode: 'new' });
  await other.getByRole('button', { name: '使用微信快捷登录' }).click();
  await other.locator('app-register-user-page').getByRole('button', { name: '返回' }).click();
  await logInAgain(other, 'patient');
  for (const tab of tabs) {
    await expect(tab.locator('app-login-root-page')).toHaveCount(0);
    await expect(letter(tab)).toHaveValue('她的血压又高了');
    await expect(tab.getByRole('button', { name: '当前账户：吴秀兰' }).last()).toBeVisible();
  }
  await letter(page).press('Enter');
  await expect(topPage(page).locator('.message').last()).toContainText('她的血压又高了');
  // It would make the session the user's own for a moment, while the other tab acts for the relative.
  expect(renewals).toEqual([]);
});

test('who logs out without a network can log in as soon as there is one again', async ({ page, openAs }) => {
  await openAs('patient');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '设置' }).click();
  await expect(page.getByText('您的邀请人')).toBeVisible();
  // The toast component has to be defined while there is a network, as code fetched on demand
  // could not arrive offline.
  await page.waitForFunction(() => customElements.get('ion-toast'));
  await page.context().setOffline(true);
  await page.getByText('安全退出').click();
  await expect(page.getByText('没有网络，联网后即可登录')).toBeVisible();
  await page.context().setOffline(false);
  // Makes the next login by phone fail: the first attempt below reports a network fault, the
  // second goes through.
  await page.request.get('/?lost=e/phoneLogin');
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await logInByPhone(page, people.assistant);
  await expect(page.getByText('登录失败，请检查网络后重试')).toBeVisible();
  await logInByPhone(page, people.assistant);
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
});
