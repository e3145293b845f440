/*
 * Follows saved reports through the pages that show them: overview, list, viewer, table and chart.
 * The tests put reports in place or take them away through `platform` and then check that the
 * pages agree, including pages that were already open underneath. The page state passed to
 * `openPage` decides whose record is shown and whether it may be changed, and the last test goes
 * through the same pages with a state that allows reading alone. Pages lie on top of each other,
 * so the order of `openPage` and `closePage` decides which one a test comes back to.
 */
import { closePage, expect, expectOpened, openPage, shownPage, swipeOpen, test, watchRequests } from './app';

/**
 * The report permission is 2 here, and this viewer can edit and delete; the doctor in the last
 * test has 1 and is offered neither.
 */
const owner = {
  healthRecordUserId: 1001,
  viewerRoleType: 'patient',
  permissionUserAccount: 2,
  permissionReportIndex: 2,
};
const kidneys = { examTemplateId: 13, pageTitle: '肾功能' };

/** A sheet of today with one value. */
const sheet = (indexValue: string, checkTime: string) => ({
  newPatientUserId: 1001,
  checkTime,
  hospitalId: 301,
  hospitalName: '江州市第一人民医院',
  examDetails: [{ basReportId: 13, dailyIndexInfoList: [{ indexId: 1301, indexValue, indexUnit: 'μmol/L' }] }],
});

test('the owner finds a value in the list, in its report, in the table and in the chart', async ({
  page,
  openAs,
  platform,
}) => {
  const details = watchRequests(page, 'k/recExam/getIndexListByReportIdAndExamIds');
  await openAs('patient');
  // `toISOString` gives the day in UTC, so the time is shifted by the zone first. At UTC+8 the
  // offset is -480 minutes: 01:00 on the 2nd is 17:00 UTC on the 1st, and adding eight hours makes
  // the text read the 2nd. It runs in the page because the browser's zone is the one that counts.
  const today = await page.evaluate(() => new Date(Date.now() - new Date().getTimezoneOffset() * 60_000).toISOString());
  const day = today.slice(0, 10);
  // Checked at once, so a report that could not be saved is not mistaken for a page that fails to
  // show it.
  expect((await platform('PUT', 'k/healthApp/saveExam', sheet('231', day))).httpCode).toBe(200);

  await openPage(page, 'health-record', { healthRecordPageState: owner });
  const overview = shownPage(page, 'health-record-overview-page');
  await expect(overview.getByRole('button', { name: /^肌酐 231/ })).toBeVisible();
  await overview.getByRole('button', { name: '化验指标 更多信息' }).click();

  const list = shownPage(page, 'exam-list-page');
  const headings = list.getByRole('heading', { level: 2 });
  // Before sorting, the liver stands first; by time, the kidney report saved today does. The
  // change of heading shows that the sorting took place.
  await expect(headings.first()).toContainText('肝功能');
  await list.getByText('按时间排序').click();
  await expect(headings.first()).toHaveText(`肾功能${day}`);
  await list.getByRole('searchbox').fill('肌酐');
  await list.getByRole('searchbox').press('Enter');
  await expect(headings).toHaveCount(1);

  await headings.getByRole('button').click();
  const viewer = shownPage(page, 'report-viewer-page');
  // Neighbouring slides may be in the document too, so the checks are bound to the active one.
  const report = viewer.locator('.swiper-slide-active');
  await expect(report).toContainText('肌酐231 μmol/L');
  await expect(viewer.getByRole('status')).toHaveText(day);
  await viewer.getByLabel('下一份').click();
  await viewer.getByLabel('下一份').click();
  await expect(report).toContainText('估算肾小球滤过率');
  // The third report is reached with two requests, and the first of them named two reports:
  // details are fetched in groups, neither one by one nor all at once.
  await expect.poll(() => details.length).toBe(2);
  expect(String(details[0].examIds).split(',')).toHaveLength(2);

  await report.getByLabel('数据表').first().click();
  const detail = shownPage(page, 'index-detail-page');
  await expect(detail.locator('ion-item').first()).toHaveText(new RegExp(`${day}\\s*231`));
  await detail.getByRole('button', { name: '图表' }).click();
  await expect(detail.locator('canvas')).toBeVisible();
  // The same index counts 3 records in the period shown at first and 9 over all time; the newest
  // is 231 in either case.
  await expect(detail.getByText(/^肌酐共 3 次记录，最近一次 231\sμmol\/L/)).toBeVisible();
  await detail.getByText('全部', { exact: true }).click();
  await expect(detail.getByText(/^肌酐共 9 次记录/)).toBeVisible();
  // The newest point stands at the edge, and half a fingertip beside it.
  const chart = detail.locator('chart-component');
  // `boundingBox` gives null for an element that is not visible; the canvas was seen above. Five
  // pixels from the right edge is where the tap goes.
  const { width } = (await chart.boundingBox())!;
  await chart.click({ position: { x: width - 5, y: 120 } });
  await expect(chart).toHaveText(/肌酐\s*231/);

  await detail.getByRole('button', { name: '数据表' }).click();
  // Opens the row through the component's own method, without a swipe.
  await detail
    .locator('ion-item-sliding')
    .first()
    .evaluate((row: HTMLIonItemSlidingElement) => row.open('end'));
  await detail.getByText('编辑').first().click();
  await expectOpened(page, 'health-record/index-report/report-update', {
    options: { reportId: expect.any(Number), checkTime: day, examTemplateIdList: [13] },
    healthRecordPageState: owner,
  });
});

test('a deleted report is gone from the viewer, and all of a template from the list', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  // Far older than the rest, so that this report is the last one in the viewer.
  await platform('PUT', 'k/healthApp/saveExam', sheet('98', '1999-01-01'));
  await openPage(page, 'health-record/index-report/exam-list', { healthRecordPageState: owner });
  await openPage(page, 'health-record/index-report/report-viewer', { healthRecordPageState: owner, ...kidneys });
  const viewer = shownPage(page, 'report-viewer-page');
  const next = viewer.getByLabel('下一份');
  // Eight taps lead from the first report to the ninth, and there the button for the next one is
  // disabled.
  for (let report = 1; report < 9; report++) await next.click();
  await expect(viewer.getByRole('status')).toHaveText('1999-01-01');
  await expect(next).toHaveAttribute('aria-disabled', 'true');

  await viewer.getByText('编辑报告单').click();
  await expectOpened(page, 'health-record/index-report/report-update', { options: { checkTime: '1999-01-01' } });
  // The report is deleted behind the app's back while its form is open. Coming back, the viewer
  // has to notice that the slide it stood on no longer exists.
  const { data } = await platform('PUT', 'k/recExam/getExamIdsByReportId', { healthRecordUserId: 1001, reportId: 13 });
  // The last entry is taken as the oldest, the same order in which the viewer runs.
  const { examId } = (data as { examId: number }[]).at(-1)!;
  await platform('POST', 'k/recExam/deleteExamByReport', { examId, newPatientUserId: 1001 });
  await closePage(page);
  // Excludes the loading text as well, so the check waits for a real date and not for the moment
  // in between.
  await expect(viewer.getByRole('status')).not.toHaveText(/1999|加载/);
  await expect(viewer.locator('.swiper-slide-active')).toContainText('肌酐');
  await closePage(page);

  const list = shownPage(page, 'exam-list-page');
  const row = list.locator('ion-item-sliding', { hasText: '肾功能' });
  // Deleting a row of the list removes the template with its remaining reports, and other
  // templates stay.
  await swipeOpen(row);
  await row.getByText('删除').click();
  await expect(row).toHaveCount(0);
  await expect(list.locator('ion-item-sliding', { hasText: '血脂' })).toBeVisible();
  await openPage(page, 'health-record/index-report/report-viewer', { healthRecordPageState: owner, ...kidneys });
  // With nothing left to show, the viewer says so and the list is in view again.
  await expect(page.getByText('没有数据', { exact: true })).toBeVisible();
  await expect(list).toBeVisible();
});

test('a doctor who may only read sees examinations and the treatment of a day, and no way to write', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  const healthRecordPageState = { healthRecordUserId: 1004, viewerRoleType: 'doctor', permissionReportIndex: 1 };
  const open = (address: string, params = {}) =>
    openPage(page, `health-record/index-report/${address}`, { healthRecordPageState, ...params });
  // The words that would offer a change. Each page is first seen with its content, because an
  // empty page would also be free of them.
  const writing = /新增|编辑|删除/;

  await open('exam-list');
  await expect(shownPage(page, 'exam-list-page').getByText('免疫抑制剂浓度')).toBeVisible();
  await expect(shownPage(page, 'exam-list-page')).not.toContainText(writing);

  await open('accessory-examination-list');
  await shownPage(page, 'accessory-examination-list-page').getByText('肾穿刺活检').click();
  const viewer = shownPage(page, 'report-viewer-page');
  await expect(viewer).toContainText('急性 T 细胞介导的排斥反应');
  await expect(viewer.getByLabel('下一份')).toHaveCount(0);
  await expect(viewer).not.toContainText(writing);

  // The first request for values fails, which brings up the retry; the second goes through.
  await page.route('**/healthApp/getDateIndexMapListNew', (route) => route.abort(), { times: 1 });
  await open('index-detail', { indexIds: '1701' });
  const detail = shownPage(page, 'index-detail-page');
  await detail.getByText('点击重试').click();
  await expect(detail.getByText(/^.+共 \d+ 次记录，/)).toBeVisible();
  await expect(detail.getByText('点击坐标圆点可以查看对应日期的免疫方案')).toBeVisible();
  await detail.getByText('最近一年').click();
  const canvas = detail.locator('canvas');
  // Beside the point of nearly a year ago, as a finger would.
  await canvas.click({ position: { x: 52, y: 120 } });
  await expect(detail.locator('chart-component')).toHaveText(/他克莫司谷浓度\s*\d/);
  await expect(detail.locator('treatment-plan-component')).toContainText(/他克莫司胶囊.*每天两次bid.*\dmg \/天/);
  await detail.getByText('他克莫司胶囊').click();
  await expectOpened(page, 'health-record/treatment/immunization-program-detail', { id: expect.any(Number) });
  await closePage(page);
  await detail.getByRole('button', { name: '数据表' }).click();
  // The table has to be filled before the words are looked for in it.
  await expect(detail.locator('ion-item').first()).toBeVisible();
  await expect(detail).not.toContainText(writing);
});
