/*
 * Takes users through what they can do with a community: apply, join, pay, renew, leave, or enter
 * as an invited doctor. One helper opens a community and waits for it, another finds the newest
 * page, and two more carry out the shared steps of accepting the rules and paying. Where consent
 * is needed, it comes before the main button is tapped, and payment follows. The community numbers
 * stand for starting situations on the platform, such as 509 for full, 508 for expired and 504 for
 * free of charge.
 */
import type { Page, Route } from '@playwright/test';
import { expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

/** The newest: the one before it hides a moment later. */
const community = (page: Page) => shownPage(page, 'group-viewer-page').last();

async function open(page: Page, id: number, role = 'patient', params = {}) {
  const address = `group/group-viewer/${id}/${role}`;
  await openPage(page, address, params);
  // Waiting for the address keeps the caller from acting on the community opened before, which the
  // locator could still find.
  await expectOpened(page, address);
}

async function agreeToRules(page: Page) {
  await community(page).getByRole('switch', { name: '同意' }).click();
}

async function pay(page: Page) {
  // Two confirmations with the same button name follow each other, the app's choice of payment and
  // then WeChat's dialog, so each is looked up inside its own container.
  await page.locator('payment-select-page').getByRole('button', { name: '确认支付' }).click();
  await page.getByRole('dialog', { name: '微信支付' }).getByRole('button', { name: '确认支付' }).click();
  await expect(page.getByText('支付成功')).toBeVisible();
}

test('a patient applies, the doctor agrees, and the patient pays and is in', async ({ page, openAs, openBeside }) => {
  await openAs('patient');
  const beside = await openBeside('doctor');
  const applications = watchRequests(page, 'g/circle/applyCircleByPatient');
  await open(page, 502);

  const apply = community(page).getByRole('button', { name: '申请加入社区' });
  // Tapped before the rules are accepted, to see the application held back.
  await apply.click();
  await expect(page.getByText('请仔细阅读社区条例后点击同意按钮')).toBeVisible();
  await agreeToRules(page);
  await apply.click();
  const dialog = page.locator('exam-reason-component');
  await dialog.getByRole('button', { name: '提交申请' }).click();
  await expect(page.getByText('请输入申请原因')).toBeVisible();
  await dialog.getByRole('textbox').fill('三月做了移植手术，想按时复查。');
  // It arrives; only the word of it is lost.
  await page.request.get('/?lost=g/circle/applyCircleByPatient');
  await dialog.getByRole('button', { name: '提交申请' }).click();
  // Though the answer is lost, the page has to show that the application stands; the disabled
  // button keeps it from being sent again.
  await expect(community(page).getByRole('button', { name: '等待审核中' })).toBeDisabled();
  // Exactly one request: neither the tap without consent nor the empty reason sent anything, and
  // the lost answer led to no repeat.
  expect(applications).toMatchObject([{ applyReason: '三月做了移植手术，想按时复查。', money: 500, ownerId: 2001 }]);

  await beside.getByRole('button', { name: '周建国申请加入“移植随访圈”' }).click();
  const review = shownPage(beside, 'check-list-page');
  await expect(review).toContainText('三月做了移植手术，想按时复查。');
  await review.getByRole('button', { name: '同意' }).click();
  await beside.getByRole('alertdialog').getByRole('button', { name: '确定' }).click();
  await expect(review).toContainText('等待患者支付费用');

  await page.getByRole('button', { name: '林若溪医生同意了您加入“移植随访圈”的申请' }).click();
  const payAgreed = community(page).getByRole('button', { name: '医生已同意，去支付' });
  // It is the page on which the patient applied, and agreed to the rules.
  await payAgreed.click();
  await pay(page);
  await expect(community(page).getByRole('button', { name: '提问' })).toBeVisible();
  await expect(beside.getByRole('button', { name: '周建国已加入“移植随访圈”' })).toBeVisible();

  await community(page).getByRole('button', { name: '提问' }).click();
  await expect(shownPage(page, 'submit-question-page')).toContainText('您还剩3次免费提问次数');
});

test('every way of standing to a community has its button', async ({ page, openAs }) => {
  // Triples the time limit, as seven communities are opened in turn.
  test.slow();
  await openAs('patient');
  // Community number, expected button and, where given, a text that the page must show as well.
  const buttons: [id: number, button: string, says?: string][] = [
    [501, '提问'],
    [503, '提问', '即将到期'],
    [504, '加入社区', '￥0.00'],
    [505, '等待审核中'],
    [506, '医生已同意，去支付', '￥120.00'],
    [507, '已拒绝', '需要医生审核'],
    [508, '续费', '已到期'],
  ];
  for (const [id, name, says = ''] of buttons) {
    await open(page, id);
    const button = community(page).getByRole('button', { name });
    await expect(button).toBeVisible();
    // isEnabled looks once without waiting, which is why the button is awaited first. For 505 and
    // 507 includes gives true, so the expected value is false; the other numbers must have a
    // button that can be tapped.
    expect(await button.isEnabled(), name).toBe(![505, 507].includes(id));
    await expect(community(page)).toContainText(says);
  }
});

test('a patient joins for nothing, renews, is turned away from a full community, and leaves', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await open(page, 509);
  await agreeToRules(page);
  await community(page).getByRole('button', { name: '加入社区' }).click();
  await expect(page.getByText('该社区人数已满')).toBeVisible();

  await open(page, 508);
  await agreeToRules(page);
  await community(page).getByRole('button', { name: '续费' }).click();
  await page.locator('payment-select-page').getByRole('button', { name: '取消' }).click();
  await expect(page.getByText('支付失败')).toBeVisible();
  // Cancelling the payment must leave the membership as it was, expired.
  await expect(community(page)).toContainText('已到期');

  await open(page, 503);
  // The renewal offered in the notice goes on to payment without agreeToRules, unlike the button
  // of an expired membership.
  await community(page).getByRole('button', { name: '请点此续费' }).click();
  await pay(page);
  await expect(community(page).getByText('即将到期')).toHaveCount(0);

  await open(page, 504);
  await agreeToRules(page);
  await community(page).getByRole('button', { name: '加入社区' }).click();
  // The fee is zero, so joining succeeds with no payment in between.
  await expect(page.getByText('加入成功')).toBeVisible();
  await community(page).getByRole('button', { name: '设为主治' }).click();
  await expect(community(page).getByRole('button', { name: '已设为主治' })).toBeDisabled();

  await community(page).getByRole('button', { name: '查看社区详情' }).click();
  await page.locator('modal-group-info-component').getByRole('button', { name: '退出社区' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('退出成功')).toBeVisible();
  await expect(community(page).getByRole('button', { name: '加入社区' })).toBeVisible();
});

test('a fee that has changed meanwhile is read before it is paid', async ({ page, openAs }) => {
  await openAs('patient');
  // Passes the real answer on with the fee set to 1, as a page would hold it that was loaded
  // before the price changed.
  const former = async (route: Route) => {
    const json = await (await route.fetch()).json();
    json.data.feePerYear = 1;
    await route.fulfill({ json });
  };
  // Once only: later readings get the true fee, and the difference between the two is what the
  // renewal has to notice.
  await page.route('**/api/g/circle/getCircleDetail*', former, { times: 1 });
  await open(page, 508);
  await expect(community(page)).toContainText('￥1.00');
  await agreeToRules(page);
  await community(page).getByRole('button', { name: '续费' }).click();
  await expect(page.getByText('费用有变化，请核对后再支付')).toBeVisible();
  await expect(community(page)).not.toContainText('￥1.00');
  // Consent is still given on this page and the fee shown is now the current one, so the same tap
  // goes on to payment.
  await community(page).getByRole('button', { name: '续费' }).click();
  await expect(page.locator('payment-select-page')).toBeVisible();
});

test('an invited doctor becomes a guest, and the owner only looks', async ({ page, openAs }) => {
  await openAs('doctor');
  await open(page, 503, 'doctor', { inviteRoleId: '3' });
  await community(page).getByRole('button', { name: '立即加入' }).click();
  await expect(page.getByText('加入成功')).toBeVisible();
  await expect(community(page).locator('ion-footer')).toHaveCount(0);

  // News of a member opens the community as patients see it.
  for (const role of ['doctor', 'patient']) {
    await open(page, 501, role);
    // The text is awaited first, so the absent footer below is not just that of a page still
    // loading.
    await expect(community(page)).toContainText('提问前请上传近三个月的化验单');
    await expect(community(page).locator('ion-footer')).toHaveCount(0);
  }
});
