import {
  type AfterViewChecked,
  type AfterViewInit,
  Directive,
  ElementRef,
  Input,
  type OnChanges,
  inject,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/**
 * Lies right around rows that load again while the user is in the middle of them, and keeps what is being read where it
 * is, whatever has come in or gone above:
 *
 *     <div [keepPlace]="topics.rows"> @for (topic of topics.rows; track topic.id) { … } </div>
 *
 * At the very top, what is new pushes the rest down. Some web views do all this by themselves, and others do not.
 */
@Directive({ selector: '[keepPlace]', host: { style: 'overflow-anchor: none' } })
export class KeepPlaceDirective implements OnChanges, AfterViewInit, AfterViewChecked {
  /** The rows, another list whenever they change. */
  @Input({ required: true }) keepPlace?: readonly unknown[] | null;

  private readonly rows = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly content = inject(IonContent, { optional: true });
  /** What was on the screen before the rows changed, with its distance from the top. */
  private read: { row: Element; top: number }[] = [];

  private scrolled?: HTMLElement;

  async ngAfterViewInit(): Promise<void> {
    this.scrolled = await this.content?.getScrollElement();
  }

  /** The new rows are not drawn yet. */
  ngOnChanges(): void {
    const { scrolled } = this;
    if (!scrolled?.scrollTop || !scrolled.clientHeight) return;
    const { top, bottom } = scrolled.getBoundingClientRect();
    this.read = [...this.rows.children]
      .map((row) => ({ row, box: row.getBoundingClientRect() }))
      .filter(({ box }) => box.bottom > top && box.top < bottom)
      .map(({ row, box }) => ({ row, top: box.top }));
  }

  ngAfterViewChecked(): void {
    if (!this.read.length) return;
    const place = this.read.find(({ row }) => row.isConnected);
    this.read = [];
    if (place) this.scrolled!.scrollTop += place.row.getBoundingClientRect().top - place.top;
  }
}
