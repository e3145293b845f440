/*
 * Takes a patient through the shop: from the cart over the checkout to the order, and through
 * keeping delivery addresses. The locators at the top find each page among those shown, and `tap`
 * presses a button within one of them, so equal names on stacked pages do not get mixed up. Sums
 * are followed from page to page, because cart, checkout, payment and order must name the same
 * amount.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, watchRequests } from './app';

const home = (page: Page) => shownPage(page, 'mall-home-page');
const cart = (page: Page) => shownPage(page, 'shopping-cart-page');
const checkout = (page: Page) => shownPage(page, 'create-goods-order-page');
const order = (page: Page) => shownPage(page, 'order-detail-page');
const addresses = (page: Page) => shownPage(page, 'shipping-address-list-page');
const payment = (page: Page) => page.locator('payment-select-page');
/**
 * Finds a cart entry by a part of its name. It is looked up at every use, so it stays right when
 * the cart is redrawn and counts zero once the goods are gone.
 */
const entry = (page: Page, name: string) => cart(page).locator('section', { hasText: name });
/**
 * Exact, so that "取消" does not find "取消订单". Playwright ignores this for a regular expression,
 * which may match a part of the name.
 */
const tap = (page: ReturnType<typeof shownPage>, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

test('what is put into the cart on the home is sent to the chosen address once it is paid', async ({
  page,
  openAs,
}) => {
  const orders = watchRequests(page, 'j/storeOrder/createShoppingCarOrder');
  await openAs('patient');
  await openPage(page, 'mall');
  await tap(home(page), '加入购物车：医用外科口罩 50只');
  await expect(page.getByText('添加成功')).toBeVisible();
  await tap(home(page), '购物车');

  const masks = entry(page, '医用外科口罩');
  await masks.getByRole('checkbox').click();
  await expect(cart(page).locator('.sum')).toContainText('¥19.9');
  await masks.getByRole('spinbutton', { name: '数量' }).fill('3');
  // The tap ends the typing, and goes on once the server knows of the three.
  await tap(cart(page), '结算');
  await expect(checkout(page)).toContainText(/¥19.9\s*x 3/);
  // Three at 19.9 make 59.7, the sum that payment and order must repeat.
  await expect(checkout(page).locator('ion-footer')).toContainText(/合计：\s*¥59.7/);
  await checkout(page).getByText('滨湖路88号').click();
  await addresses(page).getByText('青石巷12号').click();
  await expect(checkout(page)).toContainText('吴秀兰 13800001002');
  await checkout(page).getByRole('textbox', { name: '订单备注' }).fill('放门口');
  // An impatient double tap must still create one order, which the length of `orders` proves
  // below.
  await checkout(page).getByRole('button', { name: '确认支付' }).dblclick();
  await expect(payment(page)).toContainText('¥ 59.7');
  await payment(page).getByRole('button', { name: '确认支付' }).click();
  await expect(page.getByText('支付成功')).toBeVisible();
  // The address is the one chosen on the way, 6002, and not the one the checkout proposed.
  expect(orders).toMatchObject([{ cart: [{ orderRemark: '放门口' }], addressId: 6002 }]);

  await expect(order(page)).toContainText(/待发货.*订单金额：\s*¥59.7.*放门口.*合计\s*¥59.7/s);
  await expect(order(page).getByRole('button', { name: '去支付' })).toHaveCount(0);
  // The checkout is over, and goes with the order.
  await tap(order(page), '返回');
  // Waits for goods that stay in the cart first; otherwise the missing masks could just mean a
  // page that is not loaded yet.
  await expect(entry(page, '血糖试纸')).toBeVisible();
  await expect(masks).toHaveCount(0);
  await tap(cart(page), '我的');
  await tap(shownPage(page, 'mall-my-info-page'), /3\s*待发货/);
  await expect(shownPage(page, 'mall-order-list-page').locator('order-card').first()).toContainText(
    /待发货\s*医用外科口罩 50只\s*¥59.7/,
  );
});

test('nobody pays for more than they have read: quantities, stock and sums follow the server', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  await openPage(page, 'mall/shopping-cart');
  const sum = cart(page).locator('.sum');
  const rice = entry(page, '低蛋白大米');
  await cart(page).getByRole('checkbox', { name: '全选' }).click();
  // Two packs of test strips at 75, two bags of rice at 108 and the fish oil at 118: 150 + 216 +
  // 118 = 484. One more bag makes 592.
  await expect(sum).toContainText('¥484');
  await tap(rice, '增加');
  await expect(sum).toContainText('¥592');
  await tap(rice, '增加');
  await expect(page.getByText('库存不足，仅剩3件')).toBeVisible();
  // The stock ends at three, so the refused step must change neither the quantity nor the sum.
  await expect(rice.getByRole('spinbutton')).toHaveValue('3');
  await expect(sum).toContainText('¥592');
  await entry(page, '深海鱼油').getByRole('checkbox').click();
  // Without the fish oil it is 592 − 118 = 474, and "全选" may no longer be ticked.
  await expect(sum).toContainText('¥474');
  await expect(cart(page).getByRole('checkbox', { name: '全选' })).not.toBeChecked();

  await tap(cart(page), '结算');
  await expect(checkout(page).locator('goods-form-component')).toHaveText([/血糖试纸.*x 2/s, /低蛋白大米.*x 3/s]);
  await expect(checkout(page).locator('ion-footer')).toContainText('¥474');
  // On another phone.
  await platform('POST', 'j/storeShoppingCart/edit', { id: 6501, quantity: 4 });
  await tap(checkout(page), '确认支付');
  await expect(page.getByText('商品金额有变化，请核对后再支付')).toBeVisible();
  await expect(checkout(page)).toContainText(/血糖试纸.*x 4.*合计：\s*¥624/s);
  // The first tap only brings the new sum, 4 × 75 + 3 × 108 = 624. Payment opens at the second,
  // once the patient could read it.
  await expect(payment(page)).toHaveCount(0);
  await tap(checkout(page), '确认支付');
  await expect(payment(page)).toContainText('¥ 624');
  await tap(payment(page), '取消');

  await expect(page.getByText('支付失败')).toBeVisible();
  // The order exists although the payment was cancelled, and it can still be paid for a while. The
  // seven goods are 4 + 3. The pattern fits only as long as the minutes read 14.
  await expect(order(page)).toContainText(/将于14分\d+秒后自动取消订单.*血糖试纸 50片 等7件商品.*需支付\s*¥624/s);
  await tap(order(page), '去支付');
  await expect(payment(page)).toContainText('¥ 624');
  await tap(payment(page), '取消');
  await tap(order(page), '取消订单');
  await expect(order(page)).toContainText('已取消');
  await expect(order(page).locator('ion-footer')).toHaveCount(0);
  await tap(order(page), '返回');
  // Cancelling the order does not put its goods back: the array demands that the fish oil is the
  // only entry left.
  await expect(cart(page).locator('section')).toHaveText([/深海鱼油/]);
});

test('an address is written, becomes the default one, and is changed and deleted', async ({ page, openAs }) => {
  const editor = shownPage(page, 'update-shipping-address-page');
  // The last section is looked up again at each tap, so province, city and county are each chosen
  // from the list that is last at that moment.
  const areas = page.locator('shipping-address-area-component section').last();
  await openAs('patient');
  await openPage(page, 'mall/shipping-address');
  await tap(addresses(page), '新增收货地址');
  await editor.getByRole('textbox', { name: '收货人' }).fill('周小满');
  await editor.getByRole('textbox', { name: '手机号码' }).fill('13912345678');
  await editor.getByRole('textbox', { name: '详细地址' }).fill('文昌街5号');
  await tap(editor, '保存');
  // The area is still missing, so nothing may be saved yet.
  await expect(page.getByText('请填写完整收货信息')).toBeVisible();
  await editor.getByText('所在地区').click();
  for (const area of ['江东省', '临川市', '白沙县']) await tap(areas, area);
  await expect(editor).toContainText('江东省 临川市 白沙县');
  await editor.getByRole('switch').click();
  await tap(editor, '保存');
  await expect(page.getByText('创建成功')).toBeVisible();
  const marked = addresses(page).locator('entry-row', { hasText: '默认地址' });
  // An array of one allows a single marked row, so no other address may still be the default.
  await expect(marked).toHaveText([/周小满.*文昌街5号/s]);

  await tap(marked, '编辑');
  await expect(editor).toContainText('江东省 临川市 白沙县');
  await tap(editor, '删除地址');
  await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('删除成功')).toBeVisible();
  await expect(addresses(page).locator('entry-row')).toHaveCount(3);
});
