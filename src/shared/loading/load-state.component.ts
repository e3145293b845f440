import { Component, ElementRef, Input, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { IonButton } from '@ionic/angular/ion-button';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { EmptyStateComponent } from '@shared/components/empty-state/empty-state.component';
import failed from '@theme/icons/failed.svg';
import { filter, fromEvent } from 'rxjs';

/** How a load stands: `loaded` and `pagedList` are such. */
export interface Loading {
  loading: boolean;
  failed: boolean;
  /** The server has answered, and has nothing. */
  isEmpty: boolean;
  /** Some of it stands on the page already: what is on its way is more of it, or the same anew. */
  isThere: boolean;
  /** Why it has failed, where anybody knows. */
  reason: string;
  /** Asks again for what has failed. */
  retry(): Promise<unknown>;
}

/**
 * What is on its way: rows of a list or of a form, a person's head, a line and a chart, a text, a conversation, or launcher
 * tiles. A `line` keeps no place: for what is small, and below what is there already.
 */
type LoadShape = 'rows' | 'person' | 'chart' | 'text' | 'talk' | 'tiles' | 'line';

/** The pieces that a shape is drawn with. */
const pieces: Record<LoadShape, unknown[]> = {
  rows: Array(4),
  person: Array(1),
  chart: Array(1),
  text: Array(7),
  talk: Array(4),
  tiles: Array(8),
  line: [],
};

/**
 * Stands where something that loads will be: keeps the place with the shape of what is on its way, so that nothing below
 * jumps when it comes; says that it has failed, why, and offers another try; or says that there is none.
 *
 *     @if (report.value; as detail) { … } @else { <load-state [of]="report" shape="text" empty="没有找到报告" /> }
 *
 * A list has it in its foot; see `more-rows`.
 *
 * What has failed is tried again as soon as the page is entered again: after a login that the failure asked for, or on
 * the way back from a page that opened before the answer came.
 */
@Component({
  selector: 'load-state',
  imports: [EmptyStateComponent, IonButton, IonSpinner],
  templateUrl: './load-state.component.html',
  styleUrl: './load-state.component.css',
})
export class LoadStateComponent {
  @Input({ required: true }) of!: Loading;
  @Input() shape: LoadShape = 'rows';
  /** Readers hear it at once; beside a shape it is shown when the answer takes its time. */
  @Input() text = '正在加载中...';
  /** Shown when there is nothing. A page that offers more than a text shows its own `empty-state`. */
  @Input() empty = '';

  readonly pieces = pieces;
  /** Not fetched: mostly there is no network. */
  readonly picture = failed;

  get drawn(): LoadShape {
    return this.of.isThere ? 'line' : this.shape;
  }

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
