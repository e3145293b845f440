import { Injectable, type Type, inject } from '@angular/core';
import type { ModalOptions } from '@ionic/angular';
import { ModalController } from './modal-controller';
import { openOnce } from './open-once';

interface DialogOptions extends Partial<Omit<ModalOptions, 'component' | 'componentProps'>> {
  /** What it tells is of no page, so it stays when the page below it closes. */
  isOfApp?: boolean;
}

@Injectable({ providedIn: 'root' })
export class ModalUtils {
  private readonly modalController = inject(ModalController);
  private readonly openOnce = openOnce();
  private current?: HTMLIonModalElement;

  /**
   * Opens a component as the one modal of this service, in place of the one before, and gives the data it is closed
   * with. Its content closes itself through `dismiss`.
   */
  async showModal<R = unknown>(component: Type<unknown>, componentProps?: object): Promise<R | undefined> {
    // Otherwise the new modal would belong to the one that is on its way out, and go with it.
    await this.dismiss();
    const create = async () => {
      const modal = await this.modalController.create({ component, componentProps: { ...componentProps } });
      // Another call may have come while this modal was being made.
      void this.dismiss();
      void modal.onDidDismiss().then(() => this.current === modal && (this.current = undefined));
      return (this.current = modal);
    };
    const modal = await this.openOnce(create, create, { goesWithPage: true });
    return (await modal?.closed)?.data as R | undefined;
  }

  async dismiss(data?: unknown): Promise<void> {
    const modal = this.current;
    this.current = undefined;
    await modal?.dismiss(data);
  }

  /**
   * Opens a component as a dialog of its own, over whatever is open, and gives the value it closes with. It closes without
   * one when the page or dialog below it is left:
   *
   *     const reason = await this.modalUtils.openDialog<string>(ReasonDialogComponent, { title: '拒绝原因' });
   *
   * The component closes itself by `inject(IonModalToken).dismiss(reason)`. A second tap opens no other and gives
   * nothing.
   */
  async openDialog<R = unknown>(
    component: Type<unknown>,
    componentProps?: object,
    { isOfApp, ...options }: DialogOptions = {},
  ): Promise<R | undefined> {
    const dialog = { ...options, component, componentProps: { ...componentProps } };
    const modal = await this.openOnce(component, () => this.modalController.create(dialog), { goesWithPage: !isOfApp });
    return (await modal?.closed)?.data as R | undefined;
  }
}
