/*
 * Shows members in the given order, with the row actions inherited from `MemberRows`. Whenever an
 * input changes, the length of the list goes to `drawn`.
 */
import { SlicePipe } from '@angular/common';
import { Component, Input, type OnChanges } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { drawnRows } from '@shared/lists/drawn-rows';
import type { ExpertCircle } from '../../../communities/community';
import type { CircleMember } from '../../member';
import { MemberRowComponent } from '../member-row/member-row.component';
import { MemberRows } from '../member-rows';

/** Members in the order in which they come. */
@Component({
  selector: 'member-list-by-date-component',
  imports: [AppSharedModule, MemberRowComponent, SlicePipe],
  templateUrl: './member-list-by-date.component.html',
  styleUrl: '../member-lines.css',
})
export class MemberListByDateComponent extends MemberRows implements OnChanges {
  @Input() items?: CircleMember[];
  @Input() item?: ExpertCircle;

  /**
   * Replaces the inherited marks with the same words in brackets.
   */
  override readonly marks = { closed: '[未公开]', moving: '[转群待确认]' };
  readonly drawn = drawnRows();

  /**
   * Runs when a new array is bound, not when the present one is changed in place. Missing items
   * count as 0.
   */
  ngOnChanges(): void {
    this.drawn.of(this.items?.length ?? 0);
  }
}
