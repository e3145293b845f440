import type { PageRequest } from '@shared/lists/paged-list';
import type { Loading } from '@shared/loading/load-state.component';
import { type Loaded, loaded } from '@shared/loading/loaded';
import { type Observable, of, switchMap, tap } from 'rxjs';
import type { Batch } from './social.server';

type Load<T> = (page: PageRequest) => Observable<Batch<T> | null>;

/**
 * Suggestions, four at a time. "换一批" shows the next four, and after the last the first again:
 *
 *     readonly circles = batches((page) => this.server.popularCircleList(page));
 *
 *     <popular-social-component [items]="circles.items" … />
 */
export function batches<T>(load: Load<T>): Batches<T> {
  return new Batches(load);
}

export class Batches<T> {
  /** For `load-state`. */
  readonly state: Loading;

  private readonly batch: Loaded<Batch<T>>;
  /** The page that shows, and the one that is to show. */
  private pageNum = 1;
  private asked = 1;
  /** The next ones are on their way. */
  private isChanging = false;

  constructor(load: Load<T>) {
    const ask = (pageNum: number) => load({ pageNum, pageSize: 4 }).pipe(tap(() => (this.pageNum = pageNum)));
    this.state = this.batch = loaded(() =>
      ask(this.asked).pipe(
        // There are fewer by now.
        switchMap((batch) => (this.asked > 1 && !batch?.list?.length ? ask(1) : of(batch))),
      ),
    );
  }

  get items(): readonly T[] {
    return this.batch.value?.list ?? [];
  }

  refresh(): Promise<boolean> {
    if (!this.isChanging) this.asked = this.pageNum;
    return this.batch.refresh();
  }

  async next(): Promise<void> {
    if (this.isChanging) return;
    this.isChanging = true;
    this.asked = this.pageNum >= (this.batch.value?.pages ?? 1) ? 1 : this.pageNum + 1;
    await this.batch.refresh();
    this.isChanging = false;
  }
}
