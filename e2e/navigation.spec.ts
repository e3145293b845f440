/*
 * Tests the page stack: opening, closing, replacing and reloading pages, and the ways back that a
 * user has. Most tests start on a demo page above home, so home is depth 1 and the demo page depth
 * 2, and open leads from one depth to the next. The helper shown is both a check and a wait,
 * because it returns a page only when the expected number is open and one alone is visible.
 * Several tests are generated from the table waysBack, so every way back in it has to pass the
 * same steps.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, logInByPhone, logOut, openPage, people, shownPage, test } from './app';
import { startAs } from './start-as';

/** A page that opens any address with any parameters, and keeps what was typed. */
const demo = 'cross-platform-demo/demo-addresses';

/** The page on the screen, once so many pages are open and none slides in or out any more. */
async function shown(page: Page, depth: number) {
  // The child selectors count only pages directly in the app's outer outlet, not pages nested
  // inside the tabs. Covered pages stay in the document and count towards the depth.
  const pages = page.locator('ion-app > ion-router-outlet > .ion-page');
  await expect(pages).toHaveCount(depth);
  const visible = pages.and(page.locator(':not(.ion-page-hidden)'));
  // During a transition both pages lack the hidden class, so a count of one is reached only when
  // it has ended.
  await expect(visible).toHaveCount(1);
  return visible;
}

/**
 * Leaves the depth as a mark in the form: at depth 2 it types {"openedFrom":2}, which the opened
 * page receives and which later shows whether the form was kept. The button is returned untapped,
 * so that a caller can tap it, double-tap it or measure it.
 */
async function fillIn(page: Page, depth: number, address: string) {
  const form = await shown(page, depth);
  await form.getByLabel('地址').fill(address);
  await form.getByLabel('参数').fill(JSON.stringify({ openedFrom: depth }));
  return form.getByRole('button', { name: '打开' });
}

/**
 * Does not wait for the new page. The next call with a greater depth does that through shown.
 */
const open = async (page: Page, depth: number, address: string) => (await fillIn(page, depth, address)).click();

const expectFilledIn = async (page: Page, depth: number) =>
  expect((await shown(page, depth)).getByLabel('参数')).toHaveValue(`{"openedFrom":${depth}}`);

/**
 * Sends raw touch events over the DevTools protocol, which works in Chromium only, because
 * Playwright's touchscreen can tap but not drag. The finger starts at x = 5, near the edge where
 * the gesture for going back begins.
 */
async function swipe(page: Page, midway?: () => Promise<unknown>) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...x: number[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: x.map((left) => ({ x: left, y: 400 })) });
  await send('touchStart', 5);
  for (let x = 20; x <= 320; x += 30) {
    await send('touchMove', x);
    // The moves go 20, 50, 80 and on to 320 in steps of 30, and so pass exactly through 200. With
    // another start or step that misses 200, midway would never run.
    if (x === 200) await midway?.();
  }
  // Called without positions, which gives the empty list of touch points that the end of a touch
  // requires.
  await send('touchEnd');
}

/**
 * The keys become part of the test titles and are also compared below, where 'the arrow' is left
 * out. Renaming that key would quietly change those tests.
 */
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
  // Changes only the part behind the #, so the app is not loaded again and the home page stays
  // open below.
  await page.goto(`#/${demo}`);
});

for (const [way, goBack] of Object.entries(waysBack)) {
  test(`${way} closes one page, and shows the one below as it was left`, async ({ page }) => {
    await open(page, 2, demo);
    await open(page, 3, 'group/question-detail');
    await shown(page, 4);
    await expectOpened(page, 'group/question-detail', { openedFrom: 3 });

    await goBack(page);
    // The typed text would be missing if the page had been built anew instead of uncovered.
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

for (const [way, goBack] of Object.entries(waysBack)) {
  test(`after ${way} the opener has its answer, then its page enters and shows what has changed`, async ({ page }) => {
    let visits = 0;
    // Lets the real reply through but replaces the name with a running number, 第1次 for the first
    // request and 第2次 for the second. The page thereby shows whether it has loaded again.
    await page.route('**/k/healthRecords/getUserInfo', async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      json.data.recMain.name = `第${++visits}次`;
      await route.fulfill({ response, json });
    });
    await openPage(page, 'health-record', { healthRecordPageState: { healthRecordUserId: 1001 } });
    const record = shownPage(page, 'health-record-overview-page');
    await expect(record).toContainText('第1次');
    await shown(page, 3);

    // A handle keeps the array alive in the browser while entries are still being added. A plain
    // evaluate would copy it back while it is empty.
    const seen = await page.evaluateHandle(() => {
      const order: string[] = [];
      // push resolves once with an object whose result settles later, when the opened page has its
      // answer. The chain is not awaited here, since evaluateHandle would then wait for a page
      // that the test has yet to close.
      void window.appNavCtrl!.push('group/question-detail').then(async ({ result }) => {
        await result;
        order.push('answered');
      });
      document.querySelector('health-record-overview-page')!.addEventListener('ionViewWillEnter', () => {
        order.push('entered');
      });
      return order;
    });
    await shown(page, 4);
    await goBack(page);
    await expect(record).toContainText('第2次');
    // The order is the point: the opener can store the answer before its page enters and loads, so
    // that the reload already includes it.
    expect(await seen.jsonValue()).toEqual(['answered', 'entered']);
  });
}

for (const [way, goBack] of Object.entries(waysBack)) {
  test(`${way} asks before it leaves a long text`, async ({ page }) => {
    const text = '字太小，看不清，家里老人戴上眼镜也读不了，希望能调大一些';
    await openPage(page, 'feedback');
    const field = (await shown(page, 3)).getByLabel('反馈内容');
    await field.fill(text);
    await goBack(page);
    const question = page.locator('ion-alert', { hasText: '是否放弃已填写的内容？' });
    await expect(question).toBeVisible();
    // Another step back takes back the question, not the page.
    await page.goBack();
    await expect(question).toHaveCount(0);
    await shown(page, 3);
    await expect(field).toHaveValue(text);

    await goBack(page);
    // Only this answer gives up the text and closes the page, from depth 3 to depth 2.
    await question.getByRole('button', { name: '放弃' }).click();
    await shown(page, 2);
  });
}

test('no way leads out of a page while it saves', async ({ page }) => {
  await openPage(page, 'health-record/basic-information-update', {
    healthRecordPageState: { healthRecordUserId: 1001, permissionUserAccount: 2 },
  });
  const form = await shown(page, 3);
  await form.getByLabel('姓名').fill('周建军');
  let save = () => {};
  // Takes the resolve function out of the promise, so that the test decides when the request may
  // go on. The empty function before it merely gives the variable a value until then.
  const isAsked = new Promise<void>((resolve) => (save = resolve));
  await page.route('**/k/recMain/editUserInfo', async (route) => {
    await isAsked;
    await route.continue();
  });
  await form.getByText('保存').click();
  await expect(page.locator('ion-loading')).toBeVisible();
  // Tries the back key, the browser and the swipe in turn while the request is held. If one of
  // them got through, fewer than 3 pages would be left.
  for (const [way, goBack] of Object.entries(waysBack)) if (way !== 'the arrow') await goBack(page);
  await shown(page, 3);
  // Once the reply may arrive, the page closes by itself, which shows that the block ends with the
  // saving.
  save();
  await shown(page, 2);
});

test('a page that changes below a dialog leaves the dialog to its work', async ({ page }) => {
  await logOut(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  let answer = () => {};
  const isAsked = new Promise<void>((resolve) => (answer = resolve));
  // Holds the login open, so that the page below can be exchanged while the dialog is still
  // waiting.
  await page.route('**/e/phoneLogin', async (route) => {
    await isAsked;
    await route.continue();
  });
  await logInByPhone(page, people.patient);
  await expect(page.locator('ion-loading')).toBeVisible();
  await page.evaluate(() => window.appNavCtrl!.replace('group/question-detail'));
  await expectOpened(page, 'group/question-detail');
  // The change of page must not sweep away the loading sign. The dialog closes only after the
  // login has been answered.
  await expect(page.locator('ion-loading')).toBeVisible();
  answer();
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('closing, closing and replacing in one go leaves just the pages that are to be open', async ({ page }) => {
  await open(page, 2, demo);
  await open(page, 3, demo);
  await shown(page, 4);
  // All three calls run in one go in the browser, before any of them has finished. From 4 pages
  // the two pops leave 2, and replace exchanges the upper one, so the depth stays 2.
  await page.evaluate(() => {
    window.appNavCtrl!.pop();
    window.appNavCtrl!.pop();
    void window.appNavCtrl!.replace('group/question-detail');
  });
  await expectOpened(page, 'group/question-detail');
  await shown(page, 2);
  // A swipe to home afterwards shows that the history agrees with the pages on the screen.
  await swipe(page);
  await expect((await shown(page, 1)).getByRole('tab', { name: '首页' })).toBeVisible();
});

test('a page that is long on its way is announced, and no other tap counts until it is there', async ({ page }) => {
  const button = await fillIn(page, 2, 'feedback');
  let letGo = () => {};
  const held = new Promise<void>((resolve) => (letGo = resolve));
  // Holds back every script requested from now on, and with it the code of the page to be opened.
  // The demo page is already loaded and goes on working.
  await page.route('**/*.js', async (route) => {
    await held;
    await route.continue();
  });
  // Measured beforehand because the later tap goes to a point on the screen. A click on the button
  // itself would wait until it could be reached, and so hide what the test is after.
  const { x, y } = (await button.boundingBox())!;
  await button.click();
  const sign = page.getByRole('status').filter({ hasText: '正在打开...' });
  await expect(sign).toBeVisible();
  // Longer than a page takes that is there already.
  await page.waitForTimeout(1000);
  await page.touchscreen.tap(x + 5, y + 5);

  // Whoever has had enough goes back.
  await page.goBack();
  await expect(sign).toHaveCount(0);
  await button.click();
  await expect(sign).toBeVisible();
  letGo();
  // Exactly one page is added, though the button was tapped three times: one opening was given up
  // by going back, and one tap was not to count.
  await shown(page, 3);
  await expect(shownPage(page, 'feedback-home-page')).toBeVisible();
  await expect(sign).toHaveCount(0);
});

test('two quick taps on different controls open one page', async ({ page }) => {
  await shown(page, 2);
  await page.goBack();
  const home = await shown(page, 1);
  const tiles = [home.getByText('健康档案', { exact: true }), home.getByText('报告解读', { exact: true })];
  // Both places are measured before the first tap, since the tiles may be covered as soon as one
  // page begins to open.
  const places = await Promise.all(tiles.map(async (tile) => (await tile.boundingBox())!));
  // Sends the second tap without waiting for the effect of the first. A locator click would pause
  // until the tile is steady and free.
  await Promise.all(places.map(({ x, y }) => page.touchscreen.tap(x + 5, y + 5)));
  await shown(page, 2);
  // One step back has to reach home. A second page opened unnoticed would show itself here.
  await page.goBack();
  await shown(page, 1);
});

test('two quick taps open one page, and close one', async ({ page }) => {
  await open(page, 2, demo);
  await (await fillIn(page, 3, 'group/question-detail')).dblclick();
  const opened = await shown(page, 4);
  await expectOpened(page, 'group/question-detail', { openedFrom: 3 });
  // The second tap must not close the demo page below as well: it ends at depth 3, not at 2.
  await opened.locator('app-back-button').dblclick();
  await expectFilledIn(page, 3);
});

test('the second of two quick taps in a dialog does not reach the page below', async ({ page }) => {
  await openPage(page, 'text-image-inquiry/text-image-inquiry-home');
  const search = await shown(page, 3);
  await search.getByText('地区').click();
  const province = page.locator('ion-modal').getByText('江东省(全部)');
  // Until the dialog stands still.
  await province.click({ trial: true });
  const { x, y } = (await province.boundingBox())!;
  // Here lies a department, which would narrow the search further.
  await page.touchscreen.tap(x + 5, y + 5);
  // A short pause puts the second tap into the time while the dialog is closing.
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + 5, y + 5);
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // The region has been chosen, while the department still shows its plain label, so the second
  // tap has changed nothing.
  await expect(search.locator('.filters')).toHaveText(/江东省\s*科室/);
});

test('a page that opens in the middle of a swipe back shows after it', async ({ page }) => {
  await open(page, 2, demo);
  await shown(page, 3);
  // The new address arrives with the finger at x = 200, before it is lifted.
  await swipe(page, () => page.evaluate(() => (location.hash = '#/group/question-detail')));
  await expectOpened(page, 'group/question-detail');
  // The page swiped away is gone and the new one takes its place, so there are 3 again, and one
  // step back leads to the form at depth 2.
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
  // This dialog must still be open after the step back, or there would be no button left to tap.
  await page.getByRole('button', { name: '关闭' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await shown(page, 3);
});

test('the web address opens a page, again after a reload', async ({ page }) => {
  // The space, &, ? and # all have a meaning in an address. Unless they are encoded, the title
  // would be cut off or split into further parameters.
  const params = { conversationId: 31, title: '血压 & 用药?#' };
  await page.goto(`/?${new URLSearchParams({ open: 'group/question-detail', params: JSON.stringify(params) })}`);
  await expectOpened(page, 'group/question-detail', params);
  await page.reload();
  await expectOpened(page, 'group/question-detail', params);
  // From the first tap on, the browser's back button stays in the app.
  await (await shown(page, 2)).locator('ion-title').click();
  // Two quick steps back arrive as one jump, which must not end before the app.
  await page.evaluate(() => history.go(-2));
  // The jump of two entries ends on the home page of the app, with the opening address still in
  // place.
  await shown(page, 1);
  await expect(page).toHaveURL(/open=/);
});

test('a reload leads home, and the browser’s back button stays in the app', async ({ page }) => {
  await open(page, 2, 'group/question-detail');
  await shown(page, 3);
  await page.reload();
  const home = await shown(page, 1);
  // Goes back more often than there are pages left to close. The app has to stay on home each time
  // instead of giving way to whatever the browser showed before.
  await page.goBack();
  await page.goBack();
  await expect(home.getByRole('tab', { name: '首页' })).toBeVisible();
});
