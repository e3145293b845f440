import { DestroyRef, inject } from '@angular/core';

interface Steps {
  /** What fills the screen. */
  atOnce: number;
  perStep: number;
}

/**
 * How much of a long list is drawn: what fills the screen at once, the rest bit by bit while the user already reads, so
 * that a thousand rows open as fast as ten.
 *
 *     readonly drawn = drawnRows();
 *
 *     ngOnChanges() {
 *       this.drawn.of(this.items.length);
 *     }
 *
 *     @for (item of items | slice: 0 : drawn.count; track $index) { … }
 *
 * Rows that hold much take smaller steps: `drawnRows({ atOnce: 3, perStep: 2 })`.
 */
export function drawnRows(steps: Steps = { atOnce: 30, perStep: 50 }): DrawnRows {
  const rows = new DrawnRows(steps);
  inject(DestroyRef).onDestroy(() => rows.stop());
  return rows;
}

class DrawnRows {
  count = 0;

  private total = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly steps: Steps) {}

  /** Another list, or the same one loaded again: as many rows as before stay, since the user may have scrolled there. */
  of(total: number): void {
    this.count = Math.max(this.steps.atOnce, Math.min(this.count, this.total));
    this.total = total;
    this.goOn();
  }

  /** For what needs to know where each row is. */
  drawAll(): void {
    this.stop();
    this.count = Math.max(this.count, this.total);
  }

  stop(): void {
    clearTimeout(this.timer);
  }

  private goOn(): void {
    this.stop();
    if (this.count >= this.total) return;
    this.timer = setTimeout(() => {
      this.count += this.steps.perStep;
      this.goOn();
    });
  }
}
