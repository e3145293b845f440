import { Component, ElementRef, Input, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { EmptyStateComponent } from '@shared/components/empty-state/empty-state.component';
import { filter, fromEvent } from 'rxjs';

/** How a load stands: `loaded` and `pagedList` are such. */
export interface Loading {
  loading: boolean;
  failed: boolean;
  /** The server has answered, and has nothing. */
  isEmpty: boolean;
  /** Asks again for what has failed. */
  retry(): Promise<unknown>;
}

/**
 * Stands where something that loads will be: shows that it is on its way, that it has failed and can be tried again, or
 * that there is none.
 *
 *     @if (report.value; as detail) { … } @else { <load-state [of]="report" empty="没有找到报告" /> }
 *
 * A list has it in its foot; see `more-rows`.
 *
 * What has failed is tried again as soon as the page is entered again: after a login that the failure asked for, or on
 * the way back from a page that opened before the answer came.
 */
@Component({
  selector: 'load-state',
  imports: [EmptyStateComponent, IonSpinner],
  template: `
    @if (of.loading) {
      <p><ion-spinner name="bubbles" /> {{ text }}</p>
    } @else if (of.failed) {
      <p><button type="button" (click)="tryAgain()">加载失败，点击重试</button></p>
    } @else if (of.isEmpty && empty) {
      <empty-state [text]="empty" />
    }
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 8px;
      min-height: var(--row-height);
      margin: 0;
      color: var(--text-muted);
    }
    button {
      min-height: var(--row-height);
      padding: 0 16px;
      color: var(--accent);
    }
  `,
})
export class LoadStateComponent {
  @Input({ required: true }) of!: Loading;
  @Input() text = '正在加载中...';
  /** Shown when there is nothing. A page that offers more than a text shows its own `empty-state`. */
  @Input() empty = '';

  private readonly host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  private readonly pageOnScreen = inject(PageOnScreen);

  constructor() {
    fromEvent(document, 'ionViewWillEnter', { capture: true })
      .pipe(
        filter(({ target }) => this.pageOnScreen.hasEntered(target!) && (target as Node).contains(this.host)),
        takeUntilDestroyed(),
      )
      // The page itself hears of it next, and may ask for everything anew.
      .subscribe(() => setTimeout(() => this.of.failed && void this.of.retry()));
  }

  /** Has the whole page enter once more: what loads beside this has mostly failed as well. */
  tryAgain(): void {
    if (!this.pageOnScreen.enterAgain(this.host)) void this.of.retry();
  }
}
