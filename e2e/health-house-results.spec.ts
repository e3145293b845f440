/*
 * Plays through the health house in a browser: being measured, reading the report and its
 * interpretation, switching between the accounts of a family, adding an account, and walking into
 * the mall and back. The account marked on the accounts page decides whose name the later pages
 * must show, so the steps of a test build on each other and cannot be reordered. Pages are reached
 * by tapping or with openPage, and are read through the small locators below. Failures of the
 * platform are ordered beforehand with a request such as "/?refused=" followed by the path of the
 * call that is to fail.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, shownPage, test } from './app';

/**
 * Ionic keeps earlier pages in the document under the current one, so a button name can match more
 * than once. The last match belongs to what was opened latest; without last() Playwright would
 * refuse the ambiguous click.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
/**
 * Pages that have been covered stay in the document with the class ion-page-hidden, and their
 * footers have the same tabs. Leaving them out makes the tap land on the footer that can be seen.
 */
const tab = (page: Page, name: string) =>
  page.locator('.ion-page:not(.ion-page-hidden) footer-tabs').last().getByRole('button', { name }).click();
const my = (page: Page) => shownPage(page, 'vtq-my-page');
const accounts = (page: Page) => shownPage(page, 'relatives-account-list-page');
const record = (page: Page) => shownPage(page, 'health-record-page');
const report = (page: Page) => shownPage(page, 'exam-detail-page');
const interpretation = (page: Page) => shownPage(page, 'analyzing-exam-page');

/** Queues, and waits until the machines are done. The platform types the use code by itself. */
async function beMeasured(page: Page, service: string, confirm: string) {
  // Starts from the home page of the health house, so a caller on another tab has to go there
  // first. It ends with the tap that opens the report, and callers go on with report(page).
  await shownPage(page, 'quarnel-vtq-home-page').getByText(service).click();
  const examination = shownPage(page, 'examination-page');
  await examination.getByText('开始体检', { exact: true }).click();
  // The wording of this button depends on the service: 健康监测B is confirmed with 确认取号, 健康监测A with
  // 确认开始.
  await tap(page, confirm);
  await tap(page, '我知道了');
  await expect(page.locator('ion-modal').last()).toContainText('体检完成', { timeout: 60_000 });
  await tap(page, '查看报告');
}

test('what the machines measure is read with its interpretation, for oneself and for a relative', async ({
  page,
  openAs,
}) => {
  // Two measurements are made below, and each may wait up to 60 seconds for the machines. That
  // alone can take 120 seconds, and the walk through the pages comes on top.
  test.setTimeout(180_000);
  await openAs('patient');
  await openPage(page, 'quarnel-vtq');

  await test.step('the own bones', async () => {
    await beMeasured(page, '健康监测B', '确认取号');
    // A minus sign and a digit are required, because the interpretation read further down calls
    // this value too low. The line about the current account is expected for a relative only, so
    // it has to be absent here.
    await expect(report(page)).toContainText(/T值 : -\d/);
    await expect(report(page)).not.toContainText('当前账户');
    await tap(page, '查看健康解读');
    // He has never answered the health assessment.
    await expect(page.locator('ion-modal').last()).toContainText('需要您填写健康评估问卷');
    await tap(page, '不需要');
    // The s flag lets the dots match line breaks, as the value and its verdict may stand on
    // different lines.
    await expect(interpretation(page)).toContainText(/T值.*偏低.*骨量偏低/s);
    await expect(interpretation(page)).not.toContainText('暂无异常');
    await tap(page, '骨密度检测原理');
    await expect(page.locator('introduce-component')).toContainText('没有辐射');
    await tap(page, '关闭');
    await tap(page, '返回主页');
  });

  await test.step('whose results they are changes with the account, also after a restart', async () => {
    await tab(page, '健康档案');
    await expect(record(page)).toContainText(/周建国\s*性别：男/);
    await tab(page, '我的');
    await expect(my(page)).toContainText('周建国');
    await tap(page, '切换账号');
    // The second click comes while the first switch may still be under way. The marked entry is
    // then read by a strict locator, so two entries marked at once would fail as well.
    await accounts(page).getByText('吴秀兰').dblclick();
    await expect(accounts(page).locator('[aria-current]')).toContainText('吴秀兰');
    await tap(page, '返回');
    await expect(my(page)).toContainText('吴秀兰');
    await expect(my(page)).toContainText('普通会员');
    await tab(page, '健康档案');
    await expect(record(page)).toContainText(/吴秀兰\s*性别：女/);
    await expect(record(page)).not.toContainText('周建国');
    // The reload drops what the app holds in memory. The name read afterwards has to come from
    // what was stored or from the platform.
    await page.reload();
    await openPage(page, 'quarnel-vtq/health-record');
    await expect(record(page)).toContainText(/吴秀兰\s*性别：女/);
  });

  await test.step('the relative is measured, and finds her own reports', async () => {
    await tab(page, '健康小屋');
    await beMeasured(page, '健康监测A', '确认开始');
    await expect(report(page)).toContainText('当前账户：吴秀兰');
    await tap(page, '查看健康解读');
    await expectOpened(page, 'quarnel-vtq/analyzing-exam', { pageType: 1, hideBackButton: true });
    await expect(interpretation(page)).toContainText('当前账户：吴秀兰');
    await expect(interpretation(page)).toContainText('本次检测在正常范围内');
    await tap(page, '返回主页');
    await tab(page, '我的');
    await tap(page, '我的报告');
    await expect(shownPage(page, 'exam-list-page').locator('ion-item')).toHaveCount(2);
  });
});

test('a switch that is refused, never answered or late leaves one person on the screen', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  await openPage(page, 'quarnel-vtq/vtq-my');
  // Each pair holds the kind of failure and the message it must cause. The first round requests
  // "/?refused=r/subAccount/changeAccount", the second the same path with "lost".
  for (const [failure, told] of [
    ['refused', '服务繁忙，请稍后再试'],
    ['lost', '服务器出错啦~'],
  ]) {
    await tap(page, '切换账号');
    // Ordered before the name is tapped, so that the switch started by that tap is the call that
    // fails.
    await page.request.get(`/?${failure}=r/subAccount/changeAccount`);
    await accounts(page).getByText('吴秀兰').click();
    await expect(page.getByText(told)).toBeVisible();
    await tap(page, '返回');
    await expect(my(page)).toContainText('周建国');
    // The screen alone could hide a switch that went through after all. The platform is therefore
    // asked, repeatedly until it answers with user 1001, the person still shown on the page.
    await expect.poll(() => platform('POST', 'h/user/userDetailInfo')).toMatchObject({ data: { userId: 1001 } });
  }
  await tap(page, '切换账号');
  // The switch succeeds this time, but its answer arrives after the page that asked for it has
  // been left. The page underneath must still change to the new name, and gets 20 seconds for it.
  await page.request.get('/?late=r/subAccount/changeAccount');
  await accounts(page).getByText('吴秀兰').click();
  // By the phone's back key, which no overlay keeps away.
  await page.evaluate(() => window.appNavCtrl!.pop());
  await expect(my(page)).toContainText('吴秀兰', { timeout: 20_000 });
  await tab(page, '健康档案');
  await expect(record(page)).toContainText(/吴秀兰\s*性别：女/);

  // The app's own list marks her account, too, also where the way back is refused.
  await openPage(page, 'multi-account');
  // The app's own list switches through a different call than the accounts page, so the refusal
  // has to name that path.
  await page.request.get('/?refused=h/userRelation/changeLoginUser');
  const list = shownPage(page, 'multi-account-home-page');
  await list.getByRole('button', { name: '周建国' }).click();
  await expect(page.getByText('服务繁忙，请稍后再试')).toBeVisible();
  await expect(list.locator('[aria-current]')).toContainText('吴秀兰(当前账户)');
});

test('an account for a relative is filled in from the identity number, and can be used at once', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'quarnel-vtq/relatives-account-list');
  await tap(page, '新增');
  const form = shownPage(page, 'create-relatives-account-page');
  // Saved while still empty, to see that the form asks for the phone number instead of closing.
  await tap(page, '保存');
  await expect(page.getByText('请填写手机号')).toBeVisible();
  await form.getByLabel('姓名').fill('周小雨');
  await form.getByLabel('手机号').fill('13800001001');
  // The last digit is a check digit. For 33010220120506123 it would have to be 3, so the number
  // ending in 4 is rejected. For 33010220120506124 it is 1, which makes the second number valid.
  await form.getByLabel('身份证号').fill('330102201205061234');
  // Moving to another field takes the focus off the identity number, which is when it is checked.
  await form.getByLabel('姓名').focus();
  await expect(page.getByText('请输入正确的身份证号')).toBeVisible();
  await form.getByLabel('身份证号').fill('330102201205061241');
  await form.getByLabel('姓名').focus();
  // The birthday is read from the 7th to the 14th digit: 20120506 becomes 2012-05-06. The 17th
  // digit gives the gender, and an even one, here 4, stands for a woman. That is why the record
  // shows 女 later although no gender was entered.
  await expect(form).toContainText('2012-05-06');
  await tap(page, '保存');
  await expect(accounts(page).locator('ion-item')).toHaveCount(3);
  // With three accounts in the list, the button for adding another one is gone.
  await expect(accounts(page).getByText('新增')).toHaveCount(0);
  await accounts(page).getByText('周小雨').click();
  await expect(accounts(page).locator('[aria-current]')).toContainText('周小雨');
  await openPage(page, 'quarnel-vtq/health-record');
  await expect(record(page)).toContainText(/周小雨\s*性别：女/);
  await expect(record(page)).toContainText('暂无数据');

  // The app asks for the user's details anew there, and she has no phone number of her own.
  await openPage(page, 'my-info');
  await expect(shownPage(page, 'my-info-home-page')).toContainText('周小雨');
  await openPage(page, 'quarnel-vtq');
  await shownPage(page, 'quarnel-vtq-home-page').getByText('健康监测A').click();
  await shownPage(page, 'examination-page').getByText('开始体检', { exact: true }).click();
  // The dialog on top has to be the one with the length of the queue, not a request for missing
  // details.
  await expect(page.locator('ion-modal').last()).toContainText('当前设备使用排队人数');
});

test('what the health house sells is reached from one’s own results and page, and left to where one came from', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'quarnel-vtq/vtq-my');
  for (const [entry, address] of [
    ['我的订单', 'mall/order/health-house-order-list'],
    ['卡券礼包', 'mall/coupon-list'],
    ['我的预约', 'mall/medical-exam-package/order-list'],
  ]) {
    await my(page).getByRole('button', { name: entry }).click();
    await expectOpened(page, address);
    await tap(page, '返回');
    // The next round taps an entry of this same page, so each way back has to end exactly here.
    await expectOpened(page, 'quarnel-vtq/vtq-my');
  }
  await tab(page, '商城');
  await expect(shownPage(page, 'health-house-mall-page')).toBeVisible();
  await tab(page, '健康档案');
  await expect(record(page)).toContainText('周建国');

  await record(page).getByText('一键解读').click();
  // He has not answered the questionnaire in this test either, so the offer to fill it in has to
  // be declined before the interpretation can be used.
  await tap(page, '不需要');
  await interpretation(page).getByRole('button', { name: '中老年全面体检套餐' }).click();
  await shownPage(page, 'package-detail-page').locator('ion-footer').getByText('预约体检').click();
  await page.getByRole('alertdialog').getByText('不接受').click();
  // The answer in the alert travels on as a parameter: 不接受 reaches this page as hasRadiation:
  // true.
  await expectOpened(page, 'mall/medical-exam-package/order-source', { hasRadiation: true });
  await tap(page, '返回');
  await expectOpened(page, 'mall/medical-exam-package/package-detail');
  // The way back goes one page at a time, from the order to the package and from there to the
  // interpretation, whose next recommendation is tapped then.
  await tap(page, '返回');
  await interpretation(page).getByRole('button', { name: 'VIP会员' }).click();
  await expectOpened(page, 'mall/vip-member/health-house-vip');
  await tap(page, '返回');
  await expect(interpretation(page)).toContainText('体检推荐');
});
