/*
 * Takes the certification of a doctor through the browser, once to approval and once to refusal.
 * Both tests start as the unverified doctor and reach the form from different tabs. They share
 * fillIn, which enters the name, picks department, hospital and title, and then uploads the
 * pictures one after another. The small locator helpers look their page up anew on each call, so
 * nothing is carried from one step to the next.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, setPhone, shownPage, test, topPage, watchRequests } from './app';

const picture = `data:image/png;base64,${readFileSync('src/assets/imgs/idtip.png').toString('base64')}`;
const form = (page: Page) => shownPage(page, 'doctor-authentication-page');
const communities = (page: Page) => shownPage(page, 'group-home-page');
const submit = (page: Page) => form(page).getByRole('button', { name: '提交认证' });

/**
 * Waits for the form to be hidden before it taps, so that the item is sought in the list now on
 * top. The last check makes sure the choice has come back to the form before the next field is
 * opened.
 */
async function choose(page: Page, field: string, name: string) {
  await form(page).getByText(field, { exact: true }).click();
  await expect(form(page)).toBeHidden();
  await topPage(page).locator('ion-item', { hasText: name }).first().click();
  await expect(form(page)).toContainText(name);
}

async function upload(page: Page, name: string) {
  await form(page).getByRole('button', { name }).click();
  await page.getByRole('button', { name: '从手机相册选择' }).click();
  // The loading sign has to be gone before the next step, or that step would meet an upload still
  // running.
  await expect(page.locator('ion-loading')).toHaveCount(0);
}

async function fillIn(page: Page, userName: string) {
  await setPhone(page, { picture });
  await form(page).getByLabel('姓名').fill(userName);
  await choose(page, '科室', '内科');
  await choose(page, '医院', '江州市第一人民医院');
  await choose(page, '职称', '主治医师');
  for (const name of ['身份证人像面', '身份证国徽面', '医师执业证', '医师职称证', '医师资格证']) {
    await expect(form(page).getByRole('button', { name: `上传${name}` })).toBeVisible();
    // Submitting while this picture is missing has to name this very picture. The names in the
    // loop therefore stand in the order in which the form asks for them.
    await submit(page).click();
    await expect(page.getByText(new RegExp(`请上传您(的)?${name}`)).last()).toBeVisible();
    await upload(page, `上传${name}`);
  }
}

test('a doctor who has been verified can found a community at once', async ({ page, openAs }) => {
  test.slow();
  const sent = watchRequests(page, 'h/doctor/updateAuthenticationDoctor');
  await openAs('unverifiedDoctor');
  await page.getByRole('tab', { name: '智慧社区' }).click();
  await communities(page).getByRole('button', { name: '去认证' }).click();
  await submit(page).click();
  await expect(page.getByText('请输入姓名').last()).toBeVisible();
  await fillIn(page, '宋词');
  await upload(page, '再上传一张医师执业证');
  // Two quick clicks must still send one request, which the count of sent below proves.
  await submit(page).dblclick();
  await expect(page.getByText('认证申请已提交，请等待后台工作人员审核')).toBeVisible();
  await expect(communities(page)).toContainText('认证中...');
  expect(sent).toHaveLength(1);
  // Matches exactly two parts with one comma between: "a,b" passes, "a" and "a,b,c" fail. The
  // licence has two pictures through the extra upload, the identity card through its two sides.
  const twoPictures = expect.stringMatching(/^[^,]+,[^,]+$/);
  expect(sent[0]).toMatchObject({ userName: '宋词', certDocPracList: twoPictures, idCardList: twoPictures });

  // Also for a doctor who has waited on this page.
  await expect(communities(page).getByRole('button', { name: '创建智慧社区' })).toBeVisible();
  await page.getByRole('button', { name: '您的医生认证已通过' }).click();
  await communities(page).getByRole('button', { name: '创建智慧社区' }).click();
  await expect(shownPage(page, 'create-group-page')).toBeVisible();
});

test('a doctor who is refused reads why, and can try again', async ({ page, openAs }) => {
  test.slow();
  await openAs('unverifiedDoctor');
  await page.getByRole('tab', { name: '我的' }).click();
  const prompt = page.getByRole('button', { name: '请完善认证信息' });
  await prompt.click();
  // Two spaces pass as a name on the form, so the request goes out and the refusal can be read.
  await fillIn(page, '  ');
  await submit(page).click();
  await expect(page.getByRole('button', { name: '姓名与身份证不符' })).toBeVisible();
  await page.getByRole('tab', { name: '智慧社区' }).click();
  await expect(communities(page).getByRole('button', { name: '去认证' })).toBeVisible();
});
