/**
 * What the app asks of the phone: one interface a plugin, and only the operations that the app calls.
 *
 * A native shell sets `window.phoneBridge` before the app starts. Where none has, `installPhone` of the build's settings
 * does. A call that the phone cannot fulfil rejects with the plugin's own error.
 *
 * Whoever provides the bridge also dispatches these events on `document`, where the screen framework's `Platform`
 * service listens for them: `pause` (another app takes over the screen), `resume` (the app is back in front) and
 * `backbutton` (the phone's back key).
 */
export interface PhoneBridge {
  /** Resolves once every plugin can be called. */
  ready(): Promise<void>;
  readonly device: DevicePlugin;
  readonly statusBar: StatusBarPlugin;
  readonly splashScreen: SplashScreenPlugin;
  readonly appVersion: AppVersionPlugin;
  readonly appUpdate: AppUpdatePlugin;
  readonly badge: BadgePlugin;
  readonly push: PushPlugin;
  readonly wechat: WechatPlugin;
  readonly alipay: AlipaySdkPlugin;
  readonly camera: CameraPlugin;
  readonly filePath: FilePathPlugin;
  readonly file: FilePlugin;
  readonly media: MediaPlugin;
  readonly calendar: CalendarPlugin;
  readonly contacts: ContactsPlugin;
  readonly inAppBrowser: InAppBrowserPlugin;
  /** Missing in a shell that was built without the messaging service. */
  readonly jmessage?: JMessagePlugin;
}

declare global {
  interface Window {
    phoneBridge?: PhoneBridge;
  }
}

/** The phone that the app runs on. */
export function phoneBridge(): PhoneBridge {
  if (!window.phoneBridge) {
    throw new Error('phoneBridge: no phone bridge. The native shell sets it, or main.ts does at start.');
  }
  return window.phoneBridge;
}

/** Phones write it in either case. */
export const isAndroid = () => phoneBridge().device.platform.toLowerCase() === 'android';

export type DevicePlatform = 'Android' | 'iOS';

export interface DevicePlugin {
  readonly platform: DevicePlatform;
  /** The device's unique id. */
  readonly uuid: string;
}

export interface StatusBarPlugin {
  /** Dark text on a light ground. */
  styleDefault(): Promise<void>;
}

export interface SplashScreenPlugin {
  hide(): Promise<void>;
}

export interface AppVersionPlugin {
  /** The version people read, such as "1.2.3". */
  getVersionNumber(): Promise<string>;
  /** The count of the installed build. */
  getVersionCode(): Promise<string>;
}

export interface AppUpdatePlugin {
  /**
   * Compares the installed app with the version file at `versionUrl` and offers, loads and installs a newer one with
   * dialogs of its own. The code 202 says that there was nothing newer.
   */
  checkAppUpdate(versionUrl: string): Promise<{ code: number }>;
}

export interface BadgePlugin {
  clear(): Promise<void>;
}

export interface PushPlugin {
  init(): Promise<void>;
  setDebugMode(enabled: boolean): Promise<void>;
  /** Empty while the device is still registering. */
  getRegistrationId(): Promise<string>;
  /** iOS shows no badge number before the user has allowed notifications. */
  requestPermission(): Promise<void>;
  setBadgeNumber(badge: number): Promise<void>;
  /** The phone has these tags and no others. */
  setTags(request: { sequence: number; tags: string[] }): Promise<void>;
  /** Under which the phone is reached from now on; an empty one takes the former away. */
  setAlias(request: { sequence: number; alias: string }): Promise<void>;
  /** Takes away whatever notifications of the app still wait on the phone's screens. */
  clearNotifications(): Promise<void>;
  /**
   * Called for every notification that the user opens. The one that started the app waits for the first listener.
   */
  onNotificationOpened(listener: (notification: OpenedNotification) => void): void;
  /** Called for every message that is meant for the app alone, while it runs: the phone shows nothing of it. */
  onMessageReceived(listener: (message: PushMessage) => void): void;
}

export interface PushMessage {
  /** The fields that the server sent along. */
  extras: Record<string, string>;
}

export interface OpenedNotification extends PushMessage {
  /** Apple's own part of the message; on iOS only. */
  aps?: Record<string, unknown>;
}

export interface WechatPlugin {
  isInstalled(): Promise<boolean>;
  /** Asks the user to share their WeChat account with the app. */
  auth(scope: string, state: string): Promise<{ code: string }>;
  /** Resolves with the success value of the payment. */
  sendPaymentRequest(params: WechatPaymentParams): Promise<string>;
  /** Resolves when the page was shared; rejects when it failed and when the user cancelled. */
  share(message: WechatWebPage, scene: WechatScene): Promise<void>;
  /** Resolves when the user comes back, with what the mini program handed over, which may be empty. */
  launchMiniProgram(program: WechatMiniProgram): Promise<string>;
}

/** The server's record for one payment, handed on as it came. */
export type WechatPaymentParams = Record<string, unknown>;

/** A chat with a person or a group, or the timeline that all friends see. */
export type WechatScene = 'session' | 'timeline';

export interface WechatWebPage {
  title: string;
  description: string;
  /** Address of the small picture. */
  thumb?: string;
  webpageUrl: string;
}

export interface WechatMiniProgram {
  userName: string;
  /** The program's page, with its query. */
  path: string;
  type: 'release' | 'preview';
}

export interface AlipaySdkPlugin {
  /** Hands over the server's order text. A refused or failed payment rejects with an `AlipayResult`. */
  payment(orderString: string): Promise<AlipayResult>;
}

export interface AlipayResult {
  /** 9000 paid, 4000 failed, 6001 cancelled, 6002 network error; some versions answer with the text. */
  resultStatus: number | string;
  /** The payment service's answer as JSON text. */
  result: string;
}

export interface CameraPlugin {
  /** Resolves with the picture's file address, or with `null` when the user took none. */
  getPicture(options: CameraOptions): Promise<string | null>;
}

export interface CameraOptions {
  /** 0 to 100. */
  quality?: number;
  destinationType?: 'file';
  sourceType?: 'camera' | 'photoLibrary';
  encodingType?: 'jpeg' | 'png';
  mediaType?: 'picture';
  /** The user cuts out a square before the picture is handed over. */
  allowEdit?: boolean;
  correctOrientation?: boolean;
  saveToPhotoAlbum?: boolean;
  /** The picture is scaled down to fit, in pixels. */
  targetWidth?: number;
  targetHeight?: number;
}

export interface FilePathPlugin {
  /** Turns an address of Android's content store into the address of the file. */
  resolveNativePath(address: string): Promise<string>;
}

export interface FilePlugin {
  /** Android's shared storage. */
  readonly externalRootDirectory: string;
  readonly tempDirectory: string;
  readAsDataURL(directory: string, fileName: string): Promise<string>;
}

export interface MediaPlugin {
  /**
   * A recording that will be stored under a bare file name: in the external storage root on Android, in the temporary
   * directory elsewhere.
   */
  create(fileName: string): MediaObject;
}

export interface MediaObject {
  /** Resolves once the recorder runs. */
  startRecord(): Promise<void>;
  /** Resolves once the file is complete. */
  stopRecord(): Promise<void>;
  release(): void;
}

export interface CalendarPlugin {
  /** Creates the named calendar, too, when the phone has none of that name. */
  createEventWithOptions(event: CalendarEvent, options: CalendarOptions): Promise<void>;
  hasReadWritePermission(): Promise<boolean>;
  /** Deletes the calendar with all its events. Having none of that name is a success. */
  deleteCalendar(calendarName: string): Promise<void>;
}

export interface CalendarEvent {
  title: string;
  location: string;
  notes: string;
  startDate: Date;
  endDate: Date;
}

export interface CalendarOptions {
  calendarName: string;
  calendarId: number;
  /** The alarm sounds this long before the start. */
  firstReminderMinutes: number;
}

export interface ContactsPlugin {
  /** Everybody in the phone's address book, once the user allows it. */
  find(): Promise<PhoneContact[]>;
}

export interface PhoneContact {
  name: string;
  phoneNumbers: { value: string }[];
}

export interface InAppBrowserPlugin {
  /** Shows the address in a window of its own above the app. */
  open(url: string, options: InAppBrowserOptions): Promise<void>;
}

/** Window options by name, such as `location: "no"` for a window without address bar. */
export type InAppBrowserOptions = Record<string, string>;

/** Group conversations in the messaging service of the push vendor. */
export interface JMessagePlugin {
  /** With roaming, a phone also gets what was written before it was logged in. */
  init(options: { isOpenMessageRoaming: boolean }): Promise<void>;
  setDebugMode(options: { enable: boolean }): Promise<void>;
  /** The phone stays logged in until `logout`, also while the app does not run, and shows what is written meanwhile. */
  login(account: JMessageAccount): Promise<void>;
  /** Needs no `init` before. A phone that is not logged in has nothing to do. */
  logout(): Promise<void>;
  /** Opens the conversation, whether or not this phone has seen it before. */
  createConversation(conversation: JMessageGroup & { groupId: string }): Promise<unknown>;
  addReceiveMessageListener(listener: JMessageListener): void;
  /** Takes the very function that was added. */
  removeReceiveMessageListener(listener: JMessageListener): void;
  /** Newest first. */
  getHistoryMessages(page: JMessageGroup & { from: number; limit: number }): Promise<JMessage[]>;
  sendTextMessage(message: JMessageToSend): Promise<unknown>;
}

export interface JMessageAccount {
  username: string;
  password: string;
}

export interface JMessageGroup {
  type: 'group';
  groupId: number | string;
  /** Names the app to the service. */
  appKey: string;
}

export interface JMessage {
  text?: string;
  /** The user of this phone has sent it. */
  isSend?: boolean;
  from?: { username?: string };
  target?: { type?: string; id?: number | string };
  /** In milliseconds. */
  createTime?: number;
}

export type JMessageListener = (message: JMessage) => void;

export interface JMessageToSend {
  type: 'group';
  groupId: string;
  text: string;
  extras: Record<string, string>;
  /** What is left out keeps the plugin's default. */
  messageSendingOptions: {
    isCustomNotificationEnabled: boolean;
    notificationTitle: string;
    notificationText: string;
  };
}
