import { Injectable } from '@angular/core';
import { lazyController } from './lazy-controller';
import { openOnce } from './open-once';

@Injectable({ providedIn: 'root' })
export class ActionSheetUtils {
  private readonly actionSheetController = lazyController(
    async () => (await import('@ionic/angular/action-sheet-controller')).ActionSheetController,
  );
  private readonly openOnce = openOnce();

  /** Loads what a choice needs, so that it can be made where there is no network any more. */
  async prepare(): Promise<void> {
    await this.actionSheetController();
  }

  /**
   * Offers a few choices at the foot of the screen, under a title unless that is empty. Gives the value of the one that
   * was tapped, or nothing:
   *
   *     const sex = await this.actionSheetUtils.choose('选择性别', [
   *       { text: '男', value: 1 },
   *       { text: '女', value: 2 },
   *     ]);
   *
   * A `handler` runs within the tap, which web views ask for before they let a page copy, say.
   */
  async choose<V>(
    header: string,
    choices: readonly { text: string; value: V; role?: 'destructive'; handler?: () => void }[],
    cancelText?: string,
  ): Promise<V | undefined> {
    const buttons = [
      ...choices.map(({ value, ...button }) => ({ ...button, data: value })),
      ...(cancelText ? [{ text: cancelText, role: 'cancel' }] : []),
    ];
    const create = async () => (await this.actionSheetController()).create({ header: header || undefined, buttons });
    const sheet = await this.openOnce(header, create, { goesWithPage: true });
    return (await sheet?.closed)?.data as V | undefined;
  }
}
