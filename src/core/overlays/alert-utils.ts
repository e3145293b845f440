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

  /** Resolves once the alert is shown. */
  async showAlert(options: AlertOptions): Promise<void> {
    const controller = await this.alertController();
    const alert = await controller.create({ header: '温馨提示', buttons: ['确定'], ...options });
    await alert.present();
  }

  /** Asks for a yes or a no; whatever is not a yes is a no. */
  async confirm({ header = '温馨提示', message, cancelText = '取消', okText = '确定' }: Question): Promise<boolean> {
    const controller = await this.alertController();
    const alert = await controller.create({
      header,
      message,
      buttons: [
        { text: cancelText, role: 'cancel' },
        { text: okText, role: 'confirm' },
      ],
    });
    await alert.present();
    const { role } = await alert.onDidDismiss();
    return role === 'confirm';
  }
}
