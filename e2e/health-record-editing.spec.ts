/*
 * Covers the health record from its owner's side and from a doctor's: editing the basic
 * information, managing entries, exporting by e-mail, linking an organ and picking a hospital.
 * Most tests provoke a refusal first and then succeed, and compare the recorded requests at the
 * end, so that a request sent too early or twice is noticed. The recording therefore starts before
 * the page that sends them is used. The platform fixture talks to the server directly, and one
 * test uses it to prepare the stored record before opening the form.
 */
import { chooseIn, expect, openPage, shownPage, test, watchRequests } from './app';

/**
 * The same address prepares the record and is watched for what the form sends.
 */
const saving = 'k/recMain/editUserInfo';

test('the basic information is kept as it is on file, and changed where the owner changes it', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const { data } = await platform('PUT', 'k/healthApp/getRecMain', { userId: 1001 });
  // The record as it is on file, with some values added that the form must carry along. A form
  // that sent only the fields it shows would lose the passport here, for example.
  const stored = {
    ...(data as object),
    userId: 1001,
    passport: 'E12345678',
    pregnancyFlag: 1,
    height: 171,
    weight: 76,
  };
  await platform('PUT', saving, stored);

  const saved = watchRequests(page, saving);
  const loads = watchRequests(page, 'k/healthApp/getRecMain');
  const refusal = { json: { httpCode: 500, msg: '服务器繁忙' } };
  // Answers one request and then steps aside, so the retry reaches the platform. The reply has the
  // HTTP status 200, and the failure stands only in its body.
  await page.route('**/k/healthApp/getRecMain', (route) => route.fulfill(refusal), { times: 1 });
  await page.getByText('健康档案', { exact: true }).click();
  const home = shownPage(page, 'health-record-lite-home-page');
  await home.getByRole('button', { name: '基本信息 编辑' }).click();

  // Nothing came, so there is no form yet that could be saved.
  const form = shownPage(page, 'basic-information-update-page');
  await expect(page.getByText('服务器繁忙').first()).toBeVisible();
  await expect(form.getByText('保存')).toHaveCount(0);
  await form.getByText('点击重试').click();
  await expect(form.getByLabel('姓名')).toHaveValue('周建国');
  // Two loads, the refused one and the retry, and nothing saved in between.
  expect([loads.length, saved.length]).toEqual([2, 0]);
  await form.getByText('保存').click();
  await expect(form).toHaveCount(0);
  // Saving without a change has to send back what is stored. Height and weight alone change their
  // type, from the number 171 to the text '171', because they have been through input fields.
  expect(saved).toEqual([expect.objectContaining({ ...stored, height: '171', weight: '76' })]);

  await home.getByRole('button', { name: '基本信息 编辑' }).click();
  await expect(form.getByLabel('姓名')).toHaveValue('周建国');
  // Choosing the other gender brings up the question about pregnancy, which has to go away again
  // below.
  await chooseIn(form, '性别', '女');
  await expect(form.getByText('是否怀孕')).toBeVisible();
  // The identity number knows better, and a man is not asked.
  await form.getByLabel('身份证号').focus();
  // Filling this field takes the focus off the identity number. Leaving that number is what sets
  // the gender right again, and the question disappears with it.
  await form.getByLabel('姓名').fill('周建国（老周）');
  await expect(form.getByText('是否怀孕')).toHaveCount(0);
  // Text that is not a number must be stopped by the form before anything is sent.
  await form.getByLabel('身高').fill('一米七');
  await form.getByText('保存').click();
  await expect(page.getByText('身高必须为有效数字')).toBeVisible();
  await form.getByLabel('身高').fill('170');
  await chooseIn(form, '证件类型', '护照');
  await page.getByRole('button', { name: '确定' }).click();
  // After the change of document type is confirmed, the passport number that was put on file at
  // the start appears.
  await expect(form.getByRole('textbox', { name: '护照' })).toHaveValue('E12345678');
  await form.getByText('保存').click();
  await expect(home.getByText('周建国（老周）')).toBeVisible();
  // Only the latest save counts. The identity number is emptied because the passport has taken its
  // place, and pregnancyFlag goes from the stored 1 to 2 although nobody answered that question.
  expect(saved.at(-1)).toMatchObject({
    name: '周建国（老周）',
    idCode: '',
    passport: 'E12345678',
    gendor: '1',
    pregnancyFlag: 2,
    height: '170',
  });
});

test('the owner adds, reads and deletes entries of the record', async ({ page, openAs }) => {
  const deleted = watchRequests(page, 'k/recOperation/delete');
  await openAs('patient');
  await page.getByText('健康档案', { exact: true }).click();
  const home = shownPage(page, 'health-record-lite-home-page');
  await home.getByText('新增信息').click();
  const menu = page.locator('record-type-select-popover-component ion-item');
  // A list of texts is compared by number and order too, so an extra or a misplaced entry fails.
  await expect(menu).toHaveText(['报告单', '手术信息', '治疗记录', '免疫方案', '个人病史', '家族病史']);
  await menu.getByText('免疫方案').click();
  await expect(page).toHaveURL(/health-record\/treatment\/immunization-program-update/);
  await page.goBack();

  await home.getByRole('button', { name: '最近更新 查看更多' }).click();
  const management = shownPage(page, 'record-management-page');
  await management.getByText('查看更多').click();
  const reports = shownPage(page, 'report-list-page');
  // The item is picked by its text, and the first one is enough when several reports mention 化验.
  const report = reports.locator('record-item-component', { hasText: '化验' }).first();
  await report.getByRole('button').click();
  const detail = shownPage(page, 'report-detail-lite-page');
  await expect(detail.locator('index-row-lite-component', { hasText: '空腹血糖' })).toContainText('mmol/L');
  await detail.getByLabel('说明').first().click();
  await expect(detail.getByText('参考值')).toBeVisible();
  await detail.getByLabel('返回').click();
  await reports.getByLabel('返回').click();

  await management.getByText('档案管理').click();
  const operation = management.locator('record-item-component', { hasText: '腹腔镜阑尾切除术' });
  await operation.getByLabel('删除').click();
  // The second tap opens nothing of what the question has covered.
  await page.getByRole('button', { name: '取消' }).dblclick({ delay: 100 });
  await expect(page.locator('ion-alert')).toHaveCount(0);
  // The question was cancelled before, so the entry is still there and can be asked about again.
  await operation.getByLabel('删除').click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(operation).toHaveCount(0);
  // Exactly one request, although deleting was begun twice. The cancelled attempt has sent
  // nothing.
  expect(deleted).toEqual([expect.objectContaining({ newPatientUserId: 1001 })]);

  // Several sections offer this link, and the first one is taken.
  await management.getByText('查看更多').first().click();
  const treatments = shownPage(page, 'record-list-page');
  await expect(treatments.getByText('治疗记录')).toBeVisible();
  await expect(treatments.locator('record-item-component')).toHaveCount(3);
});

test('the owner has the record sent by e-mail', async ({ page, openAs }) => {
  const requests = watchRequests(page, 'k/healthRecords/emailHealthExcel');
  await openAs('patient');
  await openPage(page, 'health-record/export-health-record');
  const form = shownPage(page, 'export-health-record-home-page');
  const email = form.getByLabel('电子邮件地址');
  // Entering and leaving the field without typing is enough to be told that the address is
  // required.
  await email.focus();
  await email.blur();
  await expect(form.getByText('email 是必填项')).toBeVisible();
  await email.fill('zhou.example.com');
  await expect(form.getByText('email 格式不正确')).toBeVisible();
  await form.getByLabel('pdf').check();
  // Sent while the address still lacks its @. This attempt must not reach the platform, which the
  // single request at the end confirms.
  await form.getByText('提交审核').click();
  await email.fill('zhou@example.com');
  // The form can be sent with the Enter key as well as with the button.
  await email.press('Enter');
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect(form).toHaveCount(0);
  expect(requests).toEqual([expect.objectContaining({ email: 'zhou@example.com', fileType: '1' })]);
  // The owner exports the own record, so the request must not carry a list of patients.
  expect(requests[0]).not.toHaveProperty('patientUserIds');
});

test('a doctor links a patient to an organ and reads its records', async ({ page, openAs }) => {
  const bindings = watchRequests(page, 'k/organ/bindingOrganInfo');
  await openAs('doctor');
  // The page learns from this state whose record is shown and that a doctor is looking at it. User
  // 1001 has to turn up in the binding requests later.
  await openPage(page, 'health-record/health-record-overview', {
    healthRecordPageState: { healthRecordUserId: 1001, viewerRoleType: 'doctor' },
  });
  await shownPage(page, 'health-record-overview-page').getByText('fenwik').click();
  const binding = shownPage(page, 'fenwik-binding-page');
  // Tapped with an empty field first, which brings a hint and sends nothing.
  await binding.getByRole('button', { name: '绑定' }).click();
  await expect(page.getByText('请填写')).toBeVisible();
  await binding.getByLabel('输入器官ID').fill('FW0000');
  await binding.getByRole('button', { name: '绑定' }).click();
  await expect(page.getByText('未找到该器官，请核对器官ID')).toBeVisible();
  await binding.getByLabel('输入器官ID').fill('FW2318R');
  await binding.getByRole('button', { name: '绑定' }).click();

  const info = shownPage(page, 'fenwik-info-page');
  await expect(info.getByText('右肾，双支动脉')).toBeVisible();
  await info.getByText('灌注信息').click();
  // The day may vary and is matched by its form only, while the time 13:20 is fixed.
  await expect(info.getByText(/^\d{4}-\d\d-\d\d 13:20$/)).toBeVisible();
  await info.getByLabel('返回').click();
  // Back on the form, the button tells that the organ is linked and cannot be tapped a second
  // time.
  await expect(binding.getByRole('button', { name: '已绑定' })).toBeDisabled();
  // Two requests for three taps: the unknown ID and the right one, both for the patient and not
  // for the doctor.
  expect(bindings.map(({ organId, patientUserId }) => [organId, patientUserId])).toEqual([
    ['FW0000', 1001],
    ['FW2318R', 1001],
  ]);
});

test('a report finds its hospital by name, or names another one', async ({ page, openAs }) => {
  await openAs('patient');
  const picker = shownPage(page, 'hospital-select-page');
  // What comes back is a function that gives the result of the page. It is awaited only after a
  // hospital has been tapped, since there is no result before that.
  const chosen = await openPage(page, 'health-record/hospital-select', { listType: 1 });
  await picker.getByRole('searchbox').fill('江州市中医');
  await picker.getByRole('searchbox').press('Enter');
  // Two hospitals match the beginning of the name, so one has to be chosen by its full name.
  await expect(picker.locator('ion-item')).toHaveCount(2);
  await picker.getByText('江州市中医医院').click();
  expect(await chosen()).toMatchObject({ name: '江州市中医医院' });

  // The choice closed the page, so it is opened anew, with a result of its own.
  const other = await openPage(page, 'health-record/hospital-select', { listType: 1 });
  await picker.getByText('如果没有找到相应医院').click();
  // Without a match the page still returns a hospital, a general entry with the fixed id 20819, so
  // the caller gets an object with name and id in both cases.
  expect(await other()).toMatchObject({ name: '其它医院', id: 20819 });
});
