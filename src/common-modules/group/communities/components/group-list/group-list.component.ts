import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ExpertCircle } from '../../community';

/** A plain list of communities. Tells the one that was tapped. */
@Component({ selector: 'group-list-component', template: '' })
export class GroupListComponent {
  @Input() articleGroups?: ExpertCircle[];
  @Output() readonly childEvent = new EventEmitter<ExpertCircle>();
}
