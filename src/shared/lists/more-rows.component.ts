import { type AfterViewInit, Component, type DoCheck, ElementRef, Input, type OnDestroy, inject } from '@angular/core';
import { LoadStateComponent, type Loading } from '@shared/loading/load-state.component';
import type { PagedList } from './paged-list';

/**
 * The foot of a `PagedList`: loads the next page shortly before the user gets here, and shows that rows are on their
 * way. Also fills a high screen that the first page leaves half empty, where nothing can be scrolled.
 *
 *     <more-rows [list]="hospitals" empty="没有找到医院" />
 */
@Component({
  selector: 'more-rows',
  imports: [LoadStateComponent],
  template: `
    <load-state [of]="list" [text]="text" [empty]="empty" />
    @if (end && list.isOver && list.isThere && !list.loading && !list.failed) {
      <p>{{ end }}</p>
    }
    <i aria-hidden="true"></i>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      min-height: var(--row-height);
      /* Only what the foot says is there to be seen: it moves whenever rows come, and would count as a jump of the page. */
      visibility: hidden;
    }
    load-state,
    p {
      visibility: visible;
    }
    p {
      margin: 0;
      color: var(--text-muted);
      line-height: var(--row-height);
      text-align: center;
    }
    /* Comes into view a little before the foot itself; a page may set how much. */
    i {
      position: absolute;
      inset: calc(0px - var(--ahead, 100px)) 0 0;
      pointer-events: none;
    }
  `,
})
export class MoreRowsComponent implements AfterViewInit, DoCheck, OnDestroy {
  @Input({ required: true }) list!: Loading & Pick<PagedList<unknown>, 'rows' | 'more'> & { isOver?: boolean };
  @Input() text = '正在加载中...';
  /** Shown in place of rows when there are none. */
  @Input() empty = '';
  /** Shown below the last row. */
  @Input() end = '';

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private observer?: IntersectionObserver;
  private rows?: unknown[];

  /** Nothing has been told of the foot since it was looked for. */
  private isFirstLook = true;

  ngAfterViewInit(): void {
    this.observer = new IntersectionObserver((entries) => {
      const mayAsk = !this.list.failed || !this.isFirstLook;
      this.isFirstLook = false;
      // A page that did not come is asked for again when the user scrolls back here, not one time after the other.
      if (entries.at(-1)!.isIntersecting && mayAsk) void this.list.more();
    });
    this.look();
  }

  /** Not after an empty page: a list that never ends would ask for one page after another. */
  ngDoCheck(): void {
    if (this.rows !== this.list.rows) this.look();
    this.rows = this.list.rows;
  }

  ngOnDestroy(): void {
    this.observer?.disconnect();
  }

  /** The observer only reports changes; observing again tells where the foot is once the rows are drawn. */
  private look(): void {
    this.isFirstLook = true;
    this.observer?.disconnect();
    this.observer?.observe(this.host.lastElementChild!);
  }
}
