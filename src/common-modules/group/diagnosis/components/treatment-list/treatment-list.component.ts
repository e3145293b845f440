import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { Disease } from '../../inquiry';

/** Diseases, of which the doctor confirms one. */
@Component({ selector: 'treatment-list-component', template: '' })
export class TreatmentListComponent {
  @Input() items?: Disease[];
  @Input() patientUserId?: Id;
  @Output() readonly childEvent = new EventEmitter<KeywordLinkItem>();
  @Output() readonly backEvent = new EventEmitter<Disease>();
}
