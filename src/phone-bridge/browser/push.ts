import type { OpenedNotification, PushPlugin } from '../phone-bridge';
import type { PhoneStandIn, PhoneStandInSettings } from './steering';

export class BrowserPush implements PushPlugin {
  readonly state: PhoneStandIn['push'] = { badge: 0, tags: [], alias: '' };

  private readonly listeners: ((notification: OpenedNotification) => void)[] = [];
  private waiting: OpenedNotification[];
  private readings = 0;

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
    this.state.alias = alias;
  }

  async init() {
    // The browser needs no push service: notifications are opened by hand.
  }

  async setDebugMode() {
    // Nothing to tell more of.
  }

  async requestPermission() {
    // The badge is a number in memory, which needs no permission.
  }
}
