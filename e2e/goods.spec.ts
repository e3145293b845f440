/*
 * Goes through the shop as a patient: searching and buying, scrolling a long category, moving
 * between promotions, and buying from the partner pharmacy. Each test signs in for itself and
 * opens its first page by route and parameters. The small helpers return locators that Playwright
 * resolves anew at each use, so the same expression keeps working after a list has been sorted,
 * reloaded or returned to.
 */
import type { Locator, Page } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

const search = (page: Page) => shownPage(page, 'search-goods-page');
const detail = (page: Page) => shownPage(page, 'goods-detail-page');
const names = (page: Locator) => page.locator('goods-list-block-component .name');
/**
 * Exact, because the names of goods contain one another: 血糖试纸 is also the beginning of 血糖试纸 100片.
 */
const tap = (page: Locator, name: string) => page.getByRole('button', { name, exact: true }).click();

test('what a search finds goes into the cart or to the checkout, at the price that was read', async ({
  page,
  openAs,
}) => {
  // Set up before the first search, so that the list holds every one of them by the time it is
  // compared.
  const searches = watchRequests(page, 'j/storeCommodityDetail/searchCommodity');
  await openAs('patient');
  await openPage(page, 'mall/goods/category-goods', { categoryId: 200 });
  await tap(shownPage(page, 'category-goods-page'), '搜索内容');
  await tap(search(page), '血糖试纸');
  await expect(names(search(page))).toHaveText(['血糖试纸 50片', '血糖试纸 100片']);
  const field = search(page).getByRole('searchbox');
  await expect(field).toHaveValue('血糖试纸');
  await field.fill('血糖');
  await field.press('Enter');
  // Each new order or keyword is awaited in the list before the next tap, which keeps the requests
  // apart and in a known order.
  await expect(names(search(page)).first()).toHaveText(/血糖仪/);
  await tap(search(page), '价格优先');
  await expect(names(search(page)).first()).toHaveText('血糖试纸 50片');
  await tap(search(page), '新品优先');
  await expect(names(search(page)).first()).toHaveText(/动态血糖监测贴/);
  // The whole list is compared, so a search sent twice fails as well. A change of order repeats
  // the keyword, the category stays the one from which the search was opened, and 新品优先 sends an
  // empty orderBy.
  expect(searches.map(({ keyword, orderBy, categoryId }) => [keyword, orderBy, categoryId])).toEqual([
    ['血糖试纸', 'sales', 200],
    ['血糖', 'sales', 200],
    ['血糖', 'price', 200],
    ['血糖', '', 200],
  ]);

  await tap(search(page), '血糖试纸 100片');
  // The s flag lets the dots run across line breaks between the parts of the page.
  await expect(detail(page)).toContainText(/¥139\s*血糖试纸 100片.*库存 \d+.*说明书.*使用方法/s);
  await tap(detail(page), '加入购物车');
  await expect(page.getByText('添加成功')).toBeVisible();
  await tap(detail(page), '在线购买');
  const checkout = shownPage(page, 'create-goods-order-page');
  await expect(checkout).toContainText(/¥139 x 1.*合计：\s*¥139/s);
  // A double click counts as two steps: 1 becomes 3, and 3 x 139 makes 417.
  await checkout.getByRole('button', { name: '增加' }).dblclick();
  await expect(checkout).toContainText(/¥139 x 3.*合计：\s*¥417/s);
  await closePage(page);
  await expectOpened(page, 'mall/goods/goods-detail');
  await closePage(page);
  await expect(names(search(page)).first()).toHaveText(/动态血糖监测贴/);
  await openPage(page, 'mall/shopping-cart');
  const bought = shownPage(page, 'shopping-cart-page').locator('section', { hasText: '血糖试纸 100片' });
  await expect(bought).toContainText('¥139');
  // Still 1: the three pieces at the checkout leave the cart as it was.
  await expect(bought.getByRole('spinbutton')).toHaveValue('1');
});

test('a list loads while the user scrolls, keeps its place, and starts over in another order', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'mall/goods/category-goods', { categoryId: 100 });
  const category = shownPage(page, 'category-goods-page');
  await expect(names(category)).toHaveCount(10);
  await names(category).last().scrollIntoViewIfNeeded();
  // The first ten goods are followed by the last three once the end of the list comes into view.
  await expect(names(category)).toHaveCount(13);
  const last = names(category).last();
  // Rounded, so that a fraction of a pixel does not count as a move.
  const place = async () => Math.round((await last.boundingBox())!.y);
  await last.scrollIntoViewIfNeeded();
  const before = await place();
  await last.click();
  await expectOpened(page, 'mall/goods/goods-detail');
  await closePage(page);
  await expectOpened(page, 'mall/goods/category-goods');
  await expect.poll(place).toBe(before);

  // The orders stay at hand above the goods.
  await tap(category, '价格优先');
  await expect(names(category).first()).toHaveText(/维生素C咀嚼片/);
  // Ten again and not 13: another order drops what was loaded by scrolling and begins with the
  // first portion.
  await expect(names(category)).toHaveCount(10);
  await expect(names(category).first()).toBeInViewport();
});

test('promotions open above one another, each with its own goods', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'mall/goods/promotion-goods', { menuId: 71, recommendType: 4 });
  const promotion = shownPage(page, 'promotion-goods-page');
  await expect(names(promotion)).toContainText(['基础体检套餐']);
  // The event is sent straight to the slide, because a real click would first wait for it to stand
  // still in view.
  await promotion.locator('.swiper-slide', { has: page.getByAltText('在家测血压') }).dispatchEvent('click');
  await expect(names(promotion)).toContainText(['电子血压计']);
  await expectOpened(page, 'mall/goods/promotion-goods', { menuId: 71, categoryId: 201 });
  await closePage(page);
  // Both promotions are the same kind of page, so this shows that the lower one kept its goods
  // while the other lay above it.
  await expect(names(promotion)).toContainText(['基础体检套餐']);
  await names(promotion).first().click();
  await expectOpened(page, 'mall/medical-exam-package/package-detail', { id: 8101 });
});

test('the partner pharmacy sells its own goods on its pages, and nobody can buy what was withdrawn', async ({
  page,
  context,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'mall/goods/goods-list', { categoryId: 501 });
  const list = shownPage(page, 'goods-list-page');
  await expect(names(list)).toHaveCount(2);
  await expect(list.getByRole('button', { name: '加入购物车' })).toHaveCount(0);
  await tap(list, '布洛芬缓释胶囊 20粒');
  // The purchase opens a page of its own, which has to be awaited before the tap that opens it.
  const opened = context.waitForEvent('page');
  await tap(detail(page), '在线购买');
  await expect((await opened).locator('body')).toContainText(/确认购买\s*布洛芬缓释胶囊 20粒 × 1/);

  await closePage(page);
  await openPage(page, 'mall/goods/goods-detail', { commodityId: 7035 });
  await expect(detail(page)).toContainText('该商品已下架');
  // Checked after the notice has appeared, since a page that is still loading might have no footer
  // either.
  await expect(detail(page).locator('ion-footer')).toHaveCount(0);
});
