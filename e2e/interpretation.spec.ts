/*
 * Stores a creatinine value in a patient's record and follows it along the ways to its
 * interpretation: the assessment, a query by date and the history list. Two further tests check
 * the entrances from other home pages and the health record, and the proof of identity in front of
 * the physical examination reports. Locators are built once and reused; they are resolved at each
 * use and so fit whichever page is shown by then.
 */
import { SMS_CODE } from '../local-platform/people/login';
import { closePage, expect, expectOpened, openPage, shownPage, test, topPage, watchRequests } from './app';

/**
 * The Swedish locale writes a date as YYYY-MM-DD in local time; toISOString would give the UTC
 * day, which can differ around midnight.
 */
const today = new Date().toLocaleDateString('sv');

test('what the record holds is what is interpreted, on every way there', async ({ page, openAs, platform }) => {
  await openAs('patient');
  const exam = {
    checkTime: today,
    examDetails: [{ basReportId: 13, dailyIndexInfoList: [{ indexId: 1301, indexValue: '203', indexUnit: 'μmol/L' }] }],
  };
  // Stored before the report pages open and dated today, so it falls within the past month and
  // within the one-day query further down.
  await platform('PUT', 'k/healthApp/saveExam', exam);

  await page.getByRole('button', { name: '报告解读' }).click();
  const home = shownPage(page, 'report-analyser-home-page');
  await expect(home).toContainText('近一个月的3张化验单');
  await home.getByText('近期健康状况评估').click();
  const result = shownPage(page, 'result-explanation-page');
  const creatinine = result.locator('advise-result-item-abnormal-index-component', { hasText: '肌酐' });
  await expect(creatinine).toContainText('203 μmol/L 偏高');

  // The value stands among all others, and in sight.
  await creatinine.getByRole('button').click();
  const detail = shownPage(page, 'examination-detail-page');
  // The anchor's id is made of the indexId stored above, 1301.
  await expect(detail.locator('[id="anchor_1301"]')).toBeInViewport();
  await expect(detail.locator('[id="anchor_1301"]')).toContainText('203 μmol/L 偏高');
  await closePage(page);

  await result.locator('a', { hasText: '糖尿病' }).first().click();
  await expectOpened(page, 'pelkin-bot/pelkin-detail/501', { backUrl: 'report-analyser/result-explanation' });
  await closePage(page);
  await result.getByText('反馈').click();
  await expectOpened(page, 'feedback/feedback-home', { data: { templateList: [{}, {}, {}, {}] } });
  // Two closings: the feedback page first, then the interpretation beneath it, so that the next
  // result page is a fresh one.
  await closePage(page);
  await closePage(page);

  await openPage(page, 'report-analyser/report-query', { startDate: today, endDate: today });
  const query = shownPage(page, 'report-query-page');
  await query.getByText('肾功能').click();
  await expect(topPage(page)).toContainText('203 μmol/L 偏高');
  await closePage(page);
  await query.getByText('一键解读').click();
  await expect(creatinine).toBeVisible();
  // The query covered today alone, so a finding from outside that day must not turn up. The
  // creatinine is awaited first, so this is not the absence on an empty page.
  await expect(result).not.toContainText('血糖异常');
  await closePage(page);

  await openPage(page, 'report-analyser/ocr-history-list');
  const history = shownPage(page, 'ocr-history-list-page');
  await history.getByText(today).first().click();
  await expect(creatinine).toBeVisible();
});

test('the record’s overview and the editions’ homes lead to the interpretation', async ({ page, openAs }) => {
  await openAs('patient');
  await expect(page.locator('civoran-app-home-page')).toBeVisible();
  for (const [home, address, tile] of [
    ['zelkorin-wechat-patient-home-page', 'tabs-wechat', '报告解读'],
    ['morvelin-home-page', 'h5-webview-morvelin-home', '档案解读'],
    ['zelkorin-app-home-page', 'zelkorin-app-home', '报告解读'],
  ]) {
    // Only the part after the hash changes, so the running app switches pages without a reload.
    await page.goto(`#/${address}`);
    await shownPage(page, home).getByRole('button', { name: tile }).click();
    // The second argument puts the home page's name into the failure message, since the loop makes
    // the same check for three of them.
    await expect(shownPage(page, 'report-analyser-home-page'), home).toContainText('健康状况快速评估');
    await closePage(page);
  }
  // The last round of the loop has closed its report page, so this home is on top again.
  await shownPage(page, 'zelkorin-app-home-page').getByText('navToMedicalReport').click();
  await expect(shownPage(page, 'medical-report-home-page')).toContainText('营养评估');
  await openPage(page, 'health-record', {
    healthRecordPageState: { healthRecordUserId: 1001, viewerRoleType: 'patient', permissionReportIndex: 2 },
  });
  await shownPage(page, 'health-record-overview-page').getByText('综合情况评估').click();
  await expect(shownPage(page, 'result-explanation-page')).toContainText('健康状况总评');
});

test('a stranger proves who they are before reading a physical examination', async ({ page, openAs }) => {
  const queries = watchRequests(page, 'b/medicalReport/getReportWechaListAnon');
  await openAs('withoutRole');
  await openPage(page, 'medical-report');
  const home = shownPage(page, 'medical-report-home-page');
  await home.getByLabel('身份证号').fill('330102195803120039');
  // This number does not go with the identity number, so no code is sent; the countdown below
  // comes once the pair is right.
  await home.getByLabel('手机号码').fill('13800001002');
  await home.getByText('获取验证码').click();
  await expect(page.getByText('身份证号与手机号不匹配')).toBeVisible();
  await home.getByLabel('手机号码').fill('13800001001');
  await home.getByText('获取验证码').click();
  await expect(home.getByText('60s')).toBeVisible();
  // The code is the local platform's own constant, so test and platform cannot drift apart.
  await home.getByLabel('验证码').fill(SMS_CODE);
  await home.getByRole('button', { name: '查询' }).click();

  const list = shownPage(page, 'medical-report-list-page');
  await expect(list).toContainText(/姓名：周建国\s*性别：男/);
  expect(queries).toMatchObject([{ phone: '13800001001', verificationCode: SMS_CODE }]);
  // The latest one is not audited yet.
  await list.getByText('查看').first().click();
  const detail = shownPage(page, 'medical-report-detail-page');
  await expect(detail).toContainText('体检详情');
  await expect(detail).not.toContainText('体检汇总');
  await closePage(page);
  // The last report has the summary that the first one lacks, and the in-depth advice is opened
  // from it.
  await list.getByText('查看').last().click();
  await expect(detail).toContainText('体检汇总');
  await detail.getByRole('heading', { name: '深度解读' }).click();
  await expect(shownPage(page, 'deep-advise-detail-page')).toContainText('康复建议：');
});
