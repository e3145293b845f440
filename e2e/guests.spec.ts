import type { Page } from '@playwright/test';
import { expect, expectOpened, joinByLink, openPage, setPhone, shownPage, test } from './app';

/**
 * The same name may also stand on the page below, so the last match is taken.
 */
const inDialog = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

test('a doctor without the app comes in through the owner’s link, gets another role and is removed', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await openPage(page, 'group/group-admin-viewer/501');
  await page.getByRole('button', { name: '嘉宾管理' }).click();
  // Has to be set before the invitation is sent, which ends in a share to WeChat.
  await setPhone(page, { wechatShare: 'accept' });
  const guests = shownPage(page, 'manage-guests-page');
  await guests.getByRole('button', { name: '邀请嘉宾' }).click();
  await inDialog(page, '营养师').click();
  await expect(page.getByText('分享成功')).toBeVisible();
  const link = await page.evaluate(() => window.phoneStandIn!.shared[0].webpageUrl);

  await joinByLink(page, link, '林若溪邀请您成为肾友之家社区的嘉宾营养师', '您已成功成为肾友之家社区的嘉宾营养师');

  const rows = guests.locator('ion-item');
  await expect(rows).toHaveCount(2);
  await guests.getByRole('searchbox').fill('器官移植');
  await guests.getByRole('searchbox').press('Enter');
  // An array of one demands exactly one row. The taps on 更改角色 and 删除嘉宾 rely on that, as with two
  // rows they would match two buttons.
  await expect(rows).toHaveText([/孙立群\s*\(嘉宾营养师\)/]);
  await rows.getByLabel('更改角色').click();
  await inDialog(page, '随访医生').click();
  await expect(rows).toContainText('(嘉宾随访医生)');
  await rows.getByLabel('删除嘉宾').click();
  await expect(page.getByText('确定删除该嘉宾随访医生吗?')).toBeVisible();
  await inDialog(page, '确定').click();
  // The search still stands in its field, so the list is empty once its only hit is removed.
  await expect(guests.getByText('没有数据哦~')).toBeVisible();
});

test('a doctor of the platform is found, invited and told, and joins once', async ({ page, openAs, openBeside }) => {
  await openAs('doctor');
  const invited = await openBeside('cardiologist');
  const circleInfo = { expertCircleId: 502, name: '移植随访圈', userName: '林若溪' };
  // The role and the community are handed over as parameters, in place of the pages on which they
  // would be chosen.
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
  // The first page was not reloaded and still offers the invitation, so the refusal has to come
  // when it is sent again.
  await search.getByRole('button', { name: '邀请' }).click();
  await expect(page.getByText('该医生已在该智慧社区中')).toBeVisible();
});

test('a patient goes from a community to its doctors, and on to what else they lead', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'group/group-viewer/501/patient');
  await shownPage(page, 'group-viewer-page').getByRole('button', { name: '社区医生' }).click();
  await shownPage(page, 'doctor-list-page').getByText('陈思远').click();
  await shownPage(page, 'group-doctor-viewer-page').getByText('高血压之友').click();
  // From community 501 the way leads through one of its doctors to community 504.
  await expectOpened(page, 'group/group-viewer/504/doctor');
});
