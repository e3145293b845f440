/*
 * Feeds one list of supplied values to the shared value view and passes its explain events on
 * unchanged. Without data both inputs are undefined. It does not bind `open`, so the index names
 * there stay plain text.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { SuppliedIndexList } from '../../index-entry';
import { IndexValuesComponent } from '../index-values/index-values.component';

/** Lab values that the patient has supplied. */
@Component({
  selector: 'has-supply-index-list-component',
  imports: [IndexValuesComponent],
  template: `<index-values [titles]="data?.title" [entries]="data?.data" (explain)="childEvents.emit($event)" />`,
})
export class HasSupplyIndexListComponent {
  @Input() data?: SuppliedIndexList;
  @Output() readonly childEvents = new EventEmitter<KeywordLinkItem>();
}
