import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { CircleDoctor, ExpertCircle } from '../../community';

/** A community’s card: what it is, its doctors, its introduction and its fees. */
@Component({ selector: 'group-info-component', template: '' })
export class GroupInfoComponent {
  @Input() groupInfo?: ExpertCircle;
  @Input() hiddenIntroduce = false;
  @Input() isRole = false;
  @Input() showOutButton = false;
  @Input() doctorList: CircleDoctor[] = [];
  @Output() readonly update = new EventEmitter<{ handleName: 'showPreview' } | void>();
  @Output() readonly itemSelected = new EventEmitter<CircleDoctor>();
}
