import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { IndexAnomalyList } from '../../index-entry';
import type { OperationRecord } from '../../inquiry';

/** Abnormal lab values and the operation of a smart diagnosis, both folded at first. */
@Component({ selector: 'inquiry-component', template: '' })
export class InquiryComponent {
  @Input() item?: IndexAnomalyList & { operationInfo?: OperationRecord };
  @Output() readonly childEvent = new EventEmitter<KeywordLinkItem | void>();
}
