import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { CircleDoctor } from '../../community';

/** One doctor of a community. */
@Component({ selector: 'group-member-list-component', template: '' })
export class GroupMemberListComponent {
  @Input() item?: CircleDoctor;
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'itemSelected'; item: CircleDoctor }>();
}
