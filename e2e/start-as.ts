import type { Page } from '@playwright/test';
import { SAMPLE_PASSWORD } from '../local-platform/people/accounts';
import { settings } from '../src/core/environment/settings.local';
import { strEncode } from '../src/core/http/block-cipher';

/** The sample people who can log in, by their phone numbers. */
export const people = {
  patient: '13800001001',
  doctor: '13800002001',
  cardiologist: '13800002002',
  verifyingDoctor: '13800002010',
  unverifiedDoctor: '13800002011',
  assistant: '13800003001',
  withoutRole: '13800004001',
};

export type Person = keyof typeof people;

interface Reply {
  httpCode: number;
  data: never;
}

/** Sends a request to the platform as the app would, with the page's own session: `ask(page, 'POST', 'h/logout')`. */
export async function ask(
  page: Pick<Page, 'request'>,
  method: string,
  path: string,
  params: object = {},
): Promise<Reply> {
  const _timestamp = Date.now();
  const _h = strEncode(path.replace(/^\w\//, '') + _timestamp, ...settings.signatureKeys);
  const signed = { ...params, _timestamp, _h };
  const sent = method === 'GET' ? { params: signed } : { data: signed };
  const reply = await page.request.fetch(`/api/${path}`, { method, ...sent });
  return reply.json();
}

/** Opens the app as it starts for somebody who was logged in at the last run. */
export async function startAs(page: Page, person: Person, address = '/'): Promise<void> {
  await page.request.get('/');
  const login = await ask(page, 'POST', 'e/phoneLogin', { phone: people[person], password: SAMPLE_PASSWORD });
  const { unionId, openId } = login as unknown as { unionId: string; openId: string };
  const { data: detail } = await ask(page, 'POST', 'h/user/userDetailInfo');
  const identity = {
    expire: Date.now() + 259_200_000,
    mainUnionId: unionId,
    roleUnionId: unionId,
    mainOpenId: openId,
  };
  // Only at the first start: what the app stores afterwards must outlive a reload.
  await page.addInitScript(
    (states) => {
      // A frame has the storage of the page, or none, as that of a document.
      if (window !== top || localStorage.getItem('zelkorin_client-login-state')) return;
      for (const [name, value] of Object.entries(states)) {
        localStorage.setItem(`zelkorin_client-${name}`, JSON.stringify({ value }));
      }
    },
    { UserDetailInfo: detail, UnionIdState: identity, 'login-state': { state: 1 } },
  );
  await page.goto(address);
}
