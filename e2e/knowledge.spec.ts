/*
 * Checks two things that start from a medical knowledge page: following chains of linked entries
 * and coming back, and the map of nearby places. The tests open an entry by its address with a
 * small info object and then work on the top page, because several pages of the same kind can lie
 * on each other. Map failures are staged in two ways, by stopping the map script on its way or by
 * telling the phone through setPhone which step fails.
 */
import type { Page } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, setPhone, test, topPage, watchRequests } from './app';

const opener = 'cross-platform-demo/demo-addresses';
const creatinine = { show_id: 'CREA', show_msg: '肌酐', type: 'index' };
const tacrolimus = { show_id: 711, show_msg: '他克莫司胶囊', type: 'drug' };

const title = (page: Page) => topPage(page).locator('ion-title');
const links = (page: Page) => topPage(page).locator('a.zelkorin-link-anchor');

test.describe('the knowledge base', () => {
  test.beforeEach(async ({ page, openAs }) => {
    await openAs('patient');
    await openPage(page, opener);
  });

  test('a chain of ten pages closes in ten steps back, or in one by the house', async ({ page }) => {
    const asked = watchRequests(page, 'n/drug/findRelateContent');
    const readOn = async () => {
      const titles: string[] = [];
      await openPage(page, 'pelkin-bot/pelkin-detail/CREA', { info: creatinine, backUrl: opener });
      while (titles.length < 10) {
        // Links come with the loaded content, and nth below must not choose from a list that is
        // still empty.
        await expect(links(page).first()).toBeVisible();
        titles.push(await title(page).innerText());
        // The tenth title is noted but no link is followed from it, so exactly ten pages are open.
        if (titles.length === 10) break;
        // Alternates between the second and the first link: one title gives index 1, two titles
        // give 0.
        const link = links(page).nth(titles.length % 2);
        await link.click();
        // The next title may be read only when the new page is on the stack, or the old one would
        // be noted twice. The first entry lies at depth 3, so after one title the stack must reach
        // 4.
        await expect
          .poll(() => page.evaluate(() => window.appNavCtrl!.historyStack.getStackDepth()))
          .toBe(titles.length + 3);
      }
      return titles;
    };

    const titles = await readOn();
    expect(new Set(titles).size).toBeGreaterThan(3);
    // Kept for the check that the way back sends no request: the pages underneath still hold their
    // content.
    const requests = asked.length;
    // reverse turns the array round in place, so the titles are met from the last page to the
    // first.
    for (const name of titles.reverse()) {
      await expect(title(page)).toHaveText(name);
      await topPage(page).locator('app-back-button').click();
    }
    await expectOpened(page, opener);
    expect(asked).toHaveLength(requests);

    await readOn();
    await topPage(page).getByRole('button', { name: '离开医学知识' }).click();
    await expectOpened(page, opener);
    // None may stay behind in the document either, hidden under the opener.
    await expect(page.locator('pelkin-detail-page')).toHaveCount(0);
  });

  test('the index leads to a section of its own page, though the same entry is open below', async ({ page }) => {
    await openPage(page, 'pelkin-bot/drug-info/711', { info: tacrolimus });
    await links(page).getByText('肌酐').click();
    await expect(title(page)).toHaveText('肌酐');
    await links(page).getByText('排斥反应').click();
    await expect(title(page)).toHaveText('排斥反应');
    // Opens the same drug a second time, with two other entries between the two pages.
    await topPage(page).getByText('他克莫司胶囊').click();
    await expect(title(page)).toHaveText('他克莫司胶囊');
    await topPage(page).getByRole('button', { name: '目录' }).click();
    await page.locator('popover-info-component').getByText('贮藏').click();
    await expect(page.locator('popover-info-component')).toHaveCount(0);
    // Asked of the top page, because the drug page at the bottom can hold the same heading.
    await expect(topPage(page).getByRole('heading', { name: '【贮藏】' })).toBeInViewport();
  });

  test('a drug’s prices and its like', async ({ page }) => {
    await openPage(page, 'pelkin-bot/drug-info/711', { info: tacrolimus });
    await topPage(page).getByText('点击查看药物列表及价格').click();
    await expect(topPage(page)).toContainText('￥1,056.00');
    await closePage(page);
    await topPage(page).getByText('他克莫司缓释胶囊').click();
    await expect(topPage(page)).toContainText('与他克莫司胶囊不能自行互换');
  });
});

test.describe('the map of hospitals and pharmacies', () => {
  const locating = '正在开启精度定位，请您稍等';

  // Does not wait for the locating message, for tests in which it may not come or may soon be
  // gone; openMap does wait.
  const tapPin = (page: Page) => topPage(page).getByRole('button', { name: '附近药店' }).click();
  const openMap = async (page: Page) => {
    await tapPin(page);
    await expect(page.getByText(locating)).toBeVisible();
  };

  test.beforeEach(async ({ page, openAs }) => {
    await openAs('patient');
    await openPage(page, 'pelkin-bot/drug-info/711', { info: tacrolimus });
  });

  test('tells about the tapped place and opens its page', async ({ page, context }) => {
    await openMap(page);
    const map = topPage(page);
    await map.getByRole('button', { name: '仁和药店' }).click();
    await expect(map).toContainText('名称：仁和药店');
    // The name has an ampersand, which must reach the page opened below whole.
    await map.getByRole('button', { name: '百姓药房A&B座店' }).click();
    await expect(map).toContainText('地址：文昌街9号A座');
    await expect(map).not.toContainText('仁和药店');
    // Listens before the tap, or the new tab could open unheard.
    const opened = context.waitForEvent('page');
    await map.getByText('详细信息').click();
    await expect((await opened).getByRole('heading')).toHaveText('百姓药房A&B座店');
  });

  test('says so where it cannot find the phone, or cannot be loaded', async ({ page }) => {
    const failure = page.getByText('很抱歉，当前地图功能无法使用');
    await page.route('**/map.js*', (route) => route.abort());
    await tapPin(page);
    await expect(failure).toBeVisible();
    await expectOpened(page, 'pelkin-bot/drug-info/711');
    await expect(failure).toHaveCount(0);

    // The script loads again from here, so this time the failure comes later, at finding the
    // position.
    await page.unroute('**/map.js*');
    await setPhone(page, { mapFailure: 'position' });
    await tapPin(page);
    await expect(failure).toBeVisible();
    await expectOpened(page, 'pelkin-bot/drug-info/711');
    await expect(page.getByText(locating)).toHaveCount(0);
  });

  test('lets the user go back while the map service does not answer', async ({ page }) => {
    // A handler that neither continues nor aborts leaves the request pending.
    await page.route('**/map.js*', () => undefined);
    await tapPin(page);
    await expectOpened(page, 'pelkin-bot/baidu-map');
    await topPage(page).getByRole('button', { name: '返回' }).click();
    await expectOpened(page, 'pelkin-bot/drug-info/711');
  });

  test('closes no other page when the failure comes after it was left', async ({ page }) => {
    await setPhone(page, { mapFailure: 'position' });
    await openMap(page);
    await closePage(page);
    // Gives the staged failure time to come; before that, the absence of its message would prove
    // nothing.
    await page.waitForTimeout(1500);
    await expectOpened(page, 'pelkin-bot/drug-info/711');
    await expect(page.getByText('很抱歉，当前地图功能无法使用')).toHaveCount(0);
  });

  // Makes two tests. Unlike a failed position, a failure in these steps leaves the map open,
  // without buttons for places.
  for (const mapFailure of ['city', 'places'] as const) {
    test(`stays without places when the step "${mapFailure}" fails`, async ({ page }) => {
      await setPhone(page, { mapFailure });
      await openMap(page);
      await expect(page.getByText(locating)).toHaveCount(0);
      // Leaves time for a late closing of the map, which the check of the address would then
      // catch.
      await page.waitForTimeout(1500);
      await expectOpened(page, 'pelkin-bot/baidu-map');
      await expect(topPage(page).locator('#map button')).toHaveCount(0);
    });
  }
});
