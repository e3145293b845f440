/*
 * Shows the home of the communities to different people and checks what each may see and do. A
 * table yields one test per person, and further tests cover a doctor's cards, a patient's search
 * and the choice of who answers. Two of them change something outside the page under test, a name
 * seen by a second user and a membership ended through the server, to prove that lists are fetched
 * again.
 */
import { type Page } from '@playwright/test';
import { type Person, closePage, expect, expectOpened, openPage, shownPage, test } from './app';

const home = (page: Page) => shownPage(page, 'group-home-page');

async function openHome(page: Page) {
  await page.getByRole('tab', { name: '智慧社区' }).click();
  await expect(home(page)).toBeVisible();
}

/**
 * Each row holds a person, a text that must be on the home, and the whole menu. The comparison
 * wants exactly these entries in this order, so a new menu entry has to be added to each row it
 * concerns.
 */
const views: [person: Person, shown: string, menu: string[]][] = [
  ['patient', '心脏健康管理', ['搜索', '我的问答']],
  ['assistant', '您尚未受邀成为嘉宾医生', ['搜索', '回复开关', '问卷库', '我的文章']],
  [
    'verifyingDoctor',
    '认证中...',
    ['搜索', '回复开关', '问卷库', '我的文章', '常用语', '提醒患者', '全部患者', '创建社区'],
  ],
  [
    'unverifiedDoctor',
    '去认证',
    ['搜索', '回复开关', '问卷库', '我的文章', '常用语', '提醒患者', '全部患者', '创建社区'],
  ],
];
for (const [person, shown, menu] of views) {
  // The tests are registered while the file loads, and the person in the title keeps their names
  // distinct.
  test(`the communities as their home shows them to: ${person}`, async ({ page, openAs }) => {
    await openAs(person);
    await openHome(page);
    await expect(home(page).getByText(shown, { exact: true })).toBeVisible();
    await home(page).getByRole('button', { name: '更多' }).click();
    await expect(page.locator('popover-group-menu-component ion-item')).toHaveText(menu);
  });
}

test('a doctor’s cards lead to members and applications, and a new name reaches the patients', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  await openHome(page);
  // The card is found by the name it shows, so after a renaming the old name no longer finds it.
  const card = (name: string) => home(page).locator('section').filter({ hasText: name });

  await card('糖肾同行').getByRole('button', { name: '成员' }).click();
  // Without members the button gives a message and opens no page, so there is nothing to close
  // before the next tap.
  await expect(page.getByText('您的智慧社区还未有成员')).toBeVisible();
  await card('糖肾同行').getByRole('button', { name: '待审核' }).click();
  await expectOpened(page, 'group/check-list', { item: { expertCircleId: 505 } });
  await closePage(page);
  await home(page).getByRole('button', { name: '进入房颤与抗凝' }).click();
  await expectOpened(page, 'group/group-admin-viewer/508');
  await closePage(page);

  await card('肾友之家').getByRole('button', { name: '修改名称' }).click();
  await page.getByPlaceholder('请输入该社区的名字').fill('肾友新家');
  await page.getByRole('button', { name: '保存' }).click();
  await expect(card('肾友新家')).toBeVisible();
  // The patient's page is opened after the saving and beside the doctor's, so the new name can
  // only come from the server.
  const patient = await openBeside('patient');
  await openHome(patient);
  await expect(home(patient).getByText('肾友新家')).toBeVisible();
});

test('a patient searches all communities, and comes back to those that are still joined', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  await openHome(page);
  await home(page).getByRole('searchbox').fill('陈思远');
  await home(page).getByRole('button', { name: '搜索', exact: true }).click();
  const list = shownPage(page, 'patient-group-list-page');
  // The word searched for is not in the title of the community found. Hiding 肾友之家 shows that the
  // results replace the joined communities, which return on 取消.
  await expect(list.getByText('高血压之友')).toBeVisible();
  await expect(list.getByText('肾友之家')).toBeHidden();
  await list.getByRole('searchbox').fill('没有的社区');
  await list.getByRole('searchbox').press('Enter');
  await expect(list.getByText('没有查询到“没有的社区”相关结果')).toBeVisible();
  await list.getByRole('button', { name: '取消' }).click();
  await list.getByText('肾友之家').click();
  await expectOpened(page, 'group/group-viewer/501/patient');

  // The membership ends behind the app's back while the community is open. The pages beneath still
  // hold the old list and have to load it again when they reappear.
  await platform('POST', 'g/circle/outCircle', { expertCircleId: 501 });
  await closePage(page);
  // What must be there is checked before what must be gone. A list that is still empty would pass
  // the second check too early.
  await expect(list.getByText('心脏健康管理')).toBeVisible();
  await expect(list.locator('ion-list').first().getByText('肾友之家')).toBeHidden();
  await closePage(page);
  await expect(home(page).locator('ion-list').first()).toContainText('心脏健康管理');
  await expect(home(page).locator('ion-list').first()).not.toContainText('肾友之家');
  // The search typed before must be closed on return, and its button with it.
  await expect(home(page).getByRole('button', { name: '搜索', exact: true })).toBeHidden();
});

test('an owner chooses who answers a community’s questions', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'group/assignment', { eccCircleId: 501 });
  await expect(page.getByRole('button', { name: '全员分配', pressed: true })).toBeVisible();
  await page.getByRole('button', { name: '定向分配' }).click();
  // The pressed state must move from 全员分配 to the tapped choice.
  await expect(page.getByRole('button', { name: '定向分配', pressed: true })).toBeVisible();
});
