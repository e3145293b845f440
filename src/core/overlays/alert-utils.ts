import { Injectable } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { lazyController } from './lazy-controller';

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

  /** The messages of what is about to show. */
  private readonly opening = new Set<AlertOptions['message']>();

  /** Resolves once the alert is shown. */
  async showAlert(options: AlertOptions): Promise<void> {
    await this.present({ header: '温馨提示', buttons: ['确定'], ...options });
  }

  /** Asks for a yes or a no; whatever is not a yes is a no. */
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

  /** A second tap, which comes before the alert covers the page, shows no other. */
  private async present(options: AlertOptions): Promise<HTMLIonAlertElement | undefined> {
    const { message } = options;
    if (this.opening.has(message)) return undefined;
    this.opening.add(message);
    try {
      const controller = await this.alertController();
      const alert = await controller.create(options);
      await alert.present();
      return alert;
    } finally {
      this.opening.delete(message);
    }
  }
}
