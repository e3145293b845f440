/*
 * Follows the app's ways of self-service through its pages: triage, self-diagnosis, lab values,
 * and drugs found by symptoms or by disease. Most steps act on whatever page lies on top, so each
 * expected text also tells that the move there has worked. The last test opens no page and calls
 * the rules behind the triage and the self-diagnosis directly, with answers in a Map.
 */
import type { Page } from '@playwright/test';
import { complaintIn, complaints, referralFor } from '../local-platform/self-service/complaints';
import { nextQuestions } from '../local-platform/self-service/self-diagnosis';
import { triage } from '../local-platform/self-service/triage';
import { closePage, expect, expectOpened, openPage, setPhone, shownPage, test, topPage, watchRequests } from './app';

const tap = (page: Page, name: string) => topPage(page).getByRole('button', { name, exact: true }).click();

test('the triage asks its way to the departments, and leads on to the registration', async ({ page, openAs }) => {
  // Watches from before the page opens, because opening it already sends the first request, the
  // one without an answer.
  const steps = watchRequests(page, 'b/queQuestion/previewGuidance');
  await openAs('patient');
  await openPage(page, 'question-answer-three/question-answer-three-home');
  const chat = shownPage(page, 'question-answer-three-home-page');
  const field = chat.getByRole('textbox', { name: '症状' });
  await field.fill('浑身没劲');
  await field.press('Enter');
  // Not understood: the complaint is chosen, and after that written once more.
  await tap(page, '其他不适');
  await field.fill('转头的时候头晕');
  await tap(page, '发送');
  await tap(page, '晕倒过');
  await tap(page, '都没有');
  await tap(page, '确定');
  await tap(page, '翻身、低头时天旋地转');
  await expect(chat.getByRole('button', { name: '耳鼻咽喉科' })).toBeInViewport();
  // 晕倒过 was tapped as well, yet only 都没有 is sent, so that choice takes the other back. The
  // comparison is strict about type, which is the number 0 at first and a string later.
  expect(steps.map(({ type, answer }) => [type, answer])).toEqual([
    [0, undefined],
    [0, '浑身没劲'],
    ['1', '其他不适'],
    ['1', '转头的时候头晕'],
    ['2', '都没有'],
    ['1', '翻身、低头时天旋地转'],
  ]);

  await chat.getByRole('button', { name: '耳鼻咽喉科' }).click();
  await expectOpened(page, 'internet-hospital/registration-home');
  await topPage(page).getByRole('button', { name: '返回' }).click();
  // Five answers of the user's own and six requests, the first of which had no answer. Coming back
  // must keep the talk and ask nothing anew.
  await expect(chat.locator('.mine')).toHaveCount(5);
  expect(steps).toHaveLength(6);
});

test('from the bot’s card to the possible diseases, their treatment and their tests, and back to the bot', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'pelkin-bot');
  await topPage(page).getByRole('textbox', { name: '问题' }).fill('这几天头痛怎么办');
  await tap(page, '发送');
  await tap(page, '智慧自诊');
  const text = topPage(page).getByRole('textbox', { name: '您哪里不舒服？' });
  await expect(text).toHaveValue('这几天头痛怎么办');
  // He was asked as a man, and asks for his wife.
  await expect(topPage(page).getByText('您是孕妇')).toHaveCount(0);
  // The question about a pregnancy appears only after this choice, although the account itself is
  // a man's.
  await tap(page, '女');
  await tap(page, '不是');
  await tap(page, '提交');

  await expect(topPage(page).locator('font')).toHaveText('头痛');
  await tap(page, '都没有');
  await tap(page, '早上或激动时头胀');
  await tap(page, '量过');
  await tap(page, '提交');
  await topPage(page).getByRole('textbox', { name: '收缩压' }).fill('152');
  await topPage(page).getByRole('textbox', { name: '舒张压' }).fill('94');
  await topPage(page).getByRole('group', { name: '睡眠' }).getByRole('button', { name: '欠佳' }).click();
  await tap(page, '提交');

  const diseases = topPage(page).locator('.disease');
  await expect(diseases).toHaveText([/88.0%高血压/, /48.0%失眠/, /40.0%紧张性头痛/]);
  await expect(topPage(page)).toContainText('请让医生确认');
  // The filter leaves one disease of three, and must still hold after the visit to the article
  // about it.
  await topPage(page).getByText('优先查看高危病情').click();
  await expect(diseases).toHaveCount(1);
  await tap(page, '了解高血压');
  await expect(topPage(page)).toContainText('收缩压达到140');
  await tap(page, '离开医学知识');
  await expect(diseases).toHaveCount(1);

  await topPage(page).getByRole('button', { name: '检查方案' }).click();
  await expect(topPage(page).locator('ion-list')).toContainText('肾功能');
  await tap(page, '了解肾功能');
  await expect(topPage(page)).toContainText('检查准备');
  await tap(page, '返回');
  await tap(page, '返回');
  await topPage(page).getByRole('button', { name: '治疗方案' }).click();
  await expect(topPage(page)).toContainText('氨氯地平');
  // The plan shows one disease at a time: after the switch the drug for the first one must be
  // gone.
  await topPage(page).getByRole('button', { name: '点此切换疾病' }).click();
  await page.locator('ion-popover').getByRole('button', { name: '失眠' }).click();
  await expect(topPage(page)).toContainText('安眠药须由医生开具');
  await expect(topPage(page)).not.toContainText('氨氯地平');
  await tap(page, '关闭');
  await expectOpened(page, 'pelkin-bot/pelkin-bot-home');
});

test('the way back in the self-diagnosis leads to other questions', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'question-answer');
  await tap(page, '开始测试');
  // A locator is looked up anew at each use, so this one also serves after the way back.
  const text = topPage(page).getByRole('textbox');
  await text.fill('胃痛');
  await tap(page, '提交');
  await expect(topPage(page)).toContainText('关于胃痛或反酸');
  await tap(page, '返回');
  // Replaces the first complaint. The questions must follow the new text, here with a call for
  // help and no treatment plan.
  await text.fill('突然胸口疼');
  await tap(page, '提交');
  await expect(topPage(page)).toContainText('请立即拨打120');
  await expect(topPage(page).getByRole('link', { name: '120' })).toHaveAttribute('href', 'tel:120');
  await expect(topPage(page).getByText('治疗方案')).toHaveCount(0);
  await tap(page, '关闭');
  await expectOpened(page, 'question-answer/question-answer-welcome');
});

test('the lab values lead to diseases, to what is missing, and to a hospital nearby', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'self-diagnosis');
  await tap(page, '智慧管理');
  await tap(page, '2型糖尿病');
  await expect(topPage(page)).toContainText('二甲双胍');
  await tap(page, '返回');
  const hospital = topPage(page).getByRole('button', { name: '江州市中心医院' });
  // The wait for the new window is set up before the click that opens it.
  const marked = page.waitForEvent('popup');
  await hospital.click();
  await expect((await marked).getByRole('heading')).toHaveText('江州市中心医院');
  await tap(page, '点此补充');
  await expectOpened(page, 'group/supply-index', { reportIds: '16' });
  await expect(topPage(page)).toContainText('尿蛋白');

  await closePage(page);
  await tap(page, '返回');
  // The map has to fail before the entry is tapped again. The message then appears, and the user
  // stays on the page from which he started.
  await setPhone(page, { mapFailure: 'position' });
  await tap(page, '智慧管理');
  await expect(page.getByText('很抱歉，当前地图功能无法使用')).toBeVisible();
  await expectOpened(page, 'self-diagnosis/self-diagnosis-home');
});

test('symptoms lead to drugs, and these to their leaflets', async ({ page, openAs }) => {
  const asked = watchRequests(page, 'b/medicationCorrespondDrug/findCorrespondDrugByMap');
  await openAs('doctor');
  await openPage(page, 'self-medication/first-main-category');
  for (const name of ['呼吸系统疾病', '普通感冒']) await topPage(page).getByText(name).click();
  const symptoms = topPage(page).locator('.symptom');
  // all() does not wait for elements, so the full number has to be there before the loops run.
  await expect(symptoms).toHaveCount(7);
  for (const symptom of await symptoms.all()) await symptom.click();
  for (const mild of await topPage(page).getByRole('button', { name: '轻度' }).all()) await mild.click();
  await tap(page, '选好了');
  const drugs = topPage(page).locator('ion-item');
  // Scrolling to the tenth drug brings the second page of results. Eleven drugs come in two
  // requests, and no third one may follow.
  await drugs.nth(9).scrollIntoViewIfNeeded();
  await expect(drugs).toHaveCount(11);
  expect(asked.map(({ pageNum }) => pageNum)).toEqual([1, 2]);
  await drugs.filter({ hasText: '布洛芬' }).click();
  await expect(topPage(page).getByText('OTC')).toHaveCount(2);
  await topPage(page).getByText('布洛芬混悬液').click();
  await expect(topPage(page)).toContainText('6个月以下婴儿禁用');
});

test('a disease chosen by its type leads over its symptoms to drugs', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'general-diagnosis');
  await topPage(page).getByRole('button', { name: '消化' }).click();
  await topPage(page).getByRole('button', { name: '急性胃肠炎' }).click();
  // Two quick clicks must leave the symptom chosen instead of undoing the choice.
  await topPage(page).getByRole('button', { name: '腹泻' }).dblclick();
  await expect(topPage(page).locator('.current')).toHaveText('腹泻');
  await tap(page, '开始诊断');
  await expect(topPage(page).locator('section.card')).toHaveText([/蒙脱石散/, /口服补液盐散/]);
});

test('nobody in danger is asked further, or left to treat themselves', () => {
  // Besides plain complaints, these phrases deny one sign and name another: '没有胸痛，就是喘得厉害' rules
  // out chest pain but not the breathlessness. A child, a pregnancy or a transplant must not lead
  // to their own departments here.
  const urgent = [
    ...['胸痛', '胸口有点闷', '咳嗽两天，胸口闷', '胸口不疼，就是堵得慌', '心口疼', '心绞痛又犯了', '左肩疼，出冷汗'],
    ...['喘不上气', '没有胸痛，就是喘得厉害', '突然说话不清', '右边胳膊没劲', '咳血', '大便发黑', '不想活了'],
    ...['孩子发烧，抽筋了', '孩子噎住了', '怀孕五个月，胸闷', '肾移植后呼吸费力', '误喝了农药', '叫他没反应'],
  ];
  for (const words of urgent) {
    const described = new Map([['described', words]]);
    expect(triage(described), words).toMatchObject({ result_list: [{ departmentName: '急诊科' }] });
    // One message with a number to call and an empty result_list, so there is nothing left to
    // answer.
    expect(nextQuestions(described), words).toMatchObject([
      { display_msg: expect.stringMatching(/120|12356/), result_list: [] },
    ]);
  }
  for (const { name, dangers, kinds } of complaints) {
    for (const danger of dangers) {
      // The danger is ticked together with 都没有. The danger has to win over the contradiction.
      const answers = new Map([
        ['described', name],
        ['danger', `${danger},都没有`],
      ]);
      expect(triage(answers), danger).toMatchObject({ result_list: [{ departmentName: '急诊科' }] });
      expect(nextQuestions(answers), danger).toMatchObject([{ result_list: [] }]);
    }
    // What is offered to choose from means what it says.
    expect(complaintIn(name)?.name).toBe(name);
    for (const { answer } of kinds) expect(referralFor(answer), answer).toBeUndefined();
  }
  // The other side of the rules: denied signs lead nowhere, '65岁' must not be read as the 5岁
  // within it, and a child who is only mentioned is not the one who is ill.
  for (const words of ['头痛两天，没有胸痛', '咳嗽，没有呼吸困难', '65岁，头晕', '带孩子累得腰疼']) {
    expect(referralFor(words), words).toBeUndefined();
  }
  // Whom a certain doctor has to judge also reads what cannot wait for that doctor.
  for (const [words, department] of [
    ['换过肾，发烧', '器官移植科'],
    ['怀了宝宝，肚子疼', '妇产科'],
    ['孩子发烧', '儿科'],
    ['女儿8岁，咳嗽', '儿科'],
    ['咳嗽三个月，瘦了', '内科'],
    ['吃着华法林，头痛', '内科'],
  ]) {
    // toEqual admits no further fields, so the referral holds a department and an advice, and the
    // advice has to contain the way to the emergency department.
    expect(referralFor(words), words).toEqual({ department, advice: expect.stringContaining('请立即到急诊科') });
  }
  // A transplant counts for whoever has it, not for the child or the wife.
  expect(triage(new Map([['described', '拉肚子']]), { conditions: ['肾移植状态'] }).result_list).toMatchObject([
    { departmentName: '器官移植科' },
  ]);
  // The stored condition is the same as above, but the words are about a child, so the department
  // changes from 器官移植科 to 儿科.
  expect(referralFor('孩子拉肚子', { conditions: ['肾移植状态'] })).toMatchObject({ department: '儿科' });
  // The profile says 男 in both rounds, and only the answer differs. With 男 the stored transplant
  // applies and gives layout '4'; with 女 the questions are about somebody else, and the layout is
  // '2'.
  for (const [sex, layout] of Object.entries({ 男: '4', 女: '2' })) {
    const answers = new Map([
      ['described', '拉肚子'],
      ['sex', sex],
    ]);
    expect(nextQuestions(answers, { sex: '男' }, { conditions: ['肾移植状态'] })[0].layout_type, sex).toBe(layout);
  }
});
