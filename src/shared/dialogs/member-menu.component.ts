import { Component, Input, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';

export interface MenuEntry {
  title: string;
  icon: string;
  /** One of the classes such as "hue-teal". */
  hue: string;
}

/**
 * What can be done, to choose from. A popover that closes with the chosen entry:
 *
 *     const chosen = await this.popoverUtils.openPopover<Action>(MemberMenuComponent, { event, componentProps: { items } });
 */
@Component({
  selector: 'member-menu-component',
  imports: [AppSharedModule],
  template: `
    <ion-list lines="full">
      @for (item of items; track item.title) {
        <ion-item button [detail]="false" (click)="popoverController.dismiss(item)">
          <ion-icon slot="start" aria-hidden="true" [icon]="item.icon" [class]="item.hue" />
          <ion-label>{{ item.title }}</ion-label>
        </ion-item>
      }
    </ion-list>
  `,
  styles: `
    ion-icon {
      margin-inline-end: 12px;
      padding: 7px;
      border-radius: 50%;
      background: var(--hue-soft);
      color: var(--hue);
      font-size: 18px;
    }
  `,
})
export class MemberMenuComponent {
  readonly popoverController = inject(PopoverController);

  @Input({ required: true }) items!: readonly MenuEntry[];
}
