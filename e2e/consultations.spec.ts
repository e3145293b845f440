/*
 * Follows a running consultation on three screens at once, those of the leader, an invited doctor
 * and the patient, from acceptance to the final opinion. Messages and opinions are entered on one
 * screen and looked for on another, so the order of the steps is the order in which the people
 * would hear of things. A second test makes sure that somebody who takes no part gets neither the
 * page's content nor a way to publish an opinion.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, test, topPage } from './app';

const tap = (page: Page, name: string) => topPage(page).getByRole('button', { name, exact: true }).click();

test('doctors of several fields talk about a patient, and the leader tells what they have found', async ({
  page,
  openAs,
  openBeside,
}) => {
  test.slow();
  await openAs('doctor');
  const leader = page;
  const invited = await openBeside('cardiologist');
  const patient = await openBeside('patient');

  await openPage(invited, 'multi-disciplinary-team/mdt-task-tabs');
  await topPage(invited).getByText('周建国').click();
  await tap(invited, '同意');
  await expect(topPage(invited).getByText('4人已加入')).toBeVisible();
  // The leader hears of it, and follows.
  await leader.getByRole('button', { name: '陈思远医生同意参加周建国患者的多学科会诊' }).click();
  await leader.getByRole('button', { name: '查看会诊' }).click();
  // Both doctors have to be in the discussion before anybody writes, since each message below is
  // expected on the other's open page. The older message shows that the history has loaded.
  for (const doctor of [leader, invited]) {
    await tap(doctor, '下一步');
    await tap(doctor, '讨论组');
    await expect(topPage(doctor).getByText('我倾向于停掉')).toBeVisible();
  }

  const say = async (doctor: Page, text: string) => {
    await topPage(doctor).getByRole('textbox', { name: '消息' }).fill(text);
    await tap(doctor, '发送');
  };
  await say(invited, '心电图正常，可以用格列净类。');
  await expect(topPage(leader).getByText('心电图正常，可以用格列净类。')).toBeVisible();
  await say(leader, '好，那就这样定。');
  await expect(topPage(invited).getByText('好，那就这样定。')).toBeVisible();

  await tap(invited, '填写会诊意见');
  await topPage(invited).getByRole('textbox', { name: '会诊意见' }).fill('心脏功能正常。\n可加用格列净类药物。');
  await topPage(invited).locator('.main-button').click();
  await expectOpened(invited, 'multi-disciplinary-team/seminar-room');

  await tap(leader, '返回');
  await expect(topPage(leader).getByText('可加用格列净类药物。')).toBeVisible();
  // Four doctors have joined, and the invited doctor's opinion is the second one; the leader sees
  // the count without loading the page himself.
  await expect(topPage(leader).getByText('组员意见 2/4')).toBeVisible();
  // What is added meanwhile must not be missed in the final opinion.
  await tap(invited, '填写会诊意见');
  await topPage(invited).getByRole('textbox', { name: '会诊意见' }).fill('可加用格列净类药物，注意多喝水。');
  await topPage(invited).getByRole('button', { name: '提交' }).last().click();
  // The leader goes on once the addition has reached him; otherwise he could write his summary
  // before it is there.
  await expect(topPage(leader).getByText('注意多喝水')).toBeVisible();
  await tap(leader, '讨论组');
  await tap(leader, '填写最终会诊意见');
  await topPage(leader).getByRole('textbox', { name: '会诊意见' }).fill('停用二甲双胍，改用格列净类药物，两周后复查。');
  await topPage(leader).locator('.main-button').click();
  await leader.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  await expect(topPage(leader).getByText('组长汇总')).toBeVisible();
  // With the final opinion published the consultation is over, so the invitation to write one has
  // to disappear.
  await expect(topPage(leader).getByRole('button', { name: '点击填写会诊意见' })).toHaveCount(0);

  await expect(patient.getByText('最终会诊意见：停用二甲双胍，改用格列净类药物，两周后复查。')).toBeVisible();
  await invited.getByRole('button', { name: '周建国患者的多学科会诊已结束' }).click();
  // Exact, because '查看会诊' is also the beginning of '查看会诊意见', the button used next.
  await invited.getByRole('button', { name: '查看会诊', exact: true }).click();
  await tap(invited, '查看会诊意见');
  await expect(topPage(invited).getByText('停用二甲双胍，改用格列净类药物，两周后复查。')).toBeVisible();
});

test('a consultation is nobody else’s business', async ({ openAs, page, platform }) => {
  await openAs('patient');
  await openPage(page, 'multi-disciplinary-team/mdt-room-task-detail', { patientInfoId: 902 });
  await expect(topPage(page).getByText('您没有参加该会诊')).toBeVisible();
  // Checked after the refusal is on the screen: on a page that is still loading, a count of zero
  // would hold for the wrong reason.
  await expect(topPage(page).getByText('血糖')).toHaveCount(0);
  const opinion = { patientInfoId: 902, content: 'x' };
  // The request goes straight to the platform, past the page that hides the form. The refusal
  // stands in the body of the reply, as httpCode 500 with the same message.
  const reply = await platform('POST', 'g/mdtPatientTreatmentOpinion/publishFinalOpinion', opinion);
  expect(reply).toMatchObject({ httpCode: 500, msg: '您没有参加该会诊' });
});
