import { Injectable, type Type, inject } from '@angular/core';
import { Session } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { areAlike } from '@core/navigation/history-stack';
import { inTurn } from '@core/timing/in-turn';
import { type KnowsSubject, PageOnScreen } from '@core/navigation/page-on-screen';
import { ModalController } from '@core/overlays/modal-controller';
import { dialogsAnswered } from '@core/overlays/open-dialog';
import { openOnce } from '@core/overlays/open-once';
import type { PushExtras } from './push-extras';

/**
 * Opens what notifications lead to. They come at any moment, and several at once when they have waited for a login: each
 * opens above the one before.
 */
@Injectable({ providedIn: 'root' })
export class NoticeOpener {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalController = inject(ModalController);
  private readonly pageOnScreen = inject(PageOnScreen);
  private readonly session = inject(Session);
  private readonly openOnce = openOnce();
  private readonly pageInTurn = inTurn();
  private readonly dialogInTurn = inTurn();

  /**
   * Waits until every dialog has been answered: the page that asked may close itself then, and would close the new one in
   * its place. One of these may be the login dialog, and another user be in then.
   */
  openPage(url: string, params?: object): Promise<void> {
    const { owner } = this.session;
    return this.pageInTurn(async () => {
      await dialogsAnswered();
      if (owner !== this.session.owner) return;
      // Another answer in the conversation on the screen, say: the page would lie above itself.
      if (this.isOnScreen(url, params)) this.appNavCtrl.reenter();
      else await this.appNavCtrl.push(url, params);
    });
  }

  private isOnScreen(url: string, params: object = {}): boolean {
    const { page, url: shown, wanted, state } = this.appNavCtrl.historyStack.getCurrentState()!;
    if (!page || ![shown, wanted].includes(`/${url}`)) return false;
    const instance = this.pageOnScreen.instance as Partial<KnowsSubject>;
    if (instance.isAbout) return instance.isAbout(params);
    const own = { ...state?.params } as Record<string, unknown>;
    return Object.entries(params).every(([name, value]) => areAlike(value, own[name]));
  }

  /** Opens a dialog over whatever is on the screen, and gives the value it closes with. */
  async openDialog<Result>(component: Type<unknown>, params: PushExtras): Promise<Result | undefined> {
    const create = () => this.modalController.create({ component, componentProps: { params } });
    const modal = await this.dialogInTurn(() => this.openOnce(create, create));
    return (await modal?.closed)?.data as Result | undefined;
  }
}
