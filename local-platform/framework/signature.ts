import type { ServerKey } from '../../src/core/environment/settings.type';
import { settings } from '../../src/core/environment/settings.local';
import { strDecode } from '../../src/core/http/block-cipher';

export interface Signature {
  _timestamp?: number | string;
  _h?: string;
}

/**
 * The signature holds the path as the app wrote it, then the time. On its way, the browser drops a blank at the end and
 * writes other characters differently, and the request client may add a query.
 */
export function isSigned(key: ServerKey, address: URL, { _timestamp, _h }: Signature): boolean {
  const signed = strDecode(String(_h), ...settings.signatureKeys);
  const time = String(_timestamp);
  if (!signed.endsWith(time)) return false;
  const written = new URL(`/api/${key}/${signed.slice(0, -time.length)}`, address);
  return written.pathname === address.pathname && address.href.startsWith(written.href);
}
