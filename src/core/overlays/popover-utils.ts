import { Injectable, type Type, inject } from '@angular/core';
import type { PopoverOptions } from '@ionic/angular';
import { PopoverController } from './popover-controller';

@Injectable({ providedIn: 'root' })
export class PopoverUtils {
  private readonly popoverController = inject(PopoverController);
  private isOpening = false;

  /**
   * Opens a component as a popover, at the tapped control when its event is given, and gives the value it closes with.
   * The component closes itself through `PopoverController`:
   *
   *     const code = await this.popoverUtils.openPopover<number>(MenuPopoverComponent, { event });
   */
  async openPopover<R = unknown>(
    component: Type<unknown>,
    options: Partial<Omit<PopoverOptions, 'component'>> = {},
  ): Promise<R | undefined> {
    // A second tap comes before the popover covers the page.
    if (this.isOpening) return undefined;
    this.isOpening = true;
    try {
      const popover = await this.popoverController.create({ ...options, component });
      await popover.present();
      this.isOpening = false;
      return (await popover.onDidDismiss<R>()).data;
    } finally {
      this.isOpening = false;
    }
  }
}
