/*
 * Plays the life of doctor-led communities in a browser: moving a patient, answering applications,
 * founding, changing and deleting a community, and inviting others. Each test logs in through
 * `openAs` and then opens its page directly with the parameters it needs. What the screen shows is
 * checked first of all; `watchRequests` collects the bodies sent to one path, and `platform` asks
 * the server where no page can tell any more. The locators are looked up anew at every use, so one
 * declared early also serves pages that open later.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, setPhone, shownPage, test, watchRequests } from './app';

/** The newest of its kind: the one before it hides a moment later. */
const shown = (page: Page, selector: string) => shownPage(page, selector).last();
/**
 * Exact, because Playwright otherwise accepts a part of the name: "拒绝" would also find "全部拒绝".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const agree = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();

test('the doctor moves a patient, who sees both communities and pays the difference', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  const beside = await openBeside('patient');
  // Has to listen before the first move, since it collects requests as they go out.
  const moves = watchRequests(page, 'g/circle/changeCircle');
  // One whole offer: the doctor picks the target and confirms, then the patient follows the
  // message to the details. It ends with the answer page open on the patient's side, which is
  // where both callers go on.
  const move = async (target: string) => {
    await openPage(page, 'group/change-group', { items: [{ userId: 1001 }], fromCircleId: 501 });
    await shown(page, 'change-group-page').getByRole('button', { name: target }).click();
    await agree(page, '确定');
    // The patient's half starts only after the doctor's request is confirmed on the screen.
    await expect(page.getByText('已提交，等待患者确认').last()).toBeVisible();
    await beside.getByRole('button', { name: `林若溪医生邀请您转入“${target}”` }).click();
    await beside.getByRole('button', { name: '查看详情' }).click();
    await expectOpened(beside, 'group/change-group-info');
  };
  const answer = shown(beside, 'change-group-info-page');

  await move('肾脏病饮食课堂');
  await expect(answer).toContainText('免费');
  await button(beside, '拒绝').click();
  await agree(beside, '拒绝');
  await expect(beside.getByText('已拒绝')).toBeVisible();
  // The refused offer must be gone before the next move, or the checks below could read the free
  // offer instead of the one with a price.
  await expect(answer).toHaveCount(0);

  await move('移植随访圈');
  // The id went in as the number 1001 but is sent as text, and the comparison is strict about
  // that.
  expect(moves.at(-1)).toMatchObject({ toCircleId: 502, fromCircleId: 501, patientUserIds: '1001' });
  // The patient pays only what the new community costs more: 500 − 365 = 135.
  for (const text of ['当前', '365元/年', '转移后', '500元/年', '￥135']) await expect(answer).toContainText(text);
  await button(beside, '同意并付费').click();
  // A cancelled payment must not lose the consent: the page stays open and offers "支付", so the
  // patient can pay without agreeing again.
  await beside.locator('payment-select-page').getByRole('button', { name: '取消' }).click();
  await expect(beside.getByText('支付失败')).toBeVisible();
  await button(beside, '支付').click();
  await beside.locator('payment-select-page').getByRole('button', { name: '确认支付' }).click();
  // Two buttons in a row are called "确认支付", one in the choice of payment and one in WeChat's own
  // dialog, so each is looked for inside its container.
  await beside.getByRole('dialog', { name: '微信支付' }).getByRole('button', { name: '确认支付' }).click();
  await expect(beside.getByText('支付成功')).toBeVisible();
  await expect(answer).toHaveCount(0);
  // The doctor's page was not touched meanwhile, so the news has to arrive by itself.
  await expect(page.getByRole('button', { name: '周建国已加入“移植随访圈”' })).toBeVisible();

  // What was asked in the former one stays, but nothing more can be asked there.
  await openPage(beside, 'group/question-detail', { conversationId: 31, viewerRole: 'patient' });
  await button(beside, '提问').click();
  await expect(beside.getByText('您已不是[肾友之家]智慧社区的成员')).toBeVisible();
  await expectOpened(beside, 'group/submit-question', { expertCircleId: 501 });
  // Agreeing leads to the page of community 501, which offers to join as it would to any newcomer,
  // because the paid move ended the membership.
  await agree(beside, '去加入');
  await expect(shown(beside, 'group-viewer-page').getByRole('button', { name: '加入社区' })).toBeVisible();
});

test('a move that was refused is not offered once more where only the answer is lost', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'group/change-group-info', { changeCircleRecordId: '701' });
  // Tells the platform to lose the answer to this path, so it must come before the tap that sends
  // the refusal.
  await page.request.get('/?lost=g/circle/rejectChangeCircle');
  await button(page, '拒绝').click();
  await agree(page, '拒绝');
  // The app cannot know whether the refusal arrived, so the page stays and shows the state the
  // platform holds, with the move already settled.
  await expect(shown(page, 'change-group-info-page')).toContainText('该转群已处理');
});

test('the owner decides on all who wait, after a second thought', async ({ page, openAs, platform }) => {
  await openAs('doctor');
  const item = { expertCircleId: 505, mainDoctorId: 2001, name: '糖肾同行' };
  await openPage(page, 'group/check-list', { item });
  const list = shown(page, 'check-list-page');
  await expect(list).toContainText('父亲有糖尿病肾病，想替他咨询。');
  await button(page, '全部拒绝').click();
  await agree(page, '我再想想');
  // Thinking again must leave both applications waiting.
  await expect(list.getByRole('button', { name: '同意', exact: true })).toHaveCount(2);

  await list.getByRole('button', { name: '同意', exact: true }).first().click();
  await agree(page, '确定');
  // Wait until the accepted one has left the list, so that refusing all the rest concerns just the
  // other one.
  await expect(list.getByRole('button', { name: '同意', exact: true })).toHaveCount(1);
  await button(page, '全部拒绝').click();
  await agree(page, '确定');
  await expect(list).toHaveCount(0);
  // The list has closed itself, so the platform is asked for the outcome. `Promise.all` keeps the
  // order of the ids: 601 was accepted and has state 2, 604 was refused and has state 4.
  const states = [601, 604].map(async (applyCircleId) => {
    const { data } = await platform('POST', 'g/circle/applyCircleDetail', { applyCircleId });
    return (data as { state: number }).state;
  });
  expect(await Promise.all(states)).toEqual([2, 4]);
});

test('a doctor founds a community, changes it and deletes it', async ({ page, openAs, platform }) => {
  await openAs('doctor');
  const saved = watchRequests(page, 'g/circle/expertCircle');
  await openPage(page, 'group/create-group');
  await button(page, '完成').click();
  await expect(page.getByText('请完整填写创建群的详细内容')).toBeVisible();
  await expect(page.getByText('请输入0 ~ 9个')).toBeVisible();

  const form = shown(page, 'create-group-page');
  await expect(form.getByLabel('智慧社区年费')).toHaveValue('365');
  await form.getByRole('switch', { name: '是否是免费' }).click();
  await expect(form.getByLabel('智慧社区年费')).toHaveValue('免费');
  const numbers = {
    患者加入后可以免费提问个数: '3',
    之后每个问题额外收费: '20',
    患者提问后可以免费追问个数: '2',
    '患者免费追问的有效时间(单位·小时)': '48',
    最大加入人数: '200',
  };
  for (const [label, value] of Object.entries(numbers)) await form.getByLabel(label).fill(value);
  await form.getByLabel('智慧社区名称设定').fill('痛风互助会');
  await form.getByLabel('智慧社区介绍设定').fill('少喝汤，\n多喝水。');
  await button(page, '介绍栏目').click();
  await form.getByLabel('栏目名称').fill('适用人群');
  await button(page, '完成').click();
  await expect(page.getByText('创建成功')).toBeVisible();
  // An array must match in length too, so the empty form sent nothing earlier. The fee shown as
  // "免费" travels as 0, and the typed "200" as a number.
  expect(saved).toMatchObject([
    { feePerYear: 0, maxPatientNumber: 200, jsonArrStr: '[{"title":"适用人群","description":""}]' },
  ]);

  const { data } = await platform('PUT', 'h/expertCircle/myCircleList');
  // The platform gave out the id, so the test reads it from the last entry of the doctor's own
  // communities.
  const { expertCircleId } = (data as { ownerCircleList: { expertCircleId: number }[] }).ownerCircleList.at(-1)!;
  await openPage(page, `group/group-admin-viewer/${expertCircleId}`);
  const community = shown(page, 'group-admin-viewer-page');
  await expect(community).toContainText('您还没有数据');
  await community.getByRole('button', { name: '社区设置' }).click();
  // The settings open in the same form as the founding, hence the same locator. The line break
  // must survive saving and loading.
  await expect(form.getByLabel('智慧社区介绍设定')).toHaveValue('少喝汤，\n多喝水。');
  await form.getByLabel('智慧社区名称设定').fill('痛风之友');
  await button(page, '完成').click();
  await expect(community).toContainText('痛风之友');

  await community.getByRole('button', { name: '社区设置' }).click();
  await button(page, '删除').click();
  await agree(page, '确定');
  await expect(page.getByText('删除成功')).toBeVisible();
  // Deleting also closes the page of the community beneath the form, which would have nothing left
  // to show.
  await expect(community).toHaveCount(0);
});

test('a community invites patients and guests through WeChat', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'group/group-admin-viewer/501');
  await setPhone(page, { wechatShare: 'accept' });
  const community = shown(page, 'group-admin-viewer-page');

  await community.getByRole('button', { name: '邀请患者加入' }).click();
  await button(page, '微信邀请').click();
  await button(page, '朋友圈').click();
  await button(page, '取消').click();
  await community.getByText('情', { exact: true }).click();
  await button(page, '微信邀请').click();
  await button(page, '生成二维码').click();
  await expectOpened(page, 'group/group-invite', { expertCircleId: '501' });
  // The page with the QR code covers the community, so it is taken off before the next invitation.
  await page.evaluate(() => window.appNavCtrl!.pop());
  await community.getByRole('button', { name: '邀请嘉宾医生' }).click();
  await button(page, '营养师').click();

  const shared = () => page.evaluate(() => window.phoneStandIn!.shared);
  const link = '/index.html?module=';
  const patients = {
    title: '林若溪医生 邀请您加入肾友之家',
    webpageUrl: `${link}group-viewer&expertCircleId=501&viewerRole=patient`,
  };
  // Polled, since sharing may end after the tap. The list follows the order of the taps and holds
  // just four entries: the QR code opens a page and shares nothing.
  await expect.poll(shared).toMatchObject([
    { ...patients, scene: 'session' },
    { ...patients, scene: 'timeline' },
    { webpageUrl: `${link}invite-app&origin=tarsel&recommenderUserId=2001&orgId=10` },
    {
      title: '林若溪 邀请您成为肾友之家社区的嘉宾营养师',
      webpageUrl: `${link}guest-invite-information&expertCircleId=501&roleId=3&roleName=营养师`,
      scene: 'session',
    },
  ]);
});
