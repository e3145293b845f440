import type { Environment } from './environment';

/**
 * The letters under which the platform's server base addresses are known. Whoever writes an operation of the server says
 * which it is.
 */
const serverKeys = [
  'a', // the official account's QR picture
  'b', // recognised lab sheets, medical reports, questionnaires
  'c', // the version file
  'd', // the version file, where nothing else is asked for
  'e', // login, uploads, areas, bank branches, identity checks, health cards
  'g', // communities, consultation teams, follow-up, tags
  'h', // users, doctors, orders, articles, messages, bank cards, feedback
  'i', // uploaded files, each at its stored path
  'j', // mall, payment, drugstore
  'k', // health records and reminders
  'l', // the hospital's own system
  'm', // messages to customer service, diagnosis by lab values
  'n', // what the bot knows, drugs, hospitals
  'o', // questionnaires, health management, video doctor
  'p', // domestic workers' health certificates
  'q', // what the bot knows, drugs, hospitals
  'r', // the health house
  's', // points
  't', // posts, circles, letters
  'u', // the health house's queue, a web socket
  'v', // the web page that shared links open
] as const;

export type ServerKey = (typeof serverKeys)[number];

type ServerBaseAddresses = Record<ServerKey, string>;

/** One folder a server key below a host. Each address ends with "/", since paths follow it directly. */
export function serversBelow(host: string): ServerBaseAddresses {
  return Object.fromEntries(serverKeys.map((key) => [key, `${host}/${key}/`])) as ServerBaseAddresses;
}

/** Everything that is fixed when the app is built. */
export interface Settings {
  environment: Environment;
  /** Sets `window.phoneBridge` where no phone shell has done so before the app starts. */
  installPhone(): Promise<void>;
  /** Sent with every request as `appPublishVersion`. */
  appPublishVersion: string;
  serverBaseAddresses: ServerBaseAddresses;
  /** How long a request waits for its reply, in milliseconds; one that carries a file may take longer. */
  timeLimits: { reply: number; upload: number };
  /** The three keys of the request signature, in the order in which they are applied. */
  signatureKeys: readonly [string, string, string];
  /** The order in which the cipher's key schedule takes the bits of its second half (28 positions, 1 to 64). */
  signatureKeyTable: readonly number[];
  /**
   * The web map service: the app's key, the script's address, and the folder of the pages that show one place. Hospitals
   * are marked by the page of another service.
   */
  map: { key: string; scriptUrl: string; pagesUrl: string; hospitalMarkerUrl: string };
  statisticsScriptUrl: string;
  /** The WeChat mini program in which doctors and patients see one another. */
  videoRoomProgram: string;
  /** Names the app to the messaging service: 24 hexadecimal digits. */
  messagingAppKey: string;
  /** Shown for a person without a picture. */
  defaultAvatarUrl: string;
  /** The client hospital's indoor-navigation page. */
  hospitalIndexUrl: string;
  /** The codes by which the client hospital's system knows its two sites. */
  hospitalCampusCodes: { main: string; branch: string };
  /** Phone number of the account that pays a cent for any registration, to try payments out; empty: there is none. */
  testAccountPhone: string;
  /** Foot of the transplant patients' home. */
  partnerHome: { companyName: string; servicePhone: string };
  /** Whom customers of the mall turn to. */
  mallService: { phone: string; hospitalName: string; email: string; invoicePhone: string };
  /** Where the mall's packages are examined. */
  examInstitution: { name: string; area: string; kind: string; logoUrl: string };
  /** The number of the doctors' hotline, and the last day on which users may call it. */
  phoneDoctor: { phone: string; validUntil: string };
  /** Addresses that only the demo pages open. */
  demo: { socketUrl: string; audioUrl: string; pageUrl: string };
}
