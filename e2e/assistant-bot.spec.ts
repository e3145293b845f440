import { closePage, expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

test('a question in plain words leads to an answer, further pages and back into the conversation', async ({
  page,
  openAs,
}) => {
  const questions = watchRequests(page, 'n/pelkin/getAnswer');
  await openAs('patient');
  await openPage(page, 'pelkin-bot');
  const chat = shownPage(page, 'pelkin-bot-home-page');
  const field = chat.getByRole('textbox', { name: '问题' });

  await field.fill('他克莫司有哪些副作用');
  await field.press('Enter');
  await expect(chat.locator('matched-card')).toContainText('不良反应: 可能出现震颤');
  await expect(field).toHaveValue('');
  const { q, ...rest } = questions[0];
  expect(q).toBe('他克莫司有哪些副作用');
  expect(Object.keys(rest)).not.toContain('type');
  expect(Object.keys(rest)).not.toContain('pageNum');

  await chat.locator('matched-card').click();
  await expectOpened(page, 'pelkin-bot/drug-info/711');
  await closePage(page);

  // Forty hospitals: the chat shows the first, the list all of them.
  await field.fill('有哪些医院');
  await chat.getByRole('button', { name: '发送' }).click();
  const more = chat.getByRole('button', { name: '查看更多' });
  // The first answer has one, too.
  await expect(more).toHaveCount(2);
  await more.last().click();
  const hospitals = shownPage(page, 'pelkin-list-page').locator('ion-item');
  await expect(hospitals).toHaveCount(20);
  await hospitals.last().scrollIntoViewIfNeeded();
  await expect(hospitals).toHaveCount(40);
  await closePage(page);

  await field.fill('一二三四五');
  await field.press('Enter');
  await expect(chat.getByText('还不知道怎么回答这个问题')).toBeInViewport();
  await expect(chat.locator('.mine')).toHaveText(['他克莫司有哪些副作用', '有哪些医院', '一二三四五']);
});
