/*
 * Shows the entries of the communities' home that this user may use, and hands the chosen one back
 * to whoever opened the popover. It acts on no entry itself: the opener has to interpret the id.
 */
import { Component, Input, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMenu, type GroupType } from '../../group-menu';

/** The menu of the communities’ home. A popover that closes with the id of the chosen entry. */
@Component({
  selector: 'popover-group-menu-component',
  imports: [AppSharedModule],
  template: `
    <ion-list lines="full">
      @for (item of menu; track item.id) {
        <ion-item button [detail]="false" (click)="itemSelected(item.id)">
          <img slot="start" [src]="'assets/icon/group/group-menu/icon' + item.id + '.png'" alt="" />
          <ion-label>{{ item.title }}</ion-label>
        </ion-item>
      }
    </ion-list>
  `,
  styles: `
    ion-item > img[slot='start'] {
      width: 24px;
      height: 24px;
      object-fit: contain;
    }
  `,
})
export class PopoverGroupMenuComponent {
  private readonly groupMenu = inject(GroupMenu);
  private readonly popoverController = inject(PopoverController);

  @Input({ required: true }) groupType!: GroupType;

  /**
   * Filtered anew on each read, which yields new objects every time; tracking by id in the
   * template lets the rows stay in place.
   */
  get menu() {
    return this.groupMenu.getMenu(this.groupType).filter(({ valid }) => valid);
  }

  /**
   * The same id also picks the icon file, so an id must match both the opener's handling and an
   * asset.
   */
  itemSelected(id: number): void {
    void this.popoverController.dismiss(id);
  }
}
