/*
 * Takes a patient through the pages of the internet hospital: the health card, lab reports and the
 * two ways to verify an identity. Forms are filled with data that the platform compares or stores,
 * and each test ends on the page that has to reflect the result. The back key and the camera
 * belong to a simulated phone, which the tests operate from outside the page.
 */
import { readFileSync } from 'node:fs';
import { expect, expectOpened, openPage, setPhone, shownPage, test } from './app';

test('a new health card takes the place of its application, and shows its code', async ({ page, openAs }) => {
  await openAs('cardiologist');
  await openPage(page, 'internet-hospital/internet-hospital-home');
  const home = shownPage(page, 'internet-hospital-home-page');
  await home.getByText('电子健康卡').click();
  const form = shownPage(page, 'apply-health-card-page');
  await form.getByLabel('真实姓名').fill('陈思远');
  await form.getByLabel('手机号码').fill('13800002002');
  await form.getByLabel('身份证号').fill('11010519491231002X');
  await form.getByText('立即申领').click();
  const card = shownPage(page, 'health-card-detail-page');
  // The form has no field for the date of birth. Digits 7 to 14 of the identity number are
  // 19491231, which agrees with the date on the card.
  await expect(card).toContainText('1949-12-31');
  await card.getByText('二维码').click();
  const code = page.getByAltText('健康卡二维码');
  await expect(code).toBeVisible();
  await page.keyboard.press('Escape');
  // The picture must be gone before the back key is pressed, so that the key acts on the card's
  // page and not on the code above it.
  await expect(code).toHaveCount(0);
  await page.evaluate(() => window.phoneStandIn!.pressBackKey());
  // One step back led straight to the home, since the card had replaced the form. The same entry
  // now opens the card, with no second application.
  await home.getByText('电子健康卡').click();
  await expect(card).toContainText('陈思远');
});

test('lab reports of the hospital are read, kept in the health record and interpreted', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'internet-hospital/query-report');
  const reports = shownPage(page, 'query-report-page');
  await reports.getByRole('button', { name: '肾功能' }).click();
  await expect(shownPage(page, 'query-report-detail-page').getByRole('row', { name: '肌酐' })).toContainText('μmol/L');
  await page.goBack();
  // The button with the report's name opens it, the checkbox with the same name selects it. Saving
  // and interpreting work on the selection.
  await reports.getByRole('checkbox', { name: '肾功能' }).click();
  await reports.getByText('保存').click();
  await expect(page.getByText('保存成功')).toBeVisible();
  await reports.getByText('一键解读').click();
  await expectOpened(page, 'report-analyser/result-explanation');
  await expect(page.getByText('尿酸').first()).toBeVisible();
});

test('who is verified by phone is not asked again', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'internet-hospital/identity-authentication-mode');
  const modes = shownPage(page, 'identity-authentication-mode-page');
  await modes.getByText('手机号认证').click();
  const form = shownPage(page, 'authentication-by-phone-page');
  await form.getByLabel('手机号码').fill('13800001001');
  await form.getByLabel('真实姓名').fill('周建国');
  // Cannot match the account, so the attempt must fail and leave the form open. Only this field is
  // then filled again.
  await form.getByLabel('身份证号').fill('1');
  await form.getByText('提交').click();
  await expect(page.getByText('信息不一致，认证失败')).toBeVisible();
  await form.getByLabel('身份证号').fill('330102195803120039');
  await form.getByText('提交').click();
  await expect(page.getByText('认证成功')).toBeVisible();
  // The page with the modes lay below the form all along, and must show the new state when it is
  // uncovered.
  await expect(modes.locator('ion-item').first()).toContainText('已认证');
});

test('a photo with the identity card goes to be reviewed', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'internet-hospital/identity-authentication-mode');
  const modes = shownPage(page, 'identity-authentication-mode-page');
  await modes.getByText('手持身份证照片核验').click();
  const form = shownPage(page, 'authentication-by-idcard-img-page');
  const picture = readFileSync('src/assets/imgs/default-diagram.png').toString('base64');
  // The phone is given its picture before the camera is chosen, because it is asked for one as
  // soon as 拍照 is tapped.
  await setPhone(page, { picture: `data:image/png;base64,${picture}` });
  await form.getByAltText('上传手持身份证照片').click();
  await page.getByRole('button', { name: '拍照' }).click();
  // The placeholder gives way to an address under uploads once the picture has been sent.
  // Submitting before that would leave the photo out.
  await expect(form.getByAltText('上传手持身份证照片')).toHaveAttribute('src', /uploads/);
  await form.getByLabel('真实姓名').fill('周建国');
  await form.getByLabel('身份证号').fill('330102195803120039');
  await form.getByText('提交').click();
  // Unlike the check by phone, this one ends as pending: 认证中 and not 已认证.
  await expect(modes).toContainText('认证中');
});
