/*
 * Takes a patient from the search for a doctor to that doctor's page, and from there to following,
 * asking, reading and rating. Much of it is about the stack of pages: doctor pages lie on top of
 * each other, and the tests go back step by step to see that each still shows its own doctor. The
 * rating test uses a second session for the doctor, because an inquiry can be rated only after it
 * has been answered.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';
import { answer, conversation } from './conversation';

const search = (page: Page) => shownPage(page, 'text-image-inquiry-home-page');
const doctorHome = (page: Page) => shownPage(page, 'doctor-home-page');
/**
 * Found by the text it shows, which changes with the choice: once a department is chosen, the
 * button goes by that department's name.
 */
const filter = (page: Page, name: string) => search(page).locator('.filters button', { hasText: name });
const back = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

test('a patient finds a doctor by place, department, title and name, and follows the doctor', async ({
  page,
  openAs,
}) => {
  const searches = watchRequests(page, 'g/consultation/search');
  await openAs('patient');
  await page.getByRole('button', { name: '在线问诊' }).click();
  const names = search(page).locator('ion-item h3');
  await expect(names.first()).toHaveText('林若溪');

  const choose = async (title: string, ...steps: string[]) => {
    await filter(page, title).click();
    for (const step of steps) await page.locator('ion-modal').getByText(step, { exact: true }).click();
    // The modal must be gone before the next step, as it would cover the buttons beneath it.
    await expect(page.locator('ion-modal')).toHaveCount(0);
  };
  await choose('地区', '江东省', '江州市');
  await choose('科室', '外科', '器官移植科');
  await choose('职称', '主任医师');
  await expect(names).toHaveText(['孙立群']);
  // Clears the department alone; place and title stay chosen for the search by name.
  await choose('器官移植科', '清空并完成');
  await search(page).getByRole('searchbox').fill('林若');
  await expect(names).toHaveText(['林若溪']);
  await expect(search(page).getByRole('button', { name: '肾内科' })).toHaveCount(0);
  // The latest request shows the filters together: the title is still sent, the cleared department
  // is left out entirely, and the new search starts at the first page.
  expect(searches.at(-1)).toMatchObject({ keyword: '林若', positionId: 1, pageNum: 1 });
  expect(searches.at(-1)).not.toHaveProperty('departmentId');

  await search(page).getByRole('button', { name: '图文问诊' }).click();
  const follow = doctorHome(page).getByRole('button', { name: '关注', exact: true });
  // The refusal sits in the body of an answer that succeeds as far as HTTP goes, so the page has
  // to read the code inside. It is given once; the second tap reaches the server.
  const refusal = { json: { httpCode: 200, code: 500, msg: '关注人数已达上限' } };
  await page.route('**/consultationFollowDoctor/followDoctor', (route) => route.fulfill(refusal), { times: 1 });
  await follow.click();
  await expect(page.getByText('关注人数已达上限')).toBeVisible();
  await follow.click();
  await expect(doctorHome(page).getByRole('button', { name: '取消关注' })).toBeVisible();

  await doctorHome(page).getByRole('button', { name: '我的医生' }).click();
  const followed = shownPage(page, 'doctor-list-page');
  await expect(followed.locator('h3')).toHaveText(['林若溪', '陈思远']);
  // The same address lies below: the question must go to the doctor on the screen.
  await followed.getByText('陈思远').click();
  await expect(doctorHome(page)).toContainText('陈思远');
  await doctorHome(page).getByRole('button', { name: '立即问诊' }).click();
  await expectOpened(page, 'text-image-inquiry/text-image-inquiry-create', { circleId: 521 });
  // Three steps back: from the question form to the second doctor, to the list, and to the first
  // doctor, whose page must have kept its own content.
  for (let step = 0; step < 3; step++) await back(page);
  await expect(doctorHome(page)).toContainText('林若溪');
});

test('what others asked and said about a doctor is there to read, page by page', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'text-image-inquiry/doctor-home', { userId: 2003 });
  await expect(doctorHome(page).locator('comment-item-component')).toHaveCount(2);
  await doctorHome(page).getByRole('button', { name: '患者评价 查看更多' }).click();
  const comments = shownPage(page, 'comment-list-page').locator('comment-item-component');
  // Bringing the tenth entry into view makes the list load more, up to twelve.
  await comments.nth(9).scrollIntoViewIfNeeded();
  await expect(comments).toHaveCount(12);
  await back(page);
  await doctorHome(page).getByRole('button', { name: '图文问诊 查看更多' }).click();
  const inquiries = shownPage(page, 'text-image-inquiry-list-page').locator('inquiry-item-component');
  await inquiries.nth(9).scrollIntoViewIfNeeded();
  await expect(inquiries).toHaveCount(12);
  await inquiries.first().click();
  await expect(conversation(page)).toContainText('匿名患者');
});

test('an answered inquiry is rated, and the rating shows on the doctor’s page', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  await openAs('patient');
  const doctor = await openBeside('cardiologist');
  // Three parts joined by a separator: the list of inquiries shows the first, and the conversation
  // shows the last.
  const questionContent = '心慌*#*两周*#*要做检查吗';
  const order = { expertCircleId: 521, money: 0, questionContent, orderFrom: 'app' };
  await platform('PUT', 'h/orderMain/createQuestionOrderMain', order);
  // Opens the conversation on the doctor's side, where the answer is written later.
  await doctor.getByRole('button', { name: /周建国在.*向您提问/ }).click();

  await openPage(page, 'text-image-inquiry/doctor-home', { userId: 2002 });
  const own = shownPage(page, 'consultation-list-page');
  await doctorHome(page).getByRole('button', { name: '问诊记录' }).click();
  // The list opens with the answered inquiries, of which there are none yet; the new one is found
  // among the unanswered.
  await expect(own).toContainText('无数据');
  await own.getByRole('button', { name: '查看未回答' }).click();
  await expect(own.locator('ion-item')).toContainText(['心慌']);
  await own.locator('ion-item').click();
  await expect(conversation(page)).toContainText('要做检查吗');
  await conversation(page).getByRole('button', { name: '提问' }).click();
  await expectOpened(page, 'text-image-inquiry/text-image-inquiry-create', { circleId: 521 });
  for (let step = 0; step < 3; step++) await back(page);

  const rate = doctorHome(page).getByRole('button', { name: '立即评价' });
  await expect(doctorHome(page).getByRole('button', { name: '立即问诊' })).toBeVisible();
  // Checked after another button has appeared; on a page still loading, the absence would prove
  // nothing.
  await expect(rate).toHaveCount(0);

  await answer(doctor, '先做动态心电图。');

  await doctorHome(page).getByRole('button', { name: '问诊记录' }).click();
  // The inquiry has moved to the list shown first, and back on the doctor's page the button for
  // rating is there.
  await expect(own.locator('ion-item')).toContainText(['心慌']);
  await back(page);
  await rate.click();
  const form = shownPage(page, 'comment-create-page');
  const submit = async (told: string) => {
    await form.getByRole('button', { name: '提交' }).click();
    // An earlier message may still be on the screen, hence the last match.
    await expect(page.getByText(told).last()).toBeVisible();
  };
  // Blanks don't count as a comment. The missing stars are reported first; with stars given, the
  // same blanks are refused once as too short and once as no comment at all.
  await form.getByRole('textbox').fill('         ');
  await submit('请对本次问诊打分');
  await form.getByRole('button', { name: '4星' }).click();
  await submit('点评字数必须大于10个呦~');
  await submit('请对本次问诊点评');
  // Eleven characters without the blanks around them, just over the limit of ten.
  await form.getByRole('textbox').fill(' 当天就回答，讲得很清楚 ');
  await submit('评价成功');

  await expect(doctorHome(page).locator('comment-item-component').first()).toContainText('当天就回答，讲得很清楚');
  await expect(doctorHome(page).getByRole('img', { name: '4星' })).toBeVisible();
  // The inquiry has its rating, so the button to rate is gone again.
  await expect(rate).toHaveCount(0);
});
