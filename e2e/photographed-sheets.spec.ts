/*
 * Follows photographed lab sheets through recognition, correction and saving to their
 * interpretation. The first test does so for a patient with a health record, the second for a
 * person known only by the data handed to the page. The steps of a test build on one another:
 * sheets, typed values and recorded requests carry over, so they can't be reordered or run alone.
 * `watchRequests` collects what the app sends, and the assertions compare it with what was typed
 * or chosen on the screen.
 */
import type { Page } from '@playwright/test';
import { chooseIn, expect, openPage, read, shownPage, test, watchRequests } from './app';

const uploading = (page: Page) => shownPage(page, 'report-upload-page');
const editing = (page: Page) => shownPage(page, 'report-update-home-page');

/** Takes a photograph of what lies ready under this name, with the button of the page on the screen. */
async function photograph(page: Page, sheet: string) {
  // Pages below may hold the same button, hence `last()`. `exact` matters for 拍照 on the next line,
  // which would otherwise match 拍照上传 as well.
  await page.getByRole('button', { name: '拍照上传', exact: true }).last().click();
  await page.getByRole('button', { name: '拍照', exact: true }).click();
  await page.getByRole('dialog', { name: '要拍什么？' }).getByRole('button', { name: sheet }).click();
  // Recognition is started only once the picture has arrived on the page.
  await expect(page.getByRole('button', { name: '查看图片' }).last()).toBeVisible();
  await page.getByRole('button', { name: '化验单识别' }).last().click();
}

test('lab sheets go from the camera into the record and to their interpretation, without the one that nobody can read', async ({
  page,
  openAs,
  platform,
}) => {
  // Both watchers start before the page opens and collect over all steps, so their lists show
  // every matching request of the test so far.
  const saved = watchRequests(page, 'k/healthApp/saveExam');
  const joined = watchRequests(page, 'k/recExam/updateExam');
  await openAs('patient');
  await platform('PUT', 'k/recMain/editUserInfo', { userId: 1001, name: '周建国', gendor: '0' });
  await openPage(page, 'report-analyser/report-upload');

  await test.step('corrects a value that was read wrongly, and adds one that was not read', async () => {
    await photograph(page, '血常规化验单');
    await uploading(page).getByText('化验单确认', { exact: true }).click();
    const haemoglobin = editing(page).getByLabel('血红蛋白');
    // The field is marked by the value in it: high as it was read, unmarked at 136. The added
    // platelet count of 112 is marked low.
    await expect(haemoglobin).toHaveAttribute('data-anomaly', 'high');
    await haemoglobin.fill('136');
    await expect(haemoglobin).toHaveAttribute('data-anomaly', '');
    await editing(page).getByRole('button', { name: '点击添加' }).click();
    const missing = page.locator('report-update-add-index-page');
    await missing.getByLabel('血小板计数').fill('112');
    await missing.getByRole('button', { name: '确定' }).click();
    await expect(editing(page).getByLabel('血小板计数')).toHaveAttribute('data-anomaly', 'low');
    await editing(page).getByRole('button', { name: '确认' }).click();
    await page.getByRole('button', { name: '保存', exact: true }).click();
    await expect(uploading(page).getByText('已确认')).toBeVisible();
    // 136 is the corrected value and 112 the added one, which takes the fourth place and not the
    // end. Arrays must match in length, so this also proves a single save with one sheet of five
    // values.
    const values = ['6.42', '4.31', '136', '112', '61.5'].map((indexValue) => ({ indexValue }));
    expect(saved).toMatchObject([{ hospitalId: 303, examDetails: [{ dailyIndexInfoList: values }] }]);
  });

  await test.step('adds two sheets, one of them blurred, and completes what the judgement of the other needs to know', async () => {
    await uploading(page).getByRole('button', { name: '继续上传其它化验单' }).click();
    await photograph(page, '两张化验单');
    await expect(uploading(page).getByText('识别失败')).toBeVisible();
    // Clicking by text needs a single match, so this also shows that just one of the two sheets is
    // offered for confirmation; the unreadable one is not.
    await uploading(page).getByText('化验单确认', { exact: true }).click();
    const notice = editing(page).getByText('您的健康档案未完善基本信息');
    await notice.click();
    const information = shownPage(page, 'basic-information-update-page');
    await chooseIn(information, '性别', '男');
    await information.getByRole('button', { name: '保存' }).click();
    // The visit to the basic information must leave the sheet as it was: the value is still there,
    // and the notice has gone because 性别 is now filled in.
    await expect(editing(page).getByLabel('血肌酐')).toHaveValue('128');
    await expect(notice).toHaveCount(0);
  });

  await test.step('keeps this sheet out of the record', async () => {
    await editing(page).getByRole('button', { name: '确认' }).click();
    // Declining to save still counts as confirming, so the number of 已确认 rises to two and the
    // sheet can be interpreted.
    await page.getByRole('button', { name: '不保存' }).click();
    await expect(uploading(page).getByText('已确认')).toHaveCount(2);
    expect(joined).toMatchObject([{ pageFrom: 'baoGaoJieDu' }]);
  });

  await test.step('has both interpreted together', async () => {
    await uploading(page).getByRole('button', { name: '一键解读' }).click();
    await page.getByRole('button', { name: '知道了' }).click();
    const result = shownPage(page, 'result-explanation-page');
    // One index from each sheet. The second sheet appears although it was kept out of the record.
    await expect(result).toContainText('血小板计数');
    await expect(result).toContainText('肌酐');
  });

  await test.step('finds in the record what was saved for it', async () => {
    const type = { type: 1, healthRecordUserId: 1001 };
    const { data } = await platform('POST', 'k/recExamDetail/getExamDetailGroupByReport', type);
    const latest = (data as { reportList: { reportName: string; indexList: { indexValue: string }[] }[] }).reportList;
    // The `!` makes a missing report fail the test at once. So 肾功能 has to be in the record, and
    // the absence of 8.9 can't be explained by an empty answer.
    const valuesOf = (name: string) => latest.find(({ reportName }) => reportName === name)!.indexList;
    expect(valuesOf('血常规')).toContainEqual(expect.objectContaining({ indexValue: '112' }));
    expect(valuesOf('肾功能')).not.toContainEqual(expect.objectContaining({ indexValue: '8.9' }));
  });
});

test('somebody without a record has a sheet interpreted, judged as pregnant only while she says so', async ({
  page,
  openAs,
}) => {
  const photographed = watchRequests(page, 'b/ocrWebReport/ocrBatchAnalysisImagesAnon');
  const judged = watchRequests(page, 'k/healthApp/checkIndexAnomaly');
  const interpreted = watchRequests(page, 'b/ocrWebReport/ocrInterpretationAnon');
  // Digits 7 to 14 of an identity number are the date of birth. The requests below must carry it,
  // once as 19900307 and once as 1990-03-07.
  const userId = '330102199003071225';
  await openAs('patient');
  const userData = { userId, idcardNo: userId, gender: 2, phone: '13900000000', userName: '王芳' };
  await openPage(page, 'report-analyser/report-dorvitsa-upload', { userData });
  const upload = shownPage(page, 'report-dorvitsa-upload-page');
  const confirm = async () => {
    await read(page);
    await page.getByRole('button', { name: '确定' }).last().click();
  };

  await test.step('says that she is pregnant, and since when', async () => {
    await photograph(page, '购药小票');
    await page.getByRole('radio', { name: '是' }).click();
    await confirm();
    // This date lies before the birth in 1990. It is turned down and the field stays open, so the
    // next `fill` can correct it.
    await page.getByPlaceholder('怀孕日期').fill('1989-01-01');
    await confirm();
    await expect(page.getByText('请填写怀孕日期')).toBeVisible();
    await page.getByPlaceholder('怀孕日期').fill('2026-09-01');
    await confirm();
    await expect(page.getByText('解析失败，请重新上传..')).toBeVisible();
    // The receipt can't be read as a lab sheet, but its request had already gone out, and it has
    // to carry the flag and the date.
    expect(photographed).toMatchObject([
      { idCard: userId, birthday: '19900307', pregnancyFlag: 1, pregnancyDate: '2026-09-01' },
    ]);
  });

  await test.step('takes it back, chooses the hospital that is missing on the sheet, and has it interpreted', async () => {
    await photograph(page, '尿常规化验单');
    // This time 是 is not tapped, so the answer given for the first photograph must not carry over.
    await confirm();
    await upload.getByRole('button', { name: '一键解读' }).click();
    await expect(page.getByText('检查医院必须填写')).toBeVisible();
    await upload.getByText('检查医院').click();
    await shownPage(page, 'hospital-select-page').getByText('江州市中医医院').click();
    await expect(upload).toContainText('江州市中医医院');
    // Polled, because the request follows the choice of the hospital without anything on the
    // screen to wait for.
    await expect.poll(() => judged).toMatchObject([{ accessType: 'dorvitsa', gender: 2, birthday: '1990-03-07' }]);
    // Not a plain number. The sign has to reach the interpretation unchanged, as the last check
    // shows.
    await upload.getByLabel('尿比重').fill('<1.005');
    await upload.getByRole('button', { name: '一键解读' }).click();
    await expect(shownPage(page, 'result-explanation-page')).toContainText('尿蛋白');
    // `photographed[1]` belongs to the second photograph. `expect.anything()` matches all but null
    // and undefined, so a date that is missing or empty in that sense passes.
    expect([photographed[1], judged[0]]).not.toContainEqual(
      expect.objectContaining({ pregnancyDate: expect.anything() }),
    );
    // An empty object matches any entry. The two in the middle fix the number and position of the
    // values without saying what they are.
    const values = [{ value: '弱阳性', type: '尿常规' }, {}, {}, { value: '<1.005' }];
    expect(interpreted).toMatchObject([
      { ocrResult: { sfzh: userId, hospitalName: '江州市中医医院', indexDetailArray: values } },
    ]);
  });
});
