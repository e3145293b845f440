/*
 * Builds the whole bridge out of browser parts and publishes it on `window` together with its
 * controls. One settings object, one file store and one list of shared pages are created first and
 * passed to the parts that need them, so what the hand changes is what the plugins see.
 */
import type { PhoneBridge } from '../phone-bridge';
import { alipay } from './alipay';
import { appUpdate } from './app-update';
import { BrowserCalendar } from './calendar';
import { camera } from './camera';
import { inAppBrowser } from './in-app-browser';
import { raise } from './life-cycle';
import { media } from './media';
import { MemoryFiles } from './memory-files';
import { BrowserMessaging } from './messaging';
import { BrowserPush } from './push';
import { initialSettings, type PhoneStandIn } from './steering';
import { wechat } from './wechat';

/** Lets the browser stand in for the phone, and hands the phone's controls to `window.phoneStandIn`. */
export function installPhoneStandIn() {
  // Reads `window.phoneStandInSettings` this once. Later changes belong in the returned object,
  // though `startedBy` counts only while `BrowserPush` is being constructed.
  const settings = initialSettings();
  const files = new MemoryFiles();
  const calendar = new BrowserCalendar(settings);
  const push = new BrowserPush(settings);
  const shared: PhoneStandIn['shared'] = [];

  const bridge: PhoneBridge = {
    ready: async () => undefined,
    device: {
      // A getter, so that a platform changed in the settings while the app runs shows at the next
      // reading.
      get platform() {
        return settings.platform;
      },
      get uuid() {
        return settings.uuid;
      },
    },
    // The browser window has neither of the two.
    statusBar: { styleDefault: async () => undefined },
    splashScreen: { hide: async () => undefined },
    appVersion: {
      getVersionNumber: async () => settings.versionNumber,
      getVersionCode: async () => settings.versionCode,
    },
    appUpdate: appUpdate(settings),
    badge: { clear: () => push.setBadgeNumber(0) },
    push,
    wechat: wechat(settings, shared),
    alipay: alipay(settings),
    camera: camera(settings, files),
    filePath: files,
    file: files,
    media: media(settings, files),
    calendar,
    contacts: { find: async () => settings.contacts },
    inAppBrowser,
    jmessage: new BrowserMessaging(),
  };

  window.phoneBridge = bridge;
  // `push.state` and `shared` are the live objects and must be changed in place; a new object put
  // in their stead would not show here.
  window.phoneStandIn = {
    settings,
    push: push.state,
    shared,
    openNotification: (notification) => push.open(notification),
    pause: () => raise('pause'),
    resume: () => raise('resume'),
    pressBackKey: () => raise('backbutton'),
    calendarEvents: () => calendar.events(),
    showCalendar: () => calendar.show(),
  };
}
