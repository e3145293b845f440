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

  /** What is about to be asked. */
  private readonly opening = new Set<string | undefined>();

  /** Resolves once the alert is shown. */
  async showAlert(options: AlertOptions): Promise<void> {
    await this.present({ header: '温馨提示', buttons: ['确定'], ...options });
  }

  /**
   * Asks for a yes or a no; whatever is not a yes is a no. So is a second tap, which comes before the question covers the
   * page.
   */
  async confirm({ header = '温馨提示', message, cancelText = '取消', okText = '确定' }: Question): Promise<boolean> {
    if (this.opening.has(message)) return false;
    this.opening.add(message);
    const options: AlertOptions = {
      header,
      message,
      buttons: [
        { text: cancelText, role: 'cancel' },
        { text: okText, role: 'confirm' },
      ],
    };
    const alert = await this.present(options).finally(() => this.opening.delete(message));
    const { role } = await alert.onDidDismiss();
    return role === 'confirm';
  }

  private async present(options: AlertOptions): Promise<HTMLIonAlertElement> {
    const controller = await this.alertController();
    const alert = await controller.create(options);
    await alert.present();
    return alert;
  }
}
