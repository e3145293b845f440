import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { TreatmentMode, TreatmentStep } from '../../treatment-step';

/** A step of a treatment plan. */
@Component({ selector: 'assist-treatment-list-component', template: '' })
export class AssistTreatmentListComponent {
  @Input() data?: TreatmentStep;
  @Input() patientUserId?: Id;
  @Output() readonly childEvent = new EventEmitter<
    | { name: 'selectListSelected'; item: { id: Id; name: string } }
    | { name: 'dataListSelected'; item: TreatmentMode }
    | { name: 'indexSelected'; item: KeywordLinkItem }
  >();
}
