import { Injectable, Injector, inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { Session } from '@core/login/session';
import { inTurn } from '@core/timing/in-turn';
import { lazyCode } from '@core/timing/lazy-code';
import { untilLoaded } from '@core/timing/until-loaded';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { ReplaySubject, firstValueFrom } from 'rxjs';
import { AppLoginProvider } from '../login/app-login-provider';
import { JPushUtils } from './j-push-utils';
import type { NotificationDispatcher } from './notification-dispatcher';
import type { PushExtras } from './push-extras';

/** Leads the user from an opened notification to what it is about. */
@Injectable({ providedIn: 'root' })
export class NotificationProvider {
  private readonly jPushUtils = inject(JPushUtils);
  private readonly appLoginProvider = inject(AppLoginProvider);
  private readonly toastUtils = inject(ToastUtils);
  private readonly tellFailure = tellFailure();
  private readonly session = inject(Session);
  private readonly injector = inject(Injector);
  private readonly inTurn = inTurn();
  /** The handlers and their dialogs load with the first notification, not with the first screen. */
  private readonly dispatcher = lazyCode(() => import('./notification-dispatcher'));
  private readonly home = new ReplaySubject<void>(1);

  init(): Promise<void> {
    return this.jPushUtils.initJPush(this.getNotficationHandlers());
  }

  /** Called by the start sequence once the home is open. The home would replace a page that was opened earlier. */
  homeOpened(): void {
    this.home.next();
  }

  getNotficationHandlers(): (extras: PushExtras) => void {
    return (extras) => {
      console.log('NotificationProvider:', extras);
      this.open(extras).catch((error) => this.report(error));
    };
  }

  private async open(extras: PushExtras): Promise<void> {
    const { owner } = this.session;
    const { receiver } = this.jPushUtils;
    const dispatcher = await this.inTurn(() => this.readyDispatcher());
    // Somebody else may have logged in, and it is not meant for them. After a restart, only the phone knows who was in before.
    const isStillIn = owner === this.session.owner && (!receiver || receiver === this.jPushUtils.receiver);
    if (isStillIn) await dispatcher.dispatch(extras);
  }

  /** A notification may have started the app, or be opened before anybody is logged in: it waits for both. */
  private async readyDispatcher(): Promise<NotificationDispatcher> {
    await firstValueFrom(this.home);
    await this.appLoginProvider.onModalDidDismiss;
    const { NotificationDispatcher } = await untilLoaded(
      this.dispatcher,
      () => void this.toastUtils.showToast('没有网络，联网后即可打开这条消息'),
    );
    return this.injector.get(NotificationDispatcher);
  }

  /** A server's refusal has already been shown. Without any answer, nothing would seem to happen. */
  private report(error: unknown): void {
    if (error instanceof RequestFailure) this.tellFailure(error, { failure: '服务器出错啦~~~' });
    else console.warn('NotificationProvider:', error);
  }
}
