import { coverLatestTap } from '@core/overlays/second-tap';

/** How long a row takes to its new place, or to fade. */
export const moveDuration = 150;

export interface MovableRow {
  /** What `mutable-list-row-component` gets as its `action`. */
  animation?: string;
}

/**
 * Moves and removes the rows of a list, so that `mutable-list-row-component` shows each on its way. One step at a time:
 * a tap during a step does nothing.
 *
 *     readonly mover = new RowMover<InputRow>();
 *
 *     @for (row of rows; track row) {
 *       <mutable-list-row-component [action]="row.animation">
 *         … <button type="button" (click)="mover.moveUp(rows, row)">↑</button>
 */
export class RowMover<T extends MovableRow> {
  isAnimating = false;

  moveUp(rows: T[], row: T): void {
    this.move(rows, row, -1);
  }

  moveDown(rows: T[], row: T): void {
    this.move(rows, row, 1);
  }

  /** `removed` hears of it once the row has faded and left the list. */
  remove(rows: T[], row: T, removed?: () => void): void {
    const position = rows.indexOf(row);
    if (this.isAnimating || position < 0) return;
    // The next row slides under the finger before this one has gone.
    coverLatestTap();
    const below = rows.slice(position + 1);
    row.animation = 'delete';
    this.slide(below.map((other) => [other, 'moveUp']));
    this.lock(() => {
      rows.splice(rows.indexOf(row), 1);
      removed?.();
    });
  }

  private move(rows: T[], row: T, step: 1 | -1): void {
    const position = rows.indexOf(row);
    const neighbour = rows[position + step];
    if (this.isAnimating || position < 0 || !neighbour) return;
    rows[position + step] = row;
    rows[position] = neighbour;
    const [own, others] = step < 0 ? ['moveUp', 'moveDown'] : ['moveDown', 'moveUp'];
    this.slide([
      [row, own],
      [neighbour, others],
    ]);
    this.lock();
  }

  /** The rows are drawn where they were, and slide from there as soon as that is forgotten. */
  private slide(rows: [row: T, animation: string][]): void {
    for (const [row, animation] of rows) row.animation = animation;
    setTimeout(() => rows.forEach(([row]) => (row.animation = '')));
  }

  private lock(then?: () => void): void {
    this.isAnimating = true;
    setTimeout(() => {
      this.isAnimating = false;
      then?.();
    }, moveDuration);
  }
}
