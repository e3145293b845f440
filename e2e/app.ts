import { type Page, type Request, test as base, expect } from '@playwright/test';
// Tells the compiler of `window.phoneStandIn`.
import type {} from '../src/phone-bridge/browser/steering';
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

export const test = base.extend<{
  /** Sends a request to the platform with the page's own session: to prepare the world, or to look into it. */
  platform: (method: string, path: string, params?: object) => ReturnType<typeof ask>;
  /** Opens the app as it starts for somebody who was logged in at the last run. */
  openAs: (person: Person) => Promise<void>;
}>({
  platform: async ({ page }, use) => use((method, path, params) => ask(page, method, path, params)),
  openAs: async ({ page }, use) => use((person) => startAs(page, person)),
});
