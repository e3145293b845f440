/*
 * Sends feedback from two places in the app and checks what reaches the platform: a problem with
 * pictures, whose progress is then followed until it is treated, and an opinion on the advice
 * about a lab value. Both tests tap the submit button twice and expect a single request. They also
 * check the way back, as a form that has been sent must be empty or skipped.
 */
import { readFileSync } from 'node:fs';
import { expect, expectOpened, openPage, setPhone, shownPage, test, watchRequests } from './app';

/**
 * The path is relative to the working directory, so the tests have to be started from the
 * project's root.
 */
const picture = `data:image/png;base64,${readFileSync('src/assets/imgs/default-diagram.png').toString('base64')}`;

test('feedback with pictures reaches customer service, and its progress shows the answer', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const sent = watchRequests(page, 'm/feedbackRecord');
  await page.getByRole('tab', { name: '我的' }).click();
  await shownPage(page, 'my-info-home-page').getByText('联系客服').click();
  const form = shownPage(page, 'customer-service-page');
  const submit = form.getByRole('button', { name: '提交' });
  const type = form.getByRole('button', { name: '功能异常' });
  const text = form.getByLabel('反馈内容');

  await type.click();
  await submit.click();
  await expect(page.locator('ion-toast')).toContainText('请填写反馈内容');
  await text.fill('血压曲线打不开。\n重启后也一样。');
  // Set before the album is opened, as this is the picture the phone will hand over.
  await setPhone(page, { picture });
  // Each round waits for its picture to appear, so the second is added to the first and does not
  // overtake it.
  for (const count of [1, 2]) {
    await form.getByRole('button', { name: '添加图片' }).click();
    await page.getByRole('button', { name: '从手机相册选择' }).click();
    await expect(form.locator('pictures-to-send img')).toHaveCount(count);
  }
  await submit.dblclick();

  const list = shownPage(page, 'progress-list-page');
  const row = list.locator('ion-item', { hasText: '血压曲线' });
  await expect(row).toContainText('未处理');
  expect(sent).toHaveLength(1);
  // The pattern asks for exactly two addresses with one comma between them, one for each picture.
  expect(sent[0]).toMatchObject({
    type: '功能异常',
    picUrl: expect.stringMatching(/^[^,]+uploads[^,]+,[^,]+uploads[^,]+$/),
    contact: '',
    state: 1,
    userId: 1001,
    userName: '周建国',
  });

  const treated = expect.objectContaining({ type: '功能异常', state: 2 });
  // The list on the phone was loaded while the record had state 1, shown as 未处理. Waiting for state
  // 2 here makes sure that there is an answer to read, and that the row has to change to 已处理 on
  // return.
  await expect
    .poll(() => platform('PUT', 'm/feedbackRecord/read/list'))
    .toMatchObject({ data: { records: expect.arrayContaining([treated]) } });
  await row.click();
  const detail = shownPage(page, 'progress-detail-page');
  await expect(detail).toContainText('重启后也一样。');
  await expect(detail).toContainText('问题已转交技术人员核实');
  await expect(detail.locator('picture-viewer-component img')).toHaveCount(2);
  await page.goBack();
  await expect(row).toContainText('已处理');

  await page.goBack();
  await expect(text).toHaveValue('');
  await expect(type).toHaveAttribute('aria-pressed', 'false');
  await expect(form.locator('pictures-to-send img')).toHaveCount(0);
});

test('an opinion on the advice about one lab value leads back to the interpretation', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const sent = watchRequests(page, 'h/medicalFeedback/saveFeedbackToMedicalReport');
  const comments = watchRequests(page, 'h/medicalFeedback/saveFeedbackToComments');
  // The Swedish locale writes dates as 2024-03-09, in local time. `toISOString` would give the day
  // in UTC, which can be a different one.
  const today = new Date().toLocaleDateString('sv');
  // Two values, so that the form has a choice to offer and drafts can be kept apart.
  const dailyIndexInfoList = [
    { indexId: 1301, indexValue: '203', indexUnit: 'μmol/L' },
    { indexId: 1302, indexValue: '25', indexUnit: 'mmol/L' },
  ];
  await platform('PUT', 'k/healthApp/saveExam', {
    checkTime: today,
    examDetails: [{ basReportId: 13, dailyIndexInfoList }],
  });
  await openPage(page, 'report-analyser');
  await shownPage(page, 'report-analyser-home-page').getByText('近期健康状况评估').click();
  await shownPage(page, 'result-explanation-page').getByText('反馈').click();

  const form = shownPage(page, 'feedback-home-page');
  const text = form.getByLabel('反馈内容');
  const values = form.getByRole('radio');
  await expect(form.getByRole('button', { name: '提交' })).toHaveCount(0);
  await form.getByRole('radio', { name: '肌酐' }).click();
  await text.fill('建议复查');
  // Each value has its own draft: the field is empty for the other one, and 建议复查 returns with 肌酐.
  await values.last().click();
  await expect(text).toHaveValue('');
  await text.fill('另一条');
  await form.getByRole('radio', { name: '肌酐' }).click();
  await expect(text).toHaveValue('建议复查');
  await form.getByRole('button', { name: '提交' }).dblclick();
  const thanks = shownPage(page, 'feedback-success-page');
  await expect(thanks).toContainText('您将收到积分奖励');
  expect(sent).toHaveLength(1);
  // Only the opinion on the chosen value is sent. The draft 另一条, written for the other one, stays
  // behind.
  expect(sent[0].feedbackList).toEqual([
    expect.objectContaining({ adviseName: '肌酐', indexId: 1301, indexValue: '203', editAdvise: '建议复查' }),
  ]);
  await thanks.getByRole('button', { name: '确定' }).click();
  await expect(shownPage(page, 'result-explanation-page')).toBeVisible();

  // With this title the form has no value to choose. The text goes to the other path, which
  // `comments` has been watching.
  await openPage(page, 'feedback', { title: 'assistDiagnose' });
  await text.fill('诊断结果很有帮助');
  await form.getByRole('button', { name: '提交' }).click();
  await expect(thanks).toBeVisible();
  expect(comments).toMatchObject([{ content: '诊断结果很有帮助' }]);
  // The way back leads past the form that has been sent, too.
  await page.goBack();
  await expectOpened(page, 'report-analyser/result-explanation');
});
