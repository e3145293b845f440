import { settings } from '../../src/core/environment/settings.local';
import { strDecode, strEncode } from '../../src/core/http/block-cipher';

/** What the app sends and reads enciphered. */
export interface Enciphered {
  encodeString: string;
}

export const encipher = (data: unknown): string => strEncode(JSON.stringify(data), ...settings.signatureKeys);

export const decipher = <T>({ encodeString }: Enciphered): T =>
  JSON.parse(strDecode(encodeString, ...settings.signatureKeys));
