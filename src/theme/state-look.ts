/** What a state means to its reader. The table of the looks stands beside `.badge` in `pieces.css`. */
export type StateLook = 'good' | 'waiting' | 'refused' | 'over';

/** `<span class="badge" [class]="state.look">{{ state.text }}</span>` */
export interface ShownState {
  text: string;
  look: StateLook;
}
