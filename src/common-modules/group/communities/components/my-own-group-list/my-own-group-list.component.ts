import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ExpertCircle } from '../../community';

/** The communities that a doctor leads, and those in which the doctor is a guest. */
@Component({ selector: 'my-own-group-list-component', template: '' })
export class MyOwnGroupListComponent {
  @Input() ownerCircleList?: ExpertCircle[];
  @Input() expertCircleList?: ExpertCircle[];
  @Output() readonly childEvent = new EventEmitter<{
    handleName: 'itemSelected' | 'memberInfo' | 'checkSelected';
    item: ExpertCircle;
  }>();
}
