/*
 * Plays the social pages end to end, often on two phones at once: `page` belongs to one person,
 * and `openBeside` starts a second app next to it, so that what one does can be seen on the other.
 * The locators at the top are functions of a page or container, which lets doctor and patient
 * share them. `watchRequests` is called ahead of the steps it records, as its list fills while the
 * test runs. `platform` changes data without going through the pages. User and circle numbers come
 * from the sample data, and the expected counts depend on them.
 */
import type { Locator, Page } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

const person = (page: Page) => shownPage(page, 'social-friend-info-page');
const letters = (page: Page) => shownPage(page, 'social-chat-info-page');
const members = (page: Page) => shownPage(page, 'social-member-list-page');
/**
 * `hasText` matches part of the row's whole text, so a name that also occurs in another row would
 * find both, and a click would fail.
 */
const rowOf = (on: Locator, name: string) => on.locator('ion-item', { hasText: name });

const tab = (on: Locator, name: string) => on.locator('ion-segment-button', { hasText: name });
/**
 * Without `exact`, 关注 would also match 取消关注, as names are compared by substring.
 */
const buttonOf = (on: Locator, name: string, button: string) =>
  rowOf(on, name).getByRole('button', { name: button, exact: true });

/** From then on, what happens on the platform reaches the phone. */
const isReached = (page: Page) => page.waitForFunction(() => window.phoneStandIn?.push.alias);

test('a doctor and a patient follow one another, and read letters while they are written', async ({
  page: doctor,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  await openPage(doctor, 'social/social-follow-me');
  const fans = shownPage(doctor, 'social-follow-me-page');
  await tab(fans, '患者').click();
  // Two quick taps have to end as one follow: the button must read 取消关注 afterwards and not have
  // been switched back.
  await buttonOf(fans, '周建国', '关注').dblclick();
  await expect(doctor.getByText('关注成功')).toBeVisible();
  await expect(buttonOf(fans, '周建国', '取消关注')).toBeVisible();
  await buttonOf(fans, '周建国', '私信').click();

  const patient = await openBeside('patient');
  await openPage(patient, 'social/social-follow-me');
  await buttonOf(shownPage(patient, 'social-follow-me-page'), '林若溪', '私信').click();
  // Both phones wait before the first letter, since one that is sent earlier might not show up on
  // the open page of the other.
  await Promise.all([doctor, patient].map(isReached));

  const field = (page: Page) => letters(page).getByRole('textbox', { name: '私信' });
  const sent = watchRequests(patient, 't/personalLetter/create');
  // `fill` sets the value without pressing keys, so the line break inside the text does not send
  // the letter. Only the Enter that follows does.
  await field(doctor).fill('  周叔，复查单收到了。\n下周来一趟？ ');
  await field(doctor).press('Enter');
  await expect(letters(patient).locator('.message:not(.mine)').last()).toHaveText(
    '周叔，复查单收到了。\n下周来一趟？',
    {
      useInnerText: true,
    },
  );
  await expect(field(doctor)).toHaveValue('');

  await field(patient).fill('好的');
  // Enter during composition confirms a word of the input method, which is how Chinese is typed.
  // It must not send the letter, so no request has been made after it.
  await field(patient).dispatchEvent('keydown', { key: 'Enter', isComposing: true });
  expect(sent).toEqual([]);
  // While the first letter is on its way, the next one is begun.
  await patient.request.get('/?late=t/personalLetter/create');
  await field(patient).press('Enter');
  // The first letter has no answer yet, so this second Enter must not send it again. The list
  // below would then have 好的 twice.
  await field(patient).press('Enter');
  // Typed key by key, so that the answer to the first letter may come in the middle. It must not
  // empty the field and take the new words with it.
  await field(patient).pressSequentially('周三行吗');
  await expect(field(patient)).toHaveValue('周三行吗');
  await field(patient).press('Enter');
  await expect(field(patient)).toHaveValue('');
  expect(sent).toEqual([
    expect.objectContaining({ receiver: 2001, content: '好的' }),
    expect.objectContaining({ content: '周三行吗' }),
  ]);
  // A list of texts is compared with the messages one by one and in number: two letters from
  // before and three of this test, in the same order on both phones. A letter shown twice would
  // fail here.
  for (const page of [doctor, patient]) {
    await expect(letters(page).locator('.message')).toContainText([
      '老周，上次说的饮食记录可以发到圈里',
      '好的林医生，晚上就写。',
      '周叔，复查单收到了。',
      '好的',
      '周三行吗',
    ]);
  }

  // What comes while nobody looks waits to be read.
  await closePage(doctor);
  await openPage(doctor, 'social/social-message');
  const messages = shownPage(doctor, 'social-message-page');
  await tab(messages, '聊天').click();
  await expect(rowOf(messages, '周建国')).toContainText('周三行吗');
  await field(patient).fill('上午');
  await field(patient).press('Enter');
  await expect(rowOf(messages, '周建国')).toContainText('上午');
  // Only 上午 counts as unread. The patient's two earlier letters came while the doctor had the
  // conversation open.
  await expect(rowOf(messages, '周建国').locator('ion-badge')).toHaveText('1');
  await rowOf(messages, '周建国').click();
  await expect(letters(doctor).locator('.message').last()).toHaveText('上午');
  await closePage(doctor);
  await expect(rowOf(messages, '周建国').locator('ion-badge')).toHaveCount(0);
});

test('a doctor applies for a circle, leads it, and takes a member out', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  const sent = watchRequests(page, 't/socialCircle/editCircle');
  await openAs('doctor');
  await openPage(page, 'social/social-me');
  await shownPage(page, 'social-me-page').getByText('创建交流圈').click();
  const form = shownPage(page, 'social-create-circle-page');
  await form.getByRole('button', { name: '创建', exact: true }).click();
  await expect(page.getByText('请输入交流圈的名字')).toBeVisible();
  await form.getByRole('textbox').fill('晨练打卡');
  // The second tap on 心理 takes the choice back. That leaves 运动 and 自建, hence the two numbers in
  // `tagIds` below.
  for (const name of ['运动', '自建', '心理', '心理']) await form.getByRole('button', { name }).click({ force: true });
  await form.getByRole('button', { name: '创建', exact: true }).dblclick();
  const ending = shownPage(page, 'social-create-circle-success-page');
  await expect(ending).toContainText('提交成功');
  // One request in all: neither the attempt without a name nor the second tap of the double click
  // may add another.
  expect(sent).toEqual([
    expect.objectContaining({ app: true, socialCircle: { name: '晨练打卡', imgUrl: '' }, tagIds: [1, 7] }),
  ]);
  // The way back from the success page leads to the person's own page and not to the form, which
  // could be sent again from there.
  await ending.getByLabel('返回').click();
  await expectOpened(page, 'social/social-me');
  await page.getByRole('button', { name: '晨练打卡' }).click();
  const circle = shownPage(page, 'social-info-page');
  await expect(circle.getByRole('heading', { level: 2 })).toHaveText('晨练打卡');

  const patient = await openBeside('patient');
  await isReached(patient);
  // User 1001 is the patient. As a friend he appears in the list of people to invite.
  await platform('PUT', 't/socialFriendRelation/addFriend', { userId: 1001 });
  await circle.getByRole('button', { name: '邀请' }).click();
  await page.getByText('好友邀请').click();
  await buttonOf(shownPage(page, 'social-invite-list-page'), '周建国', '邀请').dblclick();
  await expect(page.getByText('已发送邀请')).toBeVisible();
  await patient.getByRole('button', { name: '林若溪邀请您关注交流圈“晨练打卡”' }).click();
  await shownPage(patient, 'social-info-page').getByRole('button', { name: '关注', exact: true }).click();
  await expect(patient.getByText('关注成功')).toBeVisible();

  await circle.getByRole('button', { name: '成员' }).click();
  await tab(members(page), '患者').click();
  await buttonOf(members(page), '周建国', '删除').click();
  await page.locator('ion-alert').getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('已删除')).toBeVisible();
  await expect(members(page)).toContainText('当前没有数据');
  await openPage(patient, 'social/social-list');
  // The circle he still belongs to is awaited first. On a list that has not loaded yet, the check
  // for the missing one would pass without proving anything.
  await expect(shownPage(patient, 'social-list-page')).toContainText('肾友厨房');
  await expect(shownPage(patient, 'social-list-page')).not.toContainText('晨练打卡');
});

test('the record of a patient is open to those of the circles as soon as the patient lets them', async ({
  page,
  openAs,
  openBeside,
}) => {
  // No doctor of his, who would read it anyway.
  await openAs('assistant');
  await openPage(page, 'social/social-search', { keyword: '周建' });
  const search = shownPage(page, 'social-search-page');
  await tab(search, '用户').click();
  // Part of a name is enough for the search, and the single result makes sure that the tap below
  // opens the right person.
  await expect(search.locator('ion-list ion-item')).toHaveCount(1);
  await search.getByText('周建国').click();
  await person(page).getByText('查看健康档案').click();
  await expect(page.getByText('由于患者授权设置，您暂时无法查看该患者健康档案')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();

  const patient = await openBeside('patient');
  await openPage(patient, 'my-info/health-permission');
  // The wait is set up before the tap, as a quick answer would be missed otherwise. It is awaited
  // before the assistant tries again, or the old permission might still hold.
  const decided = patient.waitForResponse(/setHealthAuthentication/);
  await shownPage(patient, 'health-permission-page').getByRole('switch', { name: '交流圈' }).click();
  await decided;
  // The person's page has stayed open since the refusal, so the permission must be asked for anew
  // at each tap and not be remembered by the page.
  await person(page).getByText('查看健康档案').click();
  const record = { healthRecordPageState: { healthRecordUserId: 1001 } };
  await expectOpened(page, 'health-record/health-record-overview', record);
});

test('a doctor picks among the patients of a circle, of whom more come in meanwhile', async ({ page, openAs }) => {
  const removed = watchRequests(page, 't/socialCircleUser/outSocialCircle');
  const invited = watchRequests(page, 't/me/inviteEccCircle');
  await openAs('doctor');
  await openPage(page, 'social/social-patient-management', { socialCircleId: 61 });
  const patients = shownPage(page, 'social-patient-management-page');
  const choice = shownPage(page, 'social-circle-patient-operate-page');
  const foot = choice.locator('choice-buttons');
  const all = foot.getByRole('button', { name: '全选' });
  const act = async (title: string) => {
    await patients.getByRole('button', { name: '批量操作' }).click();
    await page.locator('ion-popover').getByText(title).click();
  };
  await expect(patients).toContainText('统计：131人 男 66 女 65');

  await act('移除患者');
  await choice.getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('请选择需要移除的患者')).toBeVisible();
  // 全选 takes the patients loaded so far, 30 of 131. Scrolling loads 30 more, which stay unchosen:
  // the button is no longer pressed, and the count remains 30.
  await all.click();
  await expect(foot).toContainText('已选择 30 人');
  await choice.locator('ion-item').last().scrollIntoViewIfNeeded();
  await expect(choice.locator('ion-item')).toHaveCount(60);
  await expect(all).toHaveAttribute('aria-pressed', 'false');
  await expect(foot).toContainText('已选择 30 人');
  await choice.getByRole('button', { name: '删除' }).click();
  await page.locator('ion-alert').getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('移除成功')).toBeVisible();
  await expect(foot).not.toContainText('已选择');
  await closePage(page);
  // 131 less the 30 removed gives 101, counted anew on the page beneath.
  await expect(patients).toContainText('统计：101人');
  expect(String(removed[0]['userIds']).split(',')).toHaveLength(30);

  await patients.getByRole('searchbox').fill('王');
  // Waits until the search has changed the figures, so that the selection page opens with the
  // filter in force.
  await expect(patients).not.toContainText('101人');
  await act('邀请加入社区');
  const first = choice.locator('ion-item').first();
  await expect(first).toContainText('王');
  await first.locator('ion-checkbox').click();
  await choice.getByRole('button', { name: '邀请' }).click();
  const communities = shownPage(page, 'social-join-circle-list-page');
  await rowOf(communities, '肾友之家').click();
  await page.locator('ion-alert').getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('邀请成功')).toBeVisible();
  await expect(patients).toBeVisible();
  // Digits without a comma mean a single user, the one whose box was ticked.
  expect(invited).toMatchObject([{ expertCircleId: 501, socialCircleId: 61, userIds: expect.stringMatching(/^\d+$/) }]);
});

test('from person to person, each page still shows its own, all the way back', async ({ page, openAs }) => {
  test.slow();
  await openAs('doctor');
  await openPage(page, 'social/social-friend-info', { userId: 1004 });
  // Records what each page showed, in the order of opening. A locator is looked up again at each
  // use, so one entry serves for whichever page of its kind is on top at that time.
  const way: [Locator, string][] = [];
  const at = async (heading: Locator, text: string) => {
    way.push([heading, text]);
    await expect(heading).toHaveText(text);
  };
  const circle = shownPage(page, 'social-info-page');
  for (let turn = 0; turn < 4; turn++) {
    await at(person(page).getByRole('heading', { level: 2 }).first(), '欧阳慧敏');
    await person(page).getByRole('button', { name: '#肾友厨房' }).first().click();
    await at(circle.getByRole('heading', { level: 2 }), '肾友厨房');
    await circle.getByRole('button', { name: '成员' }).click();
    await members(page).getByText('苏婉清').click();
    await at(person(page).getByRole('heading', { level: 2 }).first(), '苏婉清 医生');
    await person(page).getByRole('button', { name: '私信' }).click();
    await at(letters(page).getByRole('heading', { level: 1 }), '苏婉清');
    await openPage(page, 'social/social-friend-info', { userId: 1004 });
  }
  // The last turn ended by opening a person who was never recorded, so this page is closed before
  // the walk back begins.
  await closePage(page);
  for (const [heading, text] of way.reverse()) {
    await expect(heading).toHaveText(text);
    await closePage(page);
    // The member list lies between the circle and this person but is not in `way`, so it takes one
    // more step back.
    if (text === '苏婉清 医生') await closePage(page);
  }
});
