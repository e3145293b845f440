import type { Page } from '@playwright/test';
import {
  expect,
  expectOpened,
  logInByPhone,
  openApp,
  openPage,
  people,
  type Person,
  read,
  test,
  watchRequests,
} from './app';
import { ask } from './start-as';

/**
 * One row of the table. What is left out has a meaning too: without `says` no text is checked,
 * without `taps` nothing is pressed, and without `opens` the page of the rows before must still be
 * on top.
 */
interface Notice {
  /**
   * Becomes the name of the test step, so it is what a failure report shows.
   */
  about: string;
  extras: Record<string, string>;
  /** What the dialog says, and what the user taps in it, in turn. */
  says?: string;
  taps?: string[];
  /** What a toast says of it. */
  ends?: string;
  /** The page that opens then, with its parameters. */
  opens?: [address: string, params?: object];
}

const question = { conversationId: 31, questionId: 32 };
const inquiry = { patientUserId: 1001, messageReminderId: 41 };
/**
 * What the page should receive for `inquiry`: its own two fields, `messageId` 41 equal to the
 * `messageReminderId`, and a nested copy that also carries the community id as the string '501'.
 */
const mainItem = { ...inquiry, messageId: 41, inquiry: { expertCircleId: '501', ...inquiry } };
/**
 * Matches a whole community record by two of its fields. The id is the number 501 here, although
 * the notification brings it as a string.
 */
const community = expect.objectContaining({ expertCircleId: 501, name: '肾友之家' });
const consultation = { patientInfoId: '901' };

/**
 * The order of the rows matters, because they share one app and a row without `opens` is compared
 * with the page before it. Ids may exceed what a number can hold: 12345678901234567 lies above
 * 2^53, and a plain `JSON.parse` would make it 12345678901234568, so the page is expected to get
 * it as a string. The same type can lead two people to different places: 15 with application 601
 * opens community 505 for the patient and the check list for the doctor.
 */
const notices: Partial<Record<Person, Notice[]>> = {
  patient: [
    {
      about: 'an answer to a question',
      extras: { jpushType: '1', type: 'patient', expertCircleId: '501', item: JSON.stringify(question) },
      opens: ['group/question-detail', { ...question, expertCircleId: '501', viewerRole: 'patient' }],
    },
    {
      about: 'an answer to another question, while the first is on the screen',
      extras: {
        jpushType: '1',
        type: 'patient',
        expertCircleId: '501',
        item: '{"conversationId":33,"questionId":12345678901234567}',
      },
      opens: [
        'group/question-detail',
        { conversationId: 33, questionId: '12345678901234567', expertCircleId: '501', viewerRole: 'patient' },
      ],
    },
    {
      about: 'a smart-diagnosis answer',
      extras: { jpushType: '2', type: 'patient', expertCircleId: '501', item: JSON.stringify(inquiry) },
      opens: ['group/patient-inquiry', { item: inquiry, circleItem: community, mainItem }],
    },
    { about: 'a plain message', extras: { jpushType: '3' } },
    {
      about: 'a social circle',
      extras: { jpushType: '4', socialCircleId: '61' },
      opens: ['social/social-info/0', { socialCircleId: '61' }],
    },
    {
      about: 'recognised lab sheets, later',
      extras: { jpushType: '8' },
      says: '您上传了的报告单已识别成功，点击前往上传记录中确认。',
      taps: ['取消'],
    },
    {
      about: 'recognised lab sheets',
      extras: { jpushType: '9' },
      says: '您上传了的报告单已识别成功，点击前往上传记录中确认。',
      taps: ['前往'],
      opens: ['my-info/upload-management/upload-list'],
    },
    {
      about: 'a community',
      extras: { jpushType: '11', circleId: '502', expertCircleId: '501' },
      opens: ['group/group-viewer/502/patient'],
    },
    {
      about: 'another community',
      extras: { jpushType: '16', expertCircleId: '503' },
      opens: ['group/group-viewer/503/patient'],
    },
    {
      about: 'a move to another community, left for later',
      extras: { jpushType: '12', changeCircleRecordId: '701' },
      says: '从“肾友之家”转入“移植随访圈”',
      taps: ['关闭'],
    },
    {
      about: 'a move to another community',
      extras: { jpushType: '12', changeCircleRecordId: '701' },
      says: '从“肾友之家”转入“移植随访圈”',
      taps: ['查看详情'],
      opens: ['group/change-group-info', { changeCircleRecordId: '701' }],
    },
    {
      about: 'a move that the platform does not know',
      extras: { jpushType: '12', changeCircleRecordId: '1' },
      says: '转群通知加载失败',
      taps: ['关闭'],
    },
    {
      about: 'the own application to join',
      extras: { jpushType: '15', applyCircleId: '601' },
      opens: ['group/group-viewer/505/patient'],
    },
  ],
  doctor: [
    {
      about: 'a smart diagnosis to answer',
      extras: { jpushType: '2', type: 'doctor', expertCircleId: '501', item: JSON.stringify(inquiry) },
      opens: ['group/inquiry', { item: inquiry, circleItem: community, mainItem }],
    },
    {
      about: 'an invitation into a team, looked at first',
      extras: { jpushType: '5', mdtGroupId: '801', mdtGroupName: '肾移植', doctorName: '陈思远', inviteType: '1' },
      says: '陈思远 医生邀请您成为肾移植多学科会诊工作组秘书',
      taps: ['查看详情'],
      opens: ['multi-disciplinary-team/team-detail', { mdtGroupId: '801' }],
    },
    {
      about: 'an invitation into a team',
      extras: { jpushType: '5', mdtGroupId: '801', mdtGroupName: '肾移植', doctorName: '陈思远', inviteType: '0' },
      says: '陈思远 医生邀请您加入肾移植多学科会诊工作组',
      taps: ['立即加入'],
      ends: '加入成功',
    },
    {
      about: 'an invitation to a consultation',
      extras: { jpushType: '6', ...consultation, doctorUserName: '陈思远', patientUserName: '欧阳慧敏' },
      says: '邀请您参加 欧阳慧敏患者的多学科会诊',
      taps: ['残忍拒绝', '同意会诊'],
      opens: ['multi-disciplinary-team/mdt-room-task-detail', consultation],
    },
    {
      about: 'a consultation',
      extras: { jpushType: '7', patientInfoId: '902' },
      opens: ['multi-disciplinary-team/mdt-room-task-detail', { patientInfoId: '902' }],
    },
    {
      about: 'news of a consultation',
      extras: { jpushType: '13', ...consultation },
      says: '您参加的多学科会诊有新的通知',
      taps: ['查看会诊'],
      opens: ['multi-disciplinary-team/mdt-room-task-detail', consultation],
    },
    {
      about: 'an invitation into a team and its consultation',
      extras: {
        jpushType: '14',
        patientInfoId: '903',
        leaderName: '陈思远',
        groupName: '肾移植',
        patientUserName: '秦志远',
      },
      says: '陈思远 邀请您加入 【肾移植 】多学科会诊团队',
      taps: ['同意并参加'],
      ends: '加入成功',
    },
    {
      about: 'an invitation to be a guest, looked at first',
      extras: { jpushType: '10', circleId: '503', expertCircleId: '503', circleDoctorRoleId: '3' },
      says: '陈思远医生邀请您成为智慧社区“心脏健康管理”的嘉宾医生',
      taps: ['查看详情'],
      opens: ['group/group-viewer/503/doctor', { inviteRoleId: '3' }],
    },
    {
      about: 'an invitation to be a guest',
      extras: { jpushType: '10', circleId: '503', expertCircleId: '503', circleDoctorRoleId: '3' },
      says: '陈思远医生邀请您成为智慧社区“心脏健康管理”的嘉宾医生',
      taps: ['立即加入'],
      ends: '加入成功',
    },
    {
      about: 'an application to decide on',
      extras: { jpushType: '15', applyCircleId: '601' },
      opens: ['group/check-list', { id: 601 }],
    },
  ],
};

/** The user opens a notification, or several at once. */
const open = (page: Page, ...notifications: Record<string, string>[]) =>
  page.evaluate(
    (list) => list.forEach((extras) => window.phoneStandIn!.openNotification({ extras, aps: {} })),
    notifications,
  );

// `Object.entries` widens the keys to `string`; the cast restores `Person`, which `openAs` needs.
for (const [person, list] of Object.entries(notices) as [Person, Notice[]][]) {
  test(`each notification leads a ${person} where it belongs`, async ({ page, openAs }) => {
    // Triples the time limit, since the whole list runs within one test.
    test.slow();
    await openAs(person);
    // The first notification must meet an app that has finished logging in; waiting for a login is
    // tested separately below.
    await expect(page.locator('ion-tab-bar')).toBeVisible();
    // The page expected on top, carried from row to row. It is undefined until a row has opened
    // something.
    let current: Notice['opens'];

    for (const { about, extras, says, taps = [], ends, opens } of list) {
      await test.step(about, async () => {
        await open(page, extras);
        const dialog = page.locator('ion-modal, ion-alert');
        if (says) await expect(dialog).toContainText(says);
        if (taps.length) await read(page);
        // The locator is looked up anew for each label, so a dialog may change between two taps.
        // In the consultation row, 同意会诊 must still be on offer after 残忍拒绝 was tapped.
        for (const label of taps) await dialog.getByRole('button', { name: label }).click();
        // Runs for rows without a dialog as well, and keeps a leftover one from being taken for
        // the next row's.
        await expect(dialog).toHaveCount(0);
        // The doctor's list ends in 加入成功 several times, and an older toast may still stand there.
        // `last()` avoids an error for more than one match.
        if (ends) await expect(page.getByText(ends).last()).toBeVisible();
        // A plain message has no `opens`, so for the patient `current` stays at
        // group/patient-inquiry from the row before, and the next line proves that the message
        // moved nothing.
        current = opens ?? current;
        if (current) await expectOpened(page, ...current);
      });
    }
  });
}

test('the notification that started the app opens its page above the home', async ({ page, openAs }) => {
  const startedBy = { extras: { jpushType: '4', socialCircleId: '61' } };
  // Has to be registered before `openAs` loads the app, because the script runs ahead of the
  // page's own code and the app reads its starting notification early.
  await page.addInitScript((notification) => (window.phoneStandInSettings = { startedBy: notification }), startedBy);
  await openAs('patient');
  await expectOpened(page, 'social/social-info/0', { socialCircleId: '61' });
  // Going back must reveal the tabs, which shows that the home was put beneath the page and not
  // replaced by it.
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.locator('ion-tab-bar')).toBeVisible();
});

test('notifications opened together all show, their pages once no dialog waits', async ({ page, openAs }) => {
  await openAs('doctor');
  await expect(page.locator('ion-tab-bar')).toBeVisible();
  const team = { jpushType: '5', doctorName: '陈思远', inviteType: '0' };
  // Both go out in one `evaluate` call, so the second arrives before the user could answer the
  // first.
  await open(page, { ...team, mdtGroupName: '肾移植' }, { ...team, mdtGroupName: '心脏康复' });
  const dialogs = page.locator('ion-modal');
  await expect(dialogs).toContainText(['肾移植多学科会诊工作组', '心脏康复多学科会诊工作组']);

  // Sent while two dialogs are open. After one is closed the home must still be on top; only
  // closing the second lets the pages through.
  await open(page, { jpushType: '4', socialCircleId: '61' }, { jpushType: '4', socialCircleId: '62' });
  await dialogs.last().getByRole('button', { name: '关闭' }).click();
  await expect(dialogs).toHaveCount(1);
  await expectOpened(page, 'tabs-civoran/tabs/civoran-app-home/civoran-app-home');
  await dialogs.getByRole('button', { name: '关闭' }).click();
  // The pages open in the order of their notifications, so 62 lies on top and going back leads to
  // 61.
  await expectOpened(page, 'social/social-info/0', { socialCircleId: '62' });
  await page.getByRole('button', { name: '返回' }).last().click();
  await expectOpened(page, 'social/social-info/0', { socialCircleId: '61' });
});

test('a notification opened before the login waits for it', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  // Nobody is logged in yet and the login form is on the screen. The notification has to be kept
  // through `logInByPhone` and show its dialog afterwards without being opened again.
  await open(page, { jpushType: '12', changeCircleRecordId: '701' });
  await logInByPhone(page, people.patient);
  await page.getByRole('button', { name: '查看详情' }).click();
  await expectOpened(page, 'group/change-group-info', { changeCircleRecordId: '701' });
});

test('what one doctor does reaches the other, whose tap on the notification leads there', async ({
  openAs,
  openBeside,
  platform,
}) => {
  await openAs('doctor');
  // Once while the other one's phone is off, and once with the app open.
  await platform('POST', 'g/circle/joinAssistant', { circleId: '503' });
  // The second app starts after the first piece of news was sent, so the banner for 503 has to
  // come from what was waiting; the one for 504 arrives live.
  const beside = await openBeside('cardiologist');
  const news = (community: string) => beside.getByRole('button', { name: `成为智慧社区“${community}”的嘉宾医生` });
  await expect(news('心脏健康管理')).toBeVisible();
  await platform('POST', 'g/circle/joinAssistant', { circleId: '504' });
  await news('高血压之友').click();
  // This address ends in `patient`, unlike that of the type 10 invitation in the table, which ends
  // in `doctor` and carries an `inviteRoleId`.
  await expectOpened(beside, 'group/group-viewer/504/patient');
});

test('what is on the screen already loads again, and nothing lies above itself', async ({
  page,
  openAs,
  openBeside,
  platform,
}) => {
  await openAs('patient');
  const doctor = await openBeside('doctor');
  const news = (text: string) => page.getByRole('button', { name: text });

  await openPage(page, 'group/question-detail', { conversationId: 31, viewerRole: 'patient' });
  // Found by its element name. The text checks on it accept one match only, so a second
  // conversation page stacked above would make them fail.
  const conversation = page.locator('question-detail-page');
  await expect(conversation).toContainText('林若溪');
  const answerContent = '明天上午来门诊复查。';
  await ask(doctor, 'POST', 'g/circle/answerQuestion', { questionId: 34, answerContent });
  // What has come shows by itself, too.
  await expect(conversation).toContainText(answerContent);
  // Counting starts after the answer has shown by itself, so the one request expected below comes
  // from the tap on the banner.
  const loads = watchRequests(page, 'g/circle/getQuestionDetailByState');
  await news('林若溪医生回答了您的问题').click();
  await expect.poll(() => loads.length).toBe(1);

  // As from the members of the community. The patient's next question leaves the answer where the doctor writes it.
  const member = { expertCircleId: 501, currentUserId: 1001, viewerRole: 'doctor' };
  await openPage(doctor, 'group/question-detail', member);
  const answer = doctor.locator('question-detail-page').getByRole('textbox', { name: '回答' });
  // Typed but not sent. It is the draft that the reload must not wipe out.
  await answer.fill('先量血压');
  const question = { expertCircleId: 501, money: 0, questionContent: '头晕怎么办？', orderFrom: 'app' };
  await platform('PUT', 'h/orderMain/createQuestionOrderMain', question);
  await expect(doctor.locator('question-detail-page')).toContainText('头晕怎么办？');
  await doctor.getByRole('button', { name: '向您提问' }).click();
  // Waits until the tapped banner is gone before reading the draft, so that the check comes after
  // the tap was handled.
  await expect(doctor.getByRole('button', { name: '向您提问' })).toHaveCount(0);
  await expect(answer).toHaveValue('先量血压');
});

test('a notification that is opened without a network opens as soon as there is one', async ({ page, openAs }) => {
  await openAs('patient');
  // Everything the offline case needs must be loaded beforehand: the navigation controller to open
  // pages, and the toast element to show the message. Once the network is off, code that is loaded
  // on demand could no longer be fetched.
  await page.waitForFunction(() => window.appNavCtrl && customElements.get('ion-toast'));
  await page.context().setOffline(true);
  await open(page, { jpushType: '7', patientInfoId: '902' });
  await expect(page.getByText('没有网络，联网后即可打开这条消息')).toBeVisible();
  // The notification is not opened a second time; the return of the network alone has to bring up
  // the page.
  await page.context().setOffline(false);
  await expect(page.getByRole('heading', { name: '多学科会诊室' })).toBeVisible();
});
