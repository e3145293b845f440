import { Injectable } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { lazyController } from './lazy-controller';
import { openOnce } from './open-once';

interface Question {
  header?: string;
  message?: string;
  cancelText?: string;
  okText?: string;
  /** The app itself asks, so the question stays when the page below it closes. */
  isOfApp?: boolean;
}

@Injectable({ providedIn: 'root' })
export class AlertUtils {
  private readonly alertController = lazyController(
    async () => (await import('@ionic/angular/alert-controller')).AlertController,
  );
  private readonly openOnce = openOnce();

  /** Loads what a question needs. Without it nobody leaves a page that asks one, where there is no network any more. */
  async prepare(): Promise<void> {
    await this.alertController();
  }

  /**
   * Resolves once the alert is shown. A page may tell something and close: the alert stays for the user to read, unless
   * one of its buttons does something for that page.
   */
  async showAlert(options: AlertOptions): Promise<void> {
    const asks = options.buttons?.some((button) => typeof button === 'object' && button.handler);
    await this.present({ header: '温馨提示', buttons: ['确定'], ...options }, asks);
  }

  /** Asks a yes-or-no question. Closing the alert without an answer counts as no. */
  async confirm(question: Question): Promise<boolean> {
    const { header = '温馨提示', message, cancelText = '取消', okText = '确定', isOfApp } = question;
    const buttons = [
      { text: cancelText, role: 'cancel' },
      { text: okText, role: 'confirm' },
    ];
    const alert = await this.present({ header, message, buttons }, !isOfApp);
    return (await alert?.closed)?.role === 'confirm';
  }

  private present(options: AlertOptions, goesWithPage?: boolean) {
    const create = async () => {
      const alert = await (await this.alertController()).create(options);
      // A tap beside it, as to put the keyboard away, must not take away what has been written. One without a button that
      // cancels could not be left any more.
      const canCancel = options.inputs && options.buttons!.length > 1;
      if (canCancel) alert.addEventListener('input', () => (alert.backdropDismiss = false));
      return alert;
    };
    return this.openOnce(options.message, create, { goesWithPage });
  }
}
