import { Injectable, NgZone, inject } from '@angular/core';
import { whenIdle } from '@core/timing/when-idle';
import { AppEvents, type EventTopic } from '@core/events/app-events';
import { LoginState, loginState } from '@core/login/login-state';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { userLeaves } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { inTurn } from '@core/timing/in-turn';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { Platform } from '@ionic/angular/platform';
import { type OpenedNotification, isAndroid, phoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { JPushServerApis } from './j-push.server';
import type { PushExtras } from './push-extras';

const REGISTRATION_ID = 'JpushRegistrationId';
const ALIAS = 'JpushAlias';
const MOST_READINGS = 10;
const PAUSE = 2000;

/** The platform reaches every user under this tag, whatever the role. */
const TAG = 'doctor';

/** Ties the app to the phone's push service, and tells the platform whom it reaches on this device. */
@Injectable({ providedIn: 'root' })
export class JPushUtils {
  private readonly serverApis = inject(JPushServerApis);
  private readonly stateService = inject(StateService);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly storage = inject(LocalStorageBase);
  private readonly platform = inject(Platform);
  private readonly zone = inject(NgZone);
  private readonly events = inject(AppEvents);
  private readonly phone = phoneBridge();
  private readonly userLeaves = userLeaves();
  /** Who leaves while the phone is being bound to them must not stay bound. */
  private readonly bindsInTurn = inTurn();

  private latestBinding?: symbol;

  private onReceiveNotification: (extras: PushExtras) => void = () => undefined;

  /** For whom the phone gets its notifications. Stays through a lapsed session, and a restart. */
  get receiver(): string | null {
    return this.storage.getItem(ALIAS);
  }

  async initJPush(onReceiveNotification?: (extras: PushExtras) => void): Promise<void> {
    if (onReceiveNotification) this.onReceiveNotification = onReceiveNotification;
    await this.phone.push.init();
    await this.phone.push.setDebugMode(true);
    this.registerEventHandlers();
  }

  /** Asks until the device has registered, which takes some seconds after the app's first start. */
  async getRegistrationId(): Promise<string> {
    const known = this.storage.getItem<string>(REGISTRATION_ID);
    if (known) return known;
    for (let reading = 0; reading < MOST_READINGS; reading++) {
      const registrationId = await this.phone.push.getRegistrationId();
      if (registrationId) {
        this.storage.setItem(REGISTRATION_ID, registrationId);
        return registrationId;
      }
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
    throw new Error('JPushUtils.getRegistrationId: request limit exceeded.');
  }

  registerEventHandlers(): void {
    this.platform.resume.subscribe(() => this.resetBadge());
    // The phone calls from outside the framework's zone, where no change would reach the screen.
    this.phone.push.onNotificationOpened((notification) => this.zone.run(() => this.open(notification)));
    // Something has changed on the platform, and a page that shows it may be open.
    this.phone.push.onMessageReceived(({ extras }) =>
      this.zone.run(() => this.events.publish(extras['topic'] as EventTopic)),
    );
    this.stateService.subscribeState(loginState.stateName).subscribe(({ state }) => {
      if (state === LoginState.LoggedIn) this.bind().catch((error) => console.warn('JPushUtils.bind', error));
    });
    this.userLeaves.subscribe(() => this.letGo());
  }

  private async bind(): Promise<void> {
    const binding = (this.latestBinding = Symbol());
    const { userId } = await this.loginStateProvider.user();
    // Details that come after the login tell of it once more.
    if (binding !== this.latestBinding) return;
    const alias = TAG + userId;
    // The former user's session may have lapsed here, which has left them bound.
    if (this.receiver && this.receiver !== alias) this.unbind();
    await whenIdle();
    const registrationId = await this.getRegistrationId();
    if (this.userInApp() !== userId) return;

    const deviceId = this.phone.device.uuid;
    await firstValueFrom(this.serverApis.bindJpush({ userId, registrationId, deviceId, tags: TAG, alias }));
    await this.bindsInTurn(async () => {
      if (this.userInApp() !== userId) return;
      this.storage.setItem(ALIAS, alias);
      await this.phone.push.setTags({ sequence: 1, tags: [TAG] });
      await this.phone.push.setAlias({ sequence: 1, alias });
    });
  }

  /** The user's details outlive a logout, so they alone do not tell whether anybody is there. */
  private userInApp(): number | string | undefined {
    const { state } = this.stateService.getState(loginState.stateName);
    return state === LoginState.LoggedIn ? this.stateService.getState(userDetailInfoState.stateName).userId : undefined;
  }

  /** Whose session has only lapsed still hears of a doctor's answer, and logs in again to read it. */
  private letGo(): void {
    this.storage.removeItem(REGISTRATION_ID);
    this.phone.badge.clear().catch((error) => console.warn('JPushUtils.letGo', error));
    if (!this.stateService.getState(loginState.stateName).hasLapsed) this.unbind();
  }

  /**
   * Nothing that is meant for the one who has left reaches this phone any more, or waits there to be opened by the next. The
   * platform keeps its binding until then.
   */
  private unbind(): void {
    const { push, jmessage } = this.phone;
    const warn = (error: unknown) => console.warn('JPushUtils.unbind', error);
    this.storage.removeItem(ALIAS);
    push.clearNotifications().catch(warn);
    // The conversations of consultations come as notifications, too.
    jmessage?.logout().catch(warn);
    const steps = [
      () => push.setTags({ sequence: 1, tags: [] }),
      () => push.setAlias({ sequence: 1, alias: '' }),
      // Once more, for what has come meanwhile.
      () => push.clearNotifications(),
    ];
    for (const step of steps) this.bindsInTurn(step).catch(warn);
  }

  private async resetBadge(): Promise<void> {
    if (!isAndroid()) await this.phone.push.requestPermission();
    await this.phone.push.setBadgeNumber(0);
  }

  /** On iOS, only a notification that the user opened carries Apple's own part of the message. */
  private open({ extras, aps }: OpenedNotification): void {
    if (isAndroid() || aps) this.onReceiveNotification(extras);
  }
}
