import type { Environment } from './environment';

/** The letters under which the platform's server base addresses are known. */
export type ServerKey =
  | 'a'
  | 'b'
  | 'c'
  | 'd'
  | 'e'
  | 'g'
  | 'h'
  | 'i'
  | 'j'
  | 'k'
  | 'l'
  | 'm'
  | 'n'
  | 'o'
  | 'p'
  | 'q'
  | 'r'
  | 's'
  | 't'
  | 'u'
  | 'v';

/** Everything that is fixed when the app is built. */
export interface Settings {
  environment: Environment;
  /** Sent with every request as `appPublishVersion`. */
  appPublishVersion: string;
  /** Base address of every server key; each ends with "/", since paths follow it directly. */
  serverBaseAddresses: Record<ServerKey, string>;
  /** The three keys of the request signature, in the order in which they are applied. */
  signatureKeys: readonly [string, string, string];
  /** The order in which the cipher's key schedule takes the bits of its second half (28 positions, 1 to 64). */
  signatureKeyTable: readonly number[];
  /** Key and script address of the web map service. */
  map: { key: string; scriptUrl: string };
  statisticsScriptUrl: string;
  /** Shown for a person without a picture. */
  defaultAvatarUrl: string;
  /** The client hospital's indoor-navigation page. */
  hospitalIndexUrl: string;
  /** Foot of the transplant patients' home. */
  partnerHome: { companyName: string; servicePhone: string };
  /** Addresses that only the demo pages open. */
  demo: { socketUrl: string; audioUrl: string; pageUrl: string };
}
