import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { SuppliedIndexList } from '../../index-entry';

/** Lab values that the patient has supplied. */
@Component({ selector: 'has-supply-index-list-component', template: '' })
export class HasSupplyIndexListComponent {
  @Input() data?: SuppliedIndexList;
  @Output() readonly childEvents = new EventEmitter<KeywordLinkItem>();
}
