import { Component, EventEmitter, Input, type OnDestroy, type OnInit, Output, inject } from '@angular/core';
import type { IndexSequenceEntry } from '../../report-form/report-form';
import { AnimationIndexList } from './animation-index-list';

/**
 * The rows of one group of the report form, which the user can move and delete:
 *
 *     <animation-index-list-component [indexSequence]="group.indexSequence" (removeIndex)="removeIndex($event)">
 *       @for (entry of group.indexSequence; track entry) {
 *         <animation-index-list-item-component [indexRef]="entry"> … </animation-index-list-item-component>
 */
@Component({
  selector: 'animation-index-list-component',
  template: '<ng-content />',
  styles: ':host { display: block; }',
  providers: [AnimationIndexList],
})
export class AnimationIndexListComponent implements OnInit, OnDestroy {
  private readonly animationList = inject(AnimationIndexList);

  @Input() set indexSequence(indexSequence: IndexSequenceEntry[] | undefined) {
    if (indexSequence) this.animationList.indexSequence = indexSequence;
  }
  /** The entries that have left the list. */
  @Output() readonly removeIndex = new EventEmitter<IndexSequenceEntry[]>();

  ngOnInit(): void {
    this.animationList.event.subscribe(({ data }) => this.removeIndex.emit(data));
  }

  ngOnDestroy(): void {
    this.animationList.destroy();
  }
}
