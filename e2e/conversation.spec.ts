/*
 * Tests the conversation between a patient and the doctors under bad timing: calls during a
 * recording, lost or late answers, news while somebody is typing or reading back. Requests are
 * often caught on their way and held, then failed, delayed or let through, which fixes an order
 * that would otherwise be down to chance. The expectations turn on what the user must not lose: a
 * draft, the place in the list, or a setting just made. Where others take part they have pages of
 * their own, so the effect of an action is also checked on screens that did nothing.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { closePage, expect, expectOpened, openPage, test, watchRequests } from './app';
import { conversation, draft, entries, send } from './conversation';
import { ask } from './start-as';

/**
 * The same conversation looks different depending on the role it is opened with, so callers state
 * both.
 */
const open = (page: Page, conversationId: number, viewerRole: string) =>
  openPage(page, 'group/question-detail', { conversationId, viewerRole });

/** How far an entry stands below the upper edge of the screen. */
const topOf = async (entry: Locator) => (await entry.boundingBox())!.y;

test('a patient asks, a doctor answers by text and voice, and each is told and sees it', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  await openAs('patient');
  const doctor = await openBeside('doctor');
  const question = { expertCircleId: 501, money: 0, questionContent: '今天血压 150/95，要加药吗？', orderFrom: 'app' };
  await platform('PUT', 'h/orderMain/createQuestionOrderMain', question);

  await doctor.getByRole('button', { name: '周建国在“肾友之家”向您提问' }).click();
  await expect(entries(doctor).filter({ hasText: '要加药吗' })).toBeInViewport();
  const colleague = await openBeside('cardiologist');
  await open(colleague, 31, 'doctor');
  // Typed before the other doctor answers. The answer makes this page load the conversation anew,
  // and the unfinished text has to survive that.
  await draft(colleague).fill('今天就加药。');
  await draft(doctor).fill('先不加药，明早再测一次。');
  // Waiting for the first second makes sure that something has been recorded before the next step
  // interrupts or stops it.
  const speak = async () => {
    await conversation(doctor).getByRole('button', { name: '开始录音' }).click();
    await expect(conversation(doctor).getByText('1s')).toBeVisible();
  };
  await conversation(doctor).getByRole('button', { name: '语音回答' }).click();
  await speak();
  // A call comes in, and ends.
  await doctor.evaluate(() => window.phoneStandIn!.pause());
  await doctor.evaluate(() => window.phoneStandIn!.resume());
  await conversation(doctor).getByRole('button', { name: '重录' }).click();
  await speak();
  // One upload fails and later ones pass. The single tap on send below still has to get the
  // recording across, which the play button in the patient's answer proves.
  await doctor.route('**/uploadFileBase64', (route) => route.abort(), { times: 1 });
  await conversation(doctor).getByRole('button', { name: '停止' }).click();
  await expect(conversation(doctor).getByText('录音结束')).toBeVisible();
  await send(doctor);
  await expect(entries(doctor).last()).toContainText('明早再测一次');
  // Before the patient hears two things.
  await expect(entries(colleague).last()).toContainText('明早再测一次');
  await expect(draft(colleague)).toHaveValue('今天就加药。');

  await page.getByRole('button', { name: '林若溪医生回答了您的问题' }).click();
  const answer = entries(page).last();
  await expect(answer).toContainText('先不加药，明早再测一次。');
  await expect(answer.getByRole('button', { name: '播放语音' })).toBeInViewport();

  // The doctor still has the conversation open.
  await platform('PUT', 'h/orderMain/createQuestionOrderMain', { ...question, questionContent: '今早 142/88。' });
  // The doctor's page was neither closed nor reopened, so the new question has to arrive by itself
  // and be scrolled into view.
  await expect(entries(doctor).filter({ hasText: '今早 142/88。' })).toBeInViewport();
});

test('a draft stays while it is sent and where that fails, and never reaches the next patient', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await open(page, 31, 'doctor');
  const answers = watchRequests(page, 'g/circle/answerQuestion');
  // The handler just stores the route, so a request stays pending until the test aborts or
  // continues it. Between those moments the page is in its sending state for as long as the test
  // likes.
  const onTheirWay: Route[] = [];
  await page.route('**/circle/answerQuestion', (route) => void onTheirWay.push(route));
  // Hands over the one request that is waiting and takes it off the list. Had a double tap sent
  // two by then, the length would not be 1 and the wait would run out.
  const nextAnswer = async () => {
    await expect.poll(() => onTheirWay.length).toBe(1);
    return onTheirWay.pop()!;
  };

  await draft(page).fill('三天后复查');
  await send(page);
  const failing = await nextAnswer();
  // The keyboard is still open.
  await draft(page).focus();
  await page.keyboard.type('好的');
  await failing.abort();
  await expect(page.getByText('没有收到答复')).toBeVisible();
  // What was typed during the sending has left no trace: the field took no input then, so the
  // draft is exactly the text whose delivery failed, ready to be sent again.
  await expect(draft(page)).toHaveValue('三天后复查');
  await expect(entries(page).last()).not.toContainText('三天后复查');

  await send(page);
  // It is sent, even if the conversation cannot be loaded again.
  await page.route('**/getQuestionDetailByState', (route) => route.abort(), { times: 1 });
  await (await nextAnswer()).continue();
  // The reload after sending was cut off once, so this covers the case where the answer is stored
  // but the first attempt to show it fails.
  await expect(entries(page).last()).toContainText('三天后复查');
  await expect(draft(page)).toHaveValue('');

  await draft(page).fill('只给周建国的话：二甲双胍先减半，三天后再量空腹血糖');
  // A successful reply with nothing in it, given twice. Closing the page opened above makes the
  // conversation load again, and this reply must count as a failure instead of wiping the screen
  // and the draft.
  await page.route('**/getQuestionDetailByState', (route) => route.fulfill({ json: { httpCode: 200, data: {} } }), {
    times: 2,
  });
  await openPage(page, 'group/reply-button');
  await closePage(page);
  // An earlier message may still be there.
  await expect(page.getByText('服务器出错').last()).toBeVisible();
  await expect(draft(page)).toHaveValue('只给周建国的话：二甲双胍先减半，三天后再量空腹血糖');
  // Moving on with text in the field asks first. After giving it up the field has to be empty, or
  // words meant for one patient would go to another.
  await conversation(page).getByRole('button', { name: '下一位' }).click();
  await page.getByRole('button', { name: '放弃' }).click();
  await expect(conversation(page)).toContainText('吴秀兰');
  await expect(draft(page)).toHaveValue('');
  await conversation(page).getByRole('button', { name: '建议检查尿常规' }).click();
  await page.getByRole('button', { name: '确认发送' }).click();
  await (await nextAnswer()).abort();
  // A suggested answer is sent without passing through the field. When that fails it is put there,
  // so the doctor can send it with the ordinary button.
  await expect(draft(page)).toHaveValue(/建议检查尿常规/);
  await send(page);
  await (await nextAnswer()).continue();
  await expect(entries(page).last()).toContainText('建议检查尿常规');

  // This one arrives, and only the word of it is lost: it stands where the doctor looks for it, and nowhere to be sent again.
  await page.request.get('/?lost=g/circle/answerQuestion');
  await draft(page).fill('少吃盐');
  await send(page);
  await (await nextAnswer()).continue();
  await expect(entries(page).last()).toContainText('少吃盐');
  await expect(draft(page)).toHaveValue('');
  // Two attempts for the first patient, one failed and one repeated. Three for the second: the
  // suggestion that failed, its repetition, and the last answer, which went out once although its
  // confirmation was lost.
  expect(answers.map(({ questionId }) => questionId)).toEqual([34, 34, 132, 132, 132]);
});

test('what was just set shows, whatever an earlier answer says that comes meanwhile', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  // Builds one exact overlap: a reload starts, the setting is changed, the reload's older answer
  // arrives, and then the change is confirmed. The button must end up showing the new state.
  const sets = async (phone: Page, role: string, button: string, next: string) => {
    await open(phone, 31, role);
    const control = (name: string) => conversation(phone).getByRole('button', { name });
    await expect(control(button)).toBeVisible();
    await openPage(phone, 'group/group-rules');
    // Resolves with the next matching request, which then waits until the test deals with its
    // route. It has to be called before the action that causes the request.
    const held = (path: string) =>
      new Promise<Route>((resolve) => phone.route(`**/circle/${path}`, resolve, { times: 1 }));
    const onItsWay = held('getQuestionDetailByState');
    await closePage(phone);
    const earlier = await onItsWay;
    // Fetched now, while the setting is still the old one, and kept back: this is the outdated
    // answer.
    const response = await earlier.fetch();
    const change = held('setConversation');
    await control(button).click();
    const sent = await change;
    // Delivered after the tap but before the change itself has gone through, so it carries the old
    // state at the worst moment.
    await earlier.fulfill({ response });
    // The next answer would put it right.
    void held('getQuestionDetailByState');
    await sent.continue();
    await expect(phone.getByText('设置成功')).toBeVisible();
    // No later load can have corrected the button, since the next one is held and never let go.
    // The new label has to come from the change itself.
    await expect(control(next)).toBeVisible();
  };
  await sets(page, 'patient', '设为隐私', '设为公开');
  await sets(await openBeside('doctor'), 'doctor', '设置置顶', '取消置顶');
});

test('a conversation opens at its newest entry and keeps its place when older ones come, and news', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  await open(page, 31, 'patient');
  await expect(entries(page).last()).toBeInViewport({ ratio: 0.9 });
  // Ten entries come at first; pulling down adds three older ones, which makes the thirteen below.
  await expect(entries(page)).toHaveCount(10);

  const oldest = entries(page).first();
  const text = await oldest.innerText();
  await oldest.scrollIntoViewIfNeeded();
  // Found by its first line of text, because a locator for the first entry is evaluated afresh and
  // would point to an older one once more are loaded.
  const same = entries(page).filter({ hasText: text.split('\n')[0] });
  await page.mouse.move(200, 200);
  await conversation(page)
    .locator('ion-content')
    .evaluate(async (content: HTMLIonContentElement) => {
      // The pull loads older entries from the very top, so the list is put there before the
      // position is measured.
      (await content.getScrollElement()).scrollTop = 0;
    });
  const before = await topOf(same);
  await page.mouse.down();
  await page.mouse.move(200, 500, { steps: 10 });
  await page.mouse.up();
  await expect(entries(page)).toHaveCount(13);
  // The entry has to stand within five pixels of where it was; without a correction three more
  // entries above would push it down. Polled, because scrolling settles with a delay.
  await expect.poll(async () => Math.abs((await topOf(same)) - before)).toBeLessThan(5);
  await expect(entries(page).first()).not.toBeInViewport({ ratio: 1 });

  // What comes in below leaves there whoever reads the older ones.
  const doctor = await openBeside('doctor');
  // Sent from the doctor's side without using the page, since what counts is how the patient's
  // open list takes the news.
  await ask(doctor, 'POST', 'g/circle/answerQuestion', { questionId: 34, answerContent: '明天上午来门诊复查。' });
  await expect(entries(page).last()).toContainText('明天上午来门诊复查。');
  await expect(entries(page)).toHaveCount(14);
  await expect(entries(page).last()).not.toBeInViewport();
});

test('holding an entry offers what can be done with it; moving the finger does not', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  const patient = await openBeside('patient');
  await open(patient, 31, 'patient');
  await expect(entries(patient).filter({ hasText: '恢复得不错' })).toBeVisible();
  await open(page, 31, 'doctor');
  const text = entries(page).filter({ hasText: '恢复得不错' }).locator('.message > div');
  const box = (await text.boundingBox())!;
  // Presses, moves by the given number of pixels, waits and lets go. A movement of 30 counts as
  // scrolling and opens nothing, while 2 is the tremble of a resting finger and must be tolerated.
  const hold = async (distance: number) => {
    await page.mouse.move(box.x + 20, box.y + 20);
    await page.mouse.down();
    await page.mouse.move(box.x + 20, box.y + 20 + distance);
    await page.waitForTimeout(700);
    await page.mouse.up();
  };
  await hold(30);
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  // Some web views let a page copy only within the tap.
  await page.evaluate(() => {
    // An event is current only while its handler runs, so a copy attempted after waiting for
    // something, such as the sheet closing, throws here.
    navigator.clipboard.writeText = async () => {
      if (window.event?.type !== 'click') throw new Error('Not within a tap.');
    };
  });
  await hold(2);
  await page.getByRole('button', { name: '复制' }).click();
  await expect(page.getByText('已复制')).toBeVisible();
  // The sheet has to be gone before the next press, which would otherwise land on it instead of
  // the entry.
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  await hold(2);
  await page.getByRole('button', { name: '撤回' }).click();
  await expect(page.getByText('已撤回')).toBeVisible();
  await expect(text).toHaveCount(0);
  // The patient's page was open all along, and the withdrawn entry has to vanish there too,
  // without a reload by the patient.
  await expect(entries(patient).filter({ hasText: '恢复得不错' })).toHaveCount(0);
});

test('everybody sees the conversation that is meant for them', async ({ page, openAs, openBeside }) => {
  await openAs('patient');
  await open(page, 31, 'patient');
  await entries(page).filter({ hasText: '请填写【门诊前的准备】问卷' }).getByRole('button').click();
  await expectOpened(page, 'group/questionnaire-detail', { questionnaireHistoryId: 8202, readOnly: false });

  const guest = await openBeside('cardiologist');
  await open(guest, 31, 'doctor');
  await expect(conversation(guest).getByRole('button', { name: '无法处理提醒圈主' })).toBeVisible();
  await conversation(guest).getByRole('button', { name: '无法处理提醒圈主' }).click();
  await guest.getByRole('button', { name: '确定' }).click();
  await expect(guest.getByText('已转交')).toBeVisible();
  // Passing the question on closes the page, as the guest has nothing left to answer.
  await expect(conversation(guest)).toHaveCount(0);

  const stranger = await openBeside('assistant');
  await open(stranger, 31, '');
  // The entry without a name is awaited first, so the two counts of zero after it speak of a
  // loaded page: no real name anywhere, and no footer to write in.
  await expect(entries(stranger).filter({ hasText: '匿名患者' }).first()).toBeVisible();
  await expect(conversation(stranger).getByText('周建国')).toHaveCount(0);
  await expect(conversation(stranger).locator('ion-footer')).toHaveCount(0);
});
