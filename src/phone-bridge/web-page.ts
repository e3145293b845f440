import type { AlipayResult } from './phone-bridge';

const refuse = () => Promise.reject(new Error('A web page has no phone'));
const unpaid: AlipayResult = { resultStatus: 4000, result: '' };

/**
 * For users who open the app as a web page, be it in WeChat or inside another app: there is no phone to ask, and whatever
 * is asked of it fails as it does on a phone that lacks the plugin.
 */
export function installWebPage(): void {
  window.phoneBridge = {
    ready: async () => undefined,
    device: { platform: /iPhone|iPad/.test(navigator.userAgent) ? 'iOS' : 'Android', uuid: '' },
    statusBar: { styleDefault: async () => undefined },
    splashScreen: { hide: async () => undefined },
    appVersion: { getVersionNumber: refuse, getVersionCode: refuse },
    appUpdate: { checkAppUpdate: refuse },
    badge: { clear: refuse },
    push: {
      init: refuse,
      setDebugMode: refuse,
      getRegistrationId: refuse,
      requestPermission: refuse,
      setBadgeNumber: refuse,
      setTags: refuse,
      setAlias: refuse,
      clearNotifications: refuse,
      onNotificationOpened: () => undefined,
      onMessageReceived: () => undefined,
    },
    wechat: {
      isInstalled: async () => false,
      auth: refuse,
      sendPaymentRequest: refuse,
      share: refuse,
      // The user reads why the room does not open.
      launchMiniProgram: () => Promise.reject(new Error('请在 Vandrel 手机应用中进入视频诊室')),
    },
    alipay: { payment: () => Promise.reject(unpaid) },
    camera: { getPicture: refuse },
    filePath: { resolveNativePath: refuse },
    file: { externalRootDirectory: '', tempDirectory: '', readAsDataURL: refuse },
    media: { create: () => ({ startRecord: refuse, stopRecord: refuse, release: () => undefined }) },
    calendar: { createEventWithOptions: refuse, hasReadWritePermission: refuse, deleteCalendar: refuse },
    contacts: { find: refuse },
    inAppBrowser: { open: async (url) => void window.open(url, '_blank', 'noopener') },
  };
}
