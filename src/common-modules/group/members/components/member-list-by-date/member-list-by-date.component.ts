import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ExpertCircle } from '../../../communities/community';
import type { CircleMember, MemberEvent } from '../../member';

/** Members in the order in which they come. */
@Component({ selector: 'member-list-by-date-component', template: '' })
export class MemberListByDateComponent {
  @Input() items?: CircleMember[];
  @Input() item?: ExpertCircle;
  @Input() editState = false;
  @Input() checkAllState?: number;
  @Input() showHealthPublic = false;
  @Output() readonly childEvent = new EventEmitter<MemberEvent>();
}
