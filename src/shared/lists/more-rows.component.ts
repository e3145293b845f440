import { type AfterViewInit, Component, type DoCheck, ElementRef, Input, type OnDestroy, inject } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import type { PagedList } from './paged-list';

/**
 * The foot of a `PagedList`: loads the next page shortly before the user gets here, and shows that rows are on their
 * way. Also fills a high screen that the first page leaves half empty, where nothing can be scrolled.
 *
 *     <more-rows [list]="hospitals" />
 */
@Component({
  selector: 'more-rows',
  imports: [IonSpinner],
  template: `
    @if (list.loading) {
      <ion-spinner name="bubbles" />
      {{ text }}
    } @else if (list.failed) {
      <button type="button" (click)="list.more()">加载失败，点击重试</button>
    }
    <i aria-hidden="true"></i>
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      min-height: var(--row-height);
      color: var(--text-muted);
    }
    button {
      padding: 12px 16px;
      color: var(--accent);
    }
    /* Comes into view a little before the foot itself. */
    i {
      position: absolute;
      inset: -100px 0 0;
      pointer-events: none;
      visibility: hidden;
    }
  `,
})
export class MoreRowsComponent implements AfterViewInit, DoCheck, OnDestroy {
  @Input({ required: true }) list!: Pick<PagedList<unknown>, 'rows' | 'loading' | 'failed' | 'more'>;
  @Input() text = '正在加载中...';

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private observer?: IntersectionObserver;
  private rows?: unknown[];

  ngAfterViewInit(): void {
    this.observer = new IntersectionObserver((entries) => {
      if (entries.at(-1)!.isIntersecting && !this.list.failed) void this.list.more();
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
    this.observer?.disconnect();
    this.observer?.observe(this.host.lastElementChild!);
  }
}
