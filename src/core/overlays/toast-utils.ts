import { Injectable, inject } from '@angular/core';
import { ToastController } from '@ionic/angular/toast-controller';

@Injectable({ providedIn: 'root' })
export class ToastUtils {
  private readonly toastController = inject(ToastController);

  /** Returns once the toast is on its way; it goes by itself. */
  async showToast(message: string, duration = 0, position: 'top' | 'middle' | 'bottom' = 'middle'): Promise<void> {
    const toast = await this.toastController.create({
      message,
      position,
      duration: duration || 2000,
      color: 'dark',
      cssClass: 'txt-align',
    });
    void toast.present();
  }
}
