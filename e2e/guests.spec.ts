import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, setPhone, shownPage, test } from './app';

const inDialog = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

test('a doctor without the app comes in through the owner’s link, gets another role and is removed', async ({
  page,
  openAs,
  browser,
}) => {
  await openAs('doctor');
  await openPage(page, 'group/group-admin-viewer/501');
  await page.getByRole('button', { name: '嘉宾管理' }).click();
  await setPhone(page, { wechatShare: 'accept' });
  const guests = shownPage(page, 'manage-guests-page');
  await guests.getByRole('button', { name: '邀请嘉宾' }).click();
  await inDialog(page, '营养师').click();
  await expect(page.getByText('分享成功')).toBeVisible();
  const link = await page.evaluate(() => window.phoneStandIn!.shared[0].webpageUrl);

  const context = await browser.newContext();
  await context.addCookies((await page.context().cookies()).filter(({ name }) => name === 'world'));
  const visitor = await context.newPage();
  await visitor.goto(link);
  await expect(visitor.getByText('林若溪邀请您成为肾友之家社区的嘉宾营养师')).toBeVisible();
  const join = async (told: string) => {
    await visitor.getByRole('button', { name: '立即加入' }).click();
    await expect(visitor.getByText(told)).toBeVisible();
  };
  await join('请输入注册手机号');
  await visitor.getByLabel('手机号').fill('13800002003');
  await join('请输入验证码');
  await visitor.getByText('获取验证码').click();
  await expect(visitor.getByText('已发送')).toBeVisible();
  await visitor.getByLabel('验证码').fill('000000');
  await join('验证码错误');
  await visitor.getByLabel('验证码').fill('246810');
  await join('您已成功成为肾友之家社区的嘉宾营养师');
  await context.close();

  const rows = guests.locator('ion-item');
  await expect(rows).toHaveCount(2);
  await guests.getByRole('searchbox').fill('器官移植');
  await guests.getByRole('searchbox').press('Enter');
  await expect(rows).toHaveText([/孙立群\s*\(嘉宾营养师\)/]);
  await rows.getByLabel('更改角色').click();
  await inDialog(page, '随访医生').click();
  await expect(rows).toContainText('(嘉宾随访医生)');
  await rows.getByLabel('删除嘉宾').click();
  await expect(page.getByText('确定删除该嘉宾随访医生吗?')).toBeVisible();
  await inDialog(page, '确定').click();
  await expect(guests.getByText('没有数据哦~')).toBeVisible();
});

test('a doctor of the platform is found, invited and told, and joins once', async ({ page, openAs, openBeside }) => {
  await openAs('doctor');
  const invited = await openBeside('cardiologist');
  const circleInfo = { expertCircleId: 502, name: '移植随访圈', userName: '林若溪' };
  await openPage(page, 'group/group-invite-guest-mode', { role: { id: 3, roleName: '营养师' }, circleInfo });
  await page.getByText('搜索', { exact: true }).last().click();
  const search = shownPage(page, 'group-invite-guest-by-search-page');
  await search.getByRole('searchbox').fill('心血管');
  await search.getByRole('searchbox').press('Enter');
  await expect(search.locator('ion-item')).toHaveText([/陈思远·心血管内科/]);
  await search.getByRole('button', { name: '邀请' }).click();
  await expect(page.getByText('邀请成功')).toBeVisible();

  await invited.getByRole('button', { name: '林若溪医生邀请您成为“移植随访圈”的嘉宾营养师' }).click();
  await invited.getByRole('button', { name: '立即加入' }).click();
  await expect(invited.getByText('加入成功')).toBeVisible();
  await search.getByRole('button', { name: '邀请' }).click();
  await expect(page.getByText('该医生已在该智慧社区中')).toBeVisible();
});

test('a patient goes from a community to its doctors, and on to what else they lead', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'group/group-viewer/501/patient');
  await shownPage(page, 'group-viewer-page').getByRole('button', { name: '社区医生' }).click();
  await shownPage(page, 'doctor-list-page').getByText('陈思远').click();
  await shownPage(page, 'group-doctor-viewer-page').getByText('高血压之友').click();
  await expectOpened(page, 'group/group-viewer/504/doctor');
});
