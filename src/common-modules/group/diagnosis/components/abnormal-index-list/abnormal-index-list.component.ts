import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { IndexAnomalyList } from '../../index-entry';

/** Abnormal lab values under the names of their reports. */
@Component({ selector: 'abnormal-index-list-component', template: '' })
export class AbnormalIndexListComponent {
  @Input() item?: IndexAnomalyList;
  @Input() userId?: Id;
  @Output() readonly childEvents = new EventEmitter<KeywordLinkItem>();
}
