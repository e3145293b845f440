/*
 * Drives the app in a browser through the ways a lab value gets into a health record: a
 * photographed sheet that is read and corrected, a form filled in by hand, a picture that is
 * merely kept. Pages are opened with a page state that names the record and the viewer, the forms
 * are worked as a person would, and the outcome is checked in three places: on the page, in the
 * bodies of requests gathered by `watchRequests`, and in answers fetched straight through
 * `platform`. Logging in comes before opening a page, and a watcher has to exist before the step
 * whose requests it should gather. The test about units opens no page and talks to the platform
 * alone.
 */
import type { Page } from '@playwright/test';
import { daysAgo } from '../local-platform/framework/days';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import type { IndexAnomalyEntry } from '../src/common-modules/group/diagnosis/index-entry';
import { ownRecordState } from '../src/shared/health-record/health-record-page-state';
import { closePage, expect, openPage, people, shownPage, swipeOpen, test, watchRequests } from './app';

/**
 * Spread into the parameters of most pages below. The record it names, 1001, must stay the one
 * that the expected `newPatientUserId` and `healthRecordUserId` values use.
 */
const own = { healthRecordPageState: ownRecordState(1001) };

/** Holds the camera at one of the sheets that lie ready. */
async function photograph(page: Page, sheet: string) {
  // `exact` matters on the second tap: names match by substring otherwise, and 拍照 is also part of
  // 拍照上传. The helper returns once no loading sheet is left, so callers can press the button for
  // reading straight away.
  await page.getByRole('button', { name: '拍照上传', exact: true }).click();
  await page.getByRole('button', { name: '拍照', exact: true }).click();
  await page.getByRole('button', { name: sheet }).click();
  await expect(page.locator('ion-loading')).toHaveCount(0);
}

test('a photographed sheet is corrected, completed and saved into the record', async ({ page, openAs }) => {
  // The list fills while the test runs, so it is started before the first page and compared at two
  // later points.
  const saved = watchRequests(page, 'k/healthApp/saveExam');
  await openAs('patient');
  await openPage(page, 'health-record/index-report/report-create-entrance', own);
  await page.getByText('拍照录入').click();
  await photograph(page, '血常规化验单');
  await page.getByRole('button', { name: '开始解析' }).click();

  const form = shownPage(page, 'report-update-page');
  const rows = form.locator('mutable-list-row-component');
  await expect(form.getByText('报告单解析确认')).toBeVisible();
  await expect(rows).toHaveCount(4);
  // A locator is looked up afresh at each use, so this one follows the row through the changes of
  // its value. The row asks to be checked until a value is entered; with 136 that mark goes, and
  // no mark for "too high" takes its place.
  const haemoglobin = rows.filter({ hasText: '血红蛋白' });
  await expect(haemoglobin.getByAltText('请核对')).toBeVisible();
  await haemoglobin.getByLabel('血红蛋白').fill('136');
  await expect(haemoglobin.getByAltText('请核对')).toHaveCount(0);
  await expect(haemoglobin.getByAltText('偏高')).toHaveCount(0);

  await form.getByText('点击添加').click();
  const dialog = page.locator('report-update-add-index-page');
  await dialog.getByRole('searchbox').fill('血小板');
  // Waiting for a single row makes sure that the search has narrowed the list before a value is
  // filled in.
  await expect(dialog.locator('index-input-row-component')).toHaveCount(1);
  await dialog.getByLabel('血小板计数').fill('112');
  await dialog.getByRole('button', { name: '确定' }).click();
  // `rows.last()` means another row after each step. First it is the added platelet count, marked
  // low at 112; once that is moved up, it is the neutrophils, and those are what gets deleted.
  // Four rows plus one, less one, leaves the four expected below.
  await expect(rows.last().getByAltText('偏低')).toBeVisible();
  await rows.last().getByLabel('上移').click();
  await expect(rows.last()).toContainText('中性粒细胞');
  // A tap while rows still move does nothing.
  await page.waitForTimeout(300);
  await rows.last().getByRole('button', { name: '删除' }).click();
  await expect(rows).toHaveCount(4);

  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);
  // Further fields of an entry, such as its unit, are left open here; the number and order of the
  // entries are not.
  const value = (indexId: number, indexValue: string) => expect.objectContaining({ indexId, indexValue });
  // 1104 is the added index. It stands fourth because it was moved above the row that was then
  // deleted, so the list also proves that the order on the page is the order sent.
  const dailyIndexInfoList = [value(1101, '6.42'), value(1102, '4.31'), value(1103, '136'), value(1104, '112')];
  // Comparing the whole list also shows that a single save was sent, despite all the changes
  // before it.
  expect(saved).toEqual([
    expect.objectContaining({ newPatientUserId: 1001, examDetails: [{ basReportId: 11, dailyIndexInfoList }] }),
  ]);

  // The photograph can be read again, but its line in the list of uploads waits for nobody.
  await expect(page.getByRole('button', { name: '开始解析' })).toBeEnabled();
  await page.getByRole('button', { name: '上传记录' }).click();
  const uploads = shownPage(page, 'upload-list-page');
  await expect(uploads.locator('ion-item-sliding')).toHaveCount(1);
  await expect(uploads.locator('.badge')).toHaveCount(0);

  // It opens as it was corrected, and saving it again changes the same report.
  const changed = watchRequests(page, 'k/recExam/updateExam');
  await uploads.locator('ion-item').click();
  const again = shownPage(page, 'report-update-from-upload-list-page');
  await expect(again.getByLabel('血红蛋白')).toHaveValue('136');
  await again.getByLabel('血红蛋白').fill('135');
  await again.getByRole('button', { name: '保存' }).click();
  await expect(again).toHaveCount(0);
  // `expect.anything()` refuses null and undefined, so the change has to name a report that exists
  // already.
  expect(changed).toEqual([expect.objectContaining({ examId: expect.anything() })]);
  // Still the one save from before: the second time went out as an update and created no further
  // report.
  expect(saved).toHaveLength(1);
});

test('a sheet is saved in its own unit, and with one result of an index', async ({ page, openAs, platform }) => {
  await openAs('patient');
  await openPage(page, 'health-record/index-report/report-ocr-upload', own);
  await photograph(page, '空腹和餐后');
  await page.getByRole('button', { name: '开始解析' }).click();
  const form = shownPage(page, 'report-update-page');
  // The form shows the number as it is printed on the sheet. Conversion becomes visible only in
  // the platform's answer at the end.
  await expect(form.getByLabel('空腹')).toHaveValue('100');
  await expect(form.getByLabel('餐后2小时')).toHaveValue('139');
  await form.getByRole('button', { name: '保存' }).click();
  // Both rows belong to one index, so saving is refused and the form stays open. Removing the last
  // row settles it, and the same button then works.
  await expect(page.getByText('空腹、餐后2小时是同一指标，只能保留一项')).toBeVisible();
  await form.getByRole('button', { name: '删除' }).last().click();
  await expect(form.getByLabel('餐后2小时')).toHaveCount(0);
  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);

  // Beside the values of other days, which came in mmol/L.
  const asked = { healthRecordUserId: 1001, indexId: '1501' };
  // Asked of the platform directly, since the stored series is in question and not how a page
  // draws it.
  const { data } = await platform('PUT', 'k/healthApp/getDateIndexMapListNew', asked);
  const [{ values }] = (data as { list: { values: { displayString: string }[] }[] }).list;
  // 100 mg/dL of glucose divided by about 18 is 5.56 mmol/L, shown as 5.6. `toContain` leaves room
  // for the values of other days.
  expect(values.map(({ displayString }) => displayString)).toContain('5.6');
});

test('a value in another unit is judged, compared and shown to doctors as any other', async ({ page, platform }) => {
  // Used twice: first for the account that saves the three reports, then for the doctor who looks
  // at them.
  const logIn = (phone: string) => platform('POST', 'e/phoneLogin', { phone, password: SAMPLE_PASSWORD });
  await page.request.get('/');
  await logIn('13800001004');
  // Creatinine converts by a factor of about 88.4, so 1.4 becomes 123.8 and is rounded to 124. The
  // third value is text and is sent with the same unit, to show that a unit beside words does no
  // harm.
  const values = [
    [13, 1301, '1.4'], // 124 μmol/L of creatinine, too much
    [15, 1501, '100'], // 5.6 mmol/L of glucose, which is normal
    [16, 1601, '阴性(-)'], // no protein in the urine
  ] as const;
  // One request for each value, because each belongs to a different kind of report.
  for (const [basReportId, indexId, indexValue] of values) {
    await platform('PUT', 'k/healthApp/saveExam', {
      newPatientUserId: 1004,
      checkTime: daysAgo(0),
      examDetails: [{ basReportId, dailyIndexInfoList: [{ indexId, indexValue, indexUnit: 'mg/dL' }] }],
    });
  }
  const { data: overview } = await platform('PUT', 'k/healthApp/healthRecordsIndexPage', { userId: 1004 });
  // If the group is missing, `find` gives undefined and taking `score` from it throws, so the test
  // fails here and not with a misleading comparison.
  const { score } = (overview['indexScoreList'] as { indexName: string; score: number }[]).find(
    ({ indexName }) => indexName === '肾功能',
  )!;
  expect(score).toBeLessThan(90);

  await logIn(people.doctor);
  const { data } = await platform('POST', 'g/circle/getIndexAnomalyList', { patientUserId: 1004 });
  const abnormal = data['indexAnomalyShowList'] as IndexAnomalyEntry[];
  // Takes the first entry of each index's values, which the check below expects to be today's.
  const newest = abnormal.map(({ indexId, valueList }) => [indexId, valueList![0]] as const);
  const creatinine = { checkDate: daysAgo(0), indexValue: '124', unit: 'μmol/L', indexAnomaly: 'high' };
  expect(newest).toContainEqual([1301, creatinine]);
  // Neither glucose nor urine protein may appear among the anomalies, whatever their position in
  // the list.
  expect(newest.filter(([indexId]) => [1501, 1601].includes(indexId as number))).toEqual([]);
  // The bounds tell converted values from raw ones. Creatinine counts as 124 and lies above 110,
  // where a raw 1.4 would lie below; glucose counts as 5.6 and lies below 7, where a raw 100 would
  // lie above.
  for (const [indexId, beginValue, countUser] of [
    [1301, '110', 2],
    [1501, '7', 0],
  ]) {
    const filter = { pageNum: 1, pageSize: 9, queryName: '欧阳慧敏', queryParam: [{ indexId, type: '2', beginValue }] };
    const found = await platform('POST', 'g/circle/findUserListByDoctorIds', filter);
    expect(found).toMatchObject({ data: { countUser } });
  }
});

test('what cannot be read is kept as a picture', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'health-record/index-report/report-ocr-upload', own);
  await photograph(page, '拍糊了的化验单');
  await page.getByRole('button', { name: '开始解析' }).click();
  await expect(page.getByText('读取失败!')).toBeVisible();
  const keeping = shownPage(page, 'unclassified-file-update-page');
  await expect(keeping.locator('picture-viewer-component img')).toBeVisible();
  // The failed reading leads to a page that keeps the picture under a category, which is chosen in
  // a dialog and confirmed there before saving.
  await keeping.locator('ion-select').click();
  await page.getByRole('radio', { name: '化验指标' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await keeping.getByRole('button', { name: '保存' }).last().click();
  await expect(keeping).toHaveCount(0);

  await openPage(page, 'health-record/index-report/report-create-entrance', own);
  await page.getByRole('button', { name: '未归类报告单' }).click();
  const pictures = shownPage(page, 'unclassified-file-list-page').locator('ion-item-sliding');
  // A list of patterns fixes both number and order: three entries, with the new one first. That is
  // why `first()` below removes the picture just saved.
  await expect(pictures).toHaveText([/化验指标/, /辅助检查/, /未归类/]);
  await swipeOpen(pictures.first());
  await pictures.first().getByText('删除').click();
  await expect(pictures).toHaveText([/辅助检查/, /未归类/]);

  // The list of uploads knows as well that nothing came of that photograph.
  await openPage(page, 'my-info/upload-management');
  await page.getByText('识别失败').click();
  await expect(page.getByText('此报告单无法识别，是否需要删除?')).toBeVisible();
  await page.getByRole('button', { name: '删除', exact: true }).click();
  await expect(page.getByText('您还没有上传记录哟')).toBeVisible();
});

test('a report is typed in, changed and deleted', async ({ page, openAs, platform }) => {
  const changed = watchRequests(page, 'k/recExam/updateExam');
  await openAs('patient');
  // A template without a report id opens an empty form, while `reportId` further down opens one
  // that is stored.
  await openPage(page, 'health-record/index-report/report-update', { ...own, options: { examTemplateIdList: [18] } });
  const form = shownPage(page, 'report-update-page');
  await form.getByText('检查医院').click();
  const hospital = shownPage(page, 'hospital-select-page').locator('ion-item').nth(1);
  // The label's first child alone gives the name, without whatever else the label holds. It is
  // kept to be found again in the reopened form and in the request.
  const name = await hospital.locator('ion-label').evaluate((label) => label.firstChild!.textContent!.trim());
  await hospital.click();
  await form.getByLabel('促甲状腺激素').fill('5.1');
  // Two seconds after the last key.
  await expect(form.getByAltText('偏高')).toBeVisible();
  // Saving without a date is refused and the form keeps what was entered. The date picker is then
  // confirmed with the day it proposes.
  await form.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('请填写检查日期')).toBeVisible();
  await form.getByText('检查日期').click();
  await page.getByRole('button', { name: '确定' }).click();
  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);

  // Asks anew at each call, so the same helper finds the id after saving and shows its absence
  // after deleting.
  const reportsOf = async () => {
    const found = await platform('PUT', 'k/recExam/getExamIdsByReportId', { healthRecordUserId: 1001, reportId: 18 });
    return found.data as { examId: number }[];
  };
  const [{ examId }] = await reportsOf();
  // Nothing came, so there is nothing that could replace the report.
  await page.route('**/k/healthApp/getBasIndexListByReport', (route) => route.abort(), { times: 1 });
  await openPage(page, 'health-record/index-report/report-update', { ...own, options: { reportId: examId } });
  await expect(form.getByText('点击重试')).toBeVisible();
  // Saving a form that failed to load must end in an error. If it went out, empty fields could
  // overwrite the stored report.
  await form.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('数据加载错误').last()).toBeVisible();
  await form.getByText('点击重试').click();
  await expect(form.getByLabel('促甲状腺激素')).toHaveValue('5.1');
  await expect(form.getByText(name)).toBeVisible();
  await form.getByLabel('促甲状腺激素').fill('2.1');
  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);
  const dailyIndexInfoList = [{ indexId: 1801, indexValue: '2.1', indexUnit: 'mIU/L' }];
  const body = { examId, hospitalName: name, examDetails: [{ basReportId: 18, dailyIndexInfoList }] };
  // One update in all: neither the first save nor the attempt on the unloaded form may have sent
  // another.
  expect(changed).toEqual([expect.objectContaining(body)]);

  await openPage(page, 'health-record/index-report/report-update', { ...own, options: { reportId: examId } });
  await form.locator('ion-footer').getByText('删除').click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(form).toHaveCount(0);
  expect((await reportsOf()).some((report) => report.examId === examId)).toBe(false);
});

test('a doctor who leads a consultation writes into the patient’s record, one who only takes part does not', async ({
  page,
  openAs,
}) => {
  const saved = watchRequests(page, 'k/healthApp/saveExam');
  await openAs('doctor');
  const form = shownPage(page, 'report-update-page');
  const openFor = async (patient: number) => {
    // The role is written after the spread, so it replaces the one that `ownRecordState` gives.
    const healthRecordPageState = { ...ownRecordState(patient), viewerRoleType: 'doctor' };
    await openPage(page, 'health-record/index-report/report-ocr-upload', { healthRecordPageState });
    // From there the patient's values would go into the doctor's own record.
    await expect(page.getByRole('button', { name: '上传记录' })).toHaveCount(0);
    await photograph(page, '肾功能化验单');
    await page.getByRole('button', { name: '开始解析' }).click();
    // Does not wait for the form to close, because the two patients end differently: for 1004 it
    // closes, for 1002 it stays.
    await form.getByRole('button', { name: '保存' }).click();
  };
  await openFor(1004);
  await expect(form).toHaveCount(0);
  // The patient's sheet is none of the doctor's own.
  await openPage(page, 'my-info/upload-management');
  await expect(page.getByText('您还没有上传记录哟')).toBeVisible();

  await openFor(1002);
  await expect(page.getByText('您没有修改该健康档案的权限')).toBeVisible();
  // After the refusal the form still holds what was read from the sheet, so the work is not lost.
  await expect(form.getByLabel('血肌酐')).toHaveValue('128');
  // Both saves were sent, so the second was turned down after its request and not before it.
  expect(saved.map(({ newPatientUserId }) => newPatientUserId)).toEqual([1004, 1002]);
});

test('a former value shows nowhere once another one is saved', async ({ page, openAs }) => {
  await openAs('patient');
  // Opened on top of each other in this order, so the list lies at the bottom and the viewer,
  // whose button opens the form, on top. Each has its own kind of row.
  const pages = [
    { name: 'exam-list', rows: 'index-row-component', params: {} },
    { name: 'index-detail', rows: 'ion-item-sliding', params: { indexIds: '1301', pageMode: 'DataGrid' } },
    { name: 'report-viewer', rows: 'index-row-component', params: { examTemplateId: 13 } },
  ];
  const rowsOn = ({ name, rows }: (typeof pages)[number]) => shownPage(page, `${name}-page`).locator(rows);
  for (const shown of pages) {
    await openPage(page, `health-record/index-report/${shown.name}`, { ...own, ...shown.params });
    // Each page must show its old rows before the edit, or their absence later would prove
    // nothing.
    await expect(rowsOn(shown).first()).toBeVisible();
  }
  await page.getByText('编辑报告单').click();
  const form = shownPage(page, 'report-update-page');
  await form.getByLabel('肌酐').fill('321');

  // The answers that would bring the new value are long on their way.
  let letGo = () => {};
  // A promise runs its function at once, so `letGo` is already the real release when the route
  // below is set up.
  const held = new Promise<void>((resolve) => (letGo = resolve));
  // Set up after the pages have loaded, so it catches just the requests that follow the save. They
  // wait for the same promise, and one call of `letGo` frees them together.
  await page.route(/getExamIdsByReportId|getDateIndexMapListNew|getExamDetailGroupByReport/, async (route) => {
    await held;
    await route.continue();
  });
  await form.getByRole('button', { name: '保存' }).click();
  await expect(form).toHaveCount(0);
  // Goes from the top page down, over a copy because `reverse` would turn `pages` itself around.
  // Each page is visible yet without rows while the answers are held; the bottom one is left open
  // for the last check.
  for (const shown of [...pages].reverse()) {
    await expect(shownPage(page, `${shown.name}-page`)).toBeVisible();
    await expect(rowsOn(shown)).toHaveCount(0);
    if (shown !== pages[0]) await closePage(page);
  }
  letGo();
  await expect(rowsOn(pages[0]).filter({ hasText: '肌酐' })).toContainText('321');
});
