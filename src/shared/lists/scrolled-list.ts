import type { Loading } from '@shared/loading/load-state.component';

const step = 30;

/**
 * A long list that is there already, drawn only as far as the user has scrolled: for rows that take time to draw, as those
 * with buttons behind them do.
 *
 *     readonly days = new ScrolledList<Day>();
 *
 *     this.days.show(await …);
 *
 *     @for (day of days.rows; track day.date) { … } <more-rows [list]="days" />
 *
 * Rows that cost little are better off with `drawnRows`, which draws all of them in time.
 */
export class ScrolledList<T> implements Loading {
  readonly loading = false;
  readonly failed = false;
  readonly reason = '';
  rows: T[] = [];

  private all: T[] = [];

  get isThere(): boolean {
    return !!this.rows.length;
  }

  get isEmpty(): boolean {
    return !this.all.length;
  }

  /** As many rows as before stay drawn, since the user may have scrolled there. */
  show(all: T[]): void {
    this.all = all;
    this.rows = all.slice(0, Math.max(this.rows.length, step));
  }

  async more(): Promise<void> {
    if (this.rows.length < this.all.length) this.rows = this.all.slice(0, this.rows.length + step);
  }

  retry(): Promise<void> {
    return this.more();
  }
}
