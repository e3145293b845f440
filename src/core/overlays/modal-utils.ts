import { Injectable, type Type, inject } from '@angular/core';
import type { ModalOptions } from '@ionic/angular';
import { ModalController } from './modal-controller';

@Injectable({ providedIn: 'root' })
export class ModalUtils {
  private readonly modalController = inject(ModalController);
  private current?: HTMLIonModalElement;
  /** What is about to show as a dialog. */
  private readonly opening = new Set<Type<unknown>>();

  /**
   * Opens a component as the one modal of this service, in place of the one before, and gives the data it is closed
   * with. Its content closes itself through `dismiss`.
   */
  async showModal<R = unknown>(component: Type<unknown>, componentProps?: object): Promise<R | undefined> {
    void this.dismiss();
    const modal = await this.modalController.create({ component, componentProps: { ...componentProps } });
    // Another call may have come while this modal was being made.
    void this.dismiss();
    this.current = modal;
    await modal.present();
    const { data } = await modal.onDidDismiss<R>();
    if (this.current === modal) this.current = undefined;
    return data;
  }

  async dismiss(data?: unknown): Promise<void> {
    const modal = this.current;
    this.current = undefined;
    await modal?.dismiss(data);
  }

  /**
   * Opens a component as a dialog of its own, over whatever is open, and gives the value it closes with:
   *
   *     const reason = await this.modalUtils.openDialog<string>(ReasonDialogComponent, { title: '拒绝原因' });
   *
   * The component closes itself by `inject(IonModalToken).dismiss(reason)`. A second tap, which comes before the dialog
   * does, opens no other and gives nothing.
   */
  async openDialog<R = unknown>(
    component: Type<unknown>,
    componentProps?: object,
    options: Partial<Omit<ModalOptions, 'component' | 'componentProps'>> = {},
  ): Promise<R | undefined> {
    if (this.opening.has(component)) return undefined;
    this.opening.add(component);
    const modal = await this.present({ ...options, component, componentProps: { ...componentProps } }).finally(() =>
      this.opening.delete(component),
    );
    return (await modal.onDidDismiss<R>()).data;
  }

  private async present(options: ModalOptions): Promise<HTMLIonModalElement> {
    const modal = await this.modalController.create(options);
    await modal.present();
    return modal;
  }
}
