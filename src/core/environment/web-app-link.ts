import { settings } from './settings';

/**
 * Where the web build of the app opens one of its pages for somebody who may not have the app. The values stand in the
 * address as they are.
 */
export function webAppLink(module: string, params: Record<string, unknown>): string {
  const query = Object.entries({ module, ...params }).map(([name, value]) => `${name}=${value}`);
  return `${settings.serverBaseAddresses.v}index.html?${query.join('&')}`;
}
