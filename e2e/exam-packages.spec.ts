/*
 * Books examination packages the way a patient does: package, hospital and day, personal data,
 * order, payment. Each test goes down this path through the page helpers and compares what the
 * screen says with the order request that was sent. chooseDay returns the date it got, because
 * free days differ from run to run and later checks need the actual one. The tests cover a paid
 * order, a voucher that is held and released, and a day that fills up in between.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openPage, shownPage, test, watchRequests } from './app';

const detail = (page: Page) => shownPage(page, 'package-detail-page');
const appointment = (page: Page) => shownPage(page, 'order-source-page');
const checkout = (page: Page) => shownPage(page, 'create-package-order-page');
const order = (page: Page) => shownPage(page, 'order-detail-page');
const payment = (page: Page) => page.locator('payment-select-page');
/**
 * A regular expression ignores the exact option, so such a name has to carry its own anchors.
 */
const tap = (page: Locator, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

/** The first day that is free, which may lie in the next month; gives its date and how many places it has. */
async function chooseDay(page: Page): Promise<{ date: string; places: number }> {
  const calendar = appointment(page).locator('medical-exam-calendar-component');
  const free = calendar.getByRole('button', { name: /剩余/ }).first();
  const nextMonth = calendar.getByRole('button', { name: /^查看/ });
  // An assertion on a locator fails when it finds two elements. This one therefore counts on the
  // month button being there just when the month on show has no free day; it also waits for the
  // calendar to load, which isVisible below does not do.
  await expect(free.or(nextMonth)).toBeVisible();
  if (await nextMonth.isVisible()) await nextMonth.click();
  // Read before the click, from a label such as 剩余3, which gives 3 places.
  const places = Number(/剩余(\d+)/.exec((await free.textContent())!)![1]);
  await free.click();
  // The date comes from the calendar's own confirmation after the click, in the form that the
  // order request uses.
  const chosen = await calendar.getByText('已选择').textContent();
  return { date: /\d{4}-\d\d-\d\d/.exec(chosen!)![0], places };
}

async function fillIn(page: Page, name: string, phone: string, idCard: string) {
  await checkout(page).getByRole('textbox', { name: '姓名' }).fill(name);
  await checkout(page).getByRole('textbox', { name: '手机号码' }).fill(phone);
  await checkout(page).getByRole('textbox', { name: '证件号码' }).fill(idCard);
}

test('an examination without x-rays is booked for oneself, paid later, and confirmed', async ({ page, openAs }) => {
  // Watching has to begin before the order is sent; the list then fills while the test goes on.
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  await openAs('patient');
  await openPage(page, 'mall/medical-exam-package/package-detail', { id: 8101, specialParams: { xray: true } });
  await expect(detail(page)).toContainText(/¥299.*共15项检查项目/s);
  await tap(detail(page), '预约体检');
  await page.getByRole('alertdialog').getByRole('button', { name: '不接受' }).click();
  // Refusing x-rays takes one examination and ¥46 off: 15 items for ¥299 become 14 for ¥253.
  await expect(appointment(page)).toContainText(/江州市中心医院体检中心.*共14项检查项目.*¥253/s);

  await appointment(page).getByText('自选项目').click();
  const items = page.locator('custom-package-items-component');
  await items.getByRole('checkbox', { name: '糖化血红蛋白' }).click();
  await tap(items, '检查意义：糖化血红蛋白');
  await expect(page.locator('dialog-card')).toContainText('反映近两到三个月的平均血糖');
  await tap(page.locator('dialog-card'), '关闭');
  await tap(items, '影像与功能检查');
  // The refusal holds for the optional items too, so no CT may be offered among them.
  await expect(items.getByRole('checkbox', { name: /CT/ })).toHaveCount(0);
  await items.getByRole('checkbox', { name: '动脉硬化检测' }).click();
  await tap(items, '确定');
  // The two items chosen above add ¥160 to the ¥253.
  await expect(appointment(page)).toContainText(/已增加2项检查项目.*¥413/s);
  const { date } = await chooseDay(page);
  await tap(appointment(page), '下一步');

  // The pattern is put together at run time because the date is known only now. The s flag lets .*
  // run across line breaks between the parts of the page.
  await expect(checkout(page)).toContainText(new RegExp(`江州市中心医院体检中心.*${date} 星期.*¥413`, 's'));
  await fillIn(page, '周建国', '13800001001', '11010519491231002X');
  // A double click must lead to a single order, which the length of the watched list proves once
  // the payment page is open.
  await checkout(page).getByRole('button', { name: '确认支付' }).dblclick();
  await expect(payment(page)).toContainText('¥ 413');
  // Cancelling the payment does not cancel the order: it stays, unpaid, and can be paid from its
  // own page below.
  await tap(payment(page), '取消');
  expect(orders).toHaveLength(1);
  // The package number sent is 18101, not the 8101 with which the page was opened.
  expect(orders[0]).toMatchObject({ packageId: 18101, appointmentTime: date, hospitalId: 601, userName: '周建国' });

  await expect(order(page)).toContainText(/未付款.*含基础检查项目14项，自选项目2项.*周建国.*● 未婚.*¥413/s);
  await order(page).getByText(`已选择 ${date}`).click();
  await expect(shownPage(page, 'package-item-page')).toContainText(/基础检查项目.*自选检查项目/s);
  await tap(shownPage(page, 'package-item-page'), '返回');
  await tap(order(page), '去支付');
  await tap(payment(page), '确认支付');
  await tap(page.getByRole('dialog', { name: '微信支付' }), '确认支付');
  // The hospital may have confirmed by the time the page shows it.
  await expect(order(page)).toContainText(/已付款|预约成功/);
  // Once paid, the order can be neither paid again nor cancelled from this page.
  await expect(order(page).getByRole('button', { name: /取消订单|去支付/ })).toHaveCount(0);
  // The way back passes over the pages on which the order was made.
  await tap(order(page), '返回');
  await expect(detail(page)).toBeVisible();
  await openPage(page, 'mall/medical-exam-package/order-list');
  const booked = shownPage(page, 'order-list-page').locator('order-card').first();
  await expect(booked).toContainText(new RegExp(`预约成功.*基础体检套餐.*${date}`, 's'));
});

test('a voucher is taken off for a relative, and is free again once the order is cancelled', async ({
  page,
  openAs,
}) => {
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  await openAs('patient');
  await openPage(page, 'mall/medical-exam-package/package-list');
  const packages = shownPage(page, 'package-list-page');
  await tap(packages, '排序');
  await tap(packages, '价格从高到低');
  await expect(packages.locator('ion-item').first()).toContainText('¥1380起');
  await packages.getByText('中老年全面体检套餐', { exact: true }).click();
  await tap(detail(page), '预约体检');
  await chooseDay(page);
  await tap(appointment(page), '下一步');
  await fillIn(page, '吴秀兰', '13800001002', '110105196110080022');

  const vouchers = shownPage(page, 'coupon-select-page');
  await checkout(page).getByText('抵用券').click();
  await vouchers.getByText('满800元可用').click();
  // ¥799 after ¥200 off means ¥999 before, so the voucher's minimum of ¥800 is measured against
  // the price before the deduction.
  await expect(checkout(page)).toContainText(/-¥200.*¥799/s);
  await tap(checkout(page), '确认支付');
  await expect(payment(page)).toContainText('¥ 799');
  await tap(payment(page), '取消');
  expect(orders).toMatchObject([{ userName: '吴秀兰', userMemberBenefitsId: 5102 }]);
  await expect(order(page)).toContainText(/未付款.*吴秀兰.*抵用券200.*¥799/s);

  // Opens the voucher page afresh, counts what can be chosen and goes back. The count is two while
  // the unpaid order holds its voucher, and three again after the order is cancelled.
  const offered = async (count: number) => {
    await openPage(page, 'mall/coupon-select');
    await expect(vouchers.getByText(/满\d+元可用/)).toHaveCount(count);
    await tap(vouchers, '返回');
  };
  await offered(2);
  await openPage(page, 'mall/medical-exam-package/order-list');
  const booked = shownPage(page, 'order-list-page').locator('order-card').first();
  await expect(booked).toContainText(/未付款.*¥799/s);
  await tap(booked, '取消订单');
  await expect(booked).toContainText('已取消');
  await offered(3);
});

test('a day that others have taken meanwhile is refused before anybody pays', async ({ page, openAs, platform }) => {
  const orders = watchRequests(page, 'j/storeOrder/createOrder');
  await openAs('patient');
  await openPage(page, 'mall/medical-exam-package/package-detail', { id: 8101 });
  await tap(detail(page), '预约体检');
  await appointment(page).getByText('江州市中心医院体检中心').click();
  const hospitals = shownPage(page, 'medical-exam-hospital-page');
  await hospitals.getByText('临川市第一人民医院').click();
  // This hospital has no free day, so the test returns to the first one, which also shows that
  // changing the hospital reloads the calendar.
  await expect(appointment(page)).toContainText('近期已约满，请选择其他体检地址');
  await appointment(page).getByText('临川市第一人民医院').click();
  await hospitals.getByText('江州市中心医院体检中心').click();
  const { date, places } = await chooseDay(page);
  await tap(appointment(page), '下一步');
  await fillIn(page, '周建国', '13800001001', '11010519491231002X');

  const others = { packageId: 18101, hospitalId: 601, appointmentTime: date, storeCommodityCatalogueType: 12 };
  const person = { userName: '韩雪', phone: '13800001008', idCard: '11010519491231002X', storeOrderDetailList: [] };
  // Uses up the day with one order for each place that the calendar showed: with 3 places left,
  // three orders. They bypass the page, which goes on believing that the day is free and whose
  // watched list stays empty.
  for (let taken = 0; taken < places; taken++)
    await platform('POST', 'j/storeOrder/createOrder', { ...others, ...person });
  await tap(checkout(page), '确认支付');
  await expect(page.getByText('所选日期已约满，请返回重新选择日期')).toBeVisible();
  await expect(payment(page)).toHaveCount(0);
  // The page did send its order: the refusal came with the answer, and no payment was opened.
  expect(orders).toHaveLength(1);

  await tap(checkout(page), '返回');
  // Going back drops the day that was lost, and the next step stays closed until another one is
  // chosen.
  await expect(appointment(page).getByText(`已选择 ${date}`)).toHaveCount(0);
  await tap(appointment(page), '下一步');
  await expect(page.getByText('所选日期已约满，请重新选择')).toBeVisible();
  await chooseDay(page);
  await tap(appointment(page), '下一步');
  // The personal data were not entered a second time; they must have outlived the way back to the
  // calendar.
  await expect(checkout(page).getByRole('textbox', { name: '证件号码' })).toHaveValue('11010519491231002X');
});
