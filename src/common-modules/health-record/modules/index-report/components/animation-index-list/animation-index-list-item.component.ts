/*
 * Frames one entry of a list and gives its template the list's service, through which the entry is
 * moved or removed.
 */
import { Component, Input, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { MutableListRowComponent } from '@shared/components/mutable-list-row/mutable-list-row.component';
import type { IndexSequenceEntry } from '../../report-form/report-form';
import { AnimationIndexList } from './animation-index-list';

/** The frame of one row, with what moves and deletes it. */
@Component({
  selector: 'animation-index-list-item-component',
  imports: [IonIcon, MutableListRowComponent],
  templateUrl: './animation-index-list-item.component.html',
  styleUrl: './animation-index-list-item.component.css',
})
export class AnimationIndexListItemComponent {
  /**
   * Comes from the enclosing `animation-index-list-component`, which provides one for each group.
   * Outside such a list the injection fails.
   */
  readonly animationList = inject(AnimationIndexList);

  @Input({ required: true }) indexRef!: IndexSequenceEntry;
}
