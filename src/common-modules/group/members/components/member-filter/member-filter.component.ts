import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { TagChoice } from '../../../tags/tag';

/** The tags by which members are filtered, each to be taken away, above what the page says of the members left. */
@Component({
  selector: 'member-filter-component',
  imports: [AppSharedModule],
  template: `
    <section class="card">
      <div class="tags">
        <button type="button" class="open" (click)="opened.emit($event)">筛选：</button>
        @for (tag of tagArray; track $index) {
          <button type="button" class="tag" [attr.aria-label]="'取消筛选' + tag.tagDetails" (click)="removed.emit(tag)">
            {{ tag.tagDetails }} <ion-icon name="close" />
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
    ion-icon {
      vertical-align: -0.125em;
    }
  `,
})
export class MemberFilterComponent {
  @Input() tagArray: readonly TagChoice[] = [];
  /** The user wants to filter by more. */
  @Output() readonly opened = new EventEmitter<Event>();
  @Output() readonly removed = new EventEmitter<TagChoice>();
}
