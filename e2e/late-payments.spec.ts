/*
 * Checks that nobody pays twice, or loses what he bought, when the platform learns of a payment
 * late. The `news` fixture holds back the notice that follows a payment until a test calls
 * `arrives`, and gathers the requests that ask for money in `charges`. `purchases` describes how
 * to buy each thing and where the buyer ends up; a loop makes one test of each entry, and later
 * tests borrow single entries for special cases. A payment has to be made with `pay` or
 * `payAndGoBack` before `arrives` has anything to deliver.
 */
import type { Locator, Page } from '@playwright/test';
import { test as base, expect, openPage, setPhone, shownPage, watchRequests } from './app';
import { ask } from './start-as';

const payment = (page: Page) => page.locator('payment-select-page');
/**
 * Takes the last match, since a name may occur more than once in the same place and a click on
 * several matches would fail.
 */
const tap = (place: Locator, name: string | RegExp) => place.getByRole('button', { name }).last().click();
const unclear = '支付结果还未确认，请稍后先查看，以免重复支付';

interface News {
  /** The platform hears of what has been paid. */
  arrives: () => Promise<void>;
  /** How often WeChat was asked for money. */
  charges: object[];
}

/** A patient without a balance, who pays in WeChat at once. The platform hears of it only when the news is let through. */
const test = base.extend<{ news: News }>({
  news: async ({ page, openAs, platform }, use) => {
    await openAs('patient');
    // This payment for order 1 is made before the route and the watcher below exist, so it is
    // neither held back nor counted in `charges`.
    const { data } = await platform('POST', 'j/payment/getPrePaymentParams', { orderId: 1 });
    await page.request.post('/api/j/payment/notify', { data });
    await page.waitForFunction(() => window.phoneStandIn);
    await setPhone(page, { wechatPayment: 'accept' });

    const held: unknown[] = [];
    // The page gets a success at once, although the platform has not heard anything. The body is
    // kept so that the real notice can be sent later.
    await page.route('**/api/j/payment/notify', (route) => {
      held.push(route.request().postDataJSON());
      return route.fulfill({ json: { httpCode: 200 } });
    });
    const arrives = async () => {
      // `splice(0)` empties the list as it hands it over, so a second call does not send the same
      // notice again. Requests made through `page.request` are not caught by the route above and
      // do reach the platform.
      for (const data of held.splice(0)) await page.request.post('/api/j/payment/notify', { data });
    };
    await use({ arrives, charges: watchRequests(page, 'j/payment/getPrePaymentParams') });
    // Runs after the test itself. Money that had been credited to the balance instead of settling
    // a purchase would show up here.
    expect((await platform('POST', 'h/user/userBalance')).data as object).toEqual({ balance: 0 });
  },
});

/** WeChat takes the money. */
async function pay(page: Page) {
  // The wait begins before the tap, or a quick answer could be missed. Once it is over, the notice
  // lies in `held` and `arrives` can deliver it.
  const charged = page.waitForResponse('**/payment/notify');
  await tap(payment(page), '确认支付');
  await charged;
}

/** Pays, and goes back before the platform has heard of it. */
async function payAndGoBack(page: Page) {
  await pay(page);
  await tap(payment(page), '返回');
  // Going back closes the payment page but must leave a warning that the outcome is still unknown.
  await expect(page.getByText(unclear)).toBeVisible();
  await expect(payment(page)).toHaveCount(0);
}

async function bookExamination(page: Page, name = '周建国', idCard = '11010519491231002X') {
  await openPage(page, 'mall/medical-exam-package/package-detail', { id: 8101 });
  await tap(shownPage(page, 'package-detail-page'), '预约体检');
  const appointment = shownPage(page, 'order-source-page');
  const free = appointment.getByRole('button', { name: /剩余/ }).first();
  const nextMonth = appointment.getByRole('button', { name: /^查看/ });
  // Either a free day or the button for another month has to be there first, because `isVisible`
  // answers at once without waiting.
  await expect(free.or(nextMonth)).toBeVisible();
  if (await nextMonth.isVisible()) await nextMonth.click();
  await free.click();
  await tap(appointment, '下一步');
  const form = shownPage(page, 'create-package-order-page');
  await form.getByRole('textbox', { name: '姓名' }).fill(name);
  await form.getByRole('textbox', { name: '手机号码' }).fill('13800001001');
  await form.getByRole('textbox', { name: '证件号码' }).fill(idCard);
  await tap(form, '确认支付');
}

/**
 * `button` and `until` may be left out; the loop below then takes the usual texts of an order that
 * awaits payment.
 */
interface Purchase {
  /** Up to the payment. */
  buy: (page: Page) => Promise<unknown>;
  /** Where the buyer is once he has paid, and what he would tap there to pay or to buy again. */
  page: string;
  button?: string | RegExp;
  /** What he reads there until the platform has heard of it. Empty where the page shows nothing of that. */
  until?: string;
}

const purchases: Record<string, Purchase> = {
  'a year in a community': {
    buy: async (page) => {
      await openPage(page, 'group/group-viewer/503/patient');
      await tap(shownPage(page, 'group-viewer-page'), '请点此续费');
    },
    page: 'group-viewer-page',
    button: '请点此续费',
    until: '请点此续费',
  },
  'a question in a community': {
    buy: async (page) => {
      const free = { expertCircleId: 501, money: 0, questionContent: '今天能吃香蕉吗？', orderFrom: 'app' };
      // Five questions without a price are asked ahead of the one on the page, so that this one
      // has to be paid for.
      for (let left = 5; left > 0; left--) await ask(page, 'PUT', 'h/orderMain/createQuestionOrderMain', free);
      await openPage(page, 'group/submit-question', { expertCircleId: 501 });
      await shownPage(page, 'submit-question-page').getByRole('textbox').fill('爬楼气喘');
      await tap(shownPage(page, 'submit-question-page'), '提交');
    },
    page: 'submit-question-page',
    button: '提交',
    until: '需支付',
  },
  'an inquiry': {
    buy: async (page) => {
      await openPage(page, 'text-image-inquiry/text-image-inquiry-home');
      await tap(shownPage(page, 'text-image-inquiry-home-page'), '向林若溪图文问诊');
      await tap(shownPage(page, 'doctor-home-page'), '立即问诊');
      await shownPage(page, 'text-image-inquiry-create-page').getByLabel('主要症状').fill('头痛三天');
      await tap(shownPage(page, 'text-image-inquiry-create-page'), /向TA问诊/);
    },
    page: 'text-image-inquiry-create-page',
    button: /向TA问诊/,
    until: '向TA问诊',
  },
  'a reward': {
    buy: async (page) => {
      await openPage(page, 'reward/reward-home', { articleId: 9001 });
      await tap(shownPage(page, 'reward-home-page'), '5 元');
    },
    page: 'reward-home-page',
    button: '5 元',
    until: '',
  },
  goods: {
    buy: async (page) => {
      await openPage(page, 'mall/goods/goods-detail', { commodityId: 7019 });
      await tap(shownPage(page, 'goods-detail-page'), '在线购买');
      await tap(shownPage(page, 'create-goods-order-page'), '确认支付');
    },
    page: 'order-detail-page',
  },
  'a membership': {
    buy: async (page) => {
      await openPage(page, 'mall/vip-member/mall-vip-detail', { commodityId: 8002 });
      await tap(shownPage(page, 'mall-vip-detail-page'), /立即支付/);
    },
    page: 'mall-order-list-page',
  },
  'a voucher': {
    buy: async (page) => {
      await openPage(page, 'mall/experience-voucher/experience-voucher-detail');
      await tap(shownPage(page, 'experience-voucher-detail-page'), /立即支付/);
      // The voucher asks once more before the payment page opens.
      await tap(page.getByRole('alertdialog'), '继续购买');
    },
    page: 'health-house-order-list-page',
  },
  'an examination': { buy: bookExamination, page: 'order-detail-page' },
};

// The defaults apply to entries that leave a field out, so goods, membership, voucher and
// examination share the same button and the same waiting text.
for (const [what, { buy, page: selector, button = '去支付', until = '付款确认中' }] of Object.entries(purchases)) {
  test(`${what} is paid once, though the news is late`, async ({ page, news }) => {
    await buy(page);
    await payAndGoBack(page);
    const place = shownPage(page, selector);
    const again = place.getByRole('button', { name: button }).first();
    // A second attempt while the news is missing has to end in the warning and not on the payment
    // page.
    await again.click();
    await expect(page.getByText(unclear).last()).toBeVisible();
    // An order could also be cancelled from here. That is tried as well, and the order must still
    // be waiting for its confirmation afterwards.
    if (button === '去支付') await place.getByRole('button', { name: '取消订单' }).first().click();
    if (until) {
      await expect(place.getByText(until).first()).toBeVisible();
      await news.arrives();
      // The page looks for it by itself.
      await expect(place.getByText(until)).toHaveCount(0);
    } else {
      // Where the page shows no sign of waiting, the proof is another tap after the news: it
      // reports the earlier payment as successful instead of charging again.
      await news.arrives();
      await again.click();
      await expect(page.getByText(/上次的支付（.*）已经成功/)).toBeVisible();
    }
    // Two attempts to pay, one request for money.
    expect(news.charges).toHaveLength(1);
  });
}

test('a question stands in the list that its patient has opened as soon as its payment is known', async ({
  page,
  news,
}) => {
  // Leaves the buyer at the payment page, as the entries of `purchases` do, so `payAndGoBack` can
  // follow directly.
  await purchases['an inquiry'].buy(page);
  await payAndGoBack(page);
  await openPage(page, 'text-image-inquiry/consultation-list');
  const list = shownPage(page, 'consultation-list-page');
  await list.getByText('未回答', { exact: true }).click();
  // The list is seen empty first. It then has to fill while it stays open, since nothing reloads
  // it after the news.
  await expect(list).toContainText('无数据');
  await news.arrives();
  await expect(list).toContainText('头痛三天');
});

test('what was added to a question after its payment stays with the patient, and can be asked next', async ({
  page,
  news,
}) => {
  const questions = watchRequests(page, 'h/orderMain/createQuestionOrderMain');
  await purchases['an inquiry'].buy(page);
  await payAndGoBack(page);
  await news.arrives();
  const form = shownPage(page, 'text-image-inquiry-create-page');
  // The text is changed after the payment, so it differs from the question that was paid for. The
  // dialog says that the doctor got the earlier wording, and the new text stays in the form.
  await form.getByLabel('主要症状').fill('头痛三天，今天早上开始呕吐');
  await tap(form, /向TA问诊|追问/);
  await expect(page.getByRole('alertdialog')).toContainText('医生收到的是当时的内容');
  await tap(page.getByRole('alertdialog'), '确定');
  // The paid question has brought a free one.
  await tap(form, '追问');
  await expect(page.getByText('问题提交成功')).toBeVisible();
  const asked = ['头痛三天', '头痛三天，今天早上开始呕吐'];
  // Exactly two questions in this order: the paid one with its original text, the free one with
  // the longer text. Both end in the same suffix.
  expect(questions).toMatchObject(asked.map((text) => ({ questionContent: `${text}*#**#*` })));
});

test('an examination whose order had no answer is ordered again only when the buyer says so', async ({
  page,
  news,
}) => {
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  // Makes the answer to the order get lost: the order exists, but the page never hears of it. It
  // has to be set before the booking.
  await page.request.get('/?lost=j/storeOrder/createOrder');
  await bookExamination(page);
  const list = shownPage(page, 'order-list-page');
  // Without an answer the buyer ends up in the list of orders, finds the order there and pays for
  // it.
  await tap(list.locator('order-card').first(), '去支付');
  await pay(page);
  await news.arrives();
  await expect(page.getByText('支付成功')).toBeVisible();
  await tap(list, '返回');
  // Back in the form, the same button could order a second time. It asks first, and cancelling
  // leaves one order and one charge.
  await tap(shownPage(page, 'create-package-order-page'), '确认支付');
  await expect(page.getByRole('alertdialog')).toContainText('刚才的操作没有收到答复');
  await tap(page.getByRole('alertdialog'), '取消');
  expect([orders.length, news.charges.length]).toEqual([1, 1]);
});

test('an examination is ordered for the wife while the payment of the husband’s is still open', async ({
  page,
  news,
}) => {
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  await bookExamination(page);
  await payAndGoBack(page);
  // For him, there is none to order, however he writes his number.
  await bookExamination(page, '周建国', '11010519491231002x');
  // Another name and number make this a different purchase, so it gets through to payment although
  // the first is still unconfirmed.
  await bookExamination(page, '李秀兰', '110105196110080022');
  await pay(page);
  await news.arrives();
  await expect(shownPage(page, 'order-detail-page')).toContainText('李秀兰');
  // Three bookings but two orders: the repeated one for the same person, written with a small x,
  // created none.
  expect([orders.length, news.charges.length]).toEqual([2, 2]);
});

test('a move to another community is not refused while its payment is on its way', async ({ page, news }) => {
  const refusals = watchRequests(page, 'g/circle/rejectChangeCircle');
  await openPage(page, 'group/change-group-info', { changeCircleRecordId: '701' });
  const move = shownPage(page, 'change-group-info-page');
  await tap(move, '同意并付费');
  await payAndGoBack(page);
  // Refusing now would turn down a move that has been paid for. Even after the dialog is
  // confirmed, the warning comes instead of a request.
  await tap(move, '拒绝');
  await tap(page.getByRole('alertdialog'), '拒绝');
  await expect(page.getByText(unclear).last()).toBeVisible();
  await news.arrives();
  // The page learns from the news that the move is settled.
  await expect(move).toContainText('该转群已处理');
  expect(refusals).toHaveLength(0);
});

test('WeChat stays closed for a buyer who has gone back before it opened', async ({ page, news }) => {
  // Counts the notices that follow a payment, while `news.charges` counts the requests that
  // prepare one. Here the two differ: two are prepared, one is paid.
  const charges = watchRequests(page, 'j/payment/notify');
  let prepare = () => {};
  const prepared = new Promise<void>((resolve) => (prepare = resolve));
  const preparing = '**/payment/getPrePaymentParams';
  // Holds the first preparation alone; the second attempt further down passes freely.
  await page.route(preparing, (route) => prepared.then(() => route.continue()), { times: 1 });
  await purchases['goods'].buy(page);
  await tap(payment(page), '确认支付');
  // The request must be on its way before the buyer goes back, or there would be no late answer to
  // ignore.
  await expect.poll(() => news.charges.length).toBe(1);
  await tap(payment(page), '返回');
  await expect(page.getByText('支付失败')).toBeVisible();
  // The wait is set up before `prepare` lets the answer through, so the answer cannot slip by. It
  // arrives when the payment page has already been left.
  await Promise.all([page.waitForResponse(preparing), prepare()]);
  await tap(shownPage(page, 'order-detail-page'), '去支付');
  await pay(page);
  await news.arrives();
  await expect(page.getByText('支付成功')).toBeVisible();
  // One notice, from the second attempt: the late answer to the first did not open WeChat.
  expect(charges).toHaveLength(1);
});
