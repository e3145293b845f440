/*
 * Takes a doctor through answering a patient's question: choosing a disease and examinations,
 * walking the steps of a treatment, and sending the report. The inquiry page collects what the
 * pages above it yield, so the tests go up into those pages, come back and check the chips and
 * text fields. What was finally sent is read from watchRequests, and in the first test from the
 * server as well. Other tests put a second page on top midway, to show that each inquiry keeps its
 * own data and closes properly.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { closePage, expect, openPage, shownPage, test, watchRequests } from './app';

const inquiry = (page: Page) => shownPage(page, 'inquiry-page');
/** Told by what it says, since the one before shows until the next one stands. */
const step = (page: Page, text: string) => shownPage(page, 'assist-treatment-page').filter({ hasText: text });

test('a doctor answers with what the lab values suggest and a treatment that takes several steps', async ({
  page,
  openAs,
  platform,
}) => {
  // The array fills as answers go out. Comparing it with a list of one at the end proves that the
  // report was sent exactly once.
  const sent = watchRequests(page, 'g/circle/answerQuestion');
  await openAs('doctor');
  const query = { conversationId: 31, pageNum: 1, pageSize: 10 };
  // The question comes from the server and is handed to the page as its parameter. Its questionId
  // is compared with the sent one later, and the same query then fetches the answer.
  const { data: mainItem } = await platform('POST', 'g/circle/getQuestionDetailByState', query);
  await openPage(page, 'group/inquiry', { mainItem });

  await test.step('chooses another disease than the suggested one', async () => {
    await inquiry(page).getByText('智能诊断', { exact: true }).click();
    const suggestions = page.locator('assist-diagnose-page');
    await suggestions.getByRole('button', { name: '高尿酸血症', exact: true }).click();
    await suggestions.getByText('确认应用此方案').click();
    // A list given to toHaveText must match in number and order, so this also says that the
    // suggested disease was not added.
    await expect(inquiry(page).locator('.chosen')).toHaveText(['高尿酸血症']);
    await expect(inquiry(page).locator('.report')).toHaveText(['尿常规', '添加检查']);
  });

  await test.step('adds an examination, and what else there is to say', async () => {
    await inquiry(page).getByText('添加检查').click();
    const reports = page.locator('add-index-page');
    await reports.getByRole('searchbox').fill('肾功');
    await reports.locator('.found').getByText('肾功能').click();
    await reports.getByText('完成').click();
    await expect(inquiry(page).locator('.report')).toHaveText(['肾功能', '尿常规', '添加检查']);
    // The angle bracket and the line break are there on purpose: the sent text must carry them as
    // &lt; and as a backslash followed by n.
    await inquiry(page).getByLabel('自主说明').fill('尿酸<420 为达标\n多喝水');
  });

  await test.step('goes through the treatment, back, and on to its end', async () => {
    await inquiry(page).getByText('智能推荐方案').click();
    await step(page, '请选择患者目前的情况').getByText('最近没有关节红肿疼痛').click();
    const drugs = step(page, '请选择降尿酸治疗');
    const plan = step(page, '4周后评估效果');
    // There is only one such drug.
    await expect(drugs.locator('.drug')).toHaveText('非布司他片');
    // Cleared so that the refusal can be seen: going on as if the drugs were filled in brings a
    // toast and stays on this step.
    await drugs.getByRole('button', { name: '清除药物' }).click();
    // Each step forward takes two taps, the button and then an entry of the action sheet, whose
    // wording differs between steps.
    const goOn = async (from: Locator, choice: string) => {
      await from.getByText('开始下一阶段').click();
      await page.locator('ion-action-sheet').getByText(choice).click();
    };
    await goOn(drugs, '填写完药物并进行下一阶段');
    await expect(page.locator('ion-toast')).toContainText('请选择降尿酸治疗');
    await drugs.getByText('点击选择').click();
    await shownPage(page, 'assist-treatment-select-page').getByText('非布司他片').click();
    await goOn(drugs, '填写完药物并进行下一阶段');
    await plan.getByText('返回上一阶段').click();
    // Going back keeps the drug that was chosen by hand.
    await expect(drugs.locator('.drug')).toHaveText('非布司他片');
    await goOn(drugs, '填写完药物并进行下一阶段');
    await plan.getByText('退出').click();
    // After leaving in the middle, the treatment opens again at the step that was left, here the
    // plan and not the first question.
    await inquiry(page).getByText('智能推荐方案').click();
    await goOn(plan, '进行下一阶段');
    await step(page, '请患者4周后复查').getByText('完成').click();
    await expect(inquiry(page).locator('.recommended')).toContainText('非布司他片');
  });

  await test.step('revises the text, and sends it to the question that was open', async () => {
    const plan = inquiry(page).getByLabel('修正治疗方案');
    // Adds to the generated text instead of replacing it. The pattern for the sent plan needs both
    // the generated beginning and this ending.
    await plan.fill(`${await plan.inputValue()}两周后联系我`);
    await inquiry(page).getByText('提交问诊报告单').click();
    await expect(page.locator('ion-toast').last()).toContainText('提交成功');
    await expect(inquiry(page)).toHaveCount(0);
    const { questionId } = mainItem as { questionId: number };
    // The examinations are numbered in the order of their chips, 肾功能 as 1 and 尿常规 as 2. The button
    // that adds more stands in the same row but must not be counted.
    expect(sent).toMatchObject([
      {
        questionId,
        result:
          '患有的疾病为：高尿酸血症。\\n建议您优先检查以下项目并补充的指标：\\n1、肾功能    2、尿常规    \\n' +
          '尿酸&lt;420 为达标\\n多喝水',
        plan: expect.stringMatching(
          /^当前的治疗方案为：\\n降尿酸药物：非布司他片.*必须补充.*尿酸、肌酐.*两周后联系我$/,
        ),
        params: {
          patientUserId: 1001,
          expertCircleId: 501,
          doctorUserId: 2001,
          diseaseId: 2,
          diseaseReportList: '13,16',
        },
      },
    ]);
    // The patient can buy it.
    const drugInfoList = [expect.objectContaining({ cnName: '非布司他片' })];
    const conversationList = expect.arrayContaining([expect.objectContaining({ drugInfoList })]);
    // Asks again with the query from the start: the drug must now hang on an entry of the
    // conversation, not only stand in the text of the plan.
    const answered = await platform('POST', 'g/circle/getQuestionDetailByState', query);
    expect(answered).toMatchObject({ data: { conversationList } });
  });
});

test('a patient who needs a doctor’s hands gets no drugs, and a plan is confirmed when there is none', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  // Built by hand with the ids alone, which is enough to open an inquiry that has no diagnosis
  // yet.
  const thread = { questionId: 142, inquiry: { patientUserId: 1004, expertCircleId: 501 } };
  await openPage(page, 'group/inquiry', { mainItem: thread });
  await inquiry(page).getByText('提交问诊报告单').click();
  await expect(page.locator('ion-toast')).toContainText('请完整填写诊断结果和治疗方案');

  await inquiry(page).getByText('智能推荐方案').click();
  // A treatment depends on a disease. With none chosen an alert comes first, and confirming it
  // leads to the choice of one.
  await page.locator('ion-alert').getByText('确定').click();
  const diseases = shownPage(page, 'assist-diagnose-disease-page');
  await diseases.getByRole('searchbox').fill('浓度');
  await diseases.locator('disease-chip .tag').click();
  await page.locator('ion-alert').getByText('确定').click();
  await expect(inquiry(page).locator('.chosen')).toHaveText(['他克莫司浓度偏低']);
  await inquiry(page).getByText('提交问诊报告单').click();
  // With a disease but no plan the report is no longer refused, only questioned. Cancelling leaves
  // the inquiry open for the steps below.
  await page.locator('ion-alert').getByText('取消').click();

  await inquiry(page).getByText('智能推荐方案').click();
  await step(page, '请选择患者目前的情况').getByText('发热、尿量减少').click();
  const end = step(page, '请当天来院');
  await expect(end).toBeVisible();
  // This answer ends the treatment at once: there is no further stage to go to, so the step offers
  // only to finish.
  await expect(end.getByText('开始下一阶段')).toHaveCount(0);
  await end.getByText('完成').click();
  await expect(inquiry(page).getByLabel('修正治疗方案')).toHaveValue(/^请当天来院/);
});

test('drugs from a plan that was left go to nobody, nor does the plan of a patient whom a notification has led to', async ({
  page,
  openAs,
}) => {
  const sent = watchRequests(page, 'g/circle/answerQuestion');
  await openAs('doctor');
  // Chooses a disease on the inquiry that is shown and waits for its chip. The exact list proves
  // that the inquiry had none before, nor took over one from the inquiry below.
  const confirmDisease = async (name: string) => {
    await inquiry(page).getByText('添加诊断').click();
    await shownPage(page, 'assist-diagnose-disease-page').locator('disease-chip .tag', { hasText: name }).click();
    await page.locator('ion-alert').getByText('确定').click();
    await expect(inquiry(page).locator('.chosen')).toHaveText([name]);
  };
  const lower = { questionId: 142, inquiry: { patientUserId: 1004, expertCircleId: 501 } };
  await openPage(page, 'group/inquiry', { mainItem: lower });
  await confirmDisease('高尿酸血症');
  await inquiry(page).getByText('智能推荐方案').click();
  await step(page, '请选择患者目前的情况').getByText('最近没有关节红肿疼痛').click();
  await step(page, '请选择降尿酸治疗').getByText('开始下一阶段').click();
  await page.locator('ion-action-sheet').getByText('填写完药物并进行下一阶段').click();
  // The lower inquiry is left here, in the middle of its treatment and with a drug already in the
  // plan.
  await expect(step(page, '4周后评估效果')).toContainText('非布司他片');

  const upper = { questionId: 131, inquiry: { patientUserId: 1001, expertCircleId: 501 } };
  // Opens a second patient's inquiry on top, as a notification would. From here on inquiry(page)
  // means this one, until closePage uncovers the first.
  await openPage(page, 'group/inquiry', { mainItem: upper });
  await confirmDisease('他克莫司浓度偏低');
  await inquiry(page).getByText('智能推荐方案').click();
  await step(page, '请选择患者目前的情况').getByText('发热、尿量减少').click();
  await step(page, '请当天来院').getByText('完成').click();
  await expect(inquiry(page).getByLabel('修正治疗方案')).toHaveValue(/^请当天来院/);
  await closePage(page);

  await step(page, '4周后评估效果').getByText('退出').click();
  // The lower inquiry still has its own disease, and its plan is empty: it took neither the text
  // finished above it nor the one just left.
  await expect(inquiry(page).locator('.chosen')).toHaveText(['高尿酸血症']);
  await expect(inquiry(page).getByLabel('修正治疗方案')).toHaveValue('');
  await inquiry(page).getByLabel('修正治疗方案').fill('低嘌呤饮食');
  await inquiry(page).getByText('提交问诊报告单').click();
  await expect.poll(() => sent).toMatchObject([{ questionId: 142, plan: '低嘌呤饮食', params: { diseaseId: 2 } }]);
  // The plan that was left had a drug in it. Only the typed text may go out, so the parameters
  // must have no list of drugs at all.
  expect(sent[0]!['params']).not.toHaveProperty('modeList');
});

test('an answer that goes out while a notification opens another page does not wait to be sent again', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  const thread = { questionId: 142, inquiry: { patientUserId: 1004, expertCircleId: 501 } };
  await openPage(page, 'group/inquiry', { mainItem: thread });
  // The handler is the promise's own resolve: it hands the route to the test and leaves the
  // request pending until continue is called.
  const onItsWay = new Promise<Route>((resolve) => page.route('**/circle/answerQuestion', resolve));
  await inquiry(page).getByLabel('自主说明').fill('两周后复查');
  await inquiry(page).getByLabel('修正治疗方案').fill('照旧服药');
  await inquiry(page).getByText('提交问诊报告单').click();
  const answer = await onItsWay;
  await openPage(page, 'group/question-detail', { conversationId: 31, viewerRole: 'doctor' });
  await expect(shownPage(page, 'question-detail-page')).toContainText('周建国');
  // Listening starts before the answer is let go, or the response could be missed.
  const answered = page.waitForResponse('**/circle/answerQuestion');
  await answer.continue();
  await answered;
  // The answer has arrived while another page is on top, and it must not close that page in place
  // of the inquiry.
  await expect(shownPage(page, 'question-detail-page')).toBeVisible();
  await closePage(page);
  await expect(page.getByText('提交成功')).toBeVisible();
  // Looks for the element itself, not just the shown page, so an inquiry still hidden in the stack
  // would be found and fail the test.
  await expect(page.locator('inquiry-page')).toHaveCount(0);
});
