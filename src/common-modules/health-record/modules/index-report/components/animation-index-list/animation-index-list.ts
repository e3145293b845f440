/*
 * Keeps the entries of one group, has a `RowMover` reorder or remove them, and announces removals
 * through `event`. The list component hands in the array, passes the events on and calls `destroy`
 * at its end.
 */
import { Injectable } from '@angular/core';
import { RowMover } from '@shared/components/mutable-list-row/row-mover';
import { Subject } from 'rxjs';
import type { IndexSequenceEntry } from '../../report-form/report-form';

export interface IndexListEvent {
  eventType: 'remove';
  data: IndexSequenceEntry[];
}

/** Moves and removes the entries of one group of the report form, in the group's own list. */
@Injectable()
export class AnimationIndexList {
  private readonly mover = new RowMover<IndexSequenceEntry>();

  indexSequence: IndexSequenceEntry[] = [];
  readonly event = new Subject<IndexListEvent>();

  get isAnimating(): boolean {
    return this.mover.isAnimating;
  }

  moveUp(entry: IndexSequenceEntry): void {
    this.mover.moveUp(this.indexSequence, entry);
  }

  moveDown(entry: IndexSequenceEntry): void {
    this.mover.moveDown(this.indexSequence, entry);
  }

  /**
   * The event is sent from the callback given to the mover, not at the tap, so listeners hear of a
   * removal when the mover reports it.
   */
  remove(entry: IndexSequenceEntry): void {
    const removed = () => this.event.next({ eventType: 'remove', data: [entry] });
    this.mover.remove(this.indexSequence, entry, removed);
  }

  /**
   * Compares by identity, so a copy of an entry is never found to be first or last.
   */
  isFirstListItem(entry: IndexSequenceEntry): boolean {
    return this.indexSequence[0] === entry;
  }

  isLastListItem(entry: IndexSequenceEntry): boolean {
    return this.indexSequence.at(-1) === entry;
  }

  /**
   * Takes a new array instead of emptying the old one, which belongs to the form and must keep its
   * entries. After `complete`, a late removal callback emits nothing.
   */
  destroy(): void {
    this.indexSequence = [];
    this.event.complete();
  }
}
