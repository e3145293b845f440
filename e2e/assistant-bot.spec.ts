/*
 * Checks a bot that answers health questions, from two sides. The first test drives the chat in a
 * browser and follows its cards to a drug and to a long list. The other two call the platform's
 * answer function directly, without a page, which lets them run through many questions quickly.
 */
import { answer } from '../local-platform/pelkin/answers';
import { names } from '../local-platform/pelkin/knowledge';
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
  // A question in words goes out without a type or page number. Those two ask for a page of one
  // list, as the next test does.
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
  // The list loads twenty entries at a time, and reaching the last one fetches the next twenty.
  await hospitals.last().scrollIntoViewIfNeeded();
  await expect(hospitals).toHaveCount(40);
  await closePage(page);

  await field.fill('一二三四五');
  await field.press('Enter');
  await expect(chat.getByText('还不知道怎么回答这个问题')).toBeInViewport();
  await expect(chat.locator('.mine')).toHaveText(['他克莫司有哪些副作用', '有哪些医院', '一二三四五']);
});

test('the bot knows everything by its name, and every card that shows a beginning leads to its list', () => {
  for (const { name, entry } of names) {
    const { map, list } = answer({ q: name })!;
    // Without a map the value is undefined and the check fails, so each name has to lead to an
    // entry of its own.
    expect([name, entry.name]).toContain(map && (map.show_msg ?? map.show_name));
    for (const { type, list: shown } of list!) {
      const page = answer({ q: name, type, pageNum: 1, pageSize: 20 });
      // A card shows the beginning of a list. If it shows three entries, the first three of the
      // full list's first page must be the same, in the same order.
      expect(page?.list?.[0].list?.slice(0, shown!.length), `${type} for ${name}`).toEqual(shown);
    }
  }
});

test('the bot tells what is urgent first, and takes no part of a word for the word', () => {
  // Several questions hold more than one known word. The one with 高血压 and 突然说话不清 must bring the
  // emergency call, not advice on blood pressure, and 盐酸二甲双胍 must bring the drug although it
  // begins with 盐, the word for salt.
  for (const [q, expected] of [
    ['胸痛', '请立即拨打120'],
    ['你好，我爸爸有高血压，突然说话不清', '请立即拨打120'],
    ['多吃了两片二甲双胍怎么办', '请现在就联系医生'],
    ['他克莫司多吃了一次', '请现在就联系医生'],
    ['麦考酚钠多服了两次', '请现在就联系医生'],
    ['肾移植术后呼吸困难', '联系您的移植中心'],
    ['高血压一天能吃多少盐', '食盐不超过5克'],
    ['盐酸二甲双胍', '二甲双胍片'],
    ['18岁的女孩贫血怎么办', '缺铁性贫血'],
  ]) {
    const { map, list } = answer({ q })!;
    // A direct answer counts first, otherwise the first entry of the first list. The question
    // serves as the message, so a failure tells which pair broke.
    expect(map ? map.show_msg : list![0].list![0].show_msg, q).toContain(expected);
  }
});
