import { Component, ElementRef, Input, type OnChanges, type SimpleChanges, inject } from '@angular/core';
import { moveDuration as duration } from './row-mover';

/** Where a row stands before it slides into place, and how it gets there. */
const starts: Record<string, { transform: string; easing: string }> = {
  moveUp: { transform: 'translateY(100%)', easing: 'ease' },
  moveDown: { transform: 'translateY(-100%)', easing: 'ease' },
  insert: { transform: 'translateX(100%)', easing: 'cubic-bezier(0.5, 0.8, 0.8, 0.2)' },
};

/**
 * A row that the user can move, add and delete. Give it the `action` first and none right after, and it slides into its
 * new place; "delete" fades it out, and the rows below may take its room at once. `RowMover` moves the rows of a list.
 *
 *     <mutable-list-row-component [action]="row.animation"> … </mutable-list-row-component>
 */
@Component({
  selector: 'mutable-list-row-component',
  template: '<ng-content />',
  styles: `
    :host {
      display: block;
    }
    :host(.deleted) {
      height: 0;
      padding-block: 0;
      opacity: 0;
      pointer-events: none;
    }
  `,
  host: { '[style.transform]': "starts[action ?? '']?.transform", '[class.deleted]': "action === 'delete'" },
})
export class MutableListRowComponent implements OnChanges {
  /** "moveUp", "moveDown", "insert", "delete", or anything else for a row at rest. */
  @Input() action?: string = '';

  protected readonly starts = starts;
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  ngOnChanges({ action: change }: SimpleChanges): void {
    if (!change || change.firstChange) return;
    const start = starts[change.previousValue];
    if (this.action === 'delete') this.element.animate({ opacity: [1, 0] }, duration);
    if (start) this.element.animate([{ transform: start.transform }, {}], { duration, easing: start.easing });
  }
}
