import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ExpertCircle } from '../../community';

/** Communities as patients see them. */
@Component({ selector: 'joined-group-list-component', template: '' })
export class JoinedGroupListComponent {
  @Input() items?: ExpertCircle[];
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'joined_itemSelected'; item: ExpertCircle }>();
}
