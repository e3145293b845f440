import type { Page } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import { SMS_CODE } from '../local-platform/people/login';
import { expect, logInByPhone, logOut, openApp, people, setPhone, test, watchRequests } from './app';
import { ask } from './start-as';

/**
 * A number that has no account yet. Requests carry it as a number, while the input fields and the
 * platform's answer need it as text.
 */
const freshPhone = 13911112222;

/** Whose session it is, as the platform answers. */
const userInfo = (page: Page): Promise<object> => ask(page, 'POST', 'h/user/userDetailInfo');

const pressBackKey = (page: Page) => page.evaluate(() => window.phoneStandIn!.pressBackKey());

const tab = (page: Page, label: string) => page.locator('ion-tab-button', { hasText: label });

/** The app is open for use: the dialog has gone, and the home is there. */
async function expectLoggedIn(page: Page) {
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
  await expect(tab(page, '首页')).toBeVisible();
}

async function chooseRole(page: Page, title: string, question: string) {
  // Impatiently: one question must come all the same.
  await page.getByRole('button', { name: title }).dblclick();
  // Two dialogs would fail here, because the locator must match a single element.
  await expect(page.getByRole('alertdialog')).toContainText(question);
  await page.getByRole('button', { name: '确定' }).click();
}

test('phone login, restart and logout', async ({ page }) => {
  const logins = watchRequests(page, 'e/phoneLogin');
  await openApp(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();

  await logInByPhone(page, people.patient, 'wrong');
  await expect(page.getByText('手机号或密码错误')).toBeVisible();
  await logInByPhone(page, people.patient);
  await expectLoggedIn(page);
  expect(logins).toMatchObject([
    { phone: people.patient, password: 'wrong' },
    { phone: people.patient, password: SAMPLE_PASSWORD },
  ]);
  // The platform agrees that the session belongs to this patient.
  expect(await userInfo(page)).toMatchObject({ data: { phone: people.patient } });

  await page.reload();
  // A restart must find the stored session, without the dialog coming back.
  await expectLoggedIn(page);

  await logOut(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  const login = page.locator('app-phone-login-page');
  // The number is remembered beyond the logout, so only the password has to be typed again.
  await expect(login.getByLabel('手机号')).toHaveValue(people.patient);
  await expect(login.getByLabel('密码')).toHaveValue('');
  // The session has ended on the platform as well, not just on the screen.
  expect(await userInfo(page)).toMatchObject({ httpCode: 401 });
});

test('a login that lost its details on the way gets them at the next start', async ({ page }) => {
  const storedDetails = () => page.evaluate(() => localStorage.getItem('zelkorin_client-UserDetailInfo'));
  // Without WeChat the app starts with the phone form, so there is no "其他方式登录" to tap first.
  await openApp(page, { wechatInstalled: false });
  // Only the request for the details fails; the login itself goes through, and the app must open
  // all the same.
  await page.route('**/h/user/userDetailInfo', (route) => route.abort());
  await logInByPhone(page, people.doctor);
  await expectLoggedIn(page);
  // Something is stored already, as this check would fail on null, but it does not know the role
  // yet.
  expect(await storedDetails()).not.toContain('doctor');

  // The pattern must be the one given to `route`, or the block stays in place for the restart.
  await page.unroute('**/h/user/userDetailInfo');
  await page.reload();
  // Polled, because the details arrive some time after the start.
  await expect.poll(storedDetails).toContain('"roleType":"doctor"');
});

test('WeChat login of a known account', async ({ page }) => {
  const logins = watchRequests(page, 'e/appFastLogin');
  await openApp(page, { wechatAuth: 'refuse', wechatCode: 'known' });
  await page.getByRole('button', { name: '使用微信快捷登录' }).click();
  await expect(page.getByText('登陆失败')).toBeVisible();
  // A refused consent yields no code, so there is nothing to send to the platform.
  expect(logins).toEqual([]);

  // The phone changes its mind while the app is running, so the second tap must ask WeChat again.
  await setPhone(page, { wechatAuth: 'accept' });
  await page.getByRole('button', { name: '使用微信快捷登录' }).click();
  await expectLoggedIn(page);
  expect(logins).toMatchObject([{ code: 'known', platform: 1 }]);
  expect(await userInfo(page)).toMatchObject({ data: { phone: people.patient } });
});

test('a new WeChat account binds a phone number and chooses its role', async ({ page }) => {
  const bindings = watchRequests(page, 'h/user/confirmInfo');
  await openApp(page, { wechatAuth: 'accept', wechatCode: 'new' });
  await page.getByRole('button', { name: '使用微信快捷登录' }).click();

  const binding = page.locator('app-register-user-page');
  await expect(binding).toContainText('请绑定手机号码');
  await binding.getByLabel('手机号').fill(String(freshPhone));
  await binding.getByRole('button', { name: '获取验证码' }).click();
  await expect(binding.getByRole('button', { name: '获取验证码(60)' })).toBeVisible();
  // Exact, because "输入密码" is also a part of "再次输入密码".
  await binding.getByLabel('输入密码', { exact: true }).fill('secret');
  await binding.getByLabel('再次输入密码').fill('secret');
  await binding.getByLabel('输入验证码').fill(SMS_CODE);
  await binding.getByRole('checkbox').click();
  await binding.getByRole('button', { name: '确认绑定' }).click();

  await expect(page.getByText('选择账号类型')).toBeVisible();
  expect(bindings).toMatchObject([{ name: '', phone: freshPhone, password: 'secret', verificationCode: SMS_CODE }]);
  // The account is bound but has no role yet, so the back key must not lead past the choice:
  // `chooseRole` still has to find it.
  await pressBackKey(page);
  await chooseRole(page, '助理用户', '是作为助理用户登陆');
  await expectLoggedIn(page);
  expect(await userInfo(page)).toMatchObject({
    data: {
      phone: String(freshPhone),
      roleType: 'assistant',
    },
  });
});

test('registration says what is missing, then asks for the role', async ({ page }) => {
  const registrations = watchRequests(page, 'h/registerUser');
  await openApp(page, { wechatInstalled: false });
  // The phone form is the first page here, so there is nowhere to go back to.
  await expect(page.getByRole('button', { name: '返回' })).toHaveCount(0);
  await page.getByRole('button', { name: '注册新用户' }).click();

  const form = page.locator('app-register-user-page');
  const submit = form.getByRole('button', { name: '注册' });
  await form.getByRole('checkbox').click();
  // Each round submits, reads the one complaint and fills the field it names, so the order is that
  // of the form's own checks. In the fourth round the password is filled and its repetition is
  // not, which counts as two different passwords.
  const steps: [expected: string, label: string, value: string][] = [
    ['请填写用户名', '用户名', '沈知夏'],
    ['手机号未填写', '手机号', String(freshPhone)],
    ['密码未填写', '输入密码', 'secret'],
    ['两次输入的密码不一致', '再次输入密码', 'secret'],
    ['验证码未填写', '输入验证码', SMS_CODE],
  ];
  for (const [expected, label, value] of steps) {
    await submit.click();
    await expect(page.getByText(expected)).toBeVisible();
    await form.getByLabel(label, { exact: true }).fill(value);
  }
  await submit.click();
  // Every field is filled now, yet no code was requested for this number, so the form itself still
  // refuses.
  await expect(page.getByText('与验证的手机号码不符')).toBeVisible();
  // None of the six attempts may have reached the platform.
  expect(registrations).toEqual([]);

  await form.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('验证码已发送')).toBeVisible();
  // Asking for the code is all that was missing; what was typed before is kept and goes through.
  await submit.click();
  await chooseRole(page, '专业用户', '是作为专业用户登陆');
  await expectLoggedIn(page);
  expect(registrations).toMatchObject([{ name: '沈知夏', phone: freshPhone }]);
  // The role called "专业用户" on the screen is `doctor` on the platform.
  expect(await userInfo(page)).toMatchObject({ data: { name: '沈知夏', roleType: 'doctor' } });
  await tab(page, '我的').click();
  await expect(page.getByRole('button', { name: '请完善认证信息' })).toBeVisible();
});

test('a forgotten password is replaced, also on a bad line', async ({ page }) => {
  await openApp(page, { wechatInstalled: false });
  await page.getByRole('button', { name: '忘记密码' }).click();
  const form = page.locator('app-forget-password-page');
  await form.getByLabel('手机号').fill(people.doctor);
  await form.getByRole('button', { name: '获取验证码' }).click();
  await form.getByLabel('输入密码', { exact: true }).fill('secret');
  await form.getByLabel('再次输入密码').fill('secret');
  await form.getByLabel('输入验证码').fill(SMS_CODE);
  // Only the first attempt is cut off, so the same button succeeds when pressed again.
  await page.route('**/h/user/changePassword', (route) => route.abort(), { times: 1 });
  await form.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('没有收到答复')).toBeVisible();
  // Sent twice, it is the same password, so there is nothing to ask.
  await form.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('密码修改成功')).toBeVisible();
  await expect(form).toHaveCount(0);

  // The new password must work in a real login; the message alone would not prove the change.
  await logInByPhone(page, people.doctor, 'secret');
  await expectLoggedIn(page);
});

test('the back key walks back inside the dialog, and never closes it', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await page.getByRole('button', { name: '《用户协议和隐私政策》' }).last().click();
  await expect(page.getByRole('heading', { name: '第一部分' })).toBeVisible();
  // Three presses: the first leaves the agreement, the second the phone form. The third has
  // nothing left to go back to, and the dialog must still stand.
  await pressBackKey(page);
  await expect(page.locator('app-register-regulation-page')).toHaveCount(0);
  await pressBackKey(page);
  await expect(page.locator('app-phone-login-page')).toHaveCount(0);
  await pressBackKey(page);
  await expect(page.getByRole('button', { name: '使用微信快捷登录' })).toBeVisible();
});
