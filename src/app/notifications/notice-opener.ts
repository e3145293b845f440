import { Injectable, type Type, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { inTurn } from '@core/navigation/in-turn';
import { ModalController } from '@core/overlays/modal-controller';
import { dialogsAnswered } from '@core/overlays/open-dialog';
import type { PushExtras } from './push-extras';

/**
 * Opens what notifications lead to. They come at any moment, and several at once when they have waited for a login: each
 * opens above the one before.
 */
@Injectable({ providedIn: 'root' })
export class NoticeOpener {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalController = inject(ModalController);
  private readonly pageInTurn = inTurn();
  private readonly dialogInTurn = inTurn();

  /**
   * Waits until every dialog has been answered: the page that asked may close itself then, and would close the new one in
   * its place.
   */
  openPage(url: string, params?: object): Promise<void> {
    return this.pageInTurn(async () => {
      await dialogsAnswered();
      await this.appNavCtrl.push(url, params);
    });
  }

  /** Opens a dialog over whatever is on the screen, and gives the value it closes with. */
  async openDialog<Result>(component: Type<unknown>, params: PushExtras): Promise<Result | undefined> {
    const modal = await this.dialogInTurn(async () => {
      const created = await this.modalController.create({ component, componentProps: { params } });
      await created.present();
      return created;
    });
    return (await modal.onDidDismiss<Result>()).data;
  }
}
