/*
 * Checks what somebody gets who uses the app by keyboard or screen reader. The first test follows
 * the focus from a page's title into other pages and back, and asks for a dialog by its name. The
 * second tries to change a form that is only shown, and compares its text afterwards.
 */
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
  // The third entry comes before the first, so a focus that simply went to the first button on
  // return would fail.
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

test('a form that is only there to be read is read out, and takes nothing', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'health-assistant/schedule-list');
  await shownPage(page, 'schedule-list-page').locator('.card .whole').first().click();
  const detail = shownPage(page, 'schedule-detail-page');
  const text = detail.getByRole('textbox', { name: '日程内容' });
  const written = await text.inputValue();
  await text.focus();
  await expect(text).toBeFocused();
  // type() sends key presses, while insertText() sends only the input, so both ways of entering
  // text are tried.
  await page.keyboard.type('x');
  await page.keyboard.insertText('改');
  // force skips Playwright's own checks of whether the button can be clicked.
  await detail.getByRole('button', { name: '提醒时间' }).click({ force: true });
  await detail.getByRole('button', { name: '提醒周期' }).press('Enter');
  await expect(text).toHaveValue(written);
  // Had one of them opened, it would lie over this button.
  await detail.getByText('编辑').click();
  await expect(shownPage(page, 'schedule-update-page').getByRole('textbox')).toHaveValue(written);
});
