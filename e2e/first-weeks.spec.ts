/*
 * Walks one new patient through the app in a single test: she registers, confirms her identity,
 * enters a medicine and then switches to her husband's account. The steps share one page and build
 * on one another, so their order counts: the reminders of the second step are counted again in the
 * third, after the switch. Most taps go through a helper that looks at the top page only, while
 * sheets and wheels are looked up on the whole page.
 */
import type { Page } from '@playwright/test';
import { SMS_CODE } from '../local-platform/people/login';
import { chooseIn, closePage, expect, openApp, openPage, read, ringing, shownPage, test, topPage } from './app';

/**
 * A string name matches any button that contains it, so several may fit. The first one is taken,
 * since Playwright refuses to click a locator that matches more than one element.
 */
const tap = (page: Page, name: string | RegExp) => topPage(page).getByRole('button', { name }).first().click();
const wheels = (page: Page) => page.locator('column-picker-dialog');

/** Until the sheet or dialog is gone it takes the focus, and what is typed with it. */
async function choose(page: Page, name: string) {
  await read(page);
  await page.getByRole('button', { name }).click();
  await expect(page.locator('ion-action-sheet, ion-modal')).toHaveCount(0);
}

/**
 * Needs a page on which the app is not open yet, and returns only when the login page has left the
 * DOM, so the caller can tap at once without hitting what is closing.
 */
async function register(page: Page, name: string, phone: string) {
  await openApp(page, { wechatInstalled: false });
  await page.getByRole('button', { name: '注册新用户' }).click();
  const form = page.locator('app-register-user-page');
  await form.getByLabel('用户名').fill(name);
  await form.getByLabel('手机号').fill(phone);
  // Without exact this label would also match 再次输入密码, which contains it, and fill would fail on
  // two fields.
  await form.getByLabel('输入密码', { exact: true }).fill('secret');
  await form.getByLabel('再次输入密码').fill('secret');
  await form.getByRole('button', { name: '获取验证码' }).click();
  await form.getByLabel('输入验证码').fill(SMS_CODE);
  await form.getByRole('checkbox').click();
  await form.getByRole('button', { name: '注册' }).click();
  await page.getByRole('button', { name: '普通用户' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
}

test('a new patient is reminded of a medicine, also while she looks after her husband’s account', async ({ page }) => {
  await register(page, '吴桂芳', '13911110066');

  await test.step('her identity number says how old she is, and is known at the health house', async () => {
    await tap(page, '健康档案');
    const identity = page.locator('user-verification-component');
    await identity.getByPlaceholder('身份证号').fill('320501196005120622');
    await identity.getByRole('button', { name: '保存信息' }).click();
    const record = shownPage(page, 'health-record-lite-home-page');
    // Both facts come from the identity number alone: its birth year is 1960 and its seventeenth
    // digit, 2, is even, which stands for a woman. The pattern takes any age from 60 to 69.
    await expect(record.locator('patient-basic-information-component')).toContainText(/女\s*6\d岁/);
    await openPage(page, 'quarnel-vtq/account-detail');
    const account = shownPage(page, 'account-detail-page');
    await expect(account.getByLabel('身份证号')).toHaveValue('320501196005120622');
    await closePage(page);
  });

  await test.step('the phone rings for a medicine once it stands in her record', async () => {
    await tap(page, '新增信息');
    await page.getByRole('button', { name: '治疗记录' }).click();
    const plan = shownPage(page, 'treatment-update-page');
    await plan.getByText('选择开始时间').click();
    await wheels(page).getByText('确定').click();
    await plan.getByText('药物名称').click();
    await shownPage(page, 'treatment-medicine-select-page').getByText('他克莫司胶囊').click();
    await plan.getByText('用药次数').click();
    await choose(page, '每天两次bid');
    // Two doses take the place of one.
    await expect(plan).toContainText('18:00');
    await plan.getByLabel('每次剂量').first().fill('1.5');
    await plan.getByText('保存').last().click();
    // The first save is refused because the dose has a number but no unit. The form stays open
    // with what was entered, so the same save goes through once mg is chosen.
    await expect(page.getByText('请选择剂量单位！')).toBeVisible();
    await plan.getByRole('button', { name: '单位' }).first().click();
    await page.getByRole('button', { name: 'mg', exact: true }).click();
    await plan.getByText('保存').last().click();
    await tap(page, '返回');
    await page.getByRole('tab', { name: '我的' }).click();
    await tap(page, '健康助手');
    await topPage(page).getByText('用药提醒').click();
    const reminders = shownPage(page, 'remind-medicine-list-page');
    // Two doses of 1.5mg make the 3mg a day.
    await expect(reminders).toContainText(/他克莫司胶囊\s*每天3mg/);
    await expect(reminders).toContainText('08:00 · 1.5mg');
    // Polled, because the alarms may be set a moment after the list is drawn. There is one for
    // each of the two doses.
    await expect.poll(() => ringing(page, '他克莫司胶囊')).toHaveLength(2);
  });

  await test.step('her medicine rings on while she acts for him', async () => {
    await tap(page, '返回');
    // Waits for the page in between, or the second tap could still meet the button of the page
    // that is closing.
    await expect(shownPage(page, 'health-assistant-home-page')).toBeVisible();
    await tap(page, '返回');
    await tap(page, '切换账户');
    await tap(page, '新增');
    const relative = shownPage(page, 'update-account-page');
    await relative.getByLabel('姓名').fill('陈国栋');
    await relative.getByText('亲属关系').click();
    await page.getByRole('button', { name: '夫妻' }).click();
    await choose(page, '丈夫');
    await relative.getByLabel('证件号').fill('320501195708030514');
    await relative.getByLabel('手机号').fill('13911110057');
    await chooseIn(relative, '性别', '男');
    await relative.getByText('出生日期').click();
    await wheels(page).getByText('确定').click();
    await tap(page, '保存');
    const accounts = shownPage(page, 'multi-account-home-page');
    // Listens before the click that causes the request, as the answer could otherwise arrive
    // unnoticed.
    const asked = page.waitForResponse(/findMessageRemindByRecMainId/);
    await accounts.getByRole('button', { name: '陈国栋' }).click();
    await expect(accounts.locator('[aria-current]')).toContainText('陈国栋');
    await asked;
    await tap(page, '返回');
    await expect(shownPage(page, 'my-info-home-page').last()).toContainText('陈国栋');
    // Read once, after the reminders of the other account have arrived. Any earlier the two alarms
    // would be there anyway, and the check would prove nothing.
    expect(await ringing(page, '他克莫司胶囊')).toHaveLength(2);
  });
});
