/*
 * Walks through the help centre from its home over a group's list to a text, as a doctor and as a
 * patient. The patient gets a page of his own beside the doctor's, so neither has to log out.
 */
import { closePage, expect, expectOpened, openPage, shownPage, test } from './app';

test('the help centre leads by group and topic to a text, and back', async ({ page, openAs, openBeside }) => {
  await openAs('doctor');
  await openPage(page, 'help-center');
  const home = shownPage(page, 'help-center-home-page');
  const list = shownPage(page, 'help-list-page');
  // Looks at what the home shows first, and so has to run before the segment for doctors is
  // chosen.
  await expect(home).not.toContainText('医生认证');
  await home.locator('ion-segment-button', { hasText: '医生' }).click();
  await home.getByText('多学科会诊').click();
  await expect(list.getByRole('heading', { name: '多学科会诊' })).toBeVisible();
  await list.getByText('如何处理会诊任务？').click();
  await expectOpened(page, 'help-center/app-help-introduction', { title: '如何处理会诊任务？', type: 'inquiryTask' });
  await closePage(page);
  // The list must still be filled after the text closes, not loaded empty.
  await expect(list.locator('ion-item')).toHaveCount(4);

  const patient = await openBeside('patient');
  await openPage(patient, 'help-center');
  const patientHome = shownPage(patient, 'help-center-home-page');
  await expect(patientHome.locator('ion-item')).toHaveCount(6);
  // Patients get one plain list of six entries, with no segments to switch between.
  await expect(patientHome.getByRole('tab')).toHaveCount(0);

  // Another feature's own group, and none at all.
  await openPage(patient, 'social');
  await shownPage(patient, 'social-home-page').getByText('使用攻略').first().click();
  const group = shownPage(patient, 'help-list-page');
  await expect(group).toContainText('关注其他病友并私聊');
  await closePage(patient);
  // Opened without any group, the list falls back to a general title.
  await openPage(patient, 'help-center/help-list');
  await expect(group).toContainText('帮助列表');
});
