/*
 * Three browser tests take patients through health questionnaires: nutrition, the risk of a
 * disease, and a general one that ends in examinations. They submit too early to see the
 * complaint, complete the answers and check what comes out. In between they leave pages and
 * return, because answers have to survive an interruption but must not turn up in a fresh start or
 * for another person. The small helpers act on whatever page is on top, so each step relies on the
 * pages opened and closed before it.
 */
import type { Page } from '@playwright/test';
import { closePage, expect, openPage, shownPage, test, topPage, watchRequests } from './app';

const goBack = (page: Page) => topPage(page).getByRole('button', { name: '返回' }).click();
/**
 * The exact name keeps a short label from matching longer ones that contain it. Playwright refuses
 * to click when several elements match, hence the first one is taken.
 */
const tap = (page: Page, name: string) => topPage(page).getByRole('button', { name, exact: true }).first().click();
/**
 * Both names may be parts of the full text, so '以前吸' picks the option '以前吸，已经戒了'. A part that fits
 * two options of the question would make the click fail.
 */
const answer = (page: Page, question: string, name: string) =>
  topPage(page).getByRole('radiogroup', { name: question }).getByRole('radio', { name }).click();

test('how somebody eats is judged, whatever comes between the answers', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'nutritional-assessment');
  await tap(page, '营养评估');
  const exam = shownPage(page, 'nutritional-assessment-exam-page');
  // Locators search anew at each use, so this one still works after the exam has been left and
  // opened again.
  const field = (name: string) => exam.getByRole('group', { name }).last().getByRole('textbox');
  await field('您的身高').fill('170');
  await answer(page, '体重有变化吗', '轻了1到3公斤');
  // As a notification does.
  await openPage(page, 'points');
  await closePage(page);
  // Only the height and the change in weight are given so far, so the message has to name the
  // first question.
  await tap(page, '立即评估');
  await expect(page.getByText('第1题没有填写完整，请补充完整')).toBeVisible();
  await goBack(page);
  await tap(page, '营养评估');
  await expect(field('您的身高')).toHaveValue('170');
  await expect(exam.getByRole('radio', { name: '轻了1到3公斤' })).toBeChecked();

  await field('您现在的体重').fill('60');
  await answer(page, '最近一个月吃得怎么样', '比平时少一些');
  // Typing a text of one's own ticks the box 其他 without a click on it, as the next check shows.
  await exam.getByRole('textbox', { name: '其他' }).fill('吃药后口苦');
  await expect(exam.getByRole('checkbox', { name: '其他' })).toBeChecked();
  await answer(page, '平时的活动怎么样', '和以前一样');
  await exam.getByRole('button', { name: '看图示' }).first().click();
  await page.getByRole('button', { name: '关闭图片' }).click();
  for (const sign of ['锁骨', '大拇指', '小腿']) await answer(page, sign, '不明显');
  // The address names the call to be refused. The first tap meets the refusal and the second goes
  // through, so the answers must outlast a failed request.
  await page.request.get('/?refused=b/nutritionalAssessment/getQuestionAnswerScoreAnon');
  await tap(page, '立即评估');
  await expect(page.getByText('服务繁忙')).toBeVisible();
  await tap(page, '立即评估');

  const result = shownPage(page, 'nutritional-assessment-result-page');
  await expect(result).toContainText('申请人姓名：周建国');
  await expect(result).toContainText('评价结果：有营养不良的风险');
  // Going back kept the 170 above, whereas starting over has to empty the form.
  await tap(page, '重新评估');
  await expect(field('您的身高')).toHaveValue('');
});

test('the risk of major diseases follows from the answers, of which some open others', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'risk-evaluation');
  await tap(page, '肺癌');
  await tap(page, '开始评估');
  await expect(page.getByText('请填写您的年龄')).toBeVisible();
  await topPage(page).getByRole('spinbutton').fill('68');
  await topPage(page).getByText('男', { exact: true }).click();
  await tap(page, '开始评估');
  await answer(page, '您吸烟吗', '以前吸');
  await answer(page, '慢性支气管炎', '否');
  await answer(page, '一级或二级亲属', '是');
  await tap(page, '查看结果');
  // 是 for the relatives opens further questions. They are still unanswered, so there is no result
  // yet.
  await expect(page.getByText('请填写完整问卷')).toBeVisible();
  await topPage(page).getByRole('radio', { name: '1人' }).first().click();
  await topPage(page).getByRole('radio', { name: '没有' }).last().click();
  await goBack(page);
  await tap(page, '开始评估');

  // Watching has to begin before the tap, or the first request would be missed. The answers are
  // not given again after the return, so this request also proves that they were kept.
  const sent = watchRequests(page, 'b/diseaseRiskQuestion/getDiseaseRiskByAnswer');
  await tap(page, '查看结果');
  const result = shownPage(page, 'evaluation-result-page');
  await expect(result).toContainText('68岁 男');
  await expect(result.locator('section').first()).toContainText('高危风险');
  await goBack(page);
  // 否 closes the questions that 是 had opened. Their old answers must not be sent: 1人 and 没有 in the
  // first request become 无 and 无 in the second.
  await answer(page, '一级或二级亲属', '否');
  await tap(page, '查看结果');
  await expect(result.locator('section').first()).toContainText('中等风险');
  const namesIn = ({ answers }: Record<string, unknown>) =>
    (JSON.parse(answers as string) as { answerName: string }[]).map(({ answerName }) => answerName);
  expect(sent.map(namesIn)).toEqual([
    ['以前吸，已经戒了', '否', '1人', '没有'],
    ['以前吸，已经戒了', '否', '无', '无'],
  ]);

  // The next one may be for somebody else of the family.
  for (let pages = 0; pages < 3; pages++) await goBack(page);
  // Three steps back from the result lead to the choice of diseases. The age of 68 given for the
  // first disease must not appear here.
  await tap(page, '肠癌');
  await expect(topPage(page).getByRole('spinbutton')).toHaveValue('');
});

test('a questionnaire for the user by the identity number ends in examinations', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'health-questionnaire');
  const form = shownPage(page, 'health-questionnaire-home-page');
  const pick = async (field: string, option: string) => {
    // The options open in a popover outside the form, so they are looked for in the whole page.
    await form.locator('ion-select', { hasText: field }).click();
    await page.locator('ion-popover').getByText(option, { exact: true }).click();
  };
  await form.getByLabel('姓名').fill('周建国');
  await form.getByLabel('证件号').fill('110101195803122427');
  // The number contains the date of birth, 19580312, from which the age is filled in. The age
  // grows with the years, so just its two digits are checked.
  await expect(form.getByLabel('年龄')).toHaveValue(/^\d\d$/);
  await pick('婚姻状况', '已婚');
  await pick('民族', '汉族');
  await pick('职业', '退休');
  await tap(page, '下一步');
  await page.getByRole('button', { name: '忽略信息' }).click();

  const option = (name: string) => topPage(page).getByRole('button', { name, exact: true }).first().click();
  await option('吸');
  await option('不喝或很少');
  await tap(page, '提交问卷');
  await expect(page.getByText('生活习惯类型题第1题请填写完整')).toBeVisible();
  // 吸 asks for the duration as well, and this answer completes the first question.
  await option('10到20年');
  const leftOut = topPage(page).getByText('还有问题没答完，这一项不会提交');
  await option('恶性肿瘤');
  await expect(leftOut).toBeVisible();
  await option('乳腺疾病');
  await expect(leftOut).toHaveCount(0);
  await option('没有不舒服');
  await option('一年以内');
  // Another member of the family does not go on with these answers.
  await openPage(page, 'health-questionnaire/questionnaire', { sex: 2, cardNo: '110101198503122426' });
  await expect(topPage(page).getByRole('button', { name: '不喝或很少', pressed: false })).toBeVisible();
  await closePage(page);
  const sent = watchRequests(page, 'b/questionnaire/updateQuestionnaireHistory');
  await page.request.get('/?refused=b/questionnaire/getQuestionnaireResultByQuestionnaireHistory');
  await tap(page, '提交问卷');
  await expect(page.getByText('服务繁忙')).toBeVisible();
  await tap(page, '提交问卷');
  await topPage(page).getByRole('button', { name: '精准套餐' }).click();
  await topPage(page).getByRole('button', { name: '胸部低剂量CT' }).click();
  await expect(page.getByText('适合长期吸烟的人')).toBeVisible();
  await page.getByRole('button', { name: '我知道啦' }).click();
  await goBack(page);
  await expect(topPage(page).getByRole('button', { name: '乳腺疾病', pressed: true })).toBeVisible();
  await tap(page, '提交问卷');
  await expect(topPage(page).getByRole('button', { name: '精准套餐' })).toBeVisible();
  // Three taps on 提交问卷 lead to a single update. The first one saved the answers before the result
  // was refused, and neither the retry nor the submission of unchanged answers saves them again.
  // The gender 2 agrees with the even next-to-last digit of the identity number.
  expect(sent).toMatchObject([{ gender: 2, content: [{ optionIds: [112] }, { optionIds: [1112] }, {}, {}, {}, {}] }]);
  await openPage(page, 'health-questionnaire');
  await expect(form.last().getByLabel('姓名')).toHaveValue('');
});
