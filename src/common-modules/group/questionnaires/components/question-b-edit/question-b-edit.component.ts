import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { QuestionnaireOption, QuestionnaireQuestion } from '../../questionnaire';

/** Writes the questions of a template, in the page’s own list. */
@Component({ selector: 'question-b-edit-component', template: '' })
export class QuestionBEditComponent {
  @Input() items?: QuestionnaireQuestion[];
  @Output() readonly childEvent = new EventEmitter<
    | { items: QuestionnaireQuestion[] }
    | { handleName: 'up' | 'down'; params: number }
    | { handleName: 'upOption' | 'downOption'; params: { data: QuestionnaireOption[]; index: number } }
  >();
}
