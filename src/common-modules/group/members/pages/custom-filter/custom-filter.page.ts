/*
 * Backs the dialog in which each index gets its rule. Edits land in the caller's own objects, so
 * `cancel` withholds the result but does not undo them.
 */
import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { IndexRule } from '../../member';
import { type IndexFilter, clearFilter } from './index-filter';

/** Filters patients by their lab values. Opened as a dialog, edits `filterData` in place and closes with it. */
@Component({
  selector: 'custom-filter-page',
  imports: [AppSharedModule],
  templateUrl: './custom-filter.page.html',
  styleUrl: './custom-filter.page.css',
})
export class CustomFilterPage {
  @Input() filterData: IndexFilter[] = [];

  readonly rules = IndexRule;
  readonly clear = clearFilter;
  /**
   * Null outside a modal, where `cancel` and `finish` then do nothing.
   */
  private readonly dialog = inject(IonModalToken, { optional: true });

  hasBounds({ defalut: { beginValue, endValue } }: IndexFilter): boolean {
    // A bound of 0 counts; null, undefined and "" do not.
    return [beginValue, endValue].every((bound) => (bound ?? '') !== '');
  }

  cancel(): void {
    void this.dialog?.dismiss();
  }

  finish(): void {
    void this.dialog?.dismiss({ data: this.filterData });
  }
}
