import { closePage, expect, openPage, shownPage, test } from './app';

test('the focus begins at a page’s title, returns to where it was, and dialogs have names', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await openPage(page, 'cross-platform-demo/demo-home');
  const home = shownPage(page, 'demo-home');
  await expect(home.getByRole('heading', { level: 1 })).toBeFocused();

  const entries = home.getByRole('button', { name: /^组件：/ });
  for (const entry of [entries.nth(2), entries.first()]) {
    await entry.focus();
    await page.keyboard.press('Enter');
    await expect(entry).toBeHidden();
    await closePage(page);
    await expect(entry).toBeFocused();
  }

  await openPage(page, 'cross-platform-demo/demo-forms');
  await page.getByRole('button', { name: 'dialog-card' }).click();
  await expect(page.getByRole('dialog', { name: '拒绝原因' })).toBeVisible();
});
