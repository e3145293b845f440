import { Injectable, Injector, inject } from '@angular/core';
import { ReplaySubject, firstValueFrom } from 'rxjs';
import { AppLoginProvider } from '../login/app-login-provider';
import { JPushUtils } from './j-push-utils';
import type { PushExtras } from './push-extras';

/** Leads the user from an opened notification to what it is about. */
@Injectable({ providedIn: 'root' })
export class NotificationProvider {
  private readonly jPushUtils = inject(JPushUtils);
  private readonly appLoginProvider = inject(AppLoginProvider);
  private readonly injector = inject(Injector);
  private readonly home = new ReplaySubject<void>(1);

  init(): Promise<void> {
    return this.jPushUtils.initJPush(this.getNotficationHandlers());
  }

  /** The start sequence tells that the home stands. A page that a notification opened earlier would give way to it. */
  homeOpened(): void {
    this.home.next();
  }

  getNotficationHandlers(): (extras: PushExtras) => void {
    return (extras) => {
      console.log('NotificationProvider:', extras);
      this.open(extras).catch((error) => console.warn('NotificationProvider:', error));
    };
  }

  /** A notification may have started the app, or be opened before anybody is logged in: it waits for both. */
  private async open(extras: PushExtras): Promise<void> {
    await firstValueFrom(this.home);
    await this.appLoginProvider.onModalDidDismiss;
    // The handlers and their dialogs load with the first notification, not with the first screen.
    const { NotificationDispatcher } = await import('./notification-dispatcher');
    await this.injector.get(NotificationDispatcher).dispatch(extras);
  }
}
