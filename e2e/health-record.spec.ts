/*
 * Drives the health record in a browser as its owner, as a person without an identity document and
 * as a doctor, and checks both the pages and the requests behind them. Tests sign in through
 * openAs, then reach pages by tapping or by openPage with a healthRecordPageState that names the
 * person, the viewer's role and, for a consultation, a permission index. The arrays from
 * watchRequests fill while the test runs, so they are asked for before the step that sends the
 * request. Page locators are looked up anew at each use, which lets one constant serve before and
 * after another page covers it.
 */
import { closePage, expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

/**
 * The last digit is a check digit over the first seventeen: their weighted sum is 205, which
 * leaves 7 when divided by 11, and 7 stands for the digit 5. The same number ending in 6 is
 * therefore malformed, and a test below relies on that.
 */
const idCard = '330102199503150015';

test('the owner reads the record, chooses a concern, and moves between its faces', async ({ page, openAs }) => {
  // Both watches start before openAs, so the requests of the first page load are counted too.
  const modules = watchRequests(page, 'k/concernTypeModuleElement/concernTypeModuleElementPage');
  const people = watchRequests(page, 'k/healthRecords/getUserInfo');
  await openAs('patient');
  await page.getByText('健康档案', { exact: true }).click();
  await page.getByText('完整版健康档案').click();

  const overview = shownPage(page, 'health-record-overview-page');
  await expect(overview.getByText('周建国')).toBeVisible();
  await expect(overview.getByText(/健康诊断：.*代谢/)).toBeVisible();
  await expect(overview.locator('chart-component canvas')).toBeVisible();
  await expect(overview.getByRole('button', { name: '空腹血糖 6.9 mmol/L', exact: true })).toBeVisible();
  expect(people.at(-1)).toMatchObject({ healthRecordUserId: 1001 });

  // The choice outlives a visit to another page.
  await expect(overview.getByRole('heading', { name: '糖尿病' })).toBeVisible();
  await overview.getByText('切换模板').click();
  await page.getByText('高血压', { exact: true }).click();
  await expect(overview.getByRole('heading', { name: '高血压' })).toBeVisible();
  await overview.getByRole('button', { name: '化验指标 更多信息' }).click();
  await expectOpened(page, 'health-record/index-report/exam-list');
  await closePage(page);
  // The third request follows the return from the list of examinations and may still be under way
  // when the page closes, so the count is polled before the bodies are compared.
  await expect.poll(() => modules.length).toBe(3);
  // The first load names no concern, the choice of 高血压 sends 3, and the reload on coming back
  // sends 3 again. An undefined in third place would mean that the choice was lost on the way.
  expect(modules.map(({ concernTypeModuleId }) => concernTypeModuleId)).toEqual([undefined, 3, 3]);
  await expect(overview.getByRole('heading', { name: '高血压' })).toBeVisible();

  await overview.getByText('信息更新').click();
  const update = shownPage(page, 'data-update-entrance-page');
  await update.getByLabel('说明').click();
  await expect(page.getByText('识别和覆盖率在不断优化提升')).toBeVisible();
  await page.keyboard.press('Escape');
  await update.getByText('临床症状').click();
  await expectOpened(page, 'health-record/index-report/report-update', {
    options: { examTemplateIdList: [86] },
    healthRecordPageState: { healthRecordUserId: 1001 },
  });
  // Closing the report page uncovers the update page again, from which the next step goes on.
  await closePage(page);

  await update.getByText('数据详情').click();
  const detail = shownPage(page, 'data-detail-entrance-page');
  await expect(detail.getByText('未归类报告单')).toBeVisible();
  await detail.getByText('健康一览').click();
  await expect(overview.getByRole('heading', { name: '高血压' })).toBeVisible();
  // The faces took one another's place, so one step leads out of the record.
  await overview.getByLabel('返回').click();
  await expect(page.getByRole('button', { name: '健康档案', exact: true })).toBeVisible();
  await expect(page.locator('health-record-tabs-component')).toHaveCount(0);
});

// Closing the dialog must take the person out of the record, while saving a valid number must
// leave the record open. Both ways start from the same entrance, so the first has to end with the
// record's page gone.
test('without an identity document the record closes; with one it stays open', async ({ page, openAs }) => {
  const saved = watchRequests(page, 'e/userCommon/saveUserInfoVerification');
  await openAs('withoutRole');
  const entrance = page.getByText('健康档案', { exact: true });
  await entrance.click();
  const dialog = page.locator('user-verification-component');
  await dialog.getByLabel('关闭').click();
  await expect(page.locator('health-record-lite-home-page')).toHaveCount(0);

  await entrance.click();
  // Differs from the accepted number in the check digit alone. The message must come while the
  // dialog stays open, as the next step fills the same field again.
  await dialog.getByLabel('身份证号').fill('330102199503150016');
  await dialog.getByText('保存信息').click();
  await expect(page.getByText('身份证号不正确')).toBeVisible();
  await dialog.getByLabel('身份证号').fill(idCard);
  await dialog.getByText('保存信息').click();
  await expect(dialog).toHaveCount(0);
  // An identity card is saved together with an empty passport field, so the request carries both
  // keys.
  expect(saved.at(-1)).toMatchObject({ username: '许明', idCard, passport: '' });

  await shownPage(page, 'health-record-lite-home-page').getByText('完整版健康档案').click();
  await expect(shownPage(page, 'health-record-overview-page').getByText('许明')).toBeVisible();
});

test('a doctor reads what the patient has opened, and changes nothing', async ({ page, openAs, platform }) => {
  // Watched to show that a doctor who looks at a patient's record sets off no identity check,
  // neither for himself nor for the patient.
  const checks = watchRequests(page, 'e/userCommon/userInfoVerification');
  await openAs('doctor');
  await openPage(page, 'health-record/health-record-overview', {
    healthRecordPageState: { healthRecordUserId: 1004, viewerRoleType: 'doctor' },
  });
  await expect(page.getByText('最近一次他克莫司谷浓度低于目标范围')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();

  const overview = shownPage(page, 'health-record-overview-page');
  await expect(overview.getByText('(小欧 亲属肾移植)')).toBeVisible();
  // The tag must be absent before 更多 is tapped and visible afterwards. Without this first check, a
  // page that shows all tags from the start would pass as well.
  await expect(overview.getByText('#曾有排异#,')).toHaveCount(0);
  await overview.getByText('更多', { exact: true }).click();
  await expect(overview.getByText('#曾有排异#,')).toBeVisible();
  // Waits for the content to be there. The absence checks that follow would succeed at once on a
  // page that is still empty.
  await expect(overview.getByText('化验指标')).toBeVisible();
  for (const control of ['编辑', '切换账号', '综合情况评估', '智慧管理', '信息更新', '导出健康档案']) {
    // Covers a control in either form: as text on the page, or as a button whose accessible name
    // contains it and which is not disabled. A disabled button named only by its label would pass,
    // since it offers nothing. The control is also passed as the message, so a failure says which
    // of the six was found.
    const offered = overview.getByText(control).or(overview.getByRole('button', { name: control, disabled: false }));
    await expect(offered, control).toHaveCount(0);
  }
  // With a single argument the assertion asks whether the attribute is there at all, whatever its
  // value. The row can still be read, but is not marked as something to tap.
  await expect(overview.locator('ion-item', { hasText: '肌酐' })).not.toHaveAttribute('button');
  expect(checks).toEqual([]);

  await overview.getByText('免疫方案').click();
  // Reading goes on in the deeper pages, and the role has to travel with it: a page opened without
  // it could not tell a doctor from the owner.
  await expectOpened(page, 'health-record/treatment/immunization-program-list', {
    healthRecordPageState: { viewerRoleType: 'doctor' },
  });
  await closePage(page);

  // Sends a write straight to the platform, without going through a page, because absent buttons
  // say nothing about what the server accepts. The patient is 1011, not the 1004 whose record was
  // just read.
  const refused = await platform('POST', 'k/recHistory', { newPatientUserId: 1011, diseaseName: '感冒' });
  expect(refused.httpCode).not.toBe(200);
});

test('a closed record shows a doctor nothing', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'health-record/health-record-overview', {
    healthRecordPageState: { healthRecordUserId: 1003, viewerRoleType: 'doctor' },
  });
  // The message may stand on the page more than once, and Playwright rejects a locator that
  // matches several elements here, hence first(). Waiting for it also gives the absence check
  // below a page that has finished deciding.
  await expect(page.getByText('由于患者授权设置，您暂时无法查看该患者健康档案').first()).toBeVisible();
  await expect(page.getByText('郑浩然')).toHaveCount(0);
});

test('a consultation opens a closed record, to read or to write', async ({ page, openAs }) => {
  const checks = watchRequests(page, 'e/userCommon/userInfoVerification');
  await openAs('doctor');
  const address = 'health-record/health-record-overview-mdt';
  const viewer = { viewerRoleType: 'doctor' };
  await openPage(page, address, {
    healthRecordPageState: { ...viewer, healthRecordUserId: 1002, permissionReportIndex: 1 },
  });
  const overview = shownPage(page, 'health-record-overview-mdt-page');
  await expect(overview.getByText('吴秀兰')).toBeVisible();
  await expect(overview.getByText('血常规')).toBeVisible();
  await expect(overview.getByText(/编辑|新增|下一步/)).toHaveCount(0);
  expect(checks).toEqual([]);
  await overview.getByLabel('更多').click();
  // Given an array, toHaveText compares the whole list, so a second button in the menu would fail
  // even if 数据详情 were among them.
  await expect(overview.locator('ion-fab-list ion-button')).toHaveText(['数据详情']);
  await overview.getByText('数据详情').click();
  await expect(shownPage(page, 'data-detail-entrance-page').getByText('信息更新')).toHaveCount(0);

  // Handed in with the second visit and expected unchanged as submitData on the last page. What
  // the consultation began with must survive the detours through the update page and the operation
  // editor.
  const MDTLaunchSubmitData = { type: '0', userId: 1004, chiefComplaint: '' };
  await openPage(page, address, {
    healthRecordPageState: { ...viewer, healthRecordUserId: 1004, permissionReportIndex: 2 },
    MDTLaunchSubmitData,
  });
  await page.getByRole('button', { name: '确定' }).click();
  await overview.getByLabel('更多').click();
  await overview.getByText('信息更新').click();
  await shownPage(page, 'data-update-entrance-page').getByLabel('返回').click();
  // The notice comes up each time the record is shown again, after the update page here and after
  // the operation editor below. It has to be confirmed before the page beneath can be tapped.
  await page.getByRole('button', { name: '确定' }).click();
  await expect(overview.getByText('信息更新')).toBeHidden();
  await overview.getByRole('button', { name: '肾移植 编辑' }).click();
  await expectOpened(page, 'health-record/medical-history/operation-update', { id: expect.any(Number) });
  await closePage(page);
  await page.getByRole('button', { name: '确定' }).click();
  await overview.getByText('下一步').click();
  await expectOpened(page, 'multi-disciplinary-team/doctor-launch-info', { submitData: MDTLaunchSubmitData });
});
