import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * An icon to tap, with room for the thumb, and with its name for those who do not see it:
 *
 *     <button icon="trash-outline" label="删除" (click)="remove(time)"></button>
 *
 * A row's own tools have the class `quiet`: several of them are not louder than what the row says.
 */
@Component({
  selector: 'button[icon][label]',
  imports: [IonIcon],
  template: '<ion-icon [icon]="icon" aria-hidden="true" />',
  host: { type: 'button', class: 'icon-button', '[attr.aria-label]': 'label' },
})
export class IconButtonComponent {
  /** The name of an icon that the whole app has, or a picture. */
  @Input({ required: true }) icon!: string;
  @Input({ required: true }) label!: string;
}
