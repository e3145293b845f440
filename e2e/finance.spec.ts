/*
 * Follows money through a doctor's account: a patient's payment comes in, a bank card is bound,
 * and a withdrawal goes out. totals reads the figures from the home page as whole cents, and the
 * tests compare them with a reading taken at the start, so they don't depend on the balance the
 * account begins with. Requests are watched where a double tap or a lost answer could move money
 * twice. The last test leaves the screen aside and checks the account lines themselves.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, watchRequests } from './app';
import { ask } from './start-as';

const home = (page: Page) => shownPage(page, 'finance-home-page');
const withdrawal = (page: Page) => shownPage(page, 'withdraw-page');
/**
 * Ionic keeps the pages below in the document, so the same button may exist several times; the
 * last match belongs to the page on top.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

/** The totals that the doctor reads, in cents. */
async function totals(page: Page) {
  const amount = async (label: string) => {
    const row = home(page).locator('ion-item, p', { hasText: label }).last();
    // Everything but digits and the point is stripped, and the result rounded to whole cents.
    // Without rounding, 1.15 * 100 gives 114.99999999999999, and the exact comparisons below would
    // fail.
    return Math.round(Number((await row.innerText()).replace(/[^\d.]/g, '')) * 100);
  };
  // The amounts are read once, without retrying, so loading has to be over before that.
  await expect(home(page)).not.toContainText('正在加载中');
  // Promise.all keeps the order of the labels, which is what ties each amount to its name.
  const [income, tax, net, withdrawn, left] = await Promise.all(
    ['您的累计收入', '个人所得税', '扣税后收入', '已提现', '可提现金额'].map(amount),
  );
  // Checked on each reading: income less tax is the net income, and net income less withdrawals is
  // what is left.
  expect([income - tax, net - withdrawn]).toEqual([net, left]);
  return { income, withdrawn, left };
}

async function fillInCode(page: Page) {
  await button(page, '获取验证码').click();
  // The countdown must stand between 50 and 59, which proves that the code was requested just now.
  await expect(button(page, /^重新获取5\d$/)).toBeVisible();
  await page.getByLabel('验证码').last().fill('246810');
}

test('what a patient pays becomes the doctor’s income, and goes to a card that is bound for it', async ({
  page,
  openAs,
  openBeside,
}) => {
  test.setTimeout(90_000);
  // Collected from before the sign-in, so that the check at the end covers what is logged during
  // the whole test.
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await openAs('doctor');
  const patient = await openBeside('patient');
  await openPage(page, 'finance');
  const before = await totals(page);

  await test.step('a paid question arrives, less the platform’s share', async () => {
    await patient.getByRole('button', { name: '在线问诊' }).click();
    await patient.getByRole('button', { name: '向林若溪图文问诊' }).click();
    await shownPage(patient, 'doctor-home-page').getByRole('button', { name: '立即问诊' }).click();
    await patient.getByLabel('主要症状').fill('小便有泡沫');
    await patient.getByRole('button', { name: '￥30 向TA问诊' }).click();
    await patient.locator('payment-select-page').getByRole('button', { name: '确认支付' }).click();
    await expect(patient.getByText('问题提交成功')).toBeVisible();
    await openPage(patient, 'finance/account-detail');
    await expect(shownPage(patient, 'account-detail-page').locator('ion-item').first()).toContainText('-30.00');

    await button(page, '账户明细').click();
    const latest = shownPage(page, 'account-detail-page').locator('ion-item').filter({ hasText: '图文咨询' }).first();
    // The line shows the full 30.00 and the 6 that are kept back; the totals rise by the
    // difference, 24 yuan or 2400 cents.
    await expect(latest).toHaveText(/图文咨询 - 周建国.*所属群：林若溪医生的图文问诊室.*管理费和税费：6.*\+30.00/s);
    await button(page, '返回').click();
    // The totals are read again until they fit, since the income may arrive after the page is
    // shown. The amount withdrawn must stay as it was.
    await expect
      .poll(() => totals(page))
      .toEqual({ ...before, income: before.income + 2400, left: before.left + 2400 });
  });

  await test.step('a card is bound, whose number fits two banks', async () => {
    await home(page).getByText('点击添加银行卡').click();
    const number = shownPage(page, 'bind-bank-card-step-one-page').getByLabel('卡号');
    await number.fill('6230 0912 3456 7890');
    await button(page, '下一步').click();
    await expect(page.getByText('无法识别该银行卡，请检查卡号')).toBeVisible();
    // Unlike the number before, this one is recognised, but it leaves the bank open. The row for
    // the branch appears once the bank has been chosen.
    await number.fill('6230 0312 3456 7890');
    await button(page, '下一步').click();

    const form = shownPage(page, 'bind-bank-card-step-two-page');
    await expect(form.getByText('选择支行')).toHaveCount(0);
    await form.getByText('卡类型').click();
    await shownPage(page, 'bank-select-page').getByText('南屏农村商业银行').click();
    await form.getByText('选择支行').click();
    await shownPage(page, 'bank-province-select-page').getByText('云岭省').click();
    await shownPage(page, 'bank-city-select-page').getByText('南屏市').click();
    await shownPage(page, 'bank-branch-select-page').getByRole('searchbox').fill('石门');
    await expect(shownPage(page, 'bank-branch-select-page').locator('ion-item')).toHaveCount(1);
    await shownPage(page, 'bank-branch-select-page').getByText('石门支行').click();
    await expect(form).toContainText('南屏农村商业银行南屏石门支行');
    await fillInCode(page);
    // Started right before the double click, so that the list holds the requests of this one
    // action.
    const bound = watchRequests(page, 'h/bank/bind');
    await button(page, '同意协议并绑卡').dblclick();
    await expect(page.getByText('添加成功')).toBeVisible();
    await expect(home(page)).toContainText('南屏农村商业银行储蓄卡*** *** *** 7890');
    expect(bound).toHaveLength(1);
  });

  await test.step('the money goes there, once for a double tap', async () => {
    await button(page, '提现').click();
    await withdrawal(page).getByText('江东银行').click();
    await shownPage(page, 'bank-card-select-page').getByText('尾号7890').click();
    await withdrawal(page).getByLabel('提现金额').fill('27.5');
    await fillInCode(page);
    const sent = watchRequests(page, 'h/moneyFlow/applyWithdrawal');
    // Looked up within the withdrawal page, because the home page has a button with the same name.
    await withdrawal(page).getByRole('button', { name: '提现', exact: true }).dblclick();
    await expect(page.getByText('提现申请已提交，2个工作日内到账')).toBeVisible();
    // The withdrawal page has to be gone before the totals are read from the home page.
    await expect(withdrawal(page)).toHaveCount(0);
    // The card number goes out without the spaces typed earlier, the amount in yuan rather than
    // cents, and the code as a number.
    expect(sent).toMatchObject([{ bankCardNumber: '6230031234567890', money: 27.5, verificationCode: 246810 }]);
    const { income, withdrawn, left } = await totals(page);
    // What is left changes by 2400 that came in less 2750 that went out, which makes 350 less than
    // at the start.
    expect([income, withdrawn, left]).toEqual([before.income + 2400, before.withdrawn + 2750, before.left - 350]);
  });

  await home(page).getByRole('button', { name: '删除' }).last().click();
  await page.locator('ion-alert').getByRole('button', { name: '删除' }).click();
  await expect(home(page)).not.toContainText('7890');
  // Card numbers stay neither in the phone's storage nor in its log.
  const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  // Both numbers typed above begin with these five digits, so one search covers the rejected card
  // and the bound one.
  expect([kept, ...logged].filter((text) => text.includes('62300'))).toEqual([]);
});

test('a withdrawal without an answer is not made twice, and says that it may have been carried out', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await openPage(page, 'finance');
  const before = await totals(page);
  await button(page, '提现').click();
  const month = withdrawal(page).getByText('本月您已提现');
  const soFar = Number((await month.innerText()).replace(/[^\d.]/g, ''));
  await withdrawal(page).getByLabel('提现金额').fill('100');
  await fillInCode(page);
  // Makes the answer to the next withdrawal get lost on the way; the withdrawal itself is still
  // carried out, as the totals at the end show.
  await page.request.get('/?lost=h/moneyFlow/applyWithdrawal');
  const send = withdrawal(page).getByRole('button', { name: '提现', exact: true });
  await send.click();
  await expect(withdrawal(page)).toContainText('刚才的提现没有收到答复，可能已经成功');
  // The 100 yuan already count towards the month, although no answer has confirmed them.
  await expect(month).toHaveText(`本月您已提现 ${soFar + 100} 元`);

  await send.click();
  await page.getByRole('button', { name: '再次提交' }).click();
  // The second attempt needs a confirmation and is then turned down because of its code, so no
  // second withdrawal comes of it.
  await expect(page.getByText('验证码错误')).toBeVisible();

  // The phone may end the app meanwhile.
  await page.reload();
  await openPage(page, 'finance/withdraw');
  await withdrawal(page).getByRole('button', { name: '账户明细' }).click();
  // Exactly one withdrawal is in progress. Having looked at the account lines, the doctor no
  // longer sees the warning, even though the page was reloaded in between.
  await expect(shownPage(page, 'account-detail-page').locator('ion-item', { hasText: '处理中' })).toHaveCount(1);
  await button(page, '返回').click();
  await expect(withdrawal(page)).not.toContainText('刚才的提现没有收到答复');
  await openPage(page, 'finance');
  const { withdrawn } = await totals(page);
  // 10,000 cents are the 100 yuan, taken once.
  expect(withdrawn).toBe(before.withdrawn + 10_000);
});

test('the lines of a month add up to its settlement', async ({ page, openAs }) => {
  await openAs('doctor');
  // All lines are expected within this one page of 100; if a month ran past it, its sum would come
  // out too small.
  const { data } = await ask(page, 'POST', 'h/moneyFlow/doctorMoneyFlow', { pageNum: 1, pageSize: 100 });
  const lines = data as Record<string, never>[];
  const months = lines.filter(({ typeInt }) => typeInt === 17);
  // Guards the loop below, which would pass without checking anything if no settlement were found.
  expect(months.length).toBeGreaterThan(1);
  for (const month of months) {
    // Picks the incoming lines whose creation time begins with the month of the settlement.
    const came = lines.filter(
      ({ createTime = '', transferType }: Record<string, unknown>) =>
        transferType === 1 && String(createTime).startsWith(month['time']),
    );
    // Adds up in cents; the rounding below removes what floating point leaves over before the
    // exact comparison.
    const sum = (name: string) => came.reduce((total, line) => total + Number(line[name]) * 100, 0);
    expect([sum('money'), sum('managementExpense')].map(Math.round)).toEqual(
      [month['incomeTotalMonthly'], month['managementExpenseTotalMonthly']].map((yuan) => Math.round(yuan * 100)),
    );
  }
});
