import { Injectable, inject } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';

/** Opens the login dialog, one at a time. Nothing but a completed login closes it. */
@Injectable({ providedIn: 'root' })
export class AppLoginProvider {
  private readonly modalController = inject(ModalController);

  /** Resolves when the open dialog has gone. */
  onModalDidDismiss?: Promise<void>;

  get isLoginModalShown(): boolean {
    return !!this.onModalDidDismiss;
  }

  /** Opens the dialog unless it is open or opening, and resolves when it has gone. */
  showLoginModal(): Promise<void> {
    this.onModalDidDismiss ??= this.openAndWait();
    return this.onModalDidDismiss;
  }

  private async openAndWait(): Promise<void> {
    try {
      // Who is logged in never needs these pages.
      const { AppLoginRootPage } = await import('./pages/app-login-root/app-login-root.page');
      const modal = await this.modalController.create({ component: AppLoginRootPage, backdropDismiss: false });
      const gone = modal.onDidDismiss();
      await modal.present();
      await gone;
    } finally {
      this.onModalDidDismiss = undefined;
    }
  }
}
