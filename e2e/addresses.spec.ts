import { expect, test, topPage } from './app';

/**
 * Opens every address of the app, and finds a page that fails on its way, stays blank, or asks the platform for
 * something it does not know. A new page takes part by being in a route table.
 */
test('every address shows a page', async ({ page, openAs }) => {
  test.slow();
  const faults: string[] = [];
  let address = '';
  page.on('pageerror', (error) => faults.push(`${address}: ${error.message}`));
  page.on('console', (message) => {
    if (message.type() === 'error') faults.push(`${address}: ${message.text()}`);
  });
  page.on('response', (response) => {
    if (response.status() >= 400) faults.push(`${address}: ${response.status()} ${response.url()}`);
  });

  await openAs('doctor');
  await expect(page.locator('ion-tab-bar')).toBeVisible();
  await page.goto('#/cross-platform-demo/demo-addresses');
  const items = page.locator('demo-addresses-page ion-item[button]');
  await expect(items.first()).toBeVisible();
  const addresses = await items.allInnerTexts();
  expect(addresses.length).toBeGreaterThan(40);

  for (address of addresses) {
    await page.goto(`#/${address}`);
    await expect(topPage(page), address).toHaveText(/\S/);
    await page.waitForLoadState('networkidle');
  }
  expect(faults).toEqual([]);
});
