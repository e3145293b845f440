/*
 * Draws the filters in force as a row of buttons and reports taps on them. It holds no state of
 * its own: tags and lab values come in from the page, and each tap goes back out as an event. The
 * page has to change its lists itself for a filter to vanish. Text placed inside the element
 * appears below the buttons.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { TagChoice } from '../../../tags/tag';
import type { AppliedFilter } from '../../pages/custom-filter/index-filter';

/** What members are filtered by, each to be taken away, above what the page says of the members left. */
@Component({
  selector: 'member-filter-component',
  imports: [AppSharedModule],
  template: `
    <section class="card">
      <div class="tags">
        <button type="button" class="open" (click)="opened.emit($event)">筛选：</button>
        @for (tag of tagArray; track tag) {
          <button type="button" class="tag" [attr.aria-label]="'取消筛选' + tag.tagDetails" (click)="removed.emit(tag)">
            {{ tag.tagDetails }} <ion-icon name="close" />
          </button>
        }
        @for (value of values; track value.text) {
          <button
            type="button"
            class="tag"
            [attr.aria-label]="'取消筛选' + value.text"
            (click)="valueRemoved.emit(value)"
          >
            {{ value.text }} <ion-icon name="close" />
          </button>
        }
      </div>
      <p class="muted"><ng-content /></p>
    </section>
  `,
  styles: `
    section {
      padding-block: var(--gap-small);
    }
    .tags {
      margin: 0;
    }
    p {
      margin: 0;
    }
    .open {
      min-height: 44px;
      color: var(--accent);
      font-weight: 600;
    }
  `,
})
export class MemberFilterComponent {
  /**
   * Tracked by identity, so a tag replaced by an equal copy gets a new button. The `values` are
   * tracked by their `text`, which should therefore differ from one to the next.
   */
  @Input() tagArray: readonly TagChoice[] = [];
  /** Of their lab reports. */
  @Input() values: readonly AppliedFilter[] = [];
  /** The user wants to filter by more. */
  @Output() readonly opened = new EventEmitter<Event>();
  /**
   * Carries the very object that was passed in, so the page can find it in its own list by
   * identity.
   */
  @Output() readonly removed = new EventEmitter<TagChoice>();
  @Output() readonly valueRemoved = new EventEmitter<AppliedFilter>();
}
