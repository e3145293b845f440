import type { OpenedNotification, PushMessage, PushPlugin } from '../phone-bridge';
import { clearBanners, showBanner } from './banner';
import type { PhoneStandIn, PhoneStandInSettings } from './steering';

/** How the local platform sends a notification, or without a text a message for the app alone. */
interface Notice {
  text?: string;
  extras: Record<string, string>;
}

export class BrowserPush implements PushPlugin {
  readonly state: PhoneStandIn['push'] = { badge: 0, tags: [], alias: '' };

  private readonly listeners: ((notification: OpenedNotification) => void)[] = [];
  private readonly messageListeners: ((message: PushMessage) => void)[] = [];
  private waiting: OpenedNotification[];
  private readings = 0;
  private line?: WebSocket;

  constructor(private readonly settings: PhoneStandInSettings) {
    this.waiting = settings.startedBy ? [settings.startedBy] : [];
  }

  open(notification: OpenedNotification) {
    if (this.listeners.length) this.listeners.forEach((listener) => listener(notification));
    else this.waiting.push(notification);
  }

  onNotificationOpened(listener: (notification: OpenedNotification) => void) {
    this.listeners.push(listener);
    const waiting = this.waiting;
    this.waiting = [];
    waiting.forEach((notification) => setTimeout(() => listener(notification)));
  }

  onMessageReceived(listener: (message: PushMessage) => void) {
    this.messageListeners.push(listener);
  }

  async getRegistrationId() {
    const { registrationIds } = this.settings;
    return registrationIds[Math.min(this.readings++, registrationIds.length - 1)] ?? '';
  }

  async setBadgeNumber(badge: number) {
    this.state.badge = badge;
  }

  async setTags({ tags }: { tags: string[] }) {
    this.state.tags = tags;
  }

  async setAlias({ alias }: { alias: string }) {
    if (this.state.alias === alias && this.line && this.line.readyState <= WebSocket.OPEN) return;
    this.state.alias = alias;
    this.line?.close();
    this.line = alias ? this.listen(alias) : undefined;
  }

  async clearNotifications() {
    clearBanners();
  }

  /** The platform reaches this phone under its user's alias. Should it go away and come back, the phone calls again. */
  private listen(alias: string): WebSocket {
    const line = new WebSocket(`${location.origin.replace('http', 'ws')}/api/h/phone?${encodeURIComponent(alias)}`);
    line.addEventListener('message', ({ data }) => this.receive(JSON.parse(data)));
    line.addEventListener('open', () =>
      line.addEventListener('close', ({ code }) => {
        // `npm run dev` has built the app anew.
        if (code === 1012) return location.reload();
        setTimeout(() => {
          if (this.line === line) this.line = this.listen(alias);
        }, 2000);
      }),
    );
    return line;
  }

  private async receive({ text, extras }: Notice) {
    if (!text) return this.messageListeners.forEach((listener) => listener({ extras }));
    const isOpened = await showBanner(text);
    // Apple's part comes with a notification that the user opened.
    if (isOpened) this.open({ extras, ...(this.settings.platform === 'iOS' && { aps: { alert: text } }) });
  }

  async init() {
    // The browser needs no push service: the local platform calls it.
  }

  async setDebugMode() {
    // Nothing to tell more of.
  }

  async requestPermission() {
    // The badge is a number in memory, which needs no permission.
  }
}
