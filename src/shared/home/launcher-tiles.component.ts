/*
 * Takes tiles in and gives the key of a tapped one out; it opens nothing itself.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { homeTiles } from '@theme/home-tiles';
import { DrawnIconDirective } from '@shared/pictures/drawn-icon.directive';
import type { LauncherTile } from './launcher';
import { TileNamePipe } from './tile-name.pipe';

/** A menu's tiles, four to a row. */
@Component({
  selector: 'launcher-tiles-component',
  imports: [DrawnIconDirective, TileNamePipe],
  templateUrl: './launcher-tiles.component.html',
  styleUrl: './launcher-tiles.component.css',
})
export class LauncherTilesComponent {
  /**
   * LauncherTile takes its keys from this same object, so a tile without a look here does not
   * compile.
   */
  readonly looks = homeTiles;

  @Input({ required: true }) tiles: LauncherTile[] = [];
  /** The key of the tapped tile. */
  @Output() readonly launched = new EventEmitter<string>();
}
