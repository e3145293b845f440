/*
 * Plays a video consultation from both sides, with the patient and the doctor each on a page of
 * their own. The long test is one chain: the questionnaire must be filled in before the patient
 * queues, the doctor's call ends the queue, and the advice ends the order. Its steps share the
 * symptom text and the lists of watched requests, so they cannot run alone or in another order.
 * The two shorter tests cover a room that fails or is merely left, and a doctor's list that grows
 * while it is open.
 */
import type { Page } from '@playwright/test';
import { chooseIn, closePage, expect, openPage, setPhone, shownPage, test, watchRequests } from './app';

const address = 'health-management/video-doctor';
const preparation = (page: Page) => shownPage(page, 'order-main-detail-page');
const questionnaire = (page: Page) => shownPage(page, 'video-questionnaire-page');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a patient speaks with a doctor by video after a questionnaire and a queue, and reads the advice', async ({
  page,
  openAs,
  openBeside,
}) => {
  // Both lists are filled as requests go out, so they must be set up before the app opens. Later
  // steps compare their lengths.
  const bound = watchRequests(page, 'o/hmPhoneVideoOrderMain/updatePVOrderMainPatient');
  const asked = watchRequests(page, 'o/hmPhoneVideoLine/saveOrUpdateLineDetail');
  const symptom = '咳嗽三天，夜里更重，咳出的痰是黄色的，没有发烧';
  await openAs('patient');
  await openPage(page, `${address}/video-patient-introduction`);
  await button(page, '立即使用').click();

  await test.step('the questionnaire is about the person whom it names', async () => {
    await preparation(page).getByRole('button', { name: '填写' }).click();
    await questionnaire(page).getByLabel('主要症状').fill(symptom);
    // The back key on a page with text in it brings up a question instead of leaving. The typed
    // symptom must survive this, as the doctor reads the same text further down.
    await page.evaluate(() => window.phoneStandIn!.pressBackKey());
    await page.getByRole('button', { name: '继续填写' }).click();
    await button(page, '提交').click();
    await expect(page.getByText('请选择患者').last()).toBeVisible();

    const person = shownPage(page, 'update-patient-page');
    const add = async (name: string, idCard: string, birthday: string) => {
      await button(page, '选择患者').click();
      await button(page, '添加患者').click();
      await person.getByLabel('姓名').fill(name);
      await person.getByLabel('身份证号').fill(idCard);
      await chooseIn(person, '是否本人', '否');
      await person.getByLabel('手机号').fill('13800001001');
      // The birthday is not typed in. It has to appear from digits 7 to 14 of the identity number:
      // 330102 20150601 0026 gives 2015-06-01.
      await expect(person).toContainText(birthday);
      await button(page, '提交').click();
      await expect(questionnaire(page).getByLabel('姓名')).toHaveValue(name);
    };
    await add('周小雨', '330102201506010026', '2015-06-01');
    await add('周小军', '330102198707140033', '1987-07-14');
    await button(page, '选择患者').click();
    await button(page, '吴秀兰').click();
    await expect(page.getByText('选择成功')).toBeVisible();
    await expect(questionnaire(page).getByLabel('姓名')).toHaveValue('吴秀兰');
    // One request for each person named: the two who were added and the one picked from the list.
    // The last one counts, and is the name the doctor sees.
    expect(bound).toHaveLength(3);

    await questionnaire(page).getByLabel('发病经过').fill('受凉后开始');
    await questionnaire(page).getByLabel('会诊目的').fill('要不要拍片子？');
    await button(page, '提交').click();
    await expect(preparation(page)).toContainText('已填写');
  });

  await test.step('the queue says how many are ahead, and can be left', async () => {
    const queue = page.locator('video-line-component');
    await button(page, '立即视频').click();
    await expect(queue).toContainText('您前面还有 2 位患者');
    // A tap beside the dialog may be a slip. One that comes at once does nothing at all.
    await page.locator('ion-modal ion-backdrop').click({ position: { x: 5, y: 5 }, delay: 500 });
    // The tap beside the dialog has raised a question, and this answer must leave the queue
    // standing.
    await button(page, '继续排队').click();
    await expect(queue).toBeVisible();
    await button(page, '取消排队').click();
    await expect(page.getByText('取消成功')).toBeVisible();
    await expect(queue).toHaveCount(0);
    await button(page, '立即视频').click();
    await expect(queue).toBeVisible();
    // The phone has ended the app meanwhile.
    await page.reload();
    // The reload has lost the open page, so the patient comes in from the introduction again. The
    // hint about still being in the queue has to come from what the platform kept.
    await openPage(page, `${address}/video-patient-introduction`);
    await button(page, '立即使用').click();
    await expect(preparation(page)).toContainText('您可能还在排队');
    await button(page, '立即视频').click();
    await expect(queue).toContainText('您前面还有 1 位患者');
  });

  // The doctor's page is opened beside the patient's, which stays in the queue and must react to
  // the call by itself.
  const doctor = await openBeside('doctor');
  await test.step('the doctor reads the questionnaire, and calls the patient into the room', async () => {
    await openPage(doctor, `${address}/doctor-order-main-list`, { roleType: 'doctor' });
    await doctor.getByRole('button', { name: '状态: 未开始' }).first().click();
    await button(doctor, '查看').click();
    await expect(questionnaire(doctor).getByLabel('主要症状')).toHaveValue(symptom);
    await expect(questionnaire(doctor).getByLabel('姓名')).toHaveValue('吴秀兰');
    // The doctor gets the same questionnaire page, but without a way to submit it.
    await expect(button(doctor, '提交')).toHaveCount(0);
    await closePage(doctor);
    await button(doctor, '立即视频').click();
    await expect(doctor.getByText('视频诊室')).toBeVisible();
  });

  await test.step('the patient is called in, and the video ends for both', async () => {
    // The patient has tapped nothing since joining the queue, so this button can only be there
    // because the doctor's call opened the room.
    await button(page, '结束视频').click();
    await expect(page.getByText('本次问诊已结束，稍后医生会给出会诊建议').first()).toBeVisible();
    await expect(button(page, '立即视频')).toHaveCount(0);
    // Keeps the number of queue requests at the moment the patient's video is over. The same
    // number after the doctor has finished shows that the patient's page has stopped asking.
    const requests = asked.length;
    await button(doctor, '结束视频').click();
    await button(doctor, '填写医生建议').click();
    await doctor.getByLabel('诊断意见').fill('先拍胸片，多喝水。');
    await button(doctor, '提交').click();
    // Declining the confirmation must neither send the advice nor lose it: the form opened again
    // still holds the text.
    await button(doctor, '取消').click();
    await button(doctor, '填写医生建议').click();
    await expect(doctor.getByLabel('诊断意见')).toHaveValue('先拍胸片，多喝水。');
    await button(doctor, '提交').click();
    await button(doctor, '确定').click();
    await expect(shownPage(doctor, 'doctor-order-main-list-page')).toContainText('状态: 已完成');
    expect(asked).toHaveLength(requests);
    // Who has waited for it need not go away and come back.
    await expect(preparation(page)).toContainText('先拍胸片，多喝水。');
  });

  await closePage(page);
  // Coming in again shows the last advice next to the request for a new questionnaire, so the
  // finished order does not stand in the way of another.
  await button(page, '立即使用').click();
  await expect(preparation(page)).toContainText('先拍胸片，多喝水。');
  await expect(preparation(page)).toContainText('请填写问诊单');
});

test('a room that does not open says why, and one that is only left changes nothing', async ({ page, openAs }) => {
  await openAs('doctor');
  // Opens the order directly by its number, so this test needs neither a queue nor a second
  // person.
  await openPage(page, `${address}/order-main-detail`, { roleType: 'doctor', orderMainId: 9109 });
  await setPhone(page, { miniProgram: 'refuse' });
  await button(page, '立即视频').click();
  await expect(page.locator('ion-alert')).toContainText('小程序打开失败');
  await button(page, '确定').click();
  await setPhone(page, { miniProgram: 'leave' });
  const visits = watchRequests(page, 'o/videoRoom/report');
  // Starts counting after the page has loaded its order once, so that first load is not in the
  // list.
  const loads = watchRequests(page, 'o/hmPhoneVideoOrderMain/getPVOrderMainDetail');
  await button(page, '立即视频').click();
  // The array must hold exactly this one report. Waiting for it also keeps the next setting from
  // reaching the visit that is only left.
  await expect.poll(() => visits).toMatchObject([{ event: 'entered' }]);
  await setPhone(page, { miniProgram: 'accept' });
  await button(page, '立即视频').click();
  await expect(button(page, '填写医生建议')).toBeVisible();
  // Two visits, one load: the visit that was only left has not made the page fetch the order
  // again.
  expect(loads).toHaveLength(1);
});

test('whoever joins the queue stands in the list that the doctor has open', async ({
  openAs,
  openBeside,
  platform,
}) => {
  await openAs('patient');
  const doctor = await openBeside('doctor');
  await openPage(doctor, `${address}/doctor-order-main-list`, { roleType: 'doctor' });
  const waiting = doctor.getByRole('button', { name: '状态: 未开始' });
  // The count of one is awaited before anyone joins. Otherwise the two at the end might be there
  // from the start and prove nothing.
  await expect(waiting).toHaveCount(1);

  const order = 'o/hmPhoneVideoOrderMain';
  // Takes off two wrappers, the data of the response and the data inside its body, and gives back
  // the content as the type the caller names.
  const told = async <T>(path: string) => ((await platform('POST', path)).data as { data: T }).data;
  const { id } = await told<{ id: number }>(`${order}/saveOrGetPVOrderMain`);
  const [relative] = await told<{ id: number }[]>('o/hmPatientFamily/getPatientFamilyList');
  // The calls follow the path a patient takes on the screen: get the order, name the person, save
  // the questionnaire, join the queue. Each needs the order's id from the first call.
  await platform('POST', `${order}/updatePVOrderMainPatient`, { id, patientFamilyId: relative.id });
  const questionnaire = { symptom: '头晕', pathogenesis: '两天', consultation: '要不要加药' };
  await platform('POST', `${order}/saveHmPhoneVideoOrderMain`, { id, ...questionnaire });
  await platform('POST', 'o/hmPhoneVideoLine/saveOrUpdateLineDetail', { orderMainId: id });
  await expect(waiting).toHaveCount(2);
});
