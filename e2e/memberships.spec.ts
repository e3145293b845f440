/*
 * Buys memberships and a voucher through the health house store, the voucher page and the mall,
 * following each purchase from the offer over the question and the payment to the orders or cards.
 * The helpers at the top take a Page and return locators for the places a purchase passes through,
 * and tap presses a named button in one of them. Recorded createOrder requests are compared with
 * the screen, since a double tap could look right and still order twice. The last test leaves
 * buying aside and checks how long the storefront remembers its sorting.
 */
import type { Locator, Page } from '@playwright/test';
import { closePage, expect, openPage, shownPage, test, watchRequests } from './app';

const store = (page: Page) => shownPage(page, 'health-house-mall-page');
const offers = (page: Page) => shownPage(page, 'health-house-vip-page');
const membership = (page: Page) => shownPage(page, 'health-house-vip-detail-page');
const healthHouseOrders = (page: Page) => shownPage(page, 'health-house-order-list-page');
const cards = (page: Page) => shownPage(page, 'coupon-list-page');
const payment = (page: Page) => page.locator('payment-select-page');
const question = (page: Page) => page.getByRole('alertdialog');
/**
 * A string matches part of a button's name, a pattern can span price and spacing. Exactly one
 * button in the place may match, otherwise the click fails.
 */
const tap = (place: Locator, name: string | RegExp) => place.getByRole('button', { name }).click();

test('a membership is bought once, brings its cards, and leads to the next one', async ({ page, openAs }) => {
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  await openAs('doctor');
  await openPage(page, 'mall/health-house-mall');
  await tap(store(page), '会员专享');
  await tap(offers(page), /白银会员/);
  // The s flag lets .* run across line breaks, so the benefits only have to appear in this order,
  // whatever stands between them.
  await expect(membership(page)).toContainText(
    /尊敬的林若溪用户\s*您还未购买会员服务, 购买白银会员可享以下权益.*功能医学检测\s*x 1.*¥200\s*满800可用/s,
  );
  await tap(membership(page), /立即支付 880元\/年/);
  await expect(question(page)).toContainText('请输入邀请码');
  const code = question(page).getByPlaceholder('五位邀请码');
  // Four digits are one too few, so the dialog has to stay open with its message and take a
  // corrected code.
  await code.fill('0123');
  await tap(question(page), '继续购买');
  await expect(page.getByText('请输入五位邀请码')).toBeVisible();
  await code.fill('01234');
  // A double tap must create a single order: the array expected below has one entry, and
  // toMatchObject compares the length too. The code's leading zero has to survive, so it is sent
  // as the string '01234'.
  await question(page).getByRole('button', { name: '继续购买' }).dblclick();
  await expect(payment(page)).toContainText('¥ 880');
  await tap(payment(page), '确认支付');
  await expect(page.getByText('支付成功')).toBeVisible();
  const silver = { quantity: 1, storeCommodityDetailId: 8002 };
  expect(orders).toMatchObject([
    { storeCommodityCatalogueType: 11, storeOrderDetailList: [silver], invitationCode: '01234' },
  ]);

  // The same two pages once more, above those of the first purchase.
  await tap(offers(page), /体验会员/);
  // The expiry depends on the day the test runs, so only the form of the date is checked.
  await expect(membership(page)).toContainText(/白银会员将于\d{4}-\d\d-\d\d过期/);
  await tap(membership(page), /立即支付 365元\/年/);
  await expect(question(page)).toContainText('您已购买白银会员服务, 继续购买可为您延续一年体验会员权益');
  // Declining the question must not create an order. The count of 2 further down covers the paid
  // silver membership and the one attempt after this.
  await tap(question(page), '取消');
  await tap(membership(page), /立即支付 365元\/年/);
  await tap(question(page), '继续购买');
  await expect(payment(page)).toContainText('¥ 365');
  // Backing out of the payment does not remove the order. It is listed as 待付款, above the older one
  // that was paid.
  await tap(payment(page), '取消');
  await expect(page.getByText('支付失败')).toBeVisible();
  expect(orders).toHaveLength(2);
  expect(orders[1]).toMatchObject({ storeOrderDetailList: [{ storeCommodityDetailId: 8003 }] });
  // The second question asked for no code, so the field has to be absent rather than sent empty.
  expect(orders[1]).not.toHaveProperty('invitationCode');
  await expect(healthHouseOrders(page).locator('order-card').first()).toContainText(/体验会员\s*¥365\s*待付款/);
  await expect(healthHouseOrders(page).locator('order-card').nth(1)).toContainText(/白银会员\s*¥880\s*已完成/);

  await openPage(page, 'mall/coupon-list');
  await expect(cards(page)).toContainText('总共3张卡券');
  // A list of patterns must match in number and order. These are the benefits of the paid
  // membership: one exchange card and two vouchers of ¥200.
  await expect(cards(page).locator('member-card')).toHaveText([
    /兑换券\s*功能医学检测\s*卡密 \d/,
    /¥200\s*抵用券\s*满800元可用/,
    /¥200\s*抵用券\s*满800元可用/,
  ]);
});

test('an experience voucher is bought without a code, and its card is there at once', async ({ page, openAs }) => {
  const voucher = shownPage(page, 'experience-voucher-detail-page');
  await openAs('patient');
  await openPage(page, 'mall/mall-my-info');
  await tap(shownPage(page, 'mall-my-info-page'), '我的卡券');
  // The starting number for the check at the end: 7 cards now, 8 after the purchase.
  await expect(cards(page)).toContainText('总共7张卡券');
  await openPage(page, 'mall/experience-voucher/experience-voucher-detail');
  await expect(voucher).toContainText(/健康屋体验券\s*¥99.*使用须知/s);
  await tap(voucher, /立即支付 99元\s*\(原价：299元\)/);
  await tap(question(page), '继续购买');
  await expect(payment(page)).toContainText('¥ 99');
  await tap(payment(page), '确认支付');
  await expect(page.getByText('支付成功')).toBeVisible();
  // The card page has been open below all along and is not opened again, so it must fetch the new
  // card by itself when it comes back into view.
  await tap(voucher, '返回');
  await expect(cards(page)).toContainText('总共8张卡券');
  await expect(cards(page).locator('member-card').first()).toContainText(/兑换券\s*健康屋体验券\s*卡密 \d/);
});

test('the mall sells a membership without a question', async ({ page, openAs }) => {
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  const detail = shownPage(page, 'mall-vip-detail-page');
  await openAs('patient');
  await openPage(page, 'mall');
  await tap(shownPage(page, 'mall-home-page'), '会员专区');
  await tap(shownPage(page, 'mall-home-page'), /黄金会员/);
  await expect(detail).toContainText(/全家共享的健康管家.*专属健康管家.*x 4\s*三甲医院专家门诊陪诊/s);
  // Another double tap that may lead to only one order, this time without a question in between.
  await detail.getByRole('button', { name: '立即支付 1680元/年' }).dblclick();
  await expect(payment(page)).toContainText('¥ 1680');
  await tap(payment(page), '取消');
  await expect(shownPage(page, 'mall-order-list-page').locator('order-card').first()).toContainText(
    /待付款\s*黄金会员\s*¥1680/,
  );
  // The outer array allows exactly one request. expect.anything() stands for any value except null
  // and undefined, so the order must not carry a real invitation code.
  expect(orders).toEqual([expect.not.objectContaining({ invitationCode: expect.anything() })]);
});

test('the storefront keeps its order for a package, and forgets it for another tab', async ({ page, openAs }) => {
  // A locator, not a fixed element: it is looked up again each time, so after sorting it means
  // whatever item has moved to the top.
  const first = store(page).locator('ion-item').first();
  await openAs('patient');
  await openPage(page, 'mall/health-house-mall', { showTabs: true });
  await expect(first).toContainText(/基础体检套餐.*¥299起/s);
  await tap(store(page), '排序');
  await tap(store(page), '价格从高到低');
  await expect(first).toContainText('¥1380起');
  await first.click();
  await expect(shownPage(page, 'package-detail-page')).toContainText('肾移植术后年度随访套餐');
  await closePage(page);
  // Returning from the package keeps the chosen order: ¥1380 is still on top, not the ¥299 of the
  // start.
  await expect(first).toContainText('¥1380起');
  await tap(store(page), '我的');
  // The tab replaces the storefront instead of covering it. Going back therefore builds it anew,
  // with ¥299 first and the sort button under its original name.
  await expect(store(page)).toHaveCount(0);
  await closePage(page);
  await expect(first).toContainText('¥299起');
  await expect(store(page).getByRole('button', { name: '排序' })).toBeVisible();
});
