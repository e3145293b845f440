import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PagedList } from '@shared/lists/paged-list';
import type { PointsGift } from '../../points';

/** The gifts that points are changed for. */
@Component({
  selector: 'points-list-component',
  imports: [AppSharedModule],
  templateUrl: './points-list.component.html',
  styleUrl: './points-list.component.css',
})
export class PointsListComponent {
  @Input({ required: true }) pointsList!: PagedList<PointsGift>;
  @Output() readonly childEvent = new EventEmitter<PointsGift>();

  /** Some records carry the word in place of nothing. */
  countOf({ unfinishedTaskNumber }: PointsGift): number {
    return Number(unfinishedTaskNumber) || 0;
  }
}
