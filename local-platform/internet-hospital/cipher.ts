import { settings } from '../../src/core/environment/settings.local';
import { strDecode, strEncode } from '../../src/core/http/block-cipher';

/** What the app sends and reads enciphered. */
export interface Enciphered {
  encodeString: string;
}

export function encipher(data: unknown): string {
  // The hospital writes a receipt as a number, with more digits than one holds here.
  const json = JSON.stringify(data).replace(/"sjh":"(\d+)"/, '"sjh":$1');
  return strEncode(json, ...settings.signatureKeys);
}

export const decipher = <T>({ encodeString }: Enciphered): T =>
  JSON.parse(strDecode(encodeString, ...settings.signatureKeys));
