import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { SupplyReport } from '../../index-entry';

/** Takes the values of indexes, report by report. */
@Component({ selector: 'supply-index-list-component', template: '' })
export class SupplyIndexListComponent {
  @Input() items?: { obj?: SupplyReport[] };
  @Output() readonly childEvents = new EventEmitter<KeywordLinkItem>();
}
