import { Injectable } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { lazyController } from './lazy-controller';
import { openOnce } from './open-once';

export interface Question {
  header?: string;
  message?: string;
  cancelText?: string;
  okText?: string;
}

@Injectable({ providedIn: 'root' })
export class AlertUtils {
  private readonly alertController = lazyController(
    async () => (await import('@ionic/angular/alert-controller')).AlertController,
  );
  private readonly openOnce = openOnce();

  /** Resolves once the alert is shown. */
  async showAlert(options: AlertOptions): Promise<void> {
    await this.present({ header: '温馨提示', buttons: ['确定'], ...options });
  }

  /** Asks a yes-or-no question. Closing the alert without an answer counts as no. */
  async confirm({ header = '温馨提示', message, cancelText = '取消', okText = '确定' }: Question): Promise<boolean> {
    const alert = await this.present({
      header,
      message,
      buttons: [
        { text: cancelText, role: 'cancel' },
        { text: okText, role: 'confirm' },
      ],
    });
    const closed = await alert?.onDidDismiss();
    return closed?.role === 'confirm';
  }

  private present(options: AlertOptions): Promise<HTMLIonAlertElement | undefined> {
    return this.openOnce(options.message, async () => (await this.alertController()).create(options));
  }
}
