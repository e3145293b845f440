/*
 * Takes posts through their life in the circles: written, read, liked, answered and deleted, with
 * a patient and a doctor side by side where one has to see what the other did. `write` and
 * `answer` do the typing and tap the publish button twice, so the tests that use them also show
 * that one entry results. Requests to `/?refused=`, `/?lost=` and the like make a later call of
 * the named path go wrong, and must therefore come just before the step they are meant for.
 */
import type { Locator, Page } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

const home = (page: Page) => shownPage(page, 'social-home-page');
const post = (page: Page) => shownPage(page, 'social-post-info-page');
const circle = (page: Page) => shownPage(page, 'social-info-page');
const cards = (on: Locator) => on.locator('group-item-component article');
const card = (on: Locator, title: string) => cards(on).filter({ hasText: title });
/**
 * The button is found by its label, while its text is the number of likes. That is why
 * `toHaveText('1')` checks the count.
 */
const like = (on: Locator) => on.getByRole('button', { name: '赞' });
const back = (on: Locator) => on.getByRole('button', { name: '返回', exact: true }).click();

const title = '血钾<3.5能吃香蕉吗？';
/**
 * The tags belong to the text and must appear as typed. If a page took them for HTML, the image
 * would fail to load and its handler would set the title to "ran", which the first test checks.
 */
const content = '医生说<3.5要补钾。\n\n<b>香蕉</b>  橙子\n<img src="x" onerror="document.title = \'ran\'">哪个好？';

async function write(page: Page, into: string) {
  const editor = shownPage(page, 'social-write-post-page');
  await editor.getByRole('textbox', { name: '标题' }).fill(title);
  await editor.getByRole('textbox', { name: '内容' }).fill(content);
  await editor.getByRole('button', { name: into }).click();
  await editor.getByRole('button', { name: '发布', exact: true }).last().dblclick();
}

/**
 * The checks accept only one match, so an answer that the double click posted twice would fail
 * here.
 */
async function answer(on: Locator, text: string) {
  await on.getByRole('textbox', { name: '回复' }).fill(text);
  await on.getByRole('button', { name: '发布', exact: true }).dblclick();
  // The field has the same text until the answer is there.
  await expect(on.getByText(text).and(on.locator(':not(textarea)'))).toBeVisible();
  await expect(on.getByRole('textbox', { name: '回复' })).toHaveValue('');
}

test('a post, its likes and its answers go back and forth between a patient and a doctor', async ({
  page: patient,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  await openPage(patient, 'social');
  const sent = watchRequests(patient, 't/socialTopic/createSocialTopic');
  await home(patient).getByRole('button', { name: '发帖', exact: true }).click();
  await write(patient, '肾友厨房');
  await expect(patient.getByText('发布成功')).toBeVisible();
  await expect(cards(home(patient)).first()).toContainText(title);
  // One entry despite the double click, with title and content just as they were typed, angle
  // brackets and line breaks included.
  expect(sent).toMatchObject([{ title, content, circleIds: ['61'], topicType: 0, imgUrl: '' }]);

  const doctor = await openBeside('doctor');
  await openPage(doctor, 'social');
  await expect(card(home(doctor), title)).toContainText('医生说<3.5要补钾。');
  await card(home(doctor), title).getByText(title).click();
  await expect(post(doctor)).toContainText(content, { useInnerText: true });
  expect(await doctor.title()).not.toBe('ran');
  await like(post(doctor)).click();
  await expect(like(post(doctor))).toHaveText('1');
  await answer(post(doctor), '橙子更好。\n饭后吃。');
  await post(doctor).getByRole('button', { name: '周建国' }).click();
  const profile = shownPage(doctor, 'social-friend-info-page');
  await profile.getByRole('button', { name: '关注', exact: true }).click();
  await expect(profile.getByRole('button', { name: '已关注' })).toBeVisible();
  await back(profile);
  await back(post(doctor));
  // The like was given on the post's own page. The card on the home page beneath has to know of it
  // after two steps back.
  await expect(like(card(home(doctor), title))).toHaveAttribute('aria-pressed', 'true');

  await home(patient).getByRole('button', { name: '我的', exact: true }).click();
  // The doctor's follow from above is among the three.
  await shownPage(patient, 'social-me-page').getByRole('button', { name: '3 粉丝' }).click();
  await expect(shownPage(patient, 'social-follow-me-page')).toContainText('林若溪');
  await closePage(patient);
  await closePage(patient);

  await card(home(patient), title).getByText(title).click();
  await expect(like(post(patient))).toHaveText('1');
  await post(patient).getByText('橙子更好。').click();
  const replies = shownPage(patient, 'social-reply-group-page');
  await answer(replies, '谢谢林医生');
  await back(replies);
  await expect(post(patient)).toContainText('周建国 回复 林若溪 : 谢谢林医生');
  // It is the patient's own post, which offers 删除 but not 收藏.
  await expect(post(patient).getByRole('button', { name: '收藏' })).toHaveCount(0);

  // The doctor opens the post before it is deleted, so the tap on the like below meets a post that
  // no longer exists.
  await card(home(doctor), title).getByText(title).click();
  await expect(post(doctor)).toContainText('谢谢林医生');
  await post(patient).getByRole('button', { name: '删除' }).click();
  await patient.locator('ion-alert').getByRole('button', { name: '删除' }).click();
  await expect(home(patient)).toBeVisible();
  await expect(card(home(patient), title)).toHaveCount(0);
  await like(post(doctor)).click();
  await expect(doctor.getByText('该帖子已删除')).toBeVisible();
  // The doctor had liked the post, so the tap would have taken the like away. As the platform
  // refuses, the button must return to pressed.
  await expect(like(post(doctor))).toHaveAttribute('aria-pressed', 'true');
});

test('what is being read stays in its place while others write, and a like that is refused is taken back', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  await openPage(page, 'social');
  const read = card(home(page), '低钠盐，肾不好的人能用吗');
  // The card lies further down than the first load reaches. Each round scrolls to the last card to
  // bring in more, and the short timeout keeps the rounds quick.
  await expect(async () => {
    await cards(home(page)).last().scrollIntoViewIfNeeded();
    await expect(read).toBeVisible({ timeout: 300 });
  }).toPass();
  await read.scrollIntoViewIfNeeded();
  // Measured from the top of the window, so the value changes if anything pushes the card down or
  // the list jumps.
  const place = async () => (await read.boundingBox())!.y;
  const before = await place();

  const doctor = await openBeside('doctor');
  await openPage(doctor, 'social/social-write-post');
  await write(doctor, '肾友厨房');
  await expect(doctor.getByText('发布成功')).toBeVisible();

  await read.getByText('低钠盐').click();
  await expect(post(page)).toContainText('容易高血钾');
  await back(post(page));
  await expect(card(home(page), title)).toHaveCount(1);
  // The new post has been added above by now, and still the card may not have moved by a whole
  // pixel.
  await expect.poll(async () => Math.abs((await place()) - before)).toBeLessThan(1);
  const titles = await cards(home(page)).locator('h3').allInnerTexts();
  // A set drops repeated titles, so equal lengths mean that no card came twice when the new ones
  // were added.
  expect(titles).toHaveLength(new Set(titles).size);

  await home(page).getByRole('button', { name: '首页', exact: true }).click();
  await expect(card(home(page), title)).toBeInViewport();
  await card(home(page), '低钠盐，肾不好的人能用吗').scrollIntoViewIfNeeded();

  await page.request.get('/?refused=t/socialTopic/goodTopic');
  const likes = await like(read).innerText();
  await like(read).click();
  await expect(like(read)).toHaveAttribute('aria-pressed', 'false');
  await expect(like(read)).toHaveText(likes);
  // The refusal held for one tap only. This one goes through and raises the count by one from
  // where it was.
  await like(read).click();
  await expect(like(read)).toHaveText(`${Number(likes) + 1}`);
});

test('twenty pages deep in the circles, each page still shows its own, all the way back', async ({ page, openAs }) => {
  test.setTimeout(120_000);
  await openAs('patient');
  await openPage(page, 'social');
  const way: [Locator, string][] = [];
  await card(home(page), '餐盘法').getByText('餐盘法').click();
  // Seven pairs make 14 turns, each recording a post and a circle, so 28 pages are checked on the
  // way back.
  for (const name of Array(7).fill(['肾友厨房', '控糖打卡']).flat()) {
    way.push([post(page).getByRole('heading', { level: 2 }), '一张图学会“餐盘法”']);
    await expect(way.at(-1)![0]).toHaveText('一张图学会“餐盘法”');
    await post(page).getByRole('button', { name }).click();
    way.push([circle(page).getByRole('heading', { level: 2 }), name]);
    await expect(way.at(-1)![0]).toHaveText(name);
    await card(circle(page), '餐盘法').getByText('餐盘法').click();
  }
  await expect(post(page)).toBeVisible();
  for (const [heading, text] of way.reverse()) {
    // The last turn ended on a post that is not in `way`, so each round closes a page first and
    // then looks at the one beneath.
    await closePage(page);
    await expect(heading).toHaveText(text);
  }
  await closePage(page);
  await expectOpened(page, 'social/social-home');
});

test('a post that is being written outlives a look around, and goes only by a decision', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'social');
  const tab = (on: Locator, name: string) => on.getByRole('button', { name, exact: true }).click();
  const editor = shownPage(page, 'social-write-post-page');
  const text = '写了一半的帖子，还想再看看别人怎么说，然后再接着写';
  await tab(home(page), '发帖');
  await editor.getByRole('textbox', { name: '内容' }).fill(text);
  // Leaving by the tab bar asks nothing and keeps the draft. Only the back button, further down,
  // asks whether to go on or give up.
  await tab(editor, '首页');
  await tab(home(page), '我的');
  await tab(shownPage(page, 'social-me-page'), '发帖');
  await expect(editor.getByRole('textbox', { name: '内容' })).toHaveValue(text);

  await back(editor);
  await page.locator('ion-alert').getByRole('button', { name: '继续填写' }).click();
  await expect(editor).toBeVisible();
  await back(editor);
  await page.locator('ion-alert').getByRole('button', { name: '放弃' }).click();
  await expect(home(page)).toBeVisible();
});

test('who has answered sees the answer: without a word from the server, too, and below many others', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  await openPage(page, 'social/social-post-info', { item: { id: 7032 } });
  await page.request.get('/?lost=t/socialTopicReply/reply');
  await post(page).getByRole('textbox', { name: '回复' }).fill('没有回音的回复');
  await post(page).getByRole('button', { name: '发布', exact: true }).click();
  // No answer comes for this reply, yet its author must find it on the page and in view.
  const unconfirmed = post(page).locator('ion-item', { hasText: '没有回音的回复' });
  await expect(unconfirmed).toBeInViewport();

  const { data } = await platform('PUT', 't/socialTopic/findTopicReplyDetail', {
    topicId: 7032,
    pageSize: 9,
    pageNum: 1,
  });
  // The first reply of the first group serves as the one that the 35 others are attached to.
  const [{ topicReplyDetail }] = (data as { topicReply: { topicReplyDetail: { id: number }[] }[] }).topicReply;
  for (let count = 0; count < 35; count++) {
    const reply = { content: `第${count}条`, replyId: topicReplyDetail[0].id, socialTopicId: 7032 };
    await platform('PUT', 't/socialTopicReply/reply', reply);
  }
  await openPage(page, 'social/social-reply-info', { item: topicReplyDetail[0], socialTopicId: 7032 });
  const replies = shownPage(page, 'social-reply-group-page');
  await answer(replies, '最后一条');
  // With 35 replies above it, the new one is in view only if the page has scrolled down to it.
  await expect(replies.getByText('最后一条')).toBeInViewport();
});
