/*
 * Follows treatment plans through editor, list, detail page, health record overview and the
 * reminders in the phone's calendar, which have to agree after each change. `ringing` gives the
 * times at which a medicine rings, and it is polled because the calendar follows a change with
 * some delay. Requests are aborted on purpose to see what the app shows when it cannot know the
 * outcome. `watchRequests` on the saving path proves how often a plan was sent, and with what.
 */
import type { Locator, Page } from '@playwright/test';
import { daysAgo } from '../local-platform/framework/days';
import type { TreatmentPlan } from '../src/shared/health-record/server/treatment.server';
import { closePage, expect, openPage, read, ringing, shownPage, swipeOpen, test, watchRequests } from './app';

/**
 * Saving posts to this path itself, while reading and deleting use longer ones below it. A route
 * pattern that ends here leaves those alone.
 */
const saving = 'k/recTreatment';
/**
 * With 2 the viewer may edit the plans, with 1 only read them, as the last test shows.
 */
const state = (healthRecordUserId: number, permissionReportIndex = 2) => ({
  healthRecordPageState: { healthRecordUserId, viewerRoleType: 'doctor', permissionReportIndex },
});

async function choose(page: Page, row: Locator, choice: string) {
  await row.click();
  await page.locator('ion-action-sheet').getByRole('button', { name: choice, exact: true }).click();
  // A sheet that is still closing would lie over the page and catch the next tap.
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
}

test('a dose is the same in the editor, the record, its overview and the calendar, after every change', async ({
  page,
  openAs,
}) => {
  const saved = watchRequests(page, saving);
  await openAs('patient');
  await openPage(page, 'health-record/health-record-overview', {
    healthRecordPageState: { healthRecordUserId: 1001, viewerRoleType: 'patient', permissionReportIndex: 2 },
  });
  const overview = shownPage(page, 'health-record-overview-page');
  await overview.getByText('当前治疗').click();
  const list = shownPage(page, 'treatment-list-page');
  await expect(list.locator('entry-row')).toHaveCount(3);
  await list.getByText('新增').click();

  const editor = shownPage(page, 'treatment-update-page');
  await editor.getByText('保存').first().click();
  await expect(page.getByText('药物信息未填写完整！')).toBeVisible();
  await editor.getByText('药物名称').click();
  const search = shownPage(page, 'treatment-medicine-select-page');
  await search.getByRole('searchbox').fill('阿司匹林');
  await search.getByRole('searchbox').press('Enter');
  await expect(search.locator('ion-item')).toHaveCount(1);
  await search.getByText('阿司匹林肠溶片').click();
  await choose(page, editor.getByText('用药次数'), '每天三次tid');
  await editor.getByRole('button', { name: '单位' }).first().click();
  await page.getByRole('button', { name: 'mg', exact: true }).click();
  await editor.getByLabel('每次剂量').first().fill('25');
  // As long as the doses are the same, what is typed into the first field counts for all three.
  await expect(editor.getByLabel('每次剂量').last()).toHaveValue('25');
  await editor.getByText('每次剂量不同').click();
  await editor.getByLabel('每次剂量').last().fill('50.5');
  // A thumb that only scrolls the page may drift from one to the other.
  await editor.getByText('每次剂量不同').dragTo(editor.getByText('每次剂量相同'));
  // 25 + 25 + 50.5 makes 100.5. Had the drag counted as a tap, the doses would be equal again and
  // the sum a different one.
  await expect(editor.locator('ion-item', { hasText: '总剂量' })).toContainText('100.5');
  await editor.getByText('选择开始时间').click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  await editor.getByText('保存').last().click();

  const row = list.locator('entry-row').first();
  await expect(row).toContainText('阿司匹林肠溶片100.5mg /天每天三次tid');
  // Three doses a day, so three reminders, at the same times that the detail page gives for each
  // dose below.
  await expect.poll(() => ringing(page, '阿司匹林肠溶片')).toEqual(['08:00', '11:30', '18:00']);
  await row.click();
  const detail = shownPage(page, 'treatment-detail-page');
  await expect(detail.locator('dl')).toContainText(/每天总剂量：\s*100.5mg.*25mg.*08:00.*25mg.*11:30.*50.5mg.*18:00/);

  await detail.getByText('编辑').click();
  await choose(page, editor.getByText('用药次数'), '每天一次qd');
  // Going down to one dose a day carries the former daily total over, so the amount is not lost.
  await expect(editor.getByLabel('每次剂量')).toHaveValue('100.5');
  await editor.getByLabel('每次剂量').fill('0.1');
  await choose(page, editor.getByRole('button', { name: 'mg' }), 'g');
  // Where the new dose does not come, the former one must not stand in its place.
  const reading = '**/k/recTreatment/read/detail';
  // `saved` has one entry after the first save and two after the second, so only the reading that
  // follows the second save fails.
  await page.route(reading, (route) => (saved.length > 1 ? route.abort() : route.continue()));
  await editor.getByText('保存').first().click();
  await expect(detail.getByText('点击重试')).toBeVisible();
  await page.unroute(reading);
  await detail.getByText('点击重试').click();
  // The `$` rules out anything after the dose, such as the times and amounts of the three former
  // ones.
  await expect(detail.locator('dl')).toContainText(/每次剂量：\s*0.1g$/);
  await expect.poll(() => ringing(page, '阿司匹林肠溶片')).toEqual(['08:00']);
  expect(saved.map(({ recTreatmentList }) => recTreatmentList)).toEqual([
    [expect.objectContaining({ drugId: 708, dose: 100.5, doseUnit: 'mg', frequencyType: '每天三次tid' })],
    [expect.objectContaining({ drugId: 708, dose: 0.1, doseUnit: 'g', frequencyType: '每天一次qd' })],
  ]);
  // The separate doses belong to the plan of three a day and may not be sent along with a single
  // one.
  expect((saved[1].recTreatmentList as object[])[0]).not.toHaveProperty('detailTreatmentArray');

  await detail.getByLabel('返回').click();
  await expect(row).toContainText('0.1g /次');
  await swipeOpen(row);
  await row.getByText('删除').click();
  await page.getByRole('button', { name: '取消' }).click();
  // The alert has to be gone before the tap on the back button, which it would cover.
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await list.getByLabel('返回').click();
  await expect(overview.getByText('阿司匹林肠溶片 0.1g /次')).toBeVisible();

  await overview.getByText('当前治疗').click();
  await swipeOpen(row);
  await row.getByText('删除').click();
  await page.getByRole('button', { name: '确定' }).click();
  // The three entries from the start are left, and the reminders went with the deleted one.
  await expect(list.locator('entry-row')).toHaveCount(3);
  await expect.poll(() => ringing(page, '阿司匹林肠溶片')).toEqual([]);
});

test('a medicine that is written into a second plan rings once', async ({ page, openAs }) => {
  const drugName = '氨氯地平片';
  await openAs('patient');
  // The sample plan already rings at 08:00. This has to be there first, or the end of the test
  // could not tell one reminder from two.
  await expect.poll(() => ringing(page, drugName)).toEqual(['08:00']);
  await openPage(page, 'health-record/treatment/treatment-list', state(1001));
  const list = shownPage(page, 'treatment-list-page');
  await list.getByText('新增').click();
  const editor = shownPage(page, 'treatment-update-page');
  await editor.getByText('药物名称').click();
  const search = shownPage(page, 'treatment-medicine-select-page');
  await search.getByRole('searchbox').fill(drugName);
  await search.getByRole('searchbox').press('Enter');
  await search.locator('ion-item').getByText(drugName).click();
  await choose(page, editor.getByText('用药次数'), '每天两次bid');
  await editor.getByRole('button', { name: '单位' }).first().click();
  await page.getByRole('button', { name: 'mg', exact: true }).click();
  await editor.getByLabel('每次剂量').first().fill('5');
  await editor.getByText('选择开始时间').click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  // Needed twice, as the first attempt fails. The alert names the dose already being taken, 5mg
  // each time, which is to be stopped.
  const replace = async () => {
    await editor.getByText('保存').first().click();
    await expect(page.locator('ion-alert')).toContainText('氨氯地平片 5mg /次');
    await page.getByRole('button', { name: '停用原剂量' }).click();
  };
  // Without an answer, both doses may go on. Nothing lies over the words that say so.
  await page.route(`**/${saving}`, (route) => route.abort(), { times: 1 });
  await replace();
  const warning = page.locator('ion-alert', { hasText: '以免重复用药' });
  await expect(warning).toBeVisible();
  await read(page);
  // Counted at once on purpose: `toHaveCount(0)` would wait until a toast had gone by itself and
  // then pass.
  expect(await page.locator('ion-toast').count()).toBe(0);
  await warning.getByRole('button', { name: '确定' }).click();
  await replace();
  await read(page);
  // The platform may have received the first attempt, so the app asks before it sends the plan
  // again.
  await page.getByRole('button', { name: '再次提交' }).click();
  // 5mg twice a day.
  await expect(list.locator('entry-row', { hasText: drugName }).first()).toContainText('10mg /天');
  // The new plan's two times alone. If the former plan still rang, 08:00 would be there twice.
  await expect.poll(() => ringing(page, drugName)).toEqual(['08:00', '18:00']);
});

test('on the day that changes a dose, the overview has the new one alone', async ({ openAs, platform }) => {
  await openAs('patient');
  const ofRecord = { healthRecordUserId: 1001 };
  const { data } = await platform('PUT', 'k/recTreatment/read/list', ofRecord);
  const plan = (data as TreatmentPlan[]).find(
    ({ recTreatmentList }) => recTreatmentList![0].drugName === '氨氯地平片',
  )!;
  const [item] = plan.recTreatmentList!;
  // The old dose ends today and the new one starts today, so by their dates both apply on this
  // day.
  const recTreatmentList = [
    { ...item, endTimeStr: daysAgo(0) },
    { ...item, startTimeStr: daysAgo(0), endTimeStr: '', dose: 2.5 },
  ];
  await platform('POST', 'k/recTreatment', { ...plan, newPatientUserId: 1001, recTreatmentList });
  const overview = await platform('POST', 'k/concernTypeModuleElement/concernTypeModuleElementPage', ofRecord);
  // The global match returns each mention of the medicine with a dose, wherever it stands in the
  // reply. A single hit means that the old dose is gone.
  expect(JSON.stringify(overview.data).match(/氨氯地平片 [\d.]+mg/g)).toEqual(['氨氯地平片 2.5mg']);
});

test('what others change meanwhile is neither overwritten nor still shown, and rings no longer', async ({
  page,
  openAs,
  platform,
}) => {
  const drugName = '氨氯地平片';
  await openAs('patient');
  await expect.poll(() => ringing(page, drugName)).toEqual(['08:00']);
  const { data } = await platform('PUT', 'k/recTreatment/read/list', { healthRecordUserId: 1001 });
  const plan = (data as TreatmentPlan[]).find(({ recTreatmentList }) => recTreatmentList![0].drugName === drugName)!;
  const [item, ...others] = plan.recTreatmentList!;

  await openPage(page, 'health-record/treatment/treatment-list', state(1001));
  const list = shownPage(page, 'treatment-list-page');
  const row = list.locator('entry-row', { hasText: drugName });
  await row.click();
  await shownPage(page, 'treatment-detail-page').getByText('编辑').click();
  const editor = shownPage(page, 'treatment-update-page');
  const dose = editor.getByLabel('每次剂量').first();
  // Typed but not saved, so the change the doctor makes next meets an editor that was opened on
  // the older plan.
  await dose.fill('20');
  const byDoctor = { ...plan, newPatientUserId: 1001, recTreatmentList: [{ ...item, dose: 2.5 }, ...others] };
  await platform('POST', 'k/recTreatment', byDoctor);
  const saved = watchRequests(page, saving);
  await editor.getByText('保存').first().click();
  await page.getByRole('button', { name: '查看最新内容' }).click();
  await expect(dose).toHaveValue('2.5');
  // The app noticed the newer plan before it sent anything. The 20 gave way to the doctor's 2.5
  // and never left the phone.
  expect(saved).toEqual([]);
  // The editor now starts from the latest plan, so this time the save goes through without a
  // question.
  await dose.fill('5');
  await editor.getByText('保存').first().click();
  await expect(shownPage(page, 'treatment-detail-page').locator('dl').first()).toContainText(/每次剂量：\s*5mg/);

  // Deleted here, it is gone even where the next list does not come.
  await closePage(page);
  await expect(row).toContainText('5mg /次');
  // Holds from here on, so the list cannot be fetched again after the deletion. The row and the
  // reminder have to go all the same.
  await page.route('**/k/recTreatment/read/list', (route) => route.abort());
  await swipeOpen(row);
  await row.getByText('删除').click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(list.getByText('点击重试')).toBeVisible();
  await expect(row).toHaveCount(0);
  await expect.poll(() => ringing(page, drugName)).toEqual([]);

  // Deleted on another phone, it rings until this app is used again.
  const other = '阿托伐他汀钙片';
  // Makes sure that the second medicine rings before it is deleted, as an empty list at the end
  // would prove nothing otherwise.
  expect(await ringing(page, other)).toEqual(['08:00']);
  const { id } = (data as TreatmentPlan[]).find(({ recTreatmentList }) => recTreatmentList![0].drugName === other)!;
  await platform('POST', 'k/recTreatment/delete', { id, newPatientUserId: 1001 });
  // Stands for the app coming back to the front, which is when it brings the calendar in line with
  // the platform.
  await page.evaluate(() => window.phoneStandIn!.resume());
  await expect.poll(() => ringing(page, other)).toEqual([]);
});

test('a new plan is not left without a question', async ({ page, openAs }) => {
  const saved = watchRequests(page, saving);
  await openAs('patient');
  await openPage(page, 'health-record/treatment/treatment-update', state(1001));
  const editor = shownPage(page, 'treatment-update-page');
  // Leaves by the back button and answers the question that appears. The wait at the end keeps the
  // closing alert from covering the next step.
  const answer = async (choice: string) => {
    await editor.getByLabel('返回').click();
    await page.locator('ion-alert').getByRole('button', { name: choice, exact: true }).click();
    await expect(page.locator('ion-alert')).toHaveCount(0);
  };
  await editor.getByText('切换至非药物治疗').click();
  await editor.getByLabel('治疗内容').fill('晚饭后散步');
  await answer('保存');
  // Saving from the question is checked like any other save: without a start time the editor stays
  // open and nothing is sent.
  await expect(page.getByText('治疗时间未填写！')).toBeVisible();
  await editor.getByText('选择开始时间').click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  await answer('保存');
  await expect(editor).toHaveCount(0);
  expect(saved).toMatchObject([{ newPatientUserId: 1001, recTreatmentList: [{ type: 1, content: '晚饭后散步' }] }]);

  await openPage(page, 'health-record/treatment/treatment-update', state(1001));
  await editor.getByText('选择开始时间').click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  await answer('不保存');
  await expect(editor).toHaveCount(0);
  // Still the one request from the first plan, so 不保存 has sent nothing.
  expect(saved).toHaveLength(1);
});

test('a doctor of the consultation changes an immunization program, others read it', async ({ page, openAs }) => {
  const saved = watchRequests(page, saving);
  await openAs('doctor');
  await openPage(page, 'health-record/treatment/immunization-program-list', state(1004));
  const list = shownPage(page, 'immunization-program-list-page');
  const program = list.locator('entry-row', { hasText: '移植术后免疫抑制方案' });
  await swipeOpen(program);
  await program.getByText('编辑').click();

  const editor = shownPage(page, 'immunization-program-update-page');
  const items = editor.locator('treatment-item-update-component');
  await expect(items).toHaveCount(6);
  await editor.getByText('添加药物').click();
  // Looked up anew at each use, so it is the seventh item once the six loaded ones have been
  // joined by the new one.
  const added = items.last();
  await added.getByText('药物名称').click();
  const categories = shownPage(page, 'immunization-program-medicine-category-page');
  await categories.getByText('钙调磷酸酶抑制剂').click();
  // One level down the search entry is gone. Waiting for that shows that the narrower categories
  // are on the page before one is tapped.
  await expect(categories.getByText('搜索药物名称')).toHaveCount(0);
  await categories.getByText('环孢素类').click();
  await shownPage(page, 'immunization-program-medicine-select-page').getByText('环孢素软胶囊').click();
  await expect(added.getByText('环孢素软胶囊')).toBeVisible();
  // Choosing a medicine leads back past both pages, so the category page may not remain beneath
  // the editor.
  await expect(page.locator('immunization-program-medicine-category-page')).toHaveCount(0);

  await choose(page, added.getByText('用药次数'), '每周一次qw');
  await added.getByLabel('每次剂量').fill('25');
  await choose(page, added.getByRole('button', { name: '单位' }), 'mg');
  await added.getByText('选择开始时间').click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  await editor.getByText('保存').first().click();
  await expect(program).toContainText('环孢素软胶囊25mg /次每周一次qwnew');
  expect(saved).toMatchObject([{ newPatientUserId: 1004, immunizationProgram: true, name: '移植术后免疫抑制方案' }]);

  await closePage(page);
  // The same program with reading rights only: the new medicine is there, but neither the list nor
  // the detail page offers to change it.
  await openPage(page, 'health-record/treatment/immunization-program-list', state(1004, 1));
  await expect(program).toContainText('环孢素软胶囊');
  await expect(list.getByText(/新增|编辑|删除/)).toHaveCount(0);
  await program.click();
  const detail = shownPage(page, 'immunization-program-detail-page');
  await expect(detail.getByText('环孢素软胶囊')).toBeVisible();
  await expect(detail.getByText('编辑')).toHaveCount(0);
});
