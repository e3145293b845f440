import { Injectable, type Type, inject } from '@angular/core';
import type { PopoverOptions } from '@ionic/angular';
import { openOnce } from './open-once';
import { PopoverController } from './popover-controller';

@Injectable({ providedIn: 'root' })
export class PopoverUtils {
  private readonly popoverController = inject(PopoverController);
  private readonly openOnce = openOnce();

  /**
   * Opens a component as a popover, at the tapped control when its event is given, and gives the value it closes with.
   * The component closes itself through `PopoverController`:
   *
   *     const code = await this.popoverUtils.openPopover<number>(MemberMenuComponent, { event });
   */
  async openPopover<R = unknown>(
    component: Type<unknown>,
    options: Partial<Omit<PopoverOptions, 'component'>> = {},
  ): Promise<R | undefined> {
    const create = () => this.popoverController.create({ ...options, component });
    const popover = await this.openOnce(component, create, { goesWithPage: true });
    return (await popover?.closed)?.data as R | undefined;
  }
}
