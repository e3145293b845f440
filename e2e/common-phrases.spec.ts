/*
 * Follows a doctor's stored phrases from the editor to the conversation in which they are used.
 * One phrase is added, one changed, one deleted and finally all are removed, so each expected list
 * depends on the steps before it. Deletions are counted from the start to show that a hasty second
 * tap sends nothing.
 */
import { closePage, expect, openPage, shownPage, test, watchRequests } from './app';

test('a doctor keeps phrases, and finds them while answering', async ({ page, openAs }) => {
  const deletions = watchRequests(page, 'h/commonLanguage/delete');
  await openAs('doctor');
  await openPage(page, 'my-info/common-phrase-management');
  const list = shownPage(page, 'common-phrase-list-page');
  const editor = shownPage(page, 'common-phrase-update-page');
  const phrases = list.locator('ion-item');
  await expect(phrases).toHaveText([/请上传近三个月的化验单/, /按时服药/]);

  await list.getByRole('button', { name: '添加' }).click();
  // Spaces and line breaks alone count as no content.
  await editor.getByLabel('常用语').fill(' \n');
  await editor.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('请输入常用语内容', { exact: true })).toBeVisible();
  // In a browser, "<UA" would begin a tag.
  await editor.getByLabel('常用语').fill('尿酸<UA 420\n少喝  肉汤');
  await editor.getByRole('button', { name: '完成' }).dblclick();
  await expect(phrases).toHaveCount(3);
  // The line break and both spaces in a row must be visible, not just stored. \s accepts a
  // non-breaking space as well.
  expect(await phrases.last().innerText()).toMatch(/^尿酸<UA\s420\n少喝\s\s肉汤$/);

  await phrases.first().click();
  await expect(editor).toContainText('编辑');
  await editor.getByLabel('常用语').fill('请上传本周的化验单。');
  await editor.getByRole('button', { name: '完成' }).click();
  await expect(phrases.first()).toHaveText('请上传本周的化验单。');

  await list.getByRole('button', { name: '管理' }).click();
  // An impatient second tap finds the same phrase, not the next one.
  const place = (await phrases.nth(1).getByLabel('删除', { exact: true }).boundingBox())!;
  // Taps at fixed coordinates hit whatever lies there, whereas a locator would search for the
  // button again. The deleted phrase must therefore keep its place, inert, until the second tap is
  // over.
  await page.touchscreen.tap(place.x + 20, place.y + 20);
  await expect(phrases.nth(1)).toHaveAttribute('inert');
  await page.touchscreen.tap(place.x + 20, place.y + 20);
  await list.getByRole('button', { name: '完成' }).click();
  await expect(phrases).toHaveText([/本周的化验单/, /尿酸/]);
  await openPage(page, 'group/question-detail', { conversationId: 141, viewerRole: 'doctor' });
  const conversation = shownPage(page, 'question-detail-page');
  await conversation.getByRole('button', { name: '更多功能' }).click();
  await conversation.getByRole('button', { name: '常用语' }).click();
  await expect(page.locator('common-language-component .phrases > button')).toHaveText([/本周的化验单/, /尿酸/]);
  await closePage(page);

  await list.getByRole('button', { name: '全部删除' }).click();
  await expect(list).toContainText('没有常用语哟');
  // One request is for the single phrase and one for all of them.
  expect(deletions).toHaveLength(2);
});
