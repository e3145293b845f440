/*
 * Checks which phones are offered an update, with one test for each row of the table. Each test
 * sets the phone's platform and version before the app starts, then compares the message shown and
 * the number of times the version file was read.
 */
import { expect, test } from './app';

/** What the app's phone is. The platform offers version 1.0.0. */
const phones = [
  { platform: 'Android', versionNumber: '0.9.8', offered: true },
  { platform: 'Android', versionNumber: '1.0.0', offered: false },
  { platform: 'iOS', versionNumber: '0.9.8', offered: false },
] as const;

for (const { offered, ...phone } of phones) {
  test(`${phone.platform} with ${phone.versionNumber} ${offered ? 'is' : 'is not'} offered an update`, async ({
    page,
    openAs,
  }) => {
    await page.addInitScript((settings) => (window.phoneStandInSettings = settings), phone);
    let readings = 0;
    page.on('request', (request) => (readings += request.url().endsWith('/api/c/') ? 1 : 0));
    // The wait is set up before the app opens, since a response that came earlier would be missed.
    // Only after it has finished does a count of 1 mean that no offer followed.
    const versionFile = page.waitForResponse('**/api/c/');
    await openAs('patient');
    await (await versionFile).finished();
    if (offered) await expect(page.getByText('发现新版本 1.0.0')).toBeVisible();
    await expect(page.locator('article-strip-component')).toContainText('体检报告上的箭头');
    // Whoever offers an update reads the file once more.
    expect(readings).toBe(offered ? 2 : 1);
  });
}
