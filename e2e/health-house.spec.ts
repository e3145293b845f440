/*
 * Follows people through the queue for the measuring machines: taking a number, being called,
 * typing the use code and getting the report, or missing the turn. The codes are sent to the
 * platform by the tests, so a test decides when a person comes to the machine. That needs
 * attendMachines before a number is taken, and the code can be read only while the examination
 * page is the shown one. One test runs two signed-in pages side by side, the other loses its
 * connection and reloads in the middle of a turn.
 */
import type { Page, WebSocketRoute } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, shownPage, test } from './app';

const home = (page: Page) => shownPage(page, 'quarnel-vtq-home-page');
const accounts = (page: Page) => shownPage(page, 'relatives-account-list-page');
const examination = (page: Page) => shownPage(page, 'examination-page');
/**
 * Dialogs can lie on top of each other, and the one opened last is the one the user sees.
 */
const dialog = (page: Page) => page.locator('ion-modal').last();
/**
 * There is no last() here, so the click fails if two buttons on the page have this exact name.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function hearOfTurn(page: Page) {
  await expect(dialog(page)).toContainText('已轮到您使用设备！请于90秒内将使用码输入设备', { timeout: 30_000 });
  await tap(page, '我知道了');
}

/** Types the use code on the screen into the machine, as its owner does in the shop. */
async function typeCode(page: Page) {
  // The code is read from the examination page, so any page opened above it has to be closed
  // first.
  const accessCode = await examination(page).locator('.code b').innerText();
  const reply = await page.request.post('/api/r/vtqPhysicalExaminationMain/startExamAnon', { data: { accessCode } });
  // A code that was turned down stops the test here, and not half a minute later while it waits
  // for a report.
  expect(await reply.json()).toMatchObject({ data: { code: 0 } });
}

/** Otherwise the platform types the codes by itself after a moment. */
const attendMachines = (page: Page) => page.request.post('/api/r/vtqQueue/attendMachines');

test('two people queue for the same machines, one of them for a relative, and both are measured', async ({
  page,
  openAs,
  openBeside,
}) => {
  test.setTimeout(120_000);
  await openAs('patient');
  // Has to come before the first number is taken. Otherwise the platform could type the code
  // itself, and the first person would no longer be holding the machine when the second one
  // queues.
  await attendMachines(page);
  await openPage(page, 'quarnel-vtq/relatives-account-list');
  await accounts(page).getByText('吴秀兰').click();
  // Waits until the switch has taken effect, because the number taken next must belong to the
  // relative.
  await expect(accounts(page).locator('[aria-current]')).toContainText('吴秀兰');
  await openPage(page, 'quarnel-vtq');
  await home(page).getByText('健康监测A').click();
  await examination(page).getByText('开始体检', { exact: true }).click();
  await expect(dialog(page)).toContainText('当前设备使用排队人数：1');
  await tap(page, '确认开始');
  await expect(examination(page)).toContainText(/当前账户：吴秀兰\s*体检编号/);

  const other = await openBeside('cardiologist');
  await test.step('who comes for the first time says first who that is', async () => {
    await openPage(other, 'quarnel-vtq');
    await home(other).getByText('健康监测A').click();
    await tap(other, '保存信息');
    await expect(other.getByText('请填写出生年月')).toBeVisible();
    await tap(other, '出生年月');
    // The date is confirmed as the picker offers it, which gives 1 January 1960. The app asks back
    // about this date before it accepts it.
    await tap(other, '确定');
    await expect(other.getByText('出生日期是1960年1月1日吗？')).toBeVisible();
    await tap(other, '是');
    await dialog(other).getByText('性别').click();
    await tap(other, '男');
    await tap(other, '保存信息');
    await examination(other).getByText('开始体检', { exact: true }).click();
    await tap(other, '确认开始');
    // The first one has been called, and has not come to the machine yet.
    await expect(examination(other)).toContainText(/您前面还排有\s*1\s*人/);
    // The second person leaves for the questionnaire while waiting, so that the call later has to
    // reach her on another page.
    await tap(other, '填写问卷');
    await expectOpened(other, 'quarnel-vtq/health-questionnarie-master/0', { backPage: 'quarnel-vtq/examination' });
  });

  await test.step('the first is measured by every machine, and sees the report', async () => {
    await hearOfTurn(page);
    await typeCode(page);
    await expect(dialog(page)).toContainText('体检完成，已为您生成体检报告', { timeout: 30_000 });
    await tap(page, '查看报告');
    await expectOpened(page, 'quarnel-vtq/exam-detail', { pageType: 1, hideBackButton: true });
  });

  await test.step('the second is called then, and measured as well', async () => {
    await hearOfTurn(other);
    // The call was heard above the questionnaire. Closing that page brings back the examination
    // page, where typeCode finds the code.
    await closePage(other);
    await typeCode(other);
    await expect(dialog(other)).toContainText('体检完成，已为您生成体检报告', { timeout: 30_000 });
    await tap(other, '返回首页');
    await expect(home(other)).toBeVisible();
    // The place is over, too.
    await home(other).getByText('健康监测A').click();
    await expect(examination(other).getByText('开始体检', { exact: true })).toBeVisible();
  });
});

test('a missed turn costs no voucher and is told over a lost line, too, and an app that was closed finds its place again', async ({
  page,
  openAs,
}) => {
  const lines: WebSocketRoute[] = [];
  // Only sockets opened after this call are routed, so it stands before the app is opened.
  // Connecting to the server keeps messages flowing both ways, and the list keeps each line so
  // that it can be cut later.
  await page.routeWebSocket(/\?USER/, (line) => {
    line.connectToServer();
    lines.push(line);
  });
  await openAs('patient');
  await attendMachines(page);
  await openPage(page, 'quarnel-vtq/examination', { queueType: 2 });
  const takeNumber = async () => {
    // The helper is used twice, and expects one voucher left both times. The second use thereby
    // proves that the missed turn has cost nothing.
    await expect(examination(page)).toContainText('每日会员券（剩余1张）');
    await examination(page).getByText('开始体检', { exact: true }).click();
    await expect(dialog(page)).toContainText('本次服务将消耗每日会员券1张');
    await tap(page, '确认取号');
    await expect(dialog(page)).toContainText('已轮到您使用设备');
  };
  await takeNumber();
  // The newest line is cut before the turn is missed, so the news cannot come over it. The app has
  // to learn of it in another way or over a new line.
  await lines.at(-1)!.close();
  await page.request.post('/api/r/vtqQueue/missTurns');
  await expect(page.getByRole('alertdialog')).toContainText('已过号，请重新排队');
  // The call has lost its meaning with the turn, so its dialog must not stay behind the alert.
  await expect(page.locator('modal-line-up-confirm-component')).toHaveCount(0);
  await tap(page, '确定');

  await takeNumber();
  // Another page has been on its way to the screen, and may not take the call away.
  await openPage(page, 'quarnel-vtq/health-questionnarie-master/0');
  await expectOpened(page, 'quarnel-vtq/health-questionnarie-master/0');
  await expect(dialog(page)).toContainText(/已轮到您使用设备.*使用码\s*\d{6}/s);
  // Stands for closing the app during a call. The place is kept by the platform, and the same turn
  // has to be announced again once the page is back.
  await page.reload();
  await openPage(page, 'quarnel-vtq/examination', { queueType: 2 });
  await hearOfTurn(page);
  await typeCode(page);
  await tap(page, '返回首页');
  await expect(home(page)).toBeVisible();
  await openPage(page, 'quarnel-vtq/examination', { queueType: 2 });
  // The voucher is spent by the measurement that was really made, which takes the count from 1 to
  // 0.
  await expect(examination(page)).toContainText('每日会员券（剩余0张）');
  await examination(page).getByText('开始体检', { exact: true }).click();
  await expect(dialog(page)).toContainText('等待明天使用');
  // Without a voucher the app offers to wait for tomorrow or to buy, and the first of the offers
  // to buy is followed.
  await dialog(page).getByRole('button', { name: '去购买' }).first().click();
  await expectOpened(page, 'mall/experience-voucher/experience-voucher-detail');
});
