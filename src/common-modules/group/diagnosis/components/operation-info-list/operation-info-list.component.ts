/*
 * Shows each operation as a full-width button with its date and name, and hands the tapped record
 * to the parent, which decides what follows. Nothing is loaded or changed here. The rows are
 * tracked by `id`, so ids have to be unique within the list.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { DateTextPipe } from '@shared/dates/date-text.pipe';
import type { OperationRecord } from '../../inquiry';

/** A patient’s operations. */
@Component({
  selector: 'operation-info-list-component',
  imports: [DateTextPipe],
  template: `
    @for (operation of items; track operation.id) {
      <button type="button" (click)="itemSelected(operation)">
        <time>{{ operation.operationDate | dateText: 'yy-MM-dd' }}</time>
        <span>{{ operation.operationName }}</span>
      </button>
    }
  `,
  styles: `
    button {
      display: flex;
      gap: var(--gap);
      align-items: center;
      width: 100%;
      min-height: var(--row-height);
      text-align: start;
    }
    button + button {
      border-top: 1px solid var(--line);
    }
    time {
      flex: none;
      color: var(--text-muted);
    }
    span {
      flex: 1;
      min-width: 0;
      text-align: end;
      overflow-wrap: anywhere;
    }
  `,
})
export class OperationInfoListComponent {
  @Input() items?: OperationRecord[];
  /**
   * Emits the very object from `items`, not a copy, so a listener that changes it changes the row
   * as well.
   */
  @Output() readonly childEvent = new EventEmitter<OperationRecord>();

  itemSelected(operation: OperationRecord): void {
    this.childEvent.emit(operation);
  }
}
