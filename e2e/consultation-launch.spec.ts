/*
 * Drives two doctors on pages side by side while one of them starts a consultation over a patient.
 * In the first test the launch gathers a patient, a description, a team and its members page by
 * page, until the invited doctor accepts; in the second a plain member launches, so the leader has
 * to agree first. The two pages meet through notices: what one doctor submits turns up as a button
 * on the other's screen. The steps build on one another, so a launch that stalls early leaves the
 * colleague with nothing to open.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, test, topPage, watchRequests } from './app';

/**
 * The exact match matters: names match by substring otherwise, and '设置' would also hit '设置临时秘书'.
 */
const tap = (page: Page, name: string) => topPage(page).getByRole('button', { name, exact: true }).click();

test('a doctor launches a consultation over a patient, and colleagues hear of it and accept', async ({
  page,
  openAs,
  openBeside,
}) => {
  test.slow();
  const invitations = watchRequests(page, 'g/mdtPatientDoctor/inviteDoctorWhenCreatePatient');
  await openAs('doctor');
  const colleague = await openBeside('cardiologist');

  // The wait is set up before the page opens and awaited afterwards, since an answer that came in
  // between would be missed.
  const teams = page.waitForResponse(/getMyMdtGroupNum/);
  await openPage(page, 'multi-disciplinary-team/mdt-home');
  await teams;
  await tap(page, '发起病例讨论');
  await topPage(page).getByText('自建患者').click();
  await topPage(page).locator('mdt-patient-row', { hasText: '蒋玉梅' }).getByRole('button').click();
  await expect(topPage(page).getByText('蒋玉梅')).toBeVisible();
  await tap(page, '下一步');
  // The line break is part of the check: the colleague later looks for the second line of this
  // text on the page of the consultation.
  const content = '尿蛋白持续阳性，近两周加重。\n目的：制定护肾方案。';
  await topPage(page).getByRole('textbox').fill(content);
  // Another look at the record leaves it as it is; a step further would not.
  await tap(page, '返回');
  await expectOpened(page, 'health-record/health-record-overview-mdt');
  await tap(page, '返回');
  await page.getByRole('button', { name: '继续填写' }).click();
  await tap(page, '下一步');
  await expect(topPage(page).getByRole('textbox')).toHaveValue(content);
  await tap(page, '下一步');
  await topPage(page).getByRole('radio', { name: '糖尿病肾病' }).click();
  await tap(page, '下一步');

  await topPage(page).getByRole('button', { name: '设置临时秘书' }).click();
  const secretaries = page.locator('temp-secretary-component');
  await secretaries.getByRole('checkbox', { name: '陈思远' }).click();
  await secretaries.getByRole('button', { name: '完成' }).click();
  await tap(page, '设置');
  await page.getByRole('button', { name: '邀请新成员' }).click();
  await page.getByRole('button', { name: '秘书', exact: true }).click();
  await topPage(page).getByText('邀请APP内医生').click();
  await topPage(page).locator('ion-item', { hasText: '孙立群' }).getByRole('button', { name: '邀请' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '继续邀请' }).click();
  await tap(page, '返回');
  await expect(topPage(page).getByText('【邀请】孙立群')).toBeVisible();
  for (const name of ['陈思远', '苏婉清']) await topPage(page).getByRole('checkbox', { name }).click();
  await tap(page, '完成');
  await expect(page.getByText(/^发起成功，.*临时秘书设置成功/)).toBeVisible();
  await expectOpened(page, 'multi-disciplinary-team/mdt-home');
  // Arrays have to agree in length here, so this demands a single request that names exactly two
  // doctors, in this order. Fields that are not listed may hold anything.
  expect(invitations).toMatchObject([{ doctorList: [{ userName: '苏婉清' }, { userId: 2003, roleType: '1' }] }]);

  await colleague.getByRole('button', { name: '林若溪医生邀请您参加蒋玉梅患者的多学科会诊' }).click();
  await colleague.getByRole('button', { name: '同意会诊' }).click();
  await expectOpened(colleague, 'multi-disciplinary-team/mdt-room-task-detail');
  await expect(topPage(colleague).getByText('目的：制定护肾方案。')).toBeVisible();
  // The launching doctor does nothing for this: the acceptance has to reach a page that was left
  // standing at the team's home.
  await expect(page.getByRole('button', { name: '陈思远医生同意参加蒋玉梅患者的多学科会诊' })).toBeVisible();
});

test('a member of the team launches one over a new patient, which the leader has to confirm', async ({
  page,
  openAs,
  openBeside,
}) => {
  test.slow();
  await openAs('cardiologist');
  const leader = await openBeside('doctor');

  await openPage(page, 'multi-disciplinary-team/doctor-launch');
  await tap(page, '新建患者');
  await topPage(page).getByLabel('姓名').fill('李梅');
  await topPage(page).getByLabel('手机号').fill('13800001001');
  await tap(page, '维护健康档案');
  // The first number belongs to somebody already, so the form has to stay open with the name still
  // filled in; the next tap goes through with nothing but the number changed.
  await expect(page.getByText('该手机号已注册')).toBeVisible();
  await topPage(page).getByLabel('手机号').fill('13900000001');
  await tap(page, '维护健康档案');
  await expect(topPage(page).getByText('李梅')).toBeVisible();
  await tap(page, '下一步');
  await topPage(page).getByRole('textbox').fill('活动后胸闷。');
  await tap(page, '下一步');
  await topPage(page).getByRole('radio', { name: '糖尿病肾病' }).click();
  await tap(page, '下一步');
  await page.getByRole('alertdialog').getByRole('button', { name: '发起' }).click();
  await topPage(page).getByRole('checkbox', { name: '苏婉清' }).click();
  await tap(page, '完成');
  await expect(page.getByText('发起成功，邀请 成员/秘书 成功')).toBeVisible();

  await leader.getByRole('button', { name: '陈思远医生为李梅患者发起了多学科会诊，请您确认' }).click();
  await leader.getByRole('button', { name: '查看会诊' }).click();
  await tap(leader, '同意组员发起');
  // Both directions are covered: the request went to the leader, and his consent comes back to the
  // member who launched.
  await expect(page.getByRole('button', { name: '组长林若溪医生同意了您为李梅患者发起的多学科会诊' })).toBeVisible();
});
