import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { CreateGroupData, ExpertCircle } from '../../community';

/** The settings of a community. Writes them into `item`. */
@Component({ selector: 'create-group-component', template: '' })
export class CreateGroupComponent {
  @Input() item?: CreateGroupData;
  @Input() free = false;
  @Input() groupdDetail?: ExpertCircle;
  @Input() defaultCreateCircleCharge: number | string = '';
  @Input() doctorCreateCircleCharge: number | string = '';
  @Input() edit = false;
  @Output() readonly childEvent = new EventEmitter<'done' | 'delete'>();
}
