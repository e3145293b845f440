import { type BrowserContext, type Page, type Request, test as base, expect } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import type { PhoneStandInSettings } from '../src/phone-bridge/browser/steering';
import { type Person, ask, people, startAs } from './start-as';

export { expect, people, type Person };

/** The parameters of the requests that the platform receives at a path, as they come in. */
export function watchRequests(page: Page, path: string): Record<string, unknown>[] {
  const seen: Record<string, unknown>[] = [];
  page.on('request', (request: Request) => {
    if (new URL(request.url()).pathname === `/api/${path}`) seen.push(request.postDataJSON());
  });
  return seen;
}

/** A page on the screen. Those below it stay in the document. */
export const shownPage = (page: Page, selector: string) => page.locator(`${selector}:not(.ion-page-hidden)`);

/** The page on the screen, whichever it is. */
export const topPage = (page: Page) =>
  page.locator('ion-app .ion-page:not(.ion-page-hidden):not(.ion-page-invisible)').last();

/** Opens the app for the first time, on a phone with these properties, and without animations to wait for. */
export async function openApp(page: Page, phone: Partial<PhoneStandInSettings> = {}): Promise<void> {
  await page.addInitScript((settings) => (window.phoneStandInSettings = settings), phone);
  await page.goto('/?ionic:animated=false');
}

/** How the phone behaves from now on. */
export const setPhone = (page: Page, settings: Partial<PhoneStandInSettings>) =>
  page.evaluate((changes) => void Object.assign(window.phoneStandIn!.settings, changes), settings);

/** Fills in the phone login, which has to be open. */
export async function logInByPhone(page: Page, phone: string, password = SAMPLE_PASSWORD): Promise<void> {
  const login = page.locator('app-phone-login-page');
  await login.getByLabel('手机号').fill(phone);
  await login.getByLabel('密码').fill(password);
  // Impatiently: one request must go out all the same.
  await login.getByRole('button', { name: '登录', exact: true }).dblclick();
}

/** Opens an address with parameters, as the pages do that lead there, from the demo page that offers just that. */
export async function openPage(page: Page, address: string, params: object = {}): Promise<void> {
  // The start of the app ends with its tabs.
  await expect(page.locator('ion-tab-bar').first()).toBeAttached();
  await page.goto('#/cross-platform-demo/demo-addresses');
  const demo = shownPage(page, 'demo-addresses-page');
  await demo.getByLabel('地址').fill(address);
  await demo.getByLabel('参数').fill(JSON.stringify(params));
  await demo.getByRole('button', { name: '打开', exact: true }).click();
}

export const test = base.extend<{
  /** Sends a request to the platform with the page's own session: to prepare the world, or to look into it. */
  platform: (method: string, path: string, params?: object) => ReturnType<typeof ask>;
  /**
   * Opens the app as it starts for somebody who was logged in at the last run; without animations, which every tap
   * would have to wait for.
   */
  openAs: (person: Person) => Promise<void>;
  /** Opens the app on another phone of the same world, as somebody who sees what the first one does. */
  openBeside: (person: Person) => Promise<Page>;
}>({
  platform: async ({ page }, use) => use((method, path, params) => ask(page, method, path, params)),
  openAs: async ({ page }, use) => use((person) => startAs(page, person, '/?ionic:animated=false')),
  openBeside: async ({ page, browser }, use) => {
    const others: BrowserContext[] = [];
    await use(async (person) => {
      await page.request.get('/');
      const other = await browser.newContext();
      others.push(other);
      await other.addCookies((await page.context().cookies()).filter(({ name }) => name === 'world'));
      const beside = await other.newPage();
      await startAs(beside, person, '/?ionic:animated=false');
      return beside;
    });
    await Promise.all(others.map((other) => other.close()));
  },
});
