/*
 * Books, pays for and cancels visits at a hospital's outpatient clinic as a patient would, and
 * edits the patient's personal data. chooseHours leads from the registration home to the form for
 * both kinds of visit: an appointment is confirmed by a dialog, a registration goes on to payment.
 * Several steps lose, delay or hold back an answer and then check that the screens still agree
 * with the platform. Such a disturbance is set up just before the tap it is meant for, since many
 * calls share one gateway address.
 */
import type { Page, Route } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, setPhone, shownPage, test } from './app';

const home = 'internet-hospital/registration-home';

/**
 * Exact, because 挂号 alone would also match longer names such as 快速挂号; the first is taken where a
 * list repeats the button.
 */
const tap = (page: Page, selector: string, name: string) =>
  shownPage(page, selector).getByRole('button', { name, exact: true }).first().click();

/** From the registration home to the form, with the first free hours of the kidney clinic. */
async function chooseHours(page: Page, kind: '挂号' | '预约') {
  // The kind becomes part of the button names: with 预约 the taps go to 预约服务, 快速预约 and 预约.
  await shownPage(page, 'registration-home-page')
    .getByRole('group', { name: 'Velmar总部' })
    .getByRole('button', { name: `${kind}服务` })
    .click();
  await shownPage(page, 'outpatient-departments-page').getByText('肾内科').click();
  await tap(page, 'outpatient-doctors-page', `快速${kind}`);
  await tap(page, 'general-outpatient-source-page', kind);
}

test('an appointment takes a place, and the hospital confirms it', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, home);
  await chooseHours(page, '预约');
  const form = shownPage(page, 'registration-form-page');
  await expect(form.getByLabel('挂号人')).toHaveValue('周建国');
  await form.getByText('编辑').click();
  const editor = shownPage(page, 'update-medical-card-holder-page');
  await editor.getByLabel('手机号').fill('13900001001');
  // The form still waits for the new number when the user taps.
  const slowly = (route: Route) => new Promise((resolve) => setTimeout(resolve, 500)).then(() => route.continue());
  // Limited to one time, so later readings of the card holder are not slowed down.
  await page.route('**/recMedicalCardholder/read/detail', slowly, { times: 1 });
  await editor.getByText('保存').click();
  await form.getByText('确认预约').click();
  const answer = page.locator('response-modal-component');
  await expect(answer).toContainText('预约成功');
  // A tap too many closes nothing: the next one would book again.
  await page.mouse.click(195, 800);
  await answer.getByText('确定').click();

  const detail = shownPage(page, 'pre-registration-detail-page');
  await expect(detail).toContainText('* 预约成功, 请于就诊日持就诊卡前往Velmar门诊就诊');
  // The new number in the booking shows that the confirmation waited for the slow reading.
  await expect(detail).toContainText('13900001001');
  await detail.getByRole('button', { name: '返回' }).click();
  await shownPage(page, 'registration-home-page').getByText('我的预约').click();
  const list = shownPage(page, 'pre-registration-list-page');
  // Only entries with a button are meant, so the locator stops matching once the cancelled one has
  // lost its button.
  const booked = list
    .locator('ion-item')
    .filter({ hasText: '肾内科' })
    .filter({ has: page.locator('ion-button') });
  await expect(booked).toContainText('已录入');
  // Comes after the list has shown its entry; set earlier, it could hit the loading of the list
  // instead of the cancellation. The cancellation arrives, its answer does not, and the list must
  // still show 已取消.
  await page.request.get('/?lost=l/internetHospitalInterface/accessInterface');
  await booked.locator('ion-button').click();
  await page.locator('ion-alert').getByText('确定').click();
  await expect(booked).toHaveCount(0);
  await expect(list.locator('ion-item').filter({ hasText: '肾内科' }).filter({ hasText: '已取消' })).toHaveCount(1);

  await tap(page, 'pre-registration-list-page', '返回');
  await chooseHours(page, '预约');
  // Another page covers the form when the hospital answers, as one that a notification opens.
  let cover = () => {};
  // A promise runs its function at once, so cover is already the real resolver when it is called
  // further down.
  const covered = new Promise<void>((resolve) => (cover = resolve));
  const gateway = '**/internetHospitalInterface/accessInterface';
  await page.route(gateway, (route) => covered.then(() => route.continue()), { times: 1 });
  await form.getByText('确认预约').click();
  await openPage(page, 'internet-hospital/internet-hospital-home');
  // The wait is set up before the request is let go, or a quick answer could pass unnoticed.
  const answered = page.waitForResponse(gateway);
  cover();
  await answered;
  await closePage(page);
  // The answer came while the form was covered, and its dialog must still be there to confirm once
  // the other page has closed.
  await answer.getByText('确定').click();
  await expect(detail).toContainText('已录入');
  // The phone's key passes the form by, as the arrow does.
  await page.evaluate(() => window.phoneStandIn!.pressBackKey());
  await expectOpened(page, home);
});

test('a registration for today is paid for once, though nobody hears of its settlement', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, home);
  await chooseHours(page, '挂号');
  await shownPage(page, 'registration-form-page').getByText('确认挂号').click();
  const payment = shownPage(page, 'registration-payment-page');
  await payment.getByText('确定支付').click();
  const alipay = page.getByText('确认支付', { exact: true });
  // Alipay's button has to be up first, so that the loss strikes what follows the payment and not
  // the calls that lead up to it.
  await alipay.waitFor();
  await page.request.get('/?lost=l/internetHospitalInterface/accessInterface');
  await alipay.click();
  await expectOpened(page, 'internet-hospital/registration-detail', { hzxm: '周建国', backToHome: true });
  await expect(alipay).toHaveCount(0);

  const detail = shownPage(page, 'registration-detail-page');
  await expect(detail).toContainText('已付款(线上支付)');
  await expect(detail).toContainText('未就诊');
  await detail.getByText('候诊信息').click();
  await expect(shownPage(page, 'waiting-consulting-detail-page')).toContainText(/前方还有 \d 人/);
  await tap(page, 'waiting-consulting-detail-page', '返回');
  await detail.getByRole('button', { name: '返回' }).click();
  await shownPage(page, 'registration-home-page').getByText('我的挂号').click();
  const visits = shownPage(page, 'registration-list-page').locator('ion-item');
  await expect(visits.first()).toContainText('未就诊');
  // An exact count, so a second registration caused by the lost answer would show.
  await expect(visits).toHaveCount(3);
  await visits.filter({ hasText: '已就诊' }).click();
  await detail.getByText('处方信息').click();
  await expect(shownPage(page, 'prescription-detail-page')).toContainText('阿司匹林肠溶片');
});

test('payments that come to nothing take no further places, and no way back leads to a paid one', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  await openPage(page, home);
  await chooseHours(page, '挂号');
  await shownPage(page, 'registration-form-page').getByText('确认挂号').click();
  // Sums the free places over the returned entries. It asks the platform directly, so the figure
  // does not depend on what a page has loaded.
  const placesLeft = async () => {
    const gateway = 'l/internetHospitalInterface/accessInterface';
    const { data } = await platform('POST', gateway, { action: 'GETDBKSHY', params: { ksdm: 12 } });
    return (data['dbkshy'] as { kghys: number }[]).reduce((sum, { kghys }) => sum + kghys, 0);
  };
  const before = await placesLeft();
  const pay = shownPage(page, 'registration-payment-page').getByText('确定支付');
  for (const [alipayPayment, told] of [
    ['refuse', '支付失败：支付失败'],
    ['leave', '支付失败：已取消'],
    ['offline', '支付失败：网络连接出错'],
  ] as const) {
    await setPhone(page, { alipayPayment });
    await pay.click();
    await expect(page.getByText(told)).toBeVisible();
  }
  // Alipay has the money, and the user is back before it says so.
  await setPhone(page, { alipayPayment: 'late' });
  // Begun before the tap, so the notice that the money has arrived cannot slip by.
  const paid = page.waitForResponse('**/internetHospitalInterface/notify');
  await pay.click();
  await paid;
  // The order is paid on the platform, but the page has not heard of it. This second tap is told
  // 该订单已支付 and leads to the registration, not to another payment.
  await pay.click();
  await expect(page.getByText('支付结果还未确认：该订单已支付')).toBeVisible();
  await expect(shownPage(page, 'registration-detail-page')).toContainText('已付款(线上支付)');
  // Five taps on pay, three failed, one late and one repeated, cost a single place.
  expect(await placesLeft()).toBe(before - 1);

  await page.evaluate(() => window.phoneStandIn!.pressBackKey());
  await expectOpened(page, home);
  await chooseHours(page, '预约');
  // The registration just paid counts against an appointment in the same hours, so this one is
  // refused.
  await shownPage(page, 'registration-form-page').getByText('确认预约').click();
  await expect(page.locator('response-modal-component')).toContainText('预约失败：您已有该时段的号');
});

test('a new patient gets a file at the hospital, and a known one the number of the card', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('cardiologist');
  await openPage(page, home);
  await shownPage(page, 'registration-home-page').getByText('就诊信息').click();
  const editor = shownPage(page, 'update-medical-card-holder-page');
  await editor.getByLabel('姓名').fill('陈思远');
  await editor.getByLabel('手机号').fill('13800002002');
  // The number of another patient, whose file must stay as it is.
  await editor.getByLabel('身份证').fill('330102195803120039');
  await editor.getByText('保存').click();
  await expect(page.getByText('该患者已建档')).toBeVisible();
  await editor.getByLabel('身份证').fill('11010519491231002X');
  await editor.getByText('保存').click();
  await expect(page.getByText('保存成功')).toBeVisible();
  await shownPage(page, 'registration-home-page').getByText('就诊信息').click();
  // Neither value was typed in. Both follow from the identity number: digits 7 to 14 are the birth
  // date, 19491231, and the 17th digit, 2, is even, which stands for a woman.
  await expect(editor.getByLabel('性别')).toHaveValue('女');
  await expect(editor.getByLabel('出生日期')).toHaveValue('1949-12-31');

  // This person is known to the hospital already, so the card number can be fetched without saving
  // anything first.
  const other = await openBeside('assistant');
  await openPage(other, home);
  await shownPage(other, 'registration-home-page').getByText('就诊信息').click();
  const known = shownPage(other, 'update-medical-card-holder-page');
  await known.getByText('获取卡号').click();
  await expect(known).toContainText('VM203001');
});
