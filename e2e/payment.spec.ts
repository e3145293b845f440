/*
 * Pays the order of the demo page from the balance, through WeChat or from both, and compares what
 * the dialog shows with what the platform has booked. The `money` fixture reads balance and order
 * state from the platform, so a success message alone is never enough. Further tests cancel,
 * refuse, leave and repeat a payment, and the last two skip the dialog and talk to the server
 * directly.
 */
import type { Page } from '@playwright/test';
import { OrderState, OrderType } from '../src/core/payment/payment';
import { type Person, test as base, expect, openPage, setPhone, shownPage, watchRequests } from './app';

/** The order of the demo page, 688 yuan, which belongs to whoever pays it. */
const order = { orderId: 1, orderType: OrderType.JoinCommunity };

/**
 * Hands the test a function instead of a value, so the balance is read at the moment of the call
 * and can be asked for several times in one test.
 */
const test = base.extend<{ money: () => Promise<{ balance: number; paid: boolean }> }>({
  /** What the platform holds: the buyer's balance in yuan, and whether the order is paid. */
  money: async ({ platform }, use) =>
    use(async () => {
      const account: { balance: number } = (await platform('POST', 'h/user/userBalance')).data;
      const state: { orderState: number } = (await platform('POST', 'h/orderMain/getOrderMainState', order)).data;
      return { balance: account.balance, paid: state.orderState === 1 };
    }),
});

async function openPayment(page: Page) {
  await openPage(page, 'cross-platform-demo/demo-alipay');
  await shownPage(page, 'demo-alipay').getByRole('button', { name: '通用支付页' }).click();
  const dialog = page.locator('payment-select-page');
  // Either line stands there only once the balance is known.
  await expect(dialog.locator('ion-item').first()).toBeVisible();
  // A locator, not a fixed element: it also finds the dialog when it is closed and opened again.
  return dialog;
}

/**
 * The balance is used first and WeChat takes the rest. With ¥1280.5 nothing is left to pay, and
 * 1280.5 − 688 = 592.5 remains; with ¥100 WeChat asks for 688 − 100 = 588; without a balance it
 * asks for all 688. `undefined` means that the WeChat dialog is not expected.
 */
const ways: [way: string, person: Person, lines: string[], inWechat: string | undefined, left: number][] = [
  ['from the balance', 'doctor', ['账户余额（剩余：¥1280.5） 还需支付 ¥0'], undefined, 592.5],
  ['from both', 'patient', ['账户余额（剩余：¥100） 还需支付 ¥588', '微信支付'], '¥ 588', 0],
  ['through WeChat', 'assistant', ['微信支付'], '¥ 688', 0],
];
for (const [way, person, lines, inWechat, left] of ways) {
  test(`an order is paid ${way}, once for a double tap`, async ({ page, openAs, money }) => {
    const choices = watchRequests(page, 'j/payment/selectPaymentMethod');
    await openAs(person);
    const dialog = await openPayment(page);
    await expect(dialog.locator('ion-item')).toHaveText(lines);
    // Two quick clicks, of which one may reach the server; the number of `choices` is checked at
    // the end.
    await dialog.getByRole('button', { name: '确认支付' }).dblclick();
    if (inWechat) {
      const wechat = page.getByRole('dialog', { name: '微信支付' });
      await expect(wechat).toContainText(inWechat);
      // Both dialogs have a button with this name, so the search stays inside the WeChat one.
      await wechat.getByRole('button', { name: '确认支付' }).click();
    }
    await expect(page.getByText('支付ok')).toBeVisible();
    await expect(dialog).toHaveCount(0);
    expect(choices).toHaveLength(1);
    expect(await money()).toEqual({ balance: left, paid: true });
  });
}

test('who cancels is asked for no payment', async ({ page, openAs, money }) => {
  const choices = watchRequests(page, 'j/payment/selectPaymentMethod');
  await openAs('patient');
  const dialog = await openPayment(page);
  await dialog.getByRole('button', { name: '取消' }).click();
  // The failure message shows that the cancelling has been dealt with; before that, an empty
  // request list would prove nothing.
  await expect(page.getByText('支付失败')).toBeVisible();
  expect([choices, await money()]).toEqual([[], { balance: 100, paid: false }]);
});

test('a payment refused in WeChat is looked for 16 times, and costs nothing', async ({ page, openAs, money }) => {
  const looks = watchRequests(page, 'h/orderMain/getOrderMainState');
  // The clock is replaced before the app loads, so the app's timers obey `runFor`.
  await page.clock.install();
  await openAs('patient');
  const dialog = await openPayment(page);
  await dialog.getByRole('button', { name: '确认支付' }).click();
  await page.getByRole('button', { name: '拒绝支付' }).click();

  const failure = page.getByText('请求错误，请确定支付信息');
  // Every poll moves the page's clock on by 1.5 seconds and returns the number of looks so far, so
  // the waiting takes little real time.
  const wait = async () => {
    await page.clock.runFor(1500);
    return looks.length;
  };
  await expect.poll(wait, { intervals: [20] }).toBe(16);
  await expect(failure).toBeVisible();
  await expect(dialog.getByRole('button', { name: '支付未成功' })).toBeDisabled();
  // One step back is enough, although the toast still stands above the dialog.
  await page.goBack();
  await expect(page.getByText('支付失败')).toBeVisible();
  // Counted again after leaving, to show that the dialog did not go on asking.
  expect(looks).toHaveLength(16);
  expect(await money()).toEqual({ balance: 100, paid: false });
});

test('who comes back from WeChat without paying can leave and pay anew', async ({ page, openAs, money }) => {
  await openAs('patient');
  const dialog = await openPayment(page);
  await dialog.getByRole('button', { name: '确认支付' }).click();
  await page.getByRole('button', { name: '返回应用' }).click();
  await dialog.getByRole('button', { name: '返回' }).click();
  await expect(page.getByText('支付结果还未确认')).toBeVisible();
  expect(await money()).toEqual({ balance: 100, paid: false });

  // The same order is tried again, now with a phone that accepts. The app first asks about the
  // unconfirmed attempt, and 没有付款，继续 leads on to the payment.
  await setPhone(page, { wechatPayment: 'accept' });
  await shownPage(page, 'demo-alipay').getByRole('button', { name: '通用支付页' }).click();
  await page.getByRole('button', { name: '没有付款，继续' }).click();
  await dialog.getByRole('button', { name: '确认支付' }).click();
  await expect(page.getByText('支付ok')).toBeVisible();
  expect(await money()).toEqual({ balance: 0, paid: true });
});

test('a second payment of the same order is the buyer’s money', async ({ page, openAs, platform, money }) => {
  await openAs('patient');
  const prepare = async (): Promise<{ notifyUrl: string }> =>
    (await platform('POST', 'j/payment/getPrePaymentParams', order)).data;
  // Both are prepared while the order is still unpaid; afterwards the platform refuses, as the
  // last line of the test checks.
  const [payment, forgotten] = [await prepare(), await prepare()];
  // The payment service may report a payment more than once.
  for (const data of [payment, payment]) await page.request.post(data.notifyUrl, { data });
  // The payment of 588 and the balance of 100 cover the 688. The repeated report changes nothing.
  expect(await money()).toEqual({ balance: 0, paid: true });
  await page.request.post(forgotten.notifyUrl, { data: forgotten });
  // The second payment finds the order paid, so its 588 go to the balance: 0 + 588.
  expect(await money()).toEqual({ balance: 588, paid: true });
  expect((await platform('POST', 'j/payment/getPrePaymentParams', order)).httpCode).toBe(500);
});

test('nobody learns the state of an order that he does not have', async ({ openAs, platform }) => {
  await openAs('patient');
  // Order 2 is asked for through two endpoints. `toEqual` allows no further fields with a value,
  // so neither reply may give away more than that nothing was found.
  const unknown = await platform('PUT', 'j/fnPackageOrder/getOrderState', { orderId: 2, orderType: OrderType.Shop });
  expect(unknown.data as object).toEqual({ success: false });
  const reward = await platform('POST', 'h/orderMain/getOrderMainStateTmp', { orderId: 2 });
  expect(reward.data as object).toEqual({ orderState: OrderState.NotFound });
});
