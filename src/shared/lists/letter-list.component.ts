import { NgTemplateOutlet, SlicePipe } from '@angular/common';
import {
  ChangeDetectorRef,
  Component,
  ContentChild,
  ElementRef,
  Input,
  type OnChanges,
  TemplateRef,
  inject,
} from '@angular/core';
import { type PinyinGroup, SortUtils } from '@core/person/sort-utils';
import { drawnRows } from './drawn-rows';

/**
 * People or things under the pinyin initial of their names, with a bar of initials at the side that scrolls to them.
 * The caller's list keeps its order.
 *
 *     <letter-list [items]="members" key="patientName">
 *       <ng-template let-member><member-row [member]="member" /></ng-template>
 *     </letter-list>
 *
 * Give another list, not the same one with other rows in it, when its members change.
 */
@Component({
  selector: 'letter-list',
  imports: [NgTemplateOutlet, SlicePipe],
  template: `
    <nav [style.--letters]="shown.length">
      @for (group of shown; track group.code) {
        <button type="button" (click)="scrollTo($index)">{{ group.code }}</button>
      }
    </nav>
    @for (group of shown; track group.code) {
      @if (group.start < drawn.count) {
        <h3 [id]="'letter' + $index">{{ group.code }}</h3>
        @for (item of group.list | slice: 0 : drawn.count - group.start; track $index) {
          <ng-container [ngTemplateOutlet]="row" [ngTemplateOutletContext]="{ $implicit: item }" />
        }
      }
    }
  `,
  styleUrl: './letter-list.component.css',
})
export class LetterListComponent<T> implements OnChanges {
  @Input() items?: readonly T[] | null;
  /** The field that holds the name; the items themselves are the names without it. */
  @Input() key?: keyof T;
  /** Groups that the page has made itself, in place of `items`. */
  @Input() groups?: PinyinGroup<T>[] | null;

  @ContentChild(TemplateRef) row!: TemplateRef<{ $implicit: T }>;

  shown: (PinyinGroup<T> & { start: number })[] = [];
  readonly drawn = drawnRows();

  private readonly changes = inject(ChangeDetectorRef);
  private readonly sortUtils = inject(SortUtils);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngOnChanges(): void {
    const groups = this.groups ?? this.sortUtils.pinyin([...(this.items ?? [])], this.key);
    let total = 0;
    this.shown = groups.map((group) => ({ ...group, start: (total += group.list.length) - group.list.length }));
    this.drawn.of(total);
  }

  async scrollTo(position: number): Promise<void> {
    const content = this.host.closest('ion-content');
    const scroller = await content?.getScrollElement();
    if (!content || !scroller) return;
    this.drawn.drawAll();
    this.changes.detectChanges();
    const letter = this.host.querySelectorAll(':scope > h3')[position];
    if (!letter) return;
    const distance = letter.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
    await content.scrollToPoint(0, scroller.scrollTop + distance, 300);
    // Rows that are painted only when they show may have other heights than they were taken for on the way here.
    letter.scrollIntoView();
  }
}
