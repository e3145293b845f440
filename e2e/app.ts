import { type BrowserContext, type Locator, type Page, type Request, test as base, expect } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import { SMS_CODE } from '../local-platform/people/login';
import type {} from '../src/app/open-directly';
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

/** Pages below the one on the screen stay in the document, and one that is about to show is there already. */
const onScreen = ':not(.ion-page-hidden):not(.ion-page-invisible)';

/** A page on the screen. */
export const shownPage = (page: Page, selector: string) => page.locator(selector + onScreen);

/** The page on the screen, whichever it is. */
export const topPage = (page: Page) => page.locator(`ion-app .ion-page${onScreen}`).last();

/** Every tap would have to wait for an animation. */
const withoutAnimations = (page: Page) =>
  page.addInitScript(() => {
    if (window === top) sessionStorage.setItem('ionic-persist-config', '{"animated":false}');
  });

/** Opens the app for the first time, on a phone with these properties. */
export async function openApp(page: Page, phone: Partial<PhoneStandInSettings> = {}): Promise<void> {
  await withoutAnimations(page);
  await page.addInitScript((settings) => (window.phoneStandInSettings = settings), phone);
  await page.goto('/');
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

/**
 * Opens an address with parameters above the pages that are open, as the pages do that lead there. The returned function
 * waits for the value that the page is closed with.
 */
export async function openPage(page: Page, address: string, params: object = {}): Promise<() => Promise<unknown>> {
  await page.waitForFunction(() => window.appNavCtrl);
  const opened = await page.evaluateHandle(([url, passed]) => window.appNavCtrl!.push(url, passed), [
    address,
    params,
  ] as const);
  return () => opened.evaluate(({ result }) => result);
}

/** Logs out on a page that any edition of the app has, and which stays open below the login. */
export async function logOut(page: Page): Promise<void> {
  await openPage(page, 'cross-platform-demo/demo-home');
  await page.locator('demo-home').last().getByText('安全退出').click();
}

/** Shows what lies beside a row, as a swipe does: its 删除, say. */
export const swipeOpen = (row: Locator) =>
  row.evaluate((element) => {
    const sliding = 'open' in element ? element : element.querySelector('ion-item-sliding')!;
    return (sliding as HTMLIonItemSlidingElement).open('end');
  });

/** Chooses an option in a field of a form. A tap on the label alone is caught by the field's own control. */
export async function chooseIn(form: Locator, field: string, option: string): Promise<void> {
  await form.locator('ion-select', { hasText: field }).click();
  await form.page().getByRole('radio', { name: option }).click();
}

/** On another phone, where nobody is logged in, a doctor opens the link of an invitation and joins with the phone number. */
export async function joinByLink(page: Page, link: string, invitation: string, success: string): Promise<void> {
  const context = await page.context().browser()!.newContext();
  await context.addCookies((await page.context().cookies()).filter(({ name }) => name === 'world'));
  const visitor = await context.newPage();
  await visitor.goto(link);
  await expect(visitor.getByText(invitation)).toBeVisible();
  const join = async (told: string) => {
    await visitor.getByRole('button', { name: '立即加入' }).click();
    await expect(visitor.getByText(told)).toBeVisible();
  };
  await join('请输入注册手机号');
  await visitor.getByLabel('手机号').fill('13800002003');
  await join('请输入验证码');
  await visitor.getByText('获取验证码').click();
  await expect(visitor.getByText('已发送')).toBeVisible();
  await visitor.getByLabel('验证码').fill('000000');
  await join('验证码错误');
  await visitor.getByLabel('验证码').fill(SMS_CODE);
  await join(success);
  await context.close();
}

/** Takes the moment that a person needs to read what has just opened: a tap at once, where the last one was, is not for it. */
export const read = (page: Page) => page.waitForTimeout(500);

/** Closes the page on the screen, whatever it looks like. */
export const closePage = (page: Page) => page.evaluate(() => window.appNavCtrl!.pop());

/** Waits until the page with this address is on the screen, opened with (at least) these parameters. */
export async function expectOpened(page: Page, address: string, params?: object): Promise<void> {
  const opened = () =>
    page.evaluate(() => {
      const { url, state, page: shown } = window.appNavCtrl?.historyStack.getCurrentState() ?? {};
      return shown && JSON.parse(JSON.stringify({ address: url, params: state?.params }));
    });
  await expect.poll(opened).toMatchObject({ address: `/${address}`, ...(params && { params }) });
}

/** The times at which the phone's calendar calls to a medicine on a day, which is tomorrow: today, some may be over. */
export async function ringing(page: Page, drugName: string, daysAhead = 1): Promise<string[]> {
  await page.waitForFunction(() => window.phoneStandIn);
  return page.evaluate(
    ([title, ahead]) => {
      const day = new Date();
      day.setDate(day.getDate() + ahead);
      return window
        .phoneStandIn!.calendarEvents()
        .filter((event) => event.title === title && event.startDate.toDateString() === day.toDateString())
        .map(({ startDate }) => startDate.toTimeString().slice(0, 5));
    },
    [`${drugName}用药时间`, daysAhead] as const,
  );
}

export const test = base.extend<{
  /** Sends a request to the platform with the page's own session: to prepare the world, or to look into it. */
  platform: (method: string, path: string, params?: object) => ReturnType<typeof ask>;
  /** Opens the app as it starts for somebody who was logged in at the last run. */
  openAs: (person: Person) => Promise<void>;
  /**
   * Opens the app on another phone of the same world, as somebody who sees what the first one does. It has started by then:
   * notifications reach no other.
   */
  openBeside: (person: Person) => Promise<Page>;
}>({
  platform: async ({ page }, use) => use((method, path, params) => ask(page, method, path, params)),
  openAs: async ({ page }, use) => {
    await withoutAnimations(page);
    await use((person) => startAs(page, person));
  },
  openBeside: async ({ page, browser }, use) => {
    const others: BrowserContext[] = [];
    await use(async (person) => {
      await page.request.get('/');
      const other = await browser.newContext();
      others.push(other);
      await other.addCookies((await page.context().cookies()).filter(({ name }) => name === 'world'));
      const beside = await other.newPage();
      await withoutAnimations(beside);
      await startAs(beside, person);
      await beside.waitForFunction(() => window.appNavCtrl);
      return beside;
    });
    await Promise.all(others.map((other) => other.close()));
  },
});
