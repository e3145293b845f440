import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { CircleOverview } from '../../community';

/** The latest question and article of a community. */
@Component({ selector: 'admin-view-list-component', template: '' })
export class AdminViewListComponent {
  @Input() data?: CircleOverview[];
  @Input() expertCircleId?: Id;
}
