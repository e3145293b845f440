/*
 * Checks the home pages of the app's different shells: their tiles, slides, articles and tabs, and
 * what stays or goes when an account changes. Most tests log in, which leads to the public-health
 * home, and use goTo where another shell is wanted. Addresses are compared by their hash route, as
 * the app navigates behind the #.
 */
import type { Page } from '@playwright/test';
import { expect, logInByPhone, logOut, people, type Person, test, topPage, watchRequests } from './app';

/**
 * Ends in a slash after the page's name, so whatever the route carries behind it does not matter.
 */
const civoranHome = /#\/tabs-civoran\/tabs\/civoran-app-home\//;

/** Goes to an address once the app has started, which would take the user to its own first page. */
async function goTo(page: Page, address: string) {
  // The home becoming visible is the sign that the app's own redirect is done. An address set
  // before that would be overwritten by it.
  await expect(page.locator('civoran-app-home-page')).toBeVisible();
  await page.goto(`#/${address}`);
}

test('every tile of the public-health home opens a page, and the way back refreshes the home', async ({
  page,
  openAs,
}) => {
  // Collects uncaught errors from all pages visited, starting before the login. They are compared
  // at the end, so one faulty tile does not hide the tiles after it.
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  const loads = watchRequests(page, 'h/artLabel/list');

  await openAs('doctor');
  const tiles = page.locator('civoran-app-home-page .tile');
  await expect(tiles.first()).toBeVisible();
  // Without the places where a name may break.
  const names = (await tiles.allInnerTexts()).map((text) => text.split('\n')[0].replaceAll('\u200b', ''));
  // Guards the loop below, which would pass without doing anything if no names were found.
  expect(names.length).toBeGreaterThan(12);

  // The hospital's own navigation is left out because it opens a separate page and leaves the
  // home's address as it is. The next test covers it.
  for (const name of names.filter((text) => !['院内导航', '多学科会诊'].includes(text))) {
    const loadsBefore = loads.length;
    await tiles.filter({ hasText: name }).click();
    await expect(page, name).not.toHaveURL(civoranHome);
    // Asks for at least one visible character, so a page that opens blank fails under the name of
    // its tile.
    await expect(topPage(page), name).toHaveText(/\S/);
    await page.goBack();
    await expect(page, name).toHaveURL(civoranHome);
    // The home asks for its labels again after the way back, a little later than the address
    // changes. Hence the polling, and the comparison with the count from before the tap.
    await expect.poll(() => loads.length, name).toBeGreaterThan(loadsBefore);
  }
  expect(faults).toEqual([]);
});

test('the hospital’s own navigation opens outside the app', async ({ page, openAs, context }) => {
  await openAs('patient');
  // The wait is set up before the click and awaited after it. Begun afterwards, it could miss a
  // page that opens at once.
  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: '院内导航' }).click();
  await expect((await opened).getByText('挂号收费处')).toBeVisible();
  await expect(page).toHaveURL(civoranHome);
});

test('articles follow their label, open, and start at the first label again', async ({ page, openAs }) => {
  await openAs('patient');
  const strip = page.locator('civoran-app-home-page article-strip-component');
  await expect(strip).toContainText('体检报告上的箭头，哪些需要马上看医生？');
  // naturalWidth is 0 until a picture has loaded, so a value of 200 proves that a real image
  // arrived and not just an img element.
  await expect(strip.locator('img').first()).toHaveJSProperty('naturalWidth', 200);

  await strip.getByText('用药指导').click();
  await expect(strip).not.toContainText('体检报告上的箭头');
  await strip.getByText('抗排异药漏服一次怎么办').click();
  await expect(page).toHaveURL(/#\/information\/information-detail/);

  await page.goBack();
  // The article of the first label is back, although 用药指导 was chosen before leaving: the choice is
  // not kept.
  await expect(strip).toContainText('体检报告上的箭头');
});

test('the professional home moves its slides, marks unread messages and leads to the communities', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await goTo(page, 'tabs');
  const home = page.locator('zelkorin-app-home-page');
  await expect(home.locator('.message-button')).toHaveClass(/unread/);

  // Refers to whichever slide is active at the time of use. The first click therefore meets the
  // welcome slide, the second the one that has moved into its place.
  const active = home.locator('.swiper-slide-active');
  await expect(active.getByAltText('欢迎')).toBeVisible();
  await active.click();
  await expect(page.locator('ion-toast')).toContainText('欢迎来到Vandrel，我们用心服务每一位用户。');
  // The slide changes by itself, so the wait is longer here to leave time for it.
  await expect(active.getByAltText('智慧社区')).toBeVisible({ timeout: 10_000 });
  await active.click();
  await expect(page).toHaveURL(/#\/tabs\/group/);
  await expect(page.getByRole('tab', { name: '智慧社区', selected: true })).toBeVisible();
});

test('the slides go on after their page was covered', async ({ page, openAs }) => {
  // Has to come before the app starts, so that the timers of the slides are made on the controlled
  // clock and runFor can drive them.
  await page.clock.install();
  await openAs('patient');
  await goTo(page, 'tabs');
  const home = page.locator('zelkorin-app-home-page');
  const active = home.locator('.swiper-slide-active img');
  await expect(active).toHaveAttribute('alt', '欢迎');
  await home.getByRole('button', { name: '指标查询' }).click();
  await expect(home).toBeHidden();
  // Lets six seconds pass while the home is covered, and six more after the return. Slides whose
  // timer stopped for good when the page was hidden would still show the first one at the end.
  await page.clock.runFor(6000);
  await page.goBack();
  await expect(home).toBeVisible();
  await page.clock.runFor(6000);
  await expect(active).toHaveAttribute('alt', '智慧医典');
});

test('who comes back finds his page again, another account its own home and tabs', async ({ page, openAs }) => {
  await openAs('patient');
  await page.getByRole('tab', { name: '我的' }).click();
  const pages = page.locator('tabs-civoran .ion-page');
  // The home and 我的 are both kept once visited. This count is the measure for the fresh start
  // below, where another account must find only one.
  await expect(pages).toHaveCount(2);
  await page.getByRole('tab', { name: '首页' }).click();
  await page.getByRole('button', { name: '健康档案', exact: true }).click();
  await expect(page.locator('health-record-lite-home-page')).toContainText('周建国');
  // Logs out and in again through the phone form. Waiting for the login page to vanish keeps the
  // checks that follow from reading the old address.
  const changeTo = async (person: Person) => {
    await logOut(page);
    await page.getByRole('button', { name: '其他方式登录' }).click();
    await logInByPhone(page, people[person]);
    await expect(page.locator('app-login-root-page')).toHaveCount(0);
  };
  // The same account comes back directly and is led to the page it left.
  await changeTo('patient');
  await expect(page).toHaveURL(/#\/cross-platform-demo\/demo-home/);
  await changeTo('doctor');
  await expect(page).toHaveURL(civoranHome);
  await expect(page.locator('health-record-lite-home-page')).toHaveCount(0);
  await expect(pages).toHaveCount(1);
  await expect(page.getByRole('button', { name: '我的答复' })).toBeVisible();

  // The first person again, but with another account in between: now the home opens instead of the
  // earlier page, and the doctor's tile is gone.
  await changeTo('patient');
  await expect(page).toHaveURL(civoranHome);
  await expect(page.getByRole('button', { name: '我的答复' })).toHaveCount(0);
});

test('the WeChat shell shows one tab, and opens the others when addressed', async ({ page, openAs }) => {
  await openAs('patient');
  await goTo(page, 'tabs-wechat');
  const shell = page.locator('app-tabs');
  await expect(shell.locator('zelkorin-wechat-patient-home-page')).toBeVisible();
  await expect(shell.locator('ion-tab-button')).toHaveText(['首页']);
  // This tab has no button in the shell, so the address is the only way to it.
  await page.goto('#/tabs-wechat/tabs/my-info');
  await expect(page).toHaveURL(/#\/tabs-wechat\/tabs\/my-info/);
  await expect(shell.locator('zelkorin-wechat-patient-home-page')).toBeHidden();
});

test('the organisation picker gives way to the shell', async ({ page, openAs }) => {
  await openAs('patient');
  await goTo(page, 'select-org');
  await page.getByText('Civoran', { exact: true }).click();
  await expect(page).toHaveURL(civoranHome);
  // Ionic keeps covered pages in the document. A count of zero shows that the picker was replaced
  // and is not waiting below.
  await expect(page.locator('select-org-home-page')).toHaveCount(0);
});

test('the transplant patients’ home shows the radar, the diagnosis and who follows it up', async ({ page, openAs }) => {
  await openAs('patient');
  await goTo(page, 'h5-webview-morvelin-home');
  const home = page.locator('morvelin-home-page');
  await expect(home.locator('canvas')).toBeVisible();
  await expect(home).toContainText('稍后您的主治医生林若溪将为你出具详细的诊疗报告');
  await home.getByRole('button', { name: '点此补充' }).click();
  await expect(page).toHaveURL(/#\/group\/supply-index/);
});
