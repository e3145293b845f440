/*
 * Walks a doctor through a prescription: patient, diagnosis, drugs and the finished sheet, then
 * begins again for another patient and for none. The steps share one browser page and build on
 * each other, so they can't be reordered or run alone: the drugs counted in the third step include
 * the one added in the second, and the last steps rely on the first patient's pages still lying
 * below.
 */
import type { Page } from '@playwright/test';
import { chooseIn, expect, openPage, shownPage, test } from './app';

const begin = (page: Page, patientId?: number) =>
  openPage(page, 'electronic-prescription/patient-disease-information', { patientId });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const drugs = (page: Page) => shownPage(page, 'prescribe-drugs-page');

test('a doctor writes a prescription in four steps, and the next patient begins with an empty one', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await begin(page, 1001);
  await expect(shownPage(page, 'patient-disease-information-page')).toContainText('周建国 男');
  await button(page, '填写诊断').click();

  await test.step('a diagnosis is needed, in any row, of fifteen characters at most', async () => {
    await button(page, '去开药').click();
    await expect(page.getByText('请填写诊断信息')).toBeVisible();
    await button(page, '+ 添加诊断').click();
    // Typed key by key, as a doctor would, so that the limit acts during input: of these seventeen
    // characters the last two are dropped. The first row stays empty, which shows that a diagnosis
    // in the second is enough to go on.
    await page.getByPlaceholder('请填写第二诊断结果（选填）').pressSequentially('原发性高血压二级高危伴反复头晕失眠');
    await expect(page.getByLabel('诊断2')).toHaveValue('原发性高血压二级高危伴反复头晕');
    // Two rows are there by now; three more make five, and the button to add one disappears.
    for (let row = 3; row <= 5; row++) await button(page, '+ 添加诊断').click();
    await expect(button(page, '+ 添加诊断')).toHaveCount(0);
    await button(page, '去开药').click();
  });

  await test.step('a drug comes from the catalogue with its dosage', async () => {
    await button(page, '+点击添加药品').click();
    await button(page, '药品分类').click();
    await page.getByRole('button', { name: '钙通道阻滞药' }).click();
    await button(page, '加入处方笺').first().click();
    const dosage = page.locator('drug-prescription-component');
    // A 0 stands there already.
    await dosage.getByLabel('单次药量').click();
    // The keys go to whatever has the focus. The dose must later read 10mg, so the 0 may neither
    // stay in front nor end up behind.
    await page.keyboard.type('10');
    // The amount starts at its lowest value, so lowering it is refused with a message, while
    // raising it goes through.
    await dosage.getByRole('button', { name: '减少' }).click();
    await expect(page.getByText('不能再减少了哟')).toBeVisible();
    await dosage.getByRole('button', { name: '增加' }).click();
    await chooseIn(dosage, '给药频率', '每日一次');
    await button(page, '确定').click();
    await expect(page.getByText('已加入')).toBeVisible();
    await page.evaluate(() => window.appNavCtrl!.back('electronic-prescription/prescribe-drugs'));
    await expect(drugs(page)).toContainText('口服 10mg/次 每日一次 用药1天');
  });

  await test.step('others are found by their initials, and there are five at most', async () => {
    await button(page, '+继续添加药品').click();
    await page.getByRole('button', { name: '支持药品名或首字母搜索' }).click();
    await page.getByRole('searchbox').fill('amxl');
    const search = shownPage(page, 'search-medication-page');
    await expect(search).toContainText('阿莫西林胶囊');
    // One drug is on the prescription already, so counts 2 to 5 add four capsules and fill it up,
    // and count 6 is the attempt that is refused. Its dialog stays open until it is cancelled
    // below; with one capsule entry taken out again, three remain beside the first drug.
    for (let count = 2; count <= 6; count++) {
      await search.getByRole('button', { name: '加入处方笺' }).click();
      await button(page, '确定').click();
    }
    await expect(page.getByText('单张处方最多开具5个药品')).toBeVisible();
    await search.getByRole('button', { name: '移出处方笺' }).click();
    await button(page, '取消').click();
    await page.evaluate(() => window.appNavCtrl!.pop());
    await expect(drugs(page).getByText('阿莫西林胶囊')).toHaveCount(3);
    // Nobody has said how much of it, and three times is twice too often.
    const capsules = drugs(page).locator('ion-item', { hasText: '阿莫西林胶囊' });
    await expect(capsules.getByText('重复开具')).toHaveCount(3);
    await expect(capsules.getByText('请核对单次药量')).toHaveCount(3);
    // Two warnings on each of the three capsule entries make six, so the first drug carries none.
    await expect(drugs(page).locator('.badge')).toHaveCount(6);
    await drugs(page).getByRole('button', { name: '删除' }).last().click();
  });

  await test.step('the sheet shows what was written, and nobody takes it for signed', async () => {
    await button(page, '查看价格和渠道').click();
    await expect(shownPage(page, 'medication-channel-page')).toContainText('￥65.00');
    await page.evaluate(() => window.appNavCtrl!.pop());
    await button(page, '预览处方').click();
    const sheet = shownPage(page, 'prescription-signature-page');
    await expect(sheet).toContainText('疾病诊断：原发性高血压二级高危伴反复头晕');
    // The sheet also converts the dose: 10mg are two tablets, at 5mg a tablet.
    await expect(sheet).toContainText('用法用量：口服 10mg/次（2片/次） 每日一次 用药1天');
    await expect(sheet).toContainText('医生：林若溪 主任医师');
    await button(page, '签名生效').click();
    await expect(page.getByText('处方尚未生效')).toBeVisible();
    await button(page, '修改').click();
  });

  await test.step('the next patient gets a prescription of their own, and the former one stays as it is', async () => {
    await begin(page, 1002);
    await expect(shownPage(page, 'patient-disease-information-page')).toContainText('吴秀兰');
    await button(page, '填写诊断').click();
    await shownPage(page, 'disease-diagnosis-form-page').getByLabel('诊断1').fill('感冒');
    await button(page, '去开药').click();
    await expect(drugs(page)).toContainText('+点击添加药品');
    // Back over the three pages opened for the second patient, to the drug page of the first.
    await page.evaluate(() => window.appNavCtrl!.backPages(3));
    await button(page, '预览处方').click();
    // The name is awaited first; before the sheet has its text, the check for the missing
    // diagnosis would pass without proving anything.
    await expect(shownPage(page, 'prescription-signature-page')).toContainText('周建国 男');
    await expect(shownPage(page, 'prescription-signature-page')).not.toContainText('感冒');
  });

  await test.step('nothing is said of a patient whom nobody has named', async () => {
    await begin(page);
    const text = shownPage(page, 'patient-disease-information-page').locator('prescription-patient-component');
    // Anchored at both ends, the pattern lets no name or allergy of an earlier patient stand
    // beside the two placeholders.
    await expect(text).toHaveText(/^\s*未选择患者\s*过敏史：未记录\s*$/);
  });
});
