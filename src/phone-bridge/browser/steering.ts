import type {
  CalendarEvent,
  CalendarOptions,
  DevicePlatform,
  OpenedNotification,
  PhoneContact,
  WechatScene,
  WechatWebPage,
} from '../phone-bridge';

/** What the user does in another app. Leaving is coming back without having answered. */
export type Decision = 'accept' | 'refuse' | 'leave';

/**
 * How the stand-in answers. Set `window.phoneStandInSettings` before the app starts (a test's init script), or change
 * `window.phoneStandIn.settings` at any time. A decision that is left out is asked for in a dialog.
 */
export interface PhoneStandInSettings {
  platform: DevicePlatform;
  uuid: string;
  versionNumber: string;
  versionCode: string;
  wechatInstalled: boolean;
  /** The code that WeChat gives for its user; the platform knows the account behind it. */
  wechatCode: string;
  wechatAuth?: Decision;
  wechatPayment?: Decision;
  wechatShare?: Decision;
  /** Of somebody in the video room: ends the video, cannot open it, or only leaves it. */
  miniProgram?: Decision;
  /**
   * Alipay may also be without a network, not know yet what has become of a payment, or report one only seconds after the
   * app is back.
   */
  alipayPayment?: Decision | 'offline' | 'pending' | 'late';
  /** What the camera and the photo library give, as a data URL; `null` when the user takes none. */
  picture?: string | null;
  /**
   * Where the platform lists what the camera can be held at: `{ label, address }`. Without an answer there is only the
   * file chooser.
   */
  samplePictures: string;
  /** What the recorder gives, as a data URL. */
  recording?: string;
  /** A tone takes the microphone's place, as it does in a browser without one; a refused microphone fails. */
  microphone: 'real' | 'tone' | 'refused';
  calendarAllowed: boolean;
  contacts: PhoneContact[];
  /** The step at which the map service fails. */
  mapFailure?: 'position' | 'city' | 'places';
  /** What the push service answers, one reading after another; the last answer stays. */
  registrationIds: string[];
  /** The notification that started the app. */
  startedBy?: OpenedNotification;
}

export interface StoredCalendarEvent extends CalendarEvent {
  options: CalendarOptions;
}

/** `window.phoneStandIn`: the hand that holds the phone. */
export interface PhoneStandIn {
  readonly settings: PhoneStandInSettings;
  /** The user opens a notification. */
  openNotification(notification: OpenedNotification): void;
  pause(): void;
  resume(): void;
  pressBackKey(): void;
  /** What the push service knows of this phone. */
  readonly push: { badge: number; tags: string[]; alias: string };
  /** What was shared through WeChat, oldest first. */
  readonly shared: (WechatWebPage & { scene: WechatScene })[];
  calendarEvents(): StoredCalendarEvent[];
  /** Opens the phone's calendar. */
  showCalendar(): Promise<void>;
}

declare global {
  interface Window {
    phoneStandIn?: PhoneStandIn;
    phoneStandInSettings?: Partial<PhoneStandInSettings>;
  }
}

export function initialSettings(): PhoneStandInSettings {
  return {
    platform: /iPhone|iPad/.test(navigator.userAgent) ? 'iOS' : 'Android',
    uuid: 'browser-phone',
    versionNumber: '1.0.0',
    versionCode: '10000',
    wechatInstalled: true,
    wechatCode: 'browser-wechat-user',
    samplePictures: '/api/i/sheets/list.json',
    microphone: 'real',
    calendarAllowed: true,
    contacts: [
      { name: '陈思远', phoneNumbers: [{ value: '138 0000 2002' }] },
      { name: '家里', phoneNumbers: [{ value: '021-55550123' }, { value: '138 0000 1002' }] },
    ],
    registrationIds: ['browser-registration'],
    ...window.phoneStandInSettings,
  };
}
