import type { Page } from '@playwright/test';
import { expect, expectOpened, test } from './app';
import { startAs } from './start-as';

/** A page that opens any address with any parameters, and keeps what was typed. */
const demo = 'cross-platform-demo/demo-addresses';

/** The page on the screen, once so many pages are open and none slides in or out any more. */
async function shown(page: Page, depth: number) {
  const pages = page.locator('ion-app > ion-router-outlet > .ion-page');
  await expect(pages).toHaveCount(depth);
  const visible = pages.and(page.locator(':not(.ion-page-hidden)'));
  await expect(visible).toHaveCount(1);
  return visible;
}

async function fillIn(page: Page, depth: number, address: string) {
  const form = await shown(page, depth);
  await form.getByLabel('地址').fill(address);
  await form.getByLabel('参数').fill(JSON.stringify({ openedFrom: depth }));
  return form.getByRole('button', { name: '打开' });
}

const open = async (page: Page, depth: number, address: string) => (await fillIn(page, depth, address)).click();

const expectFilledIn = async (page: Page, depth: number) =>
  expect((await shown(page, depth)).getByLabel('参数')).toHaveValue(`{"openedFrom":${depth}}`);

async function swipe(page: Page, midway?: () => Promise<unknown>) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...x: number[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: x.map((left) => ({ x: left, y: 400 })) });
  await send('touchStart', 5);
  for (let x = 20; x <= 320; x += 30) {
    await send('touchMove', x);
    if (x === 200) await midway?.();
  }
  await send('touchEnd');
}

const waysBack: Record<string, (page: Page) => Promise<unknown>> = {
  'the arrow': (page) => page.locator('.ion-page:not(.ion-page-hidden) > ion-header app-back-button').click(),
  'the back key': (page) => page.evaluate(() => window.phoneStandIn!.pressBackKey()),
  'the browser’s back button': (page) => page.goBack(),
  'a swipe': (page) => swipe(page),
};

test.beforeEach(async ({ page }) => {
  // With the transitions that the user sees.
  await startAs(page, 'patient');
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
  await page.goto(`#/${demo}`);
});

for (const [way, goBack] of Object.entries(waysBack)) {
  test(`${way} closes one page, and shows the one below as it was left`, async ({ page }) => {
    await open(page, 2, demo);
    await open(page, 3, 'group/question-detail');
    await shown(page, 4);
    await expectOpened(page, 'group/question-detail', { openedFrom: 3 });

    await goBack(page);
    await expectFilledIn(page, 3);
    await goBack(page);
    await expectFilledIn(page, 2);
    await goBack(page);
    const home = await shown(page, 1);
    await expect(home.locator('app-back-button ion-button')).toHaveCount(0);

    // At the bottom there is no page to close, and no other site to fall back to.
    if (way !== 'the arrow') await goBack(page);
    await expect(home.getByRole('tab', { name: '首页' })).toBeVisible();
    await expect(page).toHaveURL(/#\/tabs-civoran\/tabs\//);
  });
}

test('two quick taps open one page, and close one', async ({ page }) => {
  await open(page, 2, demo);
  await (await fillIn(page, 3, 'group/question-detail')).dblclick();
  const opened = await shown(page, 4);
  await expectOpened(page, 'group/question-detail', { openedFrom: 3 });
  await opened.locator('app-back-button').dblclick();
  await expectFilledIn(page, 3);
});

test('a page that opens in the middle of a swipe back shows after it', async ({ page }) => {
  await open(page, 2, demo);
  await shown(page, 3);
  await swipe(page, () => page.evaluate(() => (location.hash = '#/group/question-detail')));
  await expectOpened(page, 'group/question-detail');
  await shown(page, 3);
  await page.goBack();
  await expectFilledIn(page, 2);
});

test('the back key closes a dialog, or nothing when the dialog wants an answer', async ({ page }) => {
  await open(page, 2, 'cross-platform-demo/demo-forms');
  const form = await shown(page, 3);
  await form.getByText('dialog-card').click();
  await expect(page.getByText('拒绝原因')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('拒绝原因')).toBeHidden();

  await form.getByText('user-verification-component').click();
  await expect(page.getByText('身份信息未填写')).toBeVisible();
  await page.goBack();
  await page.getByRole('button', { name: '关闭' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await shown(page, 3);
});

test('the web address opens a page, again after a reload', async ({ page }) => {
  const params = { conversationId: 31, title: '血压 & 用药?#' };
  await page.goto(`/?${new URLSearchParams({ open: 'group/question-detail', params: JSON.stringify(params) })}`);
  await expectOpened(page, 'group/question-detail', params);
  await page.reload();
  await expectOpened(page, 'group/question-detail', params);
  await shown(page, 2);
  await page.goBack();
  await shown(page, 1);
});

test('a reload leads home, and the browser’s back button stays in the app', async ({ page }) => {
  await open(page, 2, 'group/question-detail');
  await shown(page, 3);
  await page.reload();
  const home = await shown(page, 1);
  await page.goBack();
  await page.goBack();
  await expect(home.getByRole('tab', { name: '首页' })).toBeVisible();
});
