/**
 * Drawing and colour of a launcher tile: `<span class="tile-icon" [class]="look.hue"><ion-icon [icon]="look.icon"
 * /></span>`.
 */
export interface TileLook {
  icon: string;
  hue: 'hue-teal' | 'hue-blue' | 'hue-green' | 'hue-amber' | 'hue-rose' | 'hue-violet';
}
