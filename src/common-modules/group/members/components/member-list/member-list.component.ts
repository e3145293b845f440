import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { PinyinGroup } from '@core/person/sort-utils';
import type { ExpertCircle } from '../../../communities/community';
import type { CircleMember, MemberEvent } from '../../member';

/** Members under the initials of their names. */
@Component({ selector: 'member-list-component', template: '' })
export class MemberListComponent {
  @Input() data?: PinyinGroup<CircleMember>[];
  @Input() item?: ExpertCircle;
  @Input() hideMemo = false;
  @Input() editState = false;
  @Input() checkAllState?: number;
  @Input() showHealthPublic = false;
  @Input() noOption = false;
  @Output() readonly childEvent = new EventEmitter<MemberEvent>();
}
