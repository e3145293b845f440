/*
 * Follows questions between a patient and a doctor on two phones of one world, from asking and
 * paying to the answer and what comes after it. In the first test `page` is the patient's, and its
 * steps build on each other: the free questions must be used up before one costs money, and the
 * paid one leads to the diagnosis, the supplied value and the follow-ups. In the second `page` is
 * the doctor's, and requests do the asking and answering while the lists are watched.
 */
import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { expect, expectOpened, openPage, setPhone, shownPage, test, watchRequests } from './app';
import { conversation } from './conversation';
import { ask } from './start-as';

const asking = (page: Page) => shownPage(page, 'submit-question-page');
const supplying = (page: Page) => shownPage(page, 'supply-index-page');
/**
 * Pages below keep their own back buttons in the document; the last one belongs to the page on
 * top.
 */
const back = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

test('a patient asks for free and for a fee, and supplies what the doctor’s smart diagnosis lacks', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  const orders = watchRequests(page, 'h/orderMain/createQuestionOrderMain');
  await openAs('patient');
  // Opened before anything is asked, because notifications reach only an app that has started.
  const doctor = await openBeside('doctor');
  const question = { expertCircleId: 501, money: 0, questionContent: '今天能吃香蕉吗？', orderFrom: 'app' };
  // Uses up four of five free questions: the form then offers 1, and the question after that costs
  // money.
  for (let free = 4; free > 0; free--) await platform('PUT', 'h/orderMain/createQuestionOrderMain', question);
  await openPage(page, 'group/group-viewer/501/patient');
  const community = shownPage(page, 'group-viewer-page');
  const newQuestion = community.getByRole('button', { name: '提问', exact: true });

  await test.step('asks the last free question, with a lab sheet that goes into the record', async () => {
    await newQuestion.click();
    await expect(asking(page).locator('.offer')).toHaveText(/48小时内您可以免费追问\s*1\s*次/);
    await asking(page).getByRole('textbox').fill('这张化验单要紧吗？');
    const picture = readFileSync('src/assets/imgs/default-diagram.png').toString('base64');
    await setPhone(page, { picture: `data:image/png;base64,${picture}` });
    await asking(page).getByRole('button', { name: '添加图片' }).click();
    await page.getByRole('button', { name: '拍照' }).click();
    await asking(page).getByText('建议您勾选保存至健康档案').click();
    await asking(page).getByRole('button', { name: '提交' }).dblclick();
    await expect(page.getByText('问题提交成功')).toBeVisible();
    const questionImages = expect.stringContaining('uploads');
    // The list must hold this order alone: the double tap adds no second one, and the four sent
    // through `platform` are not among those the page's listener sees. The picture's address is
    // not known beforehand, so only a part of it is compared.
    expect(orders).toMatchObject([{ questionContent: '这张化验单要紧吗？', money: 0, remark: 'ocr', questionImages }]);
  });

  await test.step('pays for the next one, whose text outlives a cancelled payment', async () => {
    await newQuestion.click();
    await expect(asking(page).locator('.offer')).toHaveText(/本次提问需支付\s*￥20.00/);
    await asking(page).getByRole('textbox').fill('  ');
    await expect(asking(page).getByRole('button', { name: '提交' })).toHaveCount(0);
    await asking(page).getByRole('textbox').fill('肌酐又高了，要加药吗？');
    const payment = page.locator('payment-select-page');
    await asking(page).getByRole('button', { name: '提交' }).click();
    await payment.getByRole('button', { name: '取消' }).click();
    await expect(page.getByText('支付失败')).toBeVisible();
    // The text is not written again. As a blank field has no such button, this tap works only if
    // the text was kept.
    await asking(page).getByRole('button', { name: '提交' }).click();
    await payment.getByRole('button', { name: '确认支付' }).click();
    await expect(page.getByText('支付成功')).toBeVisible();
    await expect(asking(page)).toHaveCount(0);
  });

  await test.step('the doctor answers with a smart diagnosis', async () => {
    await doctor.getByRole('button', { name: '周建国在“肾友之家”向您提问' }).first().click();
    await expect(conversation(doctor).getByText('肌酐又高了')).toBeVisible();
    await conversation(doctor).getByRole('button', { name: '智慧诊疗' }).click();
    await doctor.getByRole('button', { name: '知道了' }).click();
    await doctor.getByRole('button', { name: '开启全新的智慧诊疗' }).click();
    const answer = shownPage(doctor, 'inquiry-page');
    await answer.getByText('添加检查').click();
    const reports = doctor.locator('add-index-page');
    await reports.getByRole('searchbox').fill('肾功');
    await reports.locator('.found').getByText('肾功能').click();
    await reports.getByText('完成').click();
    await answer.getByLabel('修正治疗方案').fill('先不加药，\n补全指标后再定。');
    await answer.getByText('提交问诊报告单').click();
    await expect(doctor.getByText('提交成功')).toBeVisible();
  });

  await test.step('the patient reads it and supplies a value, which arrives as it was entered', async () => {
    const supplied = watchRequests(page, 'g/circle/laboratoryExaminationReportDetailUpdate');
    await page.getByRole('button', { name: '林若溪医生回答了您的问题' }).first().click();
    await conversation(page).getByRole('button', { name: '补充诊疗' }).last().click();
    const answer = shownPage(page, 'patient-inquiry-page');
    await expect(answer).toContainText('1、肾功能');
    // The treatment was written on two lines, yet no gap is expected: a break that is an element
    // adds nothing to the text content, while a newline character would count as a space.
    await expect(answer).toContainText('先不加药，补全指标后再定。医生签字： 林若溪');
    await answer.getByText('补充指标您报告单上未识别遗漏指标').click();

    await supplying(page).getByLabel('肌酐', { exact: true }).fill('128');
    const save = supplying(page).locator('ion-footer').getByText('保存');
    // Too early on purpose, without a date. `supplied` holds a single entry in the end, so this
    // refused attempt must send nothing.
    await save.click();
    await expect(page.getByText('请填写检查时间')).toBeVisible();
    await supplying(page).getByText('检查日期').click();
    await page.getByRole('button', { name: '确定' }).click();
    const date = supplying(page).locator('date-row span');
    // The date is whatever the picker proposes, so it is read from the page for the comparison
    // below. Reading does not wait for a value, hence this check for a digit first.
    await expect(date).toHaveText(/\d/);
    const examDate = await date.innerText();
    await save.click();
    await expect(page.getByText('保存成功')).toBeVisible();
    const value = { indexName: '肌酐', parentName: '肾功能', indexValue: '128', indexUnit: 'μmol/L' };
    expect(supplied).toMatchObject([{ examDate, indexType: 'diseaseIndex', list: [value] }]);

    await doctor.getByRole('button', { name: '周建国补充了您需要的指标' }).click();
    const seen = shownPage(doctor, 'inquiry-page').locator('fold-card', { hasText: '已补充诊断的指标' });
    await seen.getByRole('button').click();
    await expect(seen).toContainText(/肌酐.*128\s*μmol\/L/);
  });

  await test.step('the paid question has brought follow-ups, which count down', async () => {
    await back(page);
    // The paid question grants two follow-ups, so the form opens with "2", then "1", at no cost.
    // The number also goes into the question, so that the wait for 还能问1次 cannot be met by the
    // message of the turn before.
    for (const left of [2, 1]) {
      await conversation(page).getByRole('button', { name: '提问', exact: true }).click();
      await expectOpened(page, 'group/submit-question', { freeAgainQuestions: String(left), money: 0 });
      await expect(asking(page).locator('.offer')).toHaveText(new RegExp(`免费追问\\s*${left}\\s*次`));
      await asking(page).getByRole('textbox').fill(`还要忌口吗？还能问${left}次`);
      await asking(page).getByRole('button', { name: '提交' }).click();
      await expect(conversation(page).getByText(`还能问${left}次`)).toBeVisible();
    }
  });
});

test('an answered question moves on in the lists of the doctor and the patient', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  const list = (of: Page) => shownPage(of, 'question-list-page');
  const question = (of: Page) => list(of).getByText('能停药吗');
  await openAs('doctor');
  const patient = await openBeside('patient');
  const order = { expertCircleId: 501, money: 0, questionContent: '能停药吗？', orderFrom: 'app' };
  // `platform` uses the session of `page`, which is the doctor's here, so the patient's question
  // is sent through the patient's own page.
  await ask(patient, 'PUT', 'h/orderMain/createQuestionOrderMain', order);
  await openPage(patient, 'group/question-list', { viewerRole: 'patient' });
  await expect(question(patient)).toBeVisible();

  await openPage(page, 'group/group-admin-viewer/501');
  await expect(shownPage(page, 'group-admin-viewer-page')).toContainText('能停药吗');
  await openPage(page, 'group/question-list', { viewerRole: 'doctor' });
  // The latest one comes first.
  await expect(list(page).locator('question-list-item-component').first()).toContainText('能停药吗');
  await question(page).click();
  await expect(conversation(page).getByText('能停药吗')).toBeVisible();
  const query = { conversationId: 31, pageNum: 1, pageSize: 10 };
  // The answer needs the id of the question, which is looked up in the conversation. Both requests
  // bypass the doctor's open pages, so the list has to show the change after the step back.
  const { questionId } = (await platform('POST', 'g/circle/getQuestionDetailByState', query)).data;
  await platform('POST', 'g/circle/answerQuestion', { questionId, answerContent: '不能。' });
  await back(page);
  // Another unanswered question has to be visible first: a list that is empty or not yet on the
  // screen would also pass the next check.
  await expect(list(page).getByText('他克莫司漏服了一次')).toBeVisible();
  await expect(question(page)).toHaveCount(0);

  // One question under two labels, the doctor's and the patient's. The patient's list has been
  // open since before the answer, so choosing the label there has to bring up the new state.
  for (const [of, answered] of [
    [page, '已处理'],
    [patient, '已回答'],
  ] as const) {
    await list(of).getByText(answered, { exact: true }).click();
    await expect(question(of)).toBeVisible();
  }
});
