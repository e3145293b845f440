import { Injectable, inject } from '@angular/core';
import { LoginState, loginState } from '@core/login/login-state';
import { lazyCode } from '@core/timing/lazy-code';
import { untilLoaded } from '@core/timing/until-loaded';
import { lazyController } from '@core/overlays/lazy-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { filter, firstValueFrom } from 'rxjs';

/** Milliseconds. */
const READING_TIME = 5000;

/** Opens the login dialog, one at a time. Nothing but a completed login closes it, which may be one in another tab. */
@Injectable({ providedIn: 'root' })
export class AppLoginProvider {
  private readonly toastUtils = inject(ToastUtils);
  private readonly stateService = inject(StateService);
  private readonly loginPage = lazyCode(() => import('./pages/app-login-root/app-login-root.page'));
  private readonly modalController = lazyController(
    async () => (await import('@core/overlays/modal-controller')).ModalController,
  );

  /** Resolves when the dialog that is open, or opening, has gone. */
  onModalDidDismiss?: Promise<void>;

  get isLoginModalShown(): boolean {
    return !!this.onModalDidDismiss;
  }

  /** Opens the dialog unless there is one, and resolves when it has gone. */
  showLoginModal(): Promise<void> {
    this.onModalDidDismiss ??= this.openModal();
    return this.onModalDidDismiss;
  }

  /**
   * Loaded here, since users who stay logged in never need these pages. Who logs out without a network finds the pages of
   * before and no way in until they come.
   */
  private code() {
    return untilLoaded(
      () => Promise.all([this.loginPage(), this.modalController()]),
      () => void this.toastUtils.showToast('没有网络，联网后即可登录', READING_TIME),
    );
  }

  private loggedIn() {
    const states = this.stateService.subscribeState(loginState.stateName);
    return firstValueFrom(states.pipe(filter(({ state }) => state === LoginState.LoggedIn)));
  }

  private async openModal(): Promise<void> {
    try {
      const [{ AppLoginRootPage }, controller] = await this.code();
      const modal = await controller.create({ component: AppLoginRootPage, backdropDismiss: false });
      // If the session lapses while this dialog is still closing, a new one has to open.
      const closes = modal.onWillDismiss().then(() => (this.onModalDidDismiss = undefined));
      const gone = modal.onDidDismiss();
      await modal.present();
      void this.loggedIn().then(() => modal.dismiss());
      await Promise.all([closes, gone]);
    } catch (error) {
      this.onModalDidDismiss = undefined;
      throw error;
    }
  }
}
