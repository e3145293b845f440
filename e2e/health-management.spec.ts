/*
 * Takes a user through health management: answering an assessment, reading its report, starting
 * the plan it recommends, doing the tasks of a day and replacing the plan by another. Answers
 * given on the question page lead to a report, the report to a plan, and the plan to the tasks on
 * the home page, so the order of the steps matters. Requests are recorded from the moment
 * watchRequests is called, which is why it stands before the tap that sends them. The second test
 * begins with a plan already running and checks that it is replaced only after a confirmation.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, topPage, watchRequests } from './app';

const home = (page: Page) => shownPage(page, 'health-management-page');
const questions = (page: Page) => shownPage(page, 'health-evaluation-question-page');
const report = (page: Page) => shownPage(page, 'health-assessment-detail-page');
const planReport = (page: Page) => shownPage(page, 'health-plan-report-page');
const myPlans = (page: Page) => shownPage(page, 'health-my-plan-page');
const today = (page: Page) => shownPage(page, 'health-user-plan-page');
/**
 * Covered pages can have a back button of the same name, so the search is limited to the page on
 * top.
 */
const goBack = (page: Page) => topPage(page).getByRole('button', { name: '返回' }).click();
const send = (page: Page) => questions(page).getByRole('button', { name: '立即评测' }).click();

/**
 * Exact, so that an answer is not mistaken for a longer one that contains its words.
 */
const choose = (page: Page, name: string) => questions(page).getByRole('radio', { name, exact: true }).click();
/**
 * The number fields are told apart by the question around them, which is exposed as a named group.
 */
const fill = (page: Page, question: string, value: string) =>
  questions(page).getByRole('group', { name: question }).getByRole('spinbutton').fill(value);

/**
 * Expects an unanswered form, since the last click toggles the checkbox and a second call would
 * clear it again. The four choices and the checkbox are sent as the five answerIds, and the three
 * numbers as answerContent.
 */
async function answerBase(page: Page): Promise<void> {
  await choose(page, '女');
  await fill(page, '您的年龄', '50');
  await fill(page, '您的身高', '162');
  await fill(page, '您的体重', '66');
  await choose(page, '不吸');
  await choose(page, '5天以上');
  await choose(page, '6到8小时');
  await questions(page).getByRole('checkbox', { name: '口味偏咸' }).click();
}

test('from the first question to the third day of a plan, which is given up for another one', async ({
  page,
  openAs,
}) => {
  test.setTimeout(90_000);
  await openAs('doctor');
  await openPage(page, 'health-management');
  await home(page).getByRole('button', { name: '添加计划' }).click();
  await page.getByRole('button', { name: '点此进入健康评测' }).click();

  // The first question without an answer comes to lie under the finger, and a second tap gives none.
  // It comes at once, so that the journey need not catch the right moment.
  await page.evaluate(() => {
    // The original is kept because the replacement calls it. The replacement ignores the arguments
    // of the app, so a smooth scroll becomes an immediate one and the question ends up in the
    // middle of the screen. It holds until the document is loaded anew.
    const { scrollIntoView } = Element.prototype;
    Element.prototype.scrollIntoView = function () {
      scrollIntoView.call(this, { block: 'center' });
    };
  });
  await questions(page).getByRole('button', { name: '立即评测' }).dblclick({ delay: 100 });
  await expect(page.getByText('请完整填写')).toBeVisible();
  // No radio may be checked: the second tap fell on the question that had just moved under the
  // pointer.
  await expect(questions(page).getByRole('radio', { checked: true })).toHaveCount(0);
  await answerBase(page);
  // Replaces the 162 entered before. With 16 every question is answered, so it is the value itself
  // that is refused.
  await fill(page, '您的身高', '16');
  await send(page);
  await expect(page.getByText('请检查身高')).toBeVisible();
  // Neither a refusal nor a way back takes anything away.
  await goBack(page);
  await home(page).getByRole('button', { name: '开始评测' }).click();
  // The page was left and opened again, and the answers have to be there without being entered
  // anew.
  await expect(questions(page).getByRole('radio', { name: '女' })).toBeChecked();
  await expect(questions(page).getByRole('checkbox', { name: '口味偏咸' })).toBeChecked();
  await fill(page, '您的身高', '162');
  // Recording starts after the refused attempt. The comparison also checks the length of the list,
  // so the accepted answers must be sent exactly once.
  const saved = watchRequests(page, 'o/hmUserAssessment/saveBaseAssessment');
  await send(page);
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(saved).toMatchObject([
    {
      answerIds: '102,501,704,802,901',
      answerContent:
        '[{"questionId":2,"answerContent":50},{"questionId":3,"answerContent":162},{"questionId":4,"answerContent":66}]',
    },
  ]);

  await home(page).getByRole('button', { name: '查看测试报告' }).click();
  // The body mass index from the answers: 66 / (1.62 × 1.62) = 25.149, shown as 25.1.
  await expect(report(page).getByRole('definition').last()).toHaveText('25.1 过重');
  await report(page).getByRole('button', { name: '轻松减重' }).click();
  await planReport(page).getByRole('button', { name: '开始计划' }).click();
  // Starting the plan leads back to the report it was opened from, so one more step back is needed
  // to reach the home page.
  await expect(report(page)).toBeVisible();
  await goBack(page);

  const tasks = home(page).locator('ion-item');
  await expect(tasks).toHaveCount(3);
  await tasks.filter({ hasText: '睡眠质量评价' }).click();
  // Each task is a slide with its own button, and only the active slide is meant. After a task is
  // done the next slide becomes active, so the same call completes the tasks one after the other.
  const complete = () => today(page).locator('.swiper-slide-active').getByRole('button', { name: '完成任务' }).click();
  // Tapped without a rating first, which has to be refused with a hint.
  await complete();
  await expect(page.getByText('您还没有选择睡眠质量哦')).toBeVisible();
  const rated = watchRequests(page, 'o/hmUserPlan/updateSleepComplete');
  await today(page).getByRole('button', { name: '良好' }).click();
  await complete();
  await expect(page.getByText('+5分')).toBeVisible();
  expect(rated).toMatchObject([{ state: 'GOOD' }]);
  // Found by its text and not by being active, so it means the same slide whether or not the
  // swiper has finished moving.
  const meals = today(page).locator('.swiper-slide', { hasText: '配餐推荐' });
  // Remembered before the meals are exchanged, to be able to tell that the exchange has really
  // changed something.
  const breakfast = await meals.getByText('简介').first().innerText();
  await today(page).locator('.swiper-slide-active').getByRole('button', { name: '换一换' }).click();
  await expect(meals.getByText('简介').first()).not.toHaveText(breakfast);
  await complete();
  await expect(today(page).locator('.swiper-slide-active')).toContainText('运动详解');
  await complete();
  await expect(page.getByText('今日任务全部完成')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();
  await expect(home(page).getByText('今日任务已全部完成')).toBeVisible();

  // Moves the platform on by two days. Day 1 becomes day 3 of 21, and the three tasks done on the
  // first day count against 21 × 3 = 63.
  await page.request.get('/?days=2');
  await home(page).getByRole('button', { name: '切换' }).click();
  await myPlans(page).getByRole('button', { name: '轻松减重' }).first().click();
  await expect(planReport(page)).toContainText('（3/21天）');
  await expect(planReport(page)).toContainText('3/63 任务完成度');
  await planReport(page).getByRole('button', { name: '取消计划' }).click();
  await expect(myPlans(page).getByRole('heading', { name: '往期计划' })).toBeVisible();
  // The cancelled plan was the only running one, so the heading for running plans disappears, and
  // the plan is listed under the past ones.
  await expect(myPlans(page).getByRole('heading', { name: '进行中' })).toHaveCount(0);
  await myPlans(page).getByRole('button', { name: '清淡少盐' }).click();
  await planReport(page).getByRole('button', { name: '开始计划' }).click();
  await expect(myPlans(page).getByRole('heading', { name: '进行中' })).toBeVisible();
  await goBack(page);
  // The new plan begins at its own first day and takes over nothing from the old one: day 1 of 14,
  // with three tasks still open.
  await expect(home(page)).toContainText('（1/14天）');
  await expect(home(page).getByRole('img', { name: '未完成' })).toHaveCount(3);
});

test('a report leads to more questions, and their result to a plan that takes the place of the running one', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'my-info');
  await topPage(page).getByRole('button', { name: '评测报告' }).click();
  await shownPage(page, 'health-assessment-list-page').getByRole('button', { name: '基础健康评测' }).click();
  await report(page).getByRole('button', { name: '饮食习惯评测' }).click();
  // The answers are tapped one after another, each waiting for the one before.
  for (const answer of ['3到6天', '很少', '几乎每天']) await choose(page, answer);
  await fill(page, '每天大约喝几杯水？', '4');
  await send(page);
  await expect(report(page)).toContainText('您的饮食习惯需要调整');
  await report(page).getByRole('button', { name: '清淡少盐' }).click();

  // Recorded from before the first tap, so that the cancelled question can be shown to have sent
  // nothing.
  const started = watchRequests(page, 'o/hmUserPlan/selectPlan');
  await planReport(page).getByRole('button', { name: '开始计划' }).click();
  // A locator is looked up anew at each use, so this one serves for both times the question
  // appears.
  const question = page.getByRole('alertdialog', { name: '是否开启当前计划' });
  await expect(question).toContainText('三餐有度，平稳血糖正在进行中，开始后将会被清淡少盐替换。');
  await question.getByRole('button', { name: '取消' }).click();
  expect(started).toHaveLength(0);

  await planReport(page).getByRole('button', { name: '查看计划' }).click();
  const days = shownPage(page, 'health-user-all-plan-page');
  const firstDay = await days.locator('ion-label').allInnerTexts();
  // The selected day is the pressed button. Asking for one that is not pressed picks another day
  // without knowing its name.
  await days.getByRole('button', { pressed: false }).first().click();
  // Compares the whole list of labels and waits until it differs from that of the first day.
  await expect(days.locator('ion-label')).not.toHaveText(firstDay);
  await goBack(page);
  await planReport(page).getByRole('button', { name: '开始计划' }).click();
  // Confirmed this time, after the way back from the daily overview has led to the same plan.
  await question.getByRole('button', { name: '确定' }).click();
  await report(page).getByRole('button', { name: '计划管理' }).click();
  // The running plan heads the list, and it must be the new one and not the one it replaced.
  await expect(myPlans(page).locator('health-evaluation-list-component').first()).toContainText('进行中清淡少盐');
});
