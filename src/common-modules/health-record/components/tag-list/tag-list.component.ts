/*
 * Shows the first three tags until `showMoreState` is set, then all of them. A missing list counts
 * as an empty one.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import createOutline from '@icons/create-outline.svg';
import type { BasicUserInfo } from '@shared/health-record/server/health-record.server';

type TagList = NonNullable<BasicUserInfo['tagList']>;

const shownAtFirst = 3;

/** The tags that the viewing doctor has given the person. */
@Component({
  selector: 'tag-list-component',
  imports: [IonIcon],
  templateUrl: './tag-list.component.html',
  styleUrl: './tag-list.component.css',
})
export class TagListComponent {
  readonly icons = { createOutline };

  @Input({ required: true }) tagList: TagList | null | undefined;
  @Output() readonly setTags = new EventEmitter<void>();

  showMoreState = false;

  get displayList(): TagList {
    const tags = this.tagList ?? [];
    return this.showMoreState ? tags : tags.slice(0, shownAtFirst);
  }

  get hasMore(): boolean {
    // Three tags give false, four give true. It does not depend on `showMoreState`, so it stays
    // true while the list is unfolded.
    return (this.tagList ?? []).length > shownAtFirst;
  }
}
