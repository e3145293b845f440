import { Injectable } from '@angular/core';
import { lazyController } from '@core/overlays/lazy-controller';

/** Opens the login dialog, one at a time. Nothing but a completed login closes it. */
@Injectable({ providedIn: 'root' })
export class AppLoginProvider {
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

  private async openModal(): Promise<void> {
    try {
      // Loaded here, since users who stay logged in never need these pages.
      const { AppLoginRootPage } = await import('./pages/app-login-root/app-login-root.page');
      const controller = await this.modalController();
      const modal = await controller.create({ component: AppLoginRootPage, backdropDismiss: false });
      // If the session lapses while this dialog is still closing, a new one has to open.
      const closes = modal.onWillDismiss().then(() => (this.onModalDidDismiss = undefined));
      const gone = modal.onDidDismiss();
      await modal.present();
      await Promise.all([closes, gone]);
    } catch (error) {
      this.onModalDidDismiss = undefined;
      throw error;
    }
  }
}
