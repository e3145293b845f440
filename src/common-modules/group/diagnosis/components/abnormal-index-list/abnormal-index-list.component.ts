/*
 * Hands the titles and entries of one list to `index-values` and deals with its two events in
 * different ways. Opening an entry is handled here, by pushing a detail page, while a wish for an
 * explanation goes up to the parent unchanged. Until `item` is set, both inputs are undefined.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { IndexAnomalyEntry, IndexAnomalyList } from '../../index-entry';
import { IndexValuesComponent } from '../index-values/index-values.component';

/** Abnormal lab values under the names of their reports. */
@Component({
  selector: 'abnormal-index-list-component',
  imports: [IndexValuesComponent],
  template: `
    <index-values
      [titles]="item?.indexTitleList"
      [entries]="item?.indexAnomalyShowList"
      (open)="routerIndexComplex($event)"
      (explain)="childEvents.emit($event)"
    />
  `,
})
export class AbnormalIndexListComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input() item?: IndexAnomalyList;
  @Input() userId?: Id;
  @Output() readonly childEvents = new EventEmitter<KeywordLinkItem>();

  /**
   * Takes `userId` at the moment of the tap, and does not wait for the push to end.
   */
  routerIndexComplex({ indexId }: IndexAnomalyEntry): void {
    const params = { healthRecordUserId: this.userId, indexIds: indexId };
    void this.appNavCtrl.push('group/index-detail-complex', params);
  }
}
