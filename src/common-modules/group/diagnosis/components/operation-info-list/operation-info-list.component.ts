import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { OperationRecord } from '../../inquiry';

/** A patient’s operations. */
@Component({ selector: 'operation-info-list-component', template: '' })
export class OperationInfoListComponent {
  @Input() items?: OperationRecord[];
  @Output() readonly childEvent = new EventEmitter<OperationRecord>();
}
