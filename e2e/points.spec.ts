/*
 * Plays the exchange of points for gifts through the app's pages, from daily signing in to the
 * order and its records. The first test carries one balance through its steps, 480 points after
 * the seventh day and 180 after one gift, so its order can't be changed freely. The others cover
 * an account without an address and an order whose answer is lost. Requests are watched next to
 * what the pages show, because a double order could look the same on screen.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, watchRequests } from './app';

const home = (page: Page) => shownPage(page, 'points-home-page');
const order = (page: Page) => shownPage(page, 'order-form-page');
const editor = (page: Page) => shownPage(page, 'address-replace');
/**
 * Searched for in the whole page and not inside the order form, so it fits whichever alert is open
 * at the moment.
 */
const confirm = (page: Page) => page.locator('ion-alert').getByRole('button', { name: '确认' });

test('a week of signing in becomes a gift, which goes to the address that was picked', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'points');
  const days = home(page).getByRole('list', { name: /已连续签到/ });

  await test.step('the seventh day brings more, once for a double tap', async () => {
    await expect(days).toHaveAccessibleName('已连续签到6天');
    // Watching has to begin before the tap, or the request would be missed. The count is checked
    // at the end of the step, when the new total is already shown and a second request would have
    // had time to leave.
    const sent = watchRequests(page, 's/signIn');
    await home(page).getByRole('button', { name: '签到', exact: true }).dblclick();
    await expect(page.getByText('已连续签到七天，获得50积分')).toBeVisible();
    await expect(days).toHaveAccessibleName('已连续签到7天');
    await expect(home(page).getByRole('button', { name: '签到', exact: true })).toBeDisabled();
    await expect(home(page)).toContainText(/当前积分\s*480/);
    expect(sent).toHaveLength(1);
  });

  await test.step('two cups are too many, one goes to the other address', async () => {
    await home(page).getByText('保温杯').click();
    await shownPage(page, 'points-detail-page').getByRole('button', { name: '马上兑换' }).click();
    await expect(order(page)).toContainText('周建国');
    await order(page).locator('ion-item').first().click();
    await shownPage(page, 'address-list-page').getByText('吴秀兰').click();
    await expect(order(page)).toContainText('吴秀兰 13800001002江东省-江州市-东湖区青石巷12号');

    const sent = watchRequests(page, 's/pointsFlowRecord/app/confirmGiftOrder');
    // One cup costs 300 points, so two cost 600, more than the 480 at hand. This order does reach
    // the server and is refused there.
    await order(page).getByRole('button', { name: '增加' }).click();
    await expect(order(page).locator('ion-footer')).toContainText('600积分');
    await order(page).getByRole('button', { name: '确认兑换' }).click();
    await confirm(page).click();
    await expect(page.getByText('您的积分不足')).toBeVisible();
    await order(page).getByRole('button', { name: '减少' }).click();
    // Both the button and the alert get a double tap, and still only one order may follow.
    await order(page).getByRole('button', { name: '确认兑换' }).dblclick();
    await confirm(page).dblclick();
    const cup = { giftId: 3, addressId: 7002 };
    await expect(shownPage(page, 'exchange-success-page')).toBeVisible();
    // An array must match in length as well: the refused order for two and a single one for one,
    // both to the address picked in place of the first.
    expect(sent).toMatchObject([
      { ...cup, giftNum: 2 },
      { ...cup, giftNum: 1 },
    ]);
  });

  await page.getByRole('button', { name: '查看订单' }).click();
  const records = shownPage(page, 'exchange-list-page');
  // The s flag lets the dots run across line breaks between the parts of an item.
  await expect(records.locator('ion-item')).toHaveText(/保温杯 500毫升.*300积分.*x 1/s);
  await records.getByText('已处理').click();
  await expect(records.locator('ion-item')).toHaveText([/快递编号：YS.*退回/s, /快递编号：YS.*已处理/s]);
  await records.getByRole('button', { name: '返回' }).click();
  await page.getByRole('button', { name: '继续兑换' }).click();
  // 480 less 300 leaves 180, and the refused order for two has cost nothing.
  await expect(home(page)).toContainText(/当前积分\s*180/);
  await home(page).getByRole('button', { name: '积分明细' }).click();
  await expect(shownPage(page, 'points-flow-page').locator('ion-item').first()).toHaveText(/保温杯.*- 300.*积分：180/s);
});

test('who has no address is led to a new one, and a deleted one gets no gift', async ({ page, openAs }) => {
  await openAs('assistant');
  await openPage(page, 'points/order-form', { id: 1 });
  await confirm(page).click();
  const save = editor(page).locator('ion-footer').getByRole('button', { name: '保存' });
  // Saving with gaps names one missing entry at a time: the name while the form is empty, then the
  // area once the text fields are filled.
  await save.click();
  await expect(page.getByText('请填写收货人姓名')).toBeVisible();
  await editor(page).getByLabel('收货人').fill('何静');
  await editor(page).getByLabel('手机号码').fill('13800003001');
  await editor(page).getByLabel('详细地址').fill('护理部');
  await save.click();
  await expect(page.getByText('请选择所在地区')).toBeVisible();
  await editor(page).getByText('所在地区').first().click();
  const areas = page.locator('areas-select-component');
  // A second tap chooses no city that lies where the province was.
  for (const name of ['江东省', '江州市', '清源县']) {
    // The delay holds each press for 100 ms, which gives the next list time to appear under the
    // second tap.
    await areas.locator('ion-item', { hasText: name }).dblclick({ delay: 100 });
  }
  const saved = watchRequests(page, 'e/userReceivingAddress/saveOrUpdate');
  await save.click();
  await expect(order(page)).toContainText('江东省江州市清源县护理部');
  // The places were chosen by name, but ids are sent, one for each level from province down to
  // district.
  expect(saved).toMatchObject([{ provinceId: '10000', cityId: '10100', addressAreaId: '10102', currentUse: 2 }]);

  await order(page).getByText('何静').click();
  const book = shownPage(page, 'address-list-page');
  await book.getByRole('button', { name: '编辑', exact: true }).click();
  await editor(page).getByText('所在地区').click();
  // Opened for an existing address, the choice starts at the last level, with the districts of the
  // saved city.
  await expect(areas.locator('ion-item')).toHaveText(['东湖区', '清源县']);
  await areas.getByRole('button', { name: '江东省' }).click();
  await areas.locator('ion-item', { hasText: '云岭省' }).click();
  // Another province drops the city and district below it. Escape then gives up the whole choice,
  // so the editor must show the former area unchanged.
  await expect(areas.locator('li')).toHaveText(['云岭省', '请选择城市']);
  await page.keyboard.press('Escape');
  await expect(editor(page)).toContainText('江东省-江州市-清源县');
  await editor(page).getByRole('button', { name: '删除收货地址' }).click();
  await expect(book).toBeVisible();
  await expect(book.locator('ion-item')).toHaveCount(0);
  // Pages underneath stay in the document with their own back buttons; the last one belongs to the
  // page on top.
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.locator('ion-alert').getByRole('button', { name: '取消' }).click();
  // The form was showing the address that has just been deleted. It must not be ordered to, even
  // though the offer to enter a new one was declined.
  await order(page).getByRole('button', { name: '确认兑换' }).click();
  await expect(page.getByText('您还没有维护收货地址，请先维护地址！')).toBeVisible();
});

test('a gift whose order has no answer is not ordered again without a look', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'points/order-form', { id: 1 });
  // Only the answer is lost, the order itself is carried out, as the record found further down
  // shows.
  await page.request.get('/?lost=s/pointsFlowRecord/app/confirmGiftOrder');
  await order(page).getByRole('button', { name: '确认兑换' }).click();
  await confirm(page).click();
  await expect(order(page)).toContainText('刚才的兑换没有收到答复，可能已经成功');
  await expect(order(page)).toContainText('剩余数量119');

  // Who could not see the records has not looked yet.
  await page.request.get('/?lost=s/pointsExchangeGiftRecord/exchangeGiftRecordList');
  await order(page).getByRole('button', { name: '兑换记录' }).click();
  const records = shownPage(page, 'exchange-list-page');
  await expect(records).toContainText('加载失败');
  await records.getByRole('button', { name: '返回' }).click();
  await order(page).getByRole('button', { name: '兑换记录' }).click();
  // The gift is listed, so a second order would have been one too many. Only now that the records
  // were really seen may the warning go.
  await expect(records).toContainText('七天分装药盒');
  await records.getByRole('button', { name: '返回' }).click();
  await expect(order(page)).not.toContainText('刚才的兑换没有收到答复');
});
