/*
 * Draws the icon and colour class that `recordTiles` holds for a kind of entry.
 */
import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { recordTiles } from '@theme/record-tiles';

export type RecordIcon = keyof typeof recordTiles;

/** The round picture of one kind of record entry. */
@Component({
  selector: 'record-icon',
  imports: [IonIcon],
  template: `<ion-icon [icon]="look.icon" aria-hidden="true" />`,
  host: { '[class]': `'tile-icon ' + look.hue` },
})
export class RecordIconComponent {
  @Input({ required: true }) key!: RecordIcon;

  /**
   * Looked up on each read, so a changed `key` changes icon and colour together.
   */
  get look() {
    return recordTiles[this.key];
  }
}
