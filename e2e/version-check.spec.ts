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
    const versionFile = page.waitForResponse('**/api/c/');
    await openAs('patient');
    await versionFile;
    // Whoever offers an update has read the file once more.
    await page.waitForLoadState('networkidle');
    await expect(page.getByText('发现新版本 1.0.0')).toHaveCount(offered ? 1 : 0);
  });
}
