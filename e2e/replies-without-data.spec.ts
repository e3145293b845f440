/*
 * Gives pages replies in which something is empty, absent or unknown, and checks that they show
 * the rest without an error. A table of cases runs through one test body: the reply is put in
 * place, the page opens, its text is compared, and what the console and the page reported must be
 * nothing. The tests after it deal with a home without labels, a page opened without its subject,
 * and forms in use while the network is off.
 */
import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, topPage } from './app';

const healthRecordPageState = {
  healthRecordUserId: 1001,
  viewerRoleType: 'patient',
  permissionUserAccount: 2,
  permissionReportIndex: 2,
};

/** Has the platform answer an operation with this in place of what it would say. */
const answer = (page: Page, operation: string, reply: object) =>
  page.route(`**/api/${operation}`, (route) => route.fulfill({ json: { httpCode: 200, ...reply } }));

/**
 * The id goes into the hospital's name, so record('9', 1) can be found on the page as 第1医院. The
 * dates are equal, which leaves the type and the hospital to tell two records apart.
 */
const record = (type: string, id: number) => ({
  time: '2026-03-01',
  type,
  detail: { id, hospital: `第${id}医院`, checkTime: '2026-03-01' },
});

/**
 * A string only has to occur in the page, while a pattern also fixes order and gaps. The one for
 * the order allows nothing but white space between ¥ and the next label, so an 'undefined' or
 * 'NaN' in place of the sum fails.
 */
const cases: [title: string, address: string, operation: string, reply: object, shows: string | RegExp][] = [
  ['nobody’s basic information', 'health-record', 'k/healthRecords/getUserInfo', {}, '性别'],
  [
    'no health scores',
    'health-record',
    'k/healthApp/healthRecordsIndexPage',
    { data: { indexScoreList: null } },
    '健康诊断',
  ],
  [
    'a score without a name',
    'health-record',
    'k/healthApp/healthRecordsIndexPage',
    {
      data: {
        healthScore: '良好',
        indexScoreList: [
          { indexName: null, score: 80 },
          { indexName: '血压', score: 60 },
        ],
      },
    },
    '健康诊断：良好',
  ],
  [
    'no concern',
    'health-record',
    'k/concernTypeModuleElement/concernTypeModuleElementPage',
    { data: null },
    '关注信息',
  ],
  [
    'a record of an unknown type',
    'health-record/health-record-lite',
    'k/healthAppForPatient/recentUpdates',
    { data: { list: [record('9', 1), record('1', 2)] } },
    /其他.*第1医院.*化验.*第2医院/s,
  ],
  [
    'no recent records',
    'health-record/health-record-lite',
    'k/healthAppForPatient/recentUpdates',
    { data: {} },
    /最近更新\s*查看更多\s*上传报告单/,
  ],
  ['no scores at the partner’s', 'h5-webview-morvelin-home', 'k/healthApp/healthRecordsIndexPage', {}, '我的档案'],
  [
    'no findings',
    'h5-webview-morvelin-home',
    'm/diagnosis/read/diagnosisByLeboratory',
    { data: { list: null } },
    '我的档案',
  ],
  [
    'no sum of an order',
    'mall/order/order-detail',
    'j/storeOrder/detail',
    { data: { code: 0, detail: { orderId: 9, state: 7, name: '老人助行器' } } },
    /老人助行器.*订单金额：\s*¥\s*订单备注/s,
  ],
];

// The title becomes part of the test's name, and Playwright accepts no two tests of one name in a
// file, so each row needs its own.
for (const [title, address, operation, reply, shows] of cases) {
  test(`a page shows what there is when the platform knows of ${title}`, async ({ page, openAs }) => {
    // Both listeners are attached before the app opens, so that errors during its start count too.
    const faults: string[] = [];
    page.on('pageerror', ({ message }) => faults.push(message));
    page.on('console', (message) => message.type() === 'error' && faults.push(message.text()));
    await openAs('patient');
    // The route must stand before the page asks. A reply of {} is a success without any data
    // field, which is a different case from data: null.
    await answer(page, operation, reply);
    // The wait is set up before the page opens, because a response that came earlier would be
    // missed. Awaiting it below proves that the page asked for this operation at all.
    const asked = page.waitForResponse(`**/api/${operation}`);
    // One body serves all rows, so each page is given both the record's state and the order
    // number; 9 is also the orderId in the altered reply.
    await openPage(page, address, { healthRecordPageState, orderId: 9 });
    await asked;
    await expect(topPage(page)).toContainText(shows);
    // Later replies can still cause errors, so the list is judged only once the network is quiet.
    await page.waitForLoadState('networkidle');
    expect(faults).toEqual([]);
  });
}

test('the home ends its wait for articles when the platform has no labels', async ({ page, openAs }) => {
  // The route comes before openAs here, since the strip is looked for right after it, with no page
  // opened in between.
  await answer(page, 'h/artLabel/list', {});
  await openAs('patient');
  const strip = page.locator('article-strip-component');
  // Seen first, because a strip that is not there yet would have no waiting rows either.
  await expect(strip).toBeVisible();
  await expect(strip.locator('.row-to-come')).toHaveCount(0);
});

test('a page that is not told what it is about stays closed', async ({ page, openAs }) => {
  await openAs('patient');
  // This page is opened properly and must be on top again at the end. The second one gets the same
  // state, but nothing that says which report is meant.
  await openPage(page, 'health-record/health-record-lite', { healthRecordPageState });
  const closed = await openPage(page, 'health-record/health-record-lite/report-detail-lite', { healthRecordPageState });
  await expect(page.locator('ion-toast')).toContainText('页面打开失败');
  expect(await closed()).toBeUndefined();
  await expect(topPage(page)).toContainText('最近更新');
});

test('without a network the user hears that nothing is saved and that no page opens, and can leave a form that asks', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'health-record/basic-information-update', { healthRecordPageState });
  // The filled field shows that the form has its data before the network goes.
  await expect(page.getByLabel('姓名')).toHaveValue('周建国');
  // The first toast of all must not need the network.
  await page.waitForFunction(() => customElements.get('ion-toast'));
  await page.context().setOffline(true);
  await page.getByText('保存', { exact: true }).click();
  await expect(page.locator('ion-toast')).toContainText('没有网络');
  await expect(openPage(page, 'cross-platform-demo/demo-forms')).rejects.toThrow();
  // The toast about saving may still be there, hence last().
  await expect(page.locator('ion-toast').last()).toContainText('页面打开失败');
});

test('without a network a question can still be answered, or nobody could leave the page that asks it', async ({
  page,
  openAs,
}) => {
  await openAs('patient');
  await openPage(page, 'health-record/treatment/treatment-update', { healthRecordPageState });
  const editor = shownPage(page, 'treatment-update-page');
  await expect(editor).toBeVisible();
  // It comes last of what the app loads for such moments.
  await page.waitForFunction(() => customElements.get('ion-toast'));
  await page.context().setOffline(true);
  // The form has to be changed first, so that the way back brings up the question about saving.
  // Choosing a value and answering that question both happen offline.
  await editor.getByText('用药次数').click();
  await page.getByRole('button', { name: '每天两次bid' }).click();
  await editor.getByRole('button', { name: '返回' }).click();
  await page.getByRole('button', { name: '不保存' }).click();
  await expect(editor).toHaveCount(0);
});
