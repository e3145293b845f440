import type { APIRequestContext } from '@playwright/test';
import { OrderState, OrderType } from '../src/core/payment/payment';
import { expect, test } from './app';

interface Payment {
  amount: string;
  notifyUrl: string;
}

/** What a payment service does once the user has paid. */
async function reportPayment(request: APIRequestContext, payment: Payment) {
  return (await request.post(payment.notifyUrl, { data: payment })).json();
}

test('an order takes from the balance and from WeChat together, and is paid once', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const order = { orderId: 1, orderType: OrderType.JoinCommunity };
  const balance = async () => ((await platform('POST', 'h/user/userBalance')).data as { balance: number }).balance;
  const select = async () => (await platform('POST', 'j/payment/selectPaymentMethod', order)).data as object;
  const prepare = async () => (await platform('POST', 'j/payment/getPrePaymentParams', order)).data as Payment;
  const state = async () => (await platform('POST', 'h/orderMain/getOrderMainState', order)).data as object;

  expect(await balance()).toBe(100);
  expect(await select()).toEqual({ money: 588 });
  expect([await balance(), await state()]).toEqual([100, { orderState: 0 }]);

  const [payment, forgotten] = [await prepare(), await prepare()];
  expect(payment.amount).toBe('588');
  for (let times = 0; times < 2; times++) await reportPayment(page.request, payment);
  expect([await balance(), await state()]).toEqual([0, { orderState: 1 }]);
  expect(await select()).toEqual({ money: 0 });
  expect((await platform('POST', 'j/payment/getPrePaymentParams', order)).httpCode).toBe(500);

  // A second payment of the same order is the buyer's money.
  await reportPayment(page.request, forgotten);
  expect(await balance()).toBe(588);
});

test('nobody learns the state of an order that he does not have', async ({ openAs, platform }) => {
  await openAs('patient');
  const unknown = await platform('PUT', 'j/fnPackageOrder/getOrderState', { orderId: 2, orderType: OrderType.Shop });
  expect(unknown.data as object).toEqual({ success: false });
  const reward = await platform('POST', 'h/orderMain/getOrderMainStateTmp', { orderId: 2 });
  expect(reward.data as object).toEqual({ orderState: OrderState.NotFound });
});

test('the platform gives back what was uploaded, and takes no web pages', async ({ page, openAs, platform }) => {
  await openAs('patient');
  const base64 = Buffer.from('voice').toString('base64');
  const upload = async (type: string) =>
    platform('POST', 'e/upload/uploadFileBase64', { base64Data: `data:${type};base64,${base64}` });

  const { fileUrl } = (await upload('audio/wav')).data as { fileUrl: string };
  const stored = await page.request.get(fileUrl);
  expect([stored.headers()['content-type'], await stored.text()]).toEqual(['audio/wav', 'voice']);
  expect((await upload('text/html')).httpCode).toBe(500);
  expect((await platform('POST', 'e/upload/uploadImageBase64', { base64ImageData: base64 })).httpCode).toBe(500);
});
