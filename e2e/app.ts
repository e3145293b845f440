import { type Page, type Request, test as base, expect } from '@playwright/test';
import { settings } from '../src/core/environment/settings.local';
import { strEncode } from '../src/core/http/block-cipher';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';

export { expect };

/** The sample people who can log in, by their phone numbers. */
export const people = {
  patient: '13800001001',
  doctor: '13800002001',
  assistant: '13800003001',
  withoutRole: '13800004001',
};

export type Person = keyof typeof people;

/** Sends a request to the platform as the app would, with the browser's cookies. */
async function ask(page: Page, method: string, path: string, params: object = {}) {
  const _timestamp = Date.now();
  const _h = strEncode(path.replace(/^\w\//, '') + _timestamp, ...settings.signatureKeys);
  const reply = await page.request.fetch(`/api/${path}`, { method, data: { ...params, _timestamp, _h } });
  return reply.json();
}

/** The parameters of the requests that the platform receives at a path, as they come in. */
export function watchRequests(page: Page, path: string): Record<string, unknown>[] {
  const seen: Record<string, unknown>[] = [];
  page.on('request', (request: Request) => {
    if (new URL(request.url()).pathname === `/api/${path}`) seen.push(request.postDataJSON());
  });
  return seen;
}

export const test = base.extend<{
  /** Sends a request to the platform with the page's own session: to prepare the world, or to look into it. */
  platform: (method: string, path: string, params?: object) => Promise<{ httpCode: number; data: never }>;
  /** Opens the app as it starts for somebody who was logged in at the last run. */
  openAs: (person: Person) => Promise<void>;
}>({
  platform: async ({ page }, use) => use((method, path, params) => ask(page, method, path, params)),

  openAs: async ({ page, platform }, use) =>
    use(async (person) => {
      await page.request.get('/');
      const login = (await platform('POST', 'e/phoneLogin', {
        phone: people[person],
        password: SAMPLE_PASSWORD,
      })) as unknown as { unionId: string; openId: string };
      const { data: detail } = await platform('POST', 'h/user/userDetailInfo');
      const identity = {
        expire: Date.now() + 259_200_000,
        mainUnionId: login.unionId,
        roleUnionId: login.unionId,
        mainOpenId: login.openId,
      };
      // Only at the first start: what the app stores afterwards must outlive a reload.
      await page.addInitScript(
        (states) => {
          if (localStorage.getItem('zelkorin_client-login-state')) return;
          for (const [name, value] of Object.entries(states)) {
            localStorage.setItem(`zelkorin_client-${name}`, JSON.stringify({ value }));
          }
        },
        { UserDetailInfo: detail, UnionIdState: identity, 'login-state': { state: 1 } },
      );
      await page.goto('/');
    }),
});
