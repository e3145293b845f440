/*
 * Fills in two kinds of questionnaire in the browser and checks that no answer is lost on the way
 * to the result. The health assessment is spread over several sections; it is interrupted, refused
 * once, sent and changed afterwards. The shorter investigation is left by going back and then
 * completed. The helpers at the top find questions and buttons by their visible names on the page
 * in front, so the order of the steps decides what they act on.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, shownPage, test, topPage, watchRequests } from './app';

const home = (page: Page) => shownPage(page, 'quarnel-vtq-home-page');
/**
 * The sections share one page tag, so they are told apart by their heading.
 */
const section = (page: Page, name: string) =>
  shownPage(page, 'health-questionnarie-master-page').filter({ has: page.getByRole('heading', { name, exact: true }) });
const tap = (page: Page, name: string) => topPage(page).getByRole('button', { name, exact: true }).click();
/**
 * A follow-up question with a text field has the same words for its group and its field, which is
 * why some calls pass the same text twice.
 */
const answer = (page: Page, question: string, name: string) =>
  topPage(page).getByRole('group', { name: question, exact: true }).getByLabel(name, { exact: true });

test('a health assessment is left in the middle, taken up again and sent', async ({ page, openAs }) => {
  await openAs('patient');
  const sent = watchRequests(page, 'b/questionnaire/updateQuestionnaireHistory');
  await openPage(page, 'quarnel-vtq');
  await home(page).getByText('健康评估').click();

  await test.step('an answer below an option chooses it, and a step back loses nothing', async () => {
    await expect(section(page, '生活习惯')).toBeVisible();
    await answer(page, '您吸烟吗？', '从不吸烟').check();
    const daily = answer(page, '每天大约吸多少？', '每天大约吸多少？');
    // An amount of 0 does not contradict 从不吸烟 and leaves it chosen. With 10 the choice has to move
    // to 吸烟 by itself.
    await daily.fill('0');
    await expect(answer(page, '您吸烟吗？', '从不吸烟')).toBeChecked();
    await daily.fill('10');
    await expect(answer(page, '您吸烟吗？', '吸烟')).toBeChecked();
    await answer(page, '吸了多少年？', '10年以上').check();
    await tap(page, '下一步');
    await expect(section(page, '疾病与家族')).toBeVisible();
    // This question belongs to 高血压, which is not ticked by hand. The answer must choose it, as is
    // checked after the second reload.
    await answer(page, '平时吃降压药吗？', '有时忘记').check();
    await answer(page, '父母和兄弟姐妹得过哪些病？', '没有以上情况').check();
    await expect(answer(page, '父母和兄弟姐妹得过哪些病？', '冠心病或中风')).toBeHidden();
    await tap(page, '上一步');
    await expect(section(page, '生活习惯')).toBeVisible();
    await expect(answer(page, '吸了多少年？', '10年以上')).toBeChecked();
    await tap(page, '下一步');
    await expect(answer(page, '平时吃降压药吗？', '有时忘记')).toBeChecked();
  });

  await test.step('the answers are kept on the phone, also where it ends the app', async () => {
    // Here the app ends without any leaving or saving. The second reload comes after 保存并退出, so
    // both ways of keeping the answers are covered.
    await page.reload();
    await openPage(page, 'quarnel-vtq');
    await home(page).getByText('健康评估').click();
    await expect(answer(page, '每天大约吸多少？', '每天大约吸多少？')).toHaveValue('10');
    await tap(page, '退出填写');
    await page.getByRole('button', { name: '保存并退出', exact: true }).click();
    await expect(home(page)).toBeVisible();
    await page.reload();
    await openPage(page, 'quarnel-vtq');
    await home(page).getByText('健康评估').click();
    await expect(answer(page, '吸了多少年？', '10年以上')).toBeChecked();
    await expect(answer(page, '每天大约吸多少？', '每天大约吸多少？')).toHaveValue('10');
    await tap(page, '下一步');
    await expect(answer(page, '医生告诉过您有下面的病吗？', '高血压')).toBeChecked();
    await tap(page, '下一步');
  });

  const submit = async () => {
    await tap(page, '提交');
    const question = page.getByRole('alertdialog').last();
    // Four of eight counts the main questions: smoking, illnesses, family and complaints. The
    // three follow-up answers are sent as well but do not count. Swapping one complaint for
    // another later leaves the number the same.
    await expect(question).toContainText('问卷当前完成度4/8');
    await question.getByRole('button', { name: '提交', exact: true }).click();
    await expect(question).toBeHidden();
  };

  await test.step('a refusal loses nothing either', async () => {
    await answer(page, '最近一个月有哪些不舒服？', '睡不好').check();
    // Asks the server to refuse the next sending. This holds for one attempt, since the second
    // `submit` goes through with nothing being reset.
    await page.request.get('/?refused=b/questionnaire/updateQuestionnaireHistory');
    await submit();
    await expect(page.getByText('服务繁忙，请稍后再试')).toBeVisible();
    await expect(answer(page, '最近一个月有哪些不舒服？', '睡不好')).toBeChecked();
    await submit();
    await expectOpened(page, 'quarnel-vtq/hq-result-list', { canEdit: true });
  });

  // The last request is taken because an earlier attempt was refused. `content` is itself a JSON
  // text: choices are sent as `optionIds`, and the typed amount as `textAnswer`, a string.
  expect(JSON.parse(sent.at(-1)!.content as string)).toEqual([
    { questionId: 21, optionIds: [213] },
    { questionId: 211, textAnswer: '10' },
    { questionId: 212, optionIds: [2122] },
    { questionId: 24, optionIds: [241] },
    { questionId: 241, optionIds: [2412] },
    { questionId: 25, optionIds: [253] },
    { questionId: 28, optionIds: [283] },
  ]);

  await test.step('an answer is changed afterwards, and the advice follows it', async () => {
    await tap(page, '修改问卷');
    await answer(page, '最近一个月有哪些不舒服？', '睡不好').uncheck();
    await answer(page, '最近一个月有哪些不舒服？', '胸闷').check();
    await submit();
    await expect(shownPage(page, 'hq-result-list-page')).toContainText('胸闷');
    await tap(page, '查看健康解读');
    const assessment = shownPage(page, 'analyzing-exam-page').locator('health-assessment-component');
    await assessment.getByText('健康评估').click();
    await expect(assessment).toContainText('请当天就医检查心脏和肺');
    await expect(assessment).not.toContainText('睡前一小时');
  });
});

test('an investigation questionnaire keeps its answers on every way back, and leads to its result', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'quarnel-vtq');
  await home(page).getByText('健康自查').click();
  const card = shownPage(page, 'question-list-page').locator('section', { hasText: '情绪状态自测' });
  await card.getByRole('button', { name: '开始填写' }).click();

  const questions = ['心里不踏实', '提不起兴趣', '发脾气'];
  const yes = (question: string) =>
    shownPage(page, 'vtq-questionnaire-page')
      .locator('question-card', { hasText: question })
      .getByLabel('是', { exact: true });
  await yes(questions[0]).check();
  await topPage(page).locator('ion-footer').getByRole('button', { name: '提交' }).click();
  await expect(page.getByText('当前问卷进度1/3,请完整填写问卷')).toBeVisible();
  // One of three questions is answered, so exactly two have to be marked as open.
  await expect(topPage(page).getByText('还没有回答')).toHaveCount(2);

  await page.goBack();
  await expect(page.getByText('保存成功')).toBeVisible();
  // The page left behind has to be gone before the questionnaire is opened again, so that `yes`
  // finds the new page and the check proves that the answer was loaded.
  await expect(page.locator('vtq-questionnaire-page')).toHaveCount(0);
  await card.getByRole('button', { name: '开始填写' }).click();
  await expect(yes(questions[0])).toBeChecked();
  // The first question is left out on purpose: its answer has to come from what was saved on going
  // back, or the questionnaire would be incomplete.
  for (const question of questions.slice(1)) await yes(question).check();
  await topPage(page).locator('ion-footer').getByRole('button', { name: '提交' }).click();
  await expectOpened(page, 'quarnel-vtq/analyzing-exam', { pageType: 3, hideBackButton: true });
  await shownPage(page, 'analyzing-exam-page').getByText('情绪状态自测').click();
  await expect(shownPage(page, 'analyzing-exam-page')).toContainText('情绪低落');

  await openPage(page, 'quarnel-vtq/question-list');
  await card.last().getByRole('button', { name: '重新填写' }).click();
  await expect(topPage(page)).toContainText('您最近填写的一次的时间是：');
  for (const question of questions) await expect(yes(question)).toBeChecked();
});
