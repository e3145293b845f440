import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { QuestionnaireTemplate } from '../../questionnaire';

/** Templates of questionnaires. */
@Component({ selector: 'question-b-list-component', template: '' })
export class QuestionBListComponent {
  @Input() items?: QuestionnaireTemplate[];
  @Input() questionnaireTemplateId?: Id | null;
  @Input() hasOption?: boolean | null;
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'itemSelected'; params: QuestionnaireTemplate }>();
}
