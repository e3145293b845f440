/*
 * Two journeys through a reminder that a doctor puts together from cards. The first adds medicine,
 * article and questionnaire cards, deletes one, sends the reminder and reads it on a patient's
 * page that was opened beside the doctor's. The second lets the loading of a stored reminder fail,
 * and checks that sending waits until a retry has worked. Both reach the composer through the same
 * small helpers, and compare what the page shows with the requests that watchRequests collects.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, watchRequests } from './app';

const question = { circleId: 501, consigneeUserId: 1001, ecQuestionId: 34 };
const composer = (page: Page) => shownPage(page, 'new-reminder-page');
const cards = (page: Page) => composer(page).locator('section.item');
/**
 * The exact name keeps a short label from matching longer ones, and last() settles on one button
 * where several bear the name, which click() would refuse.
 */
const tap = (page: Page, selector: string, name: string) =>
  shownPage(page, selector).getByRole('button', { name, exact: true }).last().click();

/**
 * The line break, the indent and the trailing blank matter: the saved request is compared with
 * this very string, so trimming or collapsing it anywhere on the way fails the test.
 */
const dose = '他克莫司 每次 0.5 mg\n  早 8 点、晚 8 点各一次 ';

test('what stands in a reminder reaches the patient to the letter, and what was taken out does not', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  const patient = await openBeside('patient');
  await openPage(page, 'group/question-detail', { conversationId: 31, viewerRole: 'doctor' });
  await shownPage(page, 'question-detail-page').getByRole('button', { name: '提醒', exact: true }).click();

  // The watch begins before the first save and keeps growing, so at(-1) is the latest save at each
  // point below.
  const saved = watchRequests(page, 'g/fuRemindMain/saveFuRemindDetail');
  // The first text is the one that gets deleted. '每次 5 mg' does not occur within '每次 0.5 mg', so
  // the last check on the patient's page can tell the two apart.
  for (const text of ['他克莫司 每次 5 mg', dose]) {
    await tap(page, 'new-reminder-page', '药品');
    await shownPage(page, 'reminder-medicine-page').getByLabel('提醒内容').fill(text);
    await tap(page, 'reminder-medicine-page', '保存');
    await expect(cards(page).last()).toContainText(text, { useInnerText: true });
  }
  expect(saved.at(-1)).toMatchObject({ ...question, relationType: 2, remindDetailDTOList: [{ content: dose }] });
  await cards(page).first().getByRole('button', { name: '删除' }).click();
  await expect(cards(page).first()).toHaveAttribute('inert');

  await tap(page, 'new-reminder-page', '文章');
  const article = '肾移植术后第一年，这些指标要按时复查';
  await shownPage(page, 'reminder-article-page').getByRole('checkbox', { name: article }).click();
  await tap(page, 'reminder-article-page', '保存');
  await expect(cards(page).last()).toContainText(article);
  // An article that the reminder already holds is shown disabled, so it cannot be added twice. The
  // page is then left by the way back, without a save.
  await tap(page, 'new-reminder-page', '文章');
  await expect(shownPage(page, 'reminder-article-page').getByRole('checkbox', { name: article })).toBeDisabled();
  await tap(page, 'reminder-article-page', '返回');

  await tap(page, 'new-reminder-page', '问卷');
  const questionnaires = shownPage(page, 'reminder-questionnaire-page');
  await questionnaires.getByRole('checkbox', { name: '肾移植术后随访问卷' }).click();
  await questionnaires.getByRole('checkbox', { name: '门诊前的准备' }).click();
  await tap(page, 'reminder-questionnaire-page', '下一步');
  const times = shownPage(page, 'questionnaire-set-time-page');
  // Saving with no time chosen must only bring up the message; the steps after it still need the
  // page to be open.
  await tap(page, 'questionnaire-set-time-page', '保存');
  await expect(page.getByText('请选择对应问卷的发送时间')).toBeVisible();
  const wheels = page.locator('column-picker-dialog');
  await times.getByRole('button', { name: '请选择具体时间' }).first().click();
  await wheels.getByRole('button', { name: '保存' }).click();
  // A chosen time replaces the placeholder in the button's name. One placeholder is left of two,
  // so the next click needs no first().
  await expect(times.getByRole('button', { name: '请选择具体时间' })).toHaveCount(1);
  await times.getByRole('button', { name: '请选择具体时间' }).click();
  // The first time was taken just as the wheels opened. This one is switched to a number of days,
  // after which the switch offers the way back to a date.
  await wheels.getByRole('button', { name: '切换几天后（7天后）' }).click();
  await expect(wheels.getByRole('button', { name: '切换具体时间（2020-10-10）' })).toBeVisible();
  await wheels.getByRole('button', { name: '保存' }).click();
  await expect(times.getByText('1天后')).toBeVisible();
  await tap(page, 'questionnaire-set-time-page', '保存');
  await expect(cards(page)).toHaveCount(4);
  // The date is read in the browser, whose clock and time zone the page uses. Nothing is padded: 5
  // March 2026 becomes '2026-3-5'.
  const today = await page.evaluate(() => [new Date().getFullYear(), new Date().getMonth() + 1, new Date().getDate()]);
  expect(saved.at(-1)!['remindDetailDTOList']).toMatchObject([
    { relationId: 81, intervalDays: 0, realTime: today.join('-') },
    { relationId: 83, intervalDays: 1, realTime: '' },
  ]);

  await tap(page, 'new-reminder-page', '发送');
  await expect(shownPage(page, 'question-detail-page')).toBeVisible();

  await patient.getByRole('button', { name: '林若溪医生给您发送了随访提醒' }).click();
  const conversation = shownPage(patient, 'question-detail-page');
  const reminder = conversation.locator('question-detail-item-component', { hasText: '用药提醒' });
  await expect(reminder).toContainText('每次 0.5 mg');
  await expect(reminder).toContainText('请填写问卷“门诊前的准备”');
  await expect(conversation.getByText('每次 5 mg')).toHaveCount(0);
  await expect(conversation.getByRole('button', { name: article })).toBeVisible();
  await conversation.getByRole('button', { name: '肾移植术后随访问卷' }).last().click();
  await expect(shownPage(patient, 'questionnaire-detail-page')).toContainText('最近一周有没有漏服抗排异药');
});

test('nothing is sent while the doctor cannot see what the reminder holds', async ({ page, openAs, platform }) => {
  await openAs('doctor');
  const item = { ...question, relationType: 2, remindDetailDTOList: [{ content: dose }] };
  // Stored before the page opens, so that there is a card whose absence the doctor could overlook.
  await platform('POST', 'g/fuRemindMain/saveFuRemindDetail', item);
  const sent = watchRequests(page, 'g/fuRemindMain/sendFuRemindMain');
  const path = '**/fuRemindMain/getLastFuRemindMain';
  await page.route(path, (route) => route.abort());
  await openPage(page, 'group/tovr/new-reminder', question);
  // This text is typed while the cards are missing. It does not enable sending, and it has to
  // survive the retry, since the request at the end must contain it.
  await composer(page).getByLabel('提醒内容').fill('按时服药');
  const retry = composer(page).getByRole('button', { name: '点击重试' });
  await expect(retry).toBeVisible();
  await expect(composer(page).getByRole('button', { name: '发送' })).toBeDisabled();

  // The route has to go before the retry, which would be aborted as well otherwise.
  await page.unroute(path);
  await retry.click();
  await expect(cards(page)).toContainText('0.5 mg');
  await tap(page, 'new-reminder-page', '发送');
  await expect(composer(page)).toHaveCount(0);
  // Comparing the whole array also proves that exactly one request was sent. expect.anything()
  // takes any remindMainId but null and undefined.
  expect(sent).toEqual([
    expect.objectContaining({ ...question, content: '按时服药', remindMainId: expect.anything() }),
  ]);
});
