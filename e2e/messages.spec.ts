/*
 * Checks that messages lead to the right pages, that reading them lowers the unread count, and
 * that a team invitation can be answered on the spot. The message table at the top yields one test
 * per person, which walks through that person's rows in a single login. The helpers find the list,
 * its unread marks and the bell through which the list is reached. Each visit has to end back on
 * the list, because the next row is tapped there.
 */
import type { Page } from '@playwright/test';
import { type Person, expect, expectOpened, shownPage, test } from './app';

const list = (page: Page) => shownPage(page, 'message-home-page');
const unread = (page: Page) => list(page).getByRole('img', { name: '未读' });
const bell = (page: Page) => shownPage(page, 'my-info-home-page').getByRole('button', { name: '消息' });
/**
 * More than one page may offer this button at a time, so the last one is taken.
 */
const back = (page: Page) => page.getByRole('button', { name: '返回' }).last().click();

async function openMessages(page: Page) {
  await page.getByRole('tab', { name: '我的' }).click();
  await bell(page).click();
}

/**
 * The text may be just a part of the message. The parameters are left out where only the address
 * matters.
 */
type Message = [text: string, address: string, params?: object];

const messages: Partial<Record<Person, Message[]>> = {
  patient: [
    ['邀请您转入“移植随访圈”', 'group/change-group-info', { changeCircleRecordId: '701' }],
    ['报告单已识别成功', 'my-info/upload-management/upload-list'],
    ['回复了您在“肾友之家”的提问', 'group/question-detail', { conversationId: 31, viewerRole: 'patient' }],
  ],
  doctor: [
    ['周建国申请加入', 'group/check-list', { id: 601 }],
    ['欧阳慧敏在“肾友之家”向您提问', 'group/question-detail', { conversationId: 141, viewerRole: 'doctor' }],
    ['参加秦志远患者', 'multi-disciplinary-team/mdt-room-task-detail', { patientInfoId: '903' }],
    ['成为“心脏健康管理”的嘉宾医生', 'group/group-viewer/503/doctor', { inviteRoleId: '3' }],
    ['陈丽已加入', 'group/group-viewer/512/patient'],
  ],
};

// Object.entries gives its keys back as plain strings, and Partial lets values be undefined, so
// the cast restores the types of the table.
for (const [person, rows] of Object.entries(messages) as [Person, Message[]][]) {
  test(`each message leads a ${person} to what it is about`, async ({ page, openAs }) => {
    // Triples the time limit, because all rows are opened one after another in the same test.
    test.slow();
    await openAs(person);
    await openMessages(page);
    for (const [text, address, params] of rows) {
      // Names the step after the message, so a failure tells which row went wrong.
      await test.step(text, async () => {
        await list(page).getByText(text).click();
        await expectOpened(page, address, params);
        await back(page);
        await expect(list(page)).toBeVisible();
      });
    }
  });
}

test('what has been read no longer counts, one by one or all at once', async ({ page, openAs }) => {
  await openAs('patient');
  await openMessages(page);
  await expect(unread(page)).toHaveCount(2);
  // It says all there is to say.
  await list(page).getByText('复查前三天清淡饮食').click();
  await expect(unread(page)).toHaveCount(1);
  await back(page);
  // One of the two messages is still unread, so the bell keeps its mark. It may lose it only after
  // the rest has been read as well.
  await expect(bell(page)).toHaveClass(/unread/);
  await bell(page).click();
  // The list has been left and opened again, so the count of 1 is more than a passing state of the
  // first visit.
  await expect(unread(page)).toHaveCount(1);
  await list(page).getByRole('button', { name: '全部已读' }).click();
  await expect(unread(page)).toHaveCount(0);
  await back(page);
  await expect(bell(page)).not.toHaveClass(/unread/);
});

test('an invitation into a team is answered among the messages', async ({ page, openAs }) => {
  await openAs('doctor');
  await openMessages(page);
  // Looked up in the whole page, since the invitation is not part of the list page's own content.
  const invitation = page.locator('join-group-information-component');
  await list(page).getByText('加入肾移植多学科会诊工作组').click();
  await expect(invitation).toContainText('陈思远 医生邀请您加入肾移植多学科会诊工作组');
  await invitation.getByRole('button', { name: '查看详情' }).click();
  await expectOpened(page, 'multi-disciplinary-team/team-detail', { mdtGroupId: '801' });
  await back(page);
  // Looking at the details is not an answer: the same message must offer the invitation a second
  // time.
  await list(page).getByText('加入肾移植多学科会诊工作组').click();
  await invitation.getByRole('button', { name: '立即加入' }).click();
  await expect(page.getByText('加入成功')).toBeVisible();
  await expect(invitation).toHaveCount(0);
});
