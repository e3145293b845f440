/*
 * Enters, changes and deletes operations, diseases and cancer records through their editors, and
 * follows each entry into the pages that show it. The helpers at the top build page state and work
 * the pickers, and each test combines them with openPage and a locator for the page shown. Later
 * steps in a test rely on what earlier ones saved, so their order is part of the check. Several
 * waits for a closed dialog or editor keep the next step from meeting the old one.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openPage, shownPage, swipeOpen, test, watchRequests } from './app';

/**
 * The permission index defaults to 2, with which the doctor below may write; the colleague who may
 * only read is given 1.
 */
const state = (healthRecordUserId: number, viewerRoleType: string, permissionReportIndex = 2) => ({
  healthRecordPageState: { healthRecordUserId, viewerRoleType, permissionReportIndex },
});
const history = (page: string) => `health-record/medical-history/${page}`;

/**
 * Takes whatever day the picker offers, as the tests need a day but not a certain one. Waiting for
 * the dialog to go matters when two days are chosen in a row: the second call would otherwise find
 * the closing dialog of the first.
 */
async function chooseDay(page: Page, field: Locator) {
  await field.click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  await expect(page.locator('column-picker-dialog')).toHaveCount(0);
}

async function choose(page: Page, field: Locator, choice: string) {
  await field.click();
  // The exact name matters because choices contain one another: 肾移植 is also part of 亲属肾移植.
  await page.getByRole('radio', { name: choice, exact: true }).click();
}

/**
 * Goes down the tree one name at a time, for example 亲属肾移植 and then 兄-弟. The last name must be one
 * that closes the tree, since the helper ends by waiting for it to vanish.
 */
async function chooseRelation(page: Page, field: Locator, ...path: string[]) {
  await field.click();
  const tree = page.locator('family-tree-component');
  // A second tap chooses none of the relations that take the group's place.
  for (const name of path) await tree.getByText(name, { exact: true }).last().dblclick({ delay: 100 });
  await expect(tree).toHaveCount(0);
}

test('a transplantation stands in the record, its overview and the list of operations, until it is deleted', async ({
  page,
  openAs,
}) => {
  const saved = watchRequests(page, 'k/recOperation');
  await openAs('patient');
  await openPage(page, 'health-record/health-record-overview', state(1001, 'patient'));
  const overview = shownPage(page, 'health-record-overview-page');
  // Makes sure that the overview has loaded before the operation exists. It stays open below the
  // pages that follow, so the entry found on it later shows that it took up the change.
  await expect(overview.getByText('当前治疗')).toBeVisible();
  await openPage(page, 'health-record/data-update-entrance', state(1001, 'patient'));
  await shownPage(page, 'data-update-entrance-page').getByText('手术信息').click();

  const editor = shownPage(page, 'operation-update-page');
  // Finds a row by its label at the time of use, so it also works for rows that appear only after
  // a choice.
  const row = (label: string) => editor.locator('ion-item', { hasText: label });
  await editor.getByLabel('手术名称：').fill('同种异体肾移植术');
  await chooseDay(page, row('手术时间：'));
  await row('手术医院：').click();
  await shownPage(page, 'hospital-select-page').getByText('江州市中心医院').first().click();
  await expect(row('手术医院：')).toContainText('江州市中心医院');
  // The field for antibodies belongs to transplantations and is absent until that type is chosen
  // in the next step. It could not be filled any earlier.
  await expect(editor.getByText('抗体：')).toHaveCount(0);
  await choose(page, row('手术类型：'), '肾移植');
  await editor.getByLabel('手术医生：').fill('高远');
  await editor.getByLabel('抗体：').fill('阴性');
  await choose(page, row('移植物：'), '存活');
  await choose(page, row('肾脏来源：'), '活体');
  await choose(page, row('肾脏来源关系：'), '亲属肾移植');
  // Choosing a relative as the source brings up a notice, which has to be confirmed before the
  // relation can be entered.
  await page.getByRole('button', { name: '确定' }).click();
  await chooseRelation(page, row('来源亲属关系：').locator('input'), '亲属肾移植', '兄-弟');

  // What is entered waits below the page that the link opens.
  await editor.getByText('免疫方案').click();
  await shownPage(page, 'immunization-program-list-page').getByLabel('返回').click();
  await editor.getByText('保存').last().click();
  await expect(page.getByText('保存成功!')).toBeVisible();
  // Matching against an array also fixes its length, so saving must send exactly one request.
  // Type, state of the graft and source travel as numbers, the two relations as text, and the flag
  // for rejection is 0 although the test never touched it.
  expect(saved).toMatchObject([
    {
      newPatientUserId: 1001,
      hospital: '江州市中心医院',
      operationTypeId: 1,
      operationDoc: '高远',
      transplantId: 1,
      rejectionFlag: 0,
      organSourcesId: 1,
      organSourcesRelationship: '亲属肾移植',
      organSourcesRelatives: '兄-弟',
    },
  ]);

  await shownPage(page, 'data-update-entrance-page').getByLabel('返回').click();
  await overview.getByRole('button', { name: '肾移植 编辑' }).click();
  await expect(editor.getByLabel('手术名称：')).toHaveValue('同种异体肾移植术');
  // Reads the saved operation back into the editor, which shows that the relation was stored and
  // not merely sent.
  await expect(row('来源亲属关系：').locator('input')).toHaveValue('兄-弟');
  await editor.getByLabel('返回').click();

  await openPage(page, history('operation-list'), state(1001, 'patient'));
  const list = shownPage(page, 'operation-list-page');
  // The person already had one operation; the new one makes two, and the count falls back to one
  // after the deletion.
  await expect(list.locator('entry-row')).toHaveCount(2);
  const entry = list.locator('entry-row', { hasText: '同种异体肾移植术' });
  await entry.click();
  await expect(shownPage(page, 'operation-detail-page').locator('dl').last()).toContainText(/抗体：\s*阴性/);
  await shownPage(page, 'operation-detail-page').getByLabel('返回').click();
  await swipeOpen(entry);
  await entry.getByText('删除').click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(list.locator('entry-row')).toHaveCount(1);
  await list.getByLabel('返回').click();
  // The remaining operation does not bring the entry for a transplantation back, so the overview
  // must have dropped it with the deleted one.
  await expect(overview.getByRole('button', { name: '肾移植 编辑' })).toHaveCount(0);
});

test('a doctor of the consultation writes down diseases of the patient and the family', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  await openPage(page, history('disease-history-list'), state(1004, 'doctor'));
  const diseases = shownPage(page, 'disease-history-list-page');
  // The first list holds diseases that still go on, the last those that have ended. The test moves
  // one entry from the first to the last by giving it an end.
  const current = diseases.locator('ion-list').first();
  await expect(current).toHaveText(/肾移植状态/);
  await diseases.getByText('新增').click();
  const editor = shownPage(page, 'disease-history-update-page');
  await editor.getByLabel('疾病名称：').fill('带状疱疹');
  await chooseDay(page, editor.getByText('开始时间：'));
  await editor.getByText('保存').click();
  // Without an end the period reads 至今, up to now.
  await expect(current).toContainText(/带状疱疹\s*时间：\S+ 至今/);

  await current.getByText('带状疱疹').click();
  const disease = shownPage(page, 'disease-history-detail-page');
  // An open end is left out of the detail page altogether. The same line must appear once the
  // editor has saved one.
  await expect(disease.getByText('结束时间：')).toHaveCount(0);
  await disease.getByText('编辑').click();
  await chooseDay(page, editor.getByText('结束时间：'));
  await editor.getByText('保存').click();
  await expect(disease.getByText('结束时间：')).toBeVisible();
  await disease.getByLabel('返回').click();
  await expect(diseases.locator('ion-list').last()).toContainText('带状疱疹');
  await expect(current).not.toContainText('带状疱疹');

  await openPage(page, history('family-disease-history-update'), state(1004, 'doctor'));
  const relatives = shownPage(page, 'family-disease-history-update-page');
  await relatives.getByLabel('内容：').fill('多囊肾');
  await chooseDay(page, relatives.getByText('检查时间：'));
  await chooseRelation(page, relatives.getByPlaceholder('请选择'), '父辈', '妈妈');
  await relatives.getByText('保存').click();
  // The editor closes after saving, so the colleague's page is opened only when the entry can be
  // there to read.
  await expect(relatives).toHaveCount(0);

  // A colleague of the same consultation reads it all, and changes nothing.
  const beside = await openBeside('cardiologist');
  await openPage(beside, history('family-disease-history-list'), state(1004, 'doctor', 1));
  const list = shownPage(beside, 'family-disease-history-list-page');
  await list.getByText('多囊肾').click();
  const detail = shownPage(beside, 'family-disease-history-detail-page');
  // The dollar sign ties the match to the end of the text: only the chosen relation is shown, with
  // nothing after it.
  await expect(detail.locator('dl')).toContainText(/家族关系：\s*妈妈$/);
  await expect(beside.getByText(/新增|编辑|删除/)).toHaveCount(0);
});

test('a person has one cancer record, which is begun and then changed', async ({ page, openAs }) => {
  const saved = watchRequests(page, 'k/recCancerMain');
  await openAs('patient');
  // The same address serves to begin and to change the record. No id is passed, so the page itself
  // has to find out whether the person already has one.
  const open = () => openPage(page, 'health-record/cancer/cancer-main-update', state(1001, 'patient'));
  const editor = shownPage(page, 'cancer-main-update-page');
  await open();
  await expect(editor.getByText('新增癌症')).toBeVisible();
  await editor.getByText('癌症选择').click();
  const types = page.locator('cancer-type-component');
  await types.getByText('泌尿系统').click();
  await types.getByText('膀胱癌').click();
  await types.getByText('确定').click();
  await expect(editor.getByText('膀胱癌')).toBeVisible();
  await chooseDay(page, editor.getByText('确诊时间', { exact: true }));
  await editor.getByText('保存').click();
  // The first editor must be gone before open() runs again, or the locator could still find it
  // with its old title.
  await expect(editor).toHaveCount(0);

  await open();
  await expect(editor.getByText('编辑癌症')).toBeVisible();
  await editor.getByText('选择分期', { exact: true }).click();
  await page.locator('column-picker-dialog').getByText('确定').click();
  await editor.getByText('保存').click();
  await expect(editor).toHaveCount(0);
  // Two requests in this order: the first names the person and leaves the stage empty, the second
  // carries the id of the existing record and the stage that the picker offered. A second record
  // would lack that id.
  expect(saved).toMatchObject([
    { newPatientUserId: 1001, cancerName: '膀胱癌', staging: '' },
    { id: expect.any(Number), cancerName: '膀胱癌', staging: '0' },
  ]);
});
