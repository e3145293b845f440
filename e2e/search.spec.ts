/*
 * Types into the search page as a doctor and as a patient and reads the rows that result. The
 * doctor's test holds back the reply for one text until a later text has been answered, then goes
 * on to the other kinds of result with the same field. The patient's test checks which kinds are
 * offered at all.
 */
import type { Page, Route } from '@playwright/test';
import { expect, expectOpened, openPage, shownPage, test } from './app';

const search = (page: Page) => shownPage(page, 'search-content-page');
const rows = (page: Page) => search(page).locator('ion-content ion-item');

test('a doctor finds patients, questions and articles, whatever a slow server still sends for an earlier text', async ({
  page,
  openAs,
}) => {
  const late: Route[] = [];
  // Only the request for 吴 is held; the others go on at once.
  await page.route('**/circle/searchFromMemberList', (route) => {
    if (route.request().postDataJSON().keyword === '吴') late.push(route);
    else void route.continue();
  });
  await openAs('doctor');
  await openPage(page, 'group/search-content');
  const field = search(page).getByRole('searchbox');
  await expect(rows(page).nth(9)).toBeVisible();

  await field.fill('吴');
  // The first request has to be under way before the text changes, or there would be no late
  // reply.
  await expect.poll(() => late.length).toBe(1);
  await field.fill('周建国');
  await expect(rows(page)).toHaveText([/周建国\s*肾友之家/]);
  // The wait is set up before the request is released, and finished() makes sure that the whole
  // reply has arrived before the rows are compared again.
  const answered = page.waitForResponse('**/circle/searchFromMemberList');
  await late[0].continue();
  await (await answered).finished();
  await expect(rows(page)).toHaveText([/周建国/]);

  await search(page).getByText('文章', { exact: true }).click();
  await field.fill('他克莫司');
  await expect(search(page).getByText('没有找到相关内容')).toBeVisible();
  // The text is not entered again: it has to carry over to the other kind of result.
  await search(page).getByText('问答', { exact: true }).click();
  await expect(rows(page)).toHaveText([/欧阳慧敏.*他克莫司漏服了一次/]);
  await rows(page).click();
  await expectOpened(page, 'group/question-detail', { conversationId: 141, viewerRole: 'doctor' });
});

test('a patient searches no patients', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'group/search-content');
  await expect(search(page).locator('ion-segment-button')).toHaveText(['问答', '文章']);
  await expect(rows(page).first()).toContainText('周建国');
});
