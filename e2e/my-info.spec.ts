/*
 * Follows changes a user makes to their own account and checks where they show: at home, with a
 * doctor who has the record open, and with a visitor invited from outside. The first test runs two
 * people side by side, and its second step depends on the stack of doctor's pages that the first
 * part has opened. setPhone prepares what the device will answer and must be called before the tap
 * that needs it. ask talks to the server directly, within the session of the page it is given.
 */
import { readFileSync } from 'node:fs';
import { SMS_CODE } from '../local-platform/people/login';
import { expect, openPage, setPhone, shownPage, test, watchRequests } from './app';
import { ask } from './start-as';

/**
 * The path is relative, so the tests have to be started from the project's root folder.
 */
const portrait = `data:image/png;base64,${readFileSync('src/assets/imgs/userFace.png').toString('base64')}`;

test('a patient changes name, picture and phone, and shuts a doctor out of the record', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  const doctor = await openBeside('doctor');
  await page.getByRole('tab', { name: '我的' }).click();
  const home = shownPage(page, 'my-info-home-page');

  await test.step('what has changed shows at home, and to the doctor', async () => {
    await home.getByLabel('编辑个人信息').click();
    const editor = shownPage(page, 'update-patient-data-page');
    await setPhone(page, { picture: portrait });
    await editor.getByText('头像').click();
    await page.getByRole('button', { name: '从手机相册选择' }).click();
    // An address with uploads shows that the picture has been sent and is now served from there,
    // rather than the data URL being displayed directly.
    await expect(editor.locator('img')).toHaveAttribute('src', /uploads/);
    await editor.getByLabel('姓名').fill('周建邦');
    await editor.getByLabel('手机').fill('16600001001');
    await editor.getByText('获取验证码').click();
    // The seconds behind the bracket change all the time, so the check stops before them.
    await expect(editor).toContainText('重新获取(');
    await editor.getByLabel('验证码').fill(SMS_CODE);
    await editor.getByRole('button', { name: '保存' }).click();
    await expect(home).toContainText('周建邦');
    await expect(home.locator('user-pannel-component img')).toHaveAttribute('src', /uploads/);
  });

  await openPage(doctor, 'group/patient-detail', { userId: 1001 });
  const patient = shownPage(doctor, 'patient-detail-page');
  await expect(patient).toContainText('周建邦');
  await expect(patient.locator('ion-avatar img')).toHaveAttribute('src', /uploads/);
  await patient.getByText('查看患者健康档案').click();
  const record = shownPage(doctor, 'health-record-overview-page');
  await expect(record).toContainText('周建邦');

  await test.step('the doctor is refused from then on, whatever is open', async () => {
    await record.getByRole('button', { name: '更多信息' }).click();
    const reports = shownPage(doctor, 'exam-list-page');
    await expect(reports).toContainText('肌酐');
    // Covers the record pages before access is withdrawn. On the doctor's side there now lie, from
    // the bottom up, the patient, the record, the reports and this page.
    await openPage(doctor, 'my-info/about');
    await home.getByRole('button', { name: '健康档案授权' }).click();
    const permissions = shownPage(page, 'health-permission-page');
    const isOpenTo = (name: string) => permissions.getByRole('switch', { name });
    await isOpenTo('林若溪').click();
    // The switch is sent to the server in its own time. Going back before the refusal is in force
    // could still load the record and prove nothing.
    await expect.poll(() => mayRead(doctor)).toBe(false);
    // Shutting out one doctor must leave the permission of another as it was.
    await expect(isOpenTo('陈思远')).toBeChecked();

    // Each step back uncovers a page that had already shown data. It has to load again, show the
    // refusal and drop what it displayed before.
    await doctor.goBack();
    await expect(reports).toContainText('加载失败：由于患者授权设置');
    await expect(reports).not.toContainText('肌酐');
    await doctor.goBack();
    await expect(record).toContainText('加载失败：由于患者授权设置');
    await expect(record).not.toContainText(/周建邦|肌酐|尿酸|血糖/);
    await doctor.goBack();
    // The patient's name stays visible here, as it is not part of the closed record. Only the way
    // into the record disappears.
    await expect(patient).toContainText('周建邦');
    await expect(patient.getByText('查看患者健康档案')).toHaveCount(0);
    // Without the button there is still the direct address, which has to be refused as well.
    await openPage(doctor, 'health-record/health-record-overview', {
      healthRecordPageState: { healthRecordUserId: 1001, viewerRoleType: 'doctor' },
    });
    await expect(doctor.getByText('由于患者授权设置，您暂时无法查看该患者健康档案').first()).toBeVisible();

    // The same switch opens the record again, which shows that the refusal followed the setting.
    await isOpenTo('林若溪').click();
    await expect.poll(() => mayRead(doctor)).toBe(true);
  });
});

/**
 * Asks in the doctor's own session, past the pages, so the answer does not depend on what is
 * displayed. Any code other than 200 counts as a refusal.
 */
async function mayRead(doctor: Parameters<typeof ask>[0]): Promise<boolean> {
  const reply = await ask(doctor, 'POST', 'k/healthRecords/getUserInfo', { healthRecordUserId: 1001 });
  return reply.httpCode === 200;
}

test('a user without a role becomes a doctor, and binds WeChat without leaving', async ({ page, openAs }) => {
  await openAs('withoutRole');
  await page.getByRole('tab', { name: '我的' }).click();
  await setPhone(page, { wechatAuth: 'accept' });
  const home = shownPage(page, 'my-info-home-page');
  await home.getByRole('button', { name: '切换角色' }).click();
  const roles = shownPage(page, 'role-type-select-page');
  await roles.getByRole('radio', { name: '专业用户' }).click();
  await roles.getByRole('button', { name: '确定切换' }).click();
  await page.getByRole('button', { name: '确认切换' }).click();
  // This button is the sign that the home page has taken on the new role, so the steps below wait
  // for it.
  await expect(home.getByRole('button', { name: '常用语' })).toBeVisible();

  await home.getByRole('button', { name: '设置' }).click();
  const settings = shownPage(page, 'settings-page');
  await settings.getByText('未绑定').click();
  await expect(settings.getByText('已绑定')).toBeVisible();
  // The session lapses, and the app logs in again by the new id.
  await ask(page, 'POST', 'h/logout');
  // Leaving the settings and coming back gives the app a reason to load again without a session.
  // It has to recover unnoticed: the binding and the name are still shown, and no login page
  // appears.
  await settings.getByText('关于').click();
  await page.goBack();
  await expect(settings.getByText('已绑定')).toBeVisible();
  await page.goBack();
  await expect(home).toContainText('许明');
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
});

test('an invitation leads somebody new to the app, and names who has sent it', async ({ page, openAs, browser }) => {
  await openAs('doctor');
  await openPage(page, 'my-info/invite-app');
  await setPhone(page, { wechatShare: 'accept' });
  const invitation = shownPage(page, 'invite-app-home-page');
  await invitation.getByRole('button', { name: '二维码邀请' }).click();
  await expect(page.getByRole('img', { name: '二维码' })).toBeVisible();
  await page.getByRole('button', { name: '关闭' }).click();
  await invitation.getByRole('button', { name: '立即邀请' }).click();
  await expect(page.getByText('分享成功')).toBeVisible();
  // The link is taken from what was actually handed over for sharing, so the visitor follows the
  // real invitation and not one put together by the test.
  const link = await page.evaluate(() => window.phoneStandIn!.shared[0].webpageUrl);

  // browser.newPage() comes with a context of its own, so the visitor does not share the doctor's
  // login. Such a page is not closed with the page fixture, hence the close() at the end.
  const visitor = await browser.newPage();
  // Copies the world cookie and no other, which leaves the doctor's session behind.
  await visitor.context().addCookies((await page.context().cookies()).filter(({ name }) => name === 'world'));
  const sent = watchRequests(visitor, 'h/inviteRelation/saveAdvertisedRelationAnon');
  await visitor.goto(link);
  await visitor.getByLabel('手机号').fill('18800001234');
  await visitor.getByRole('button', { name: '绑定手机号' }).click();
  await visitor.getByText('立即下载VandrelAPP').click();
  // The visitor typed only the phone number. The recommender, origin and organisation have to come
  // along with the link.
  expect(sent).toMatchObject([{ phone: '18800001234', origin: 'tarsel', recommenderUserId: '2001', orgId: '10' }]);
  await expect(visitor.locator('app-login-root-page')).toBeVisible();
  await visitor.close();
});
