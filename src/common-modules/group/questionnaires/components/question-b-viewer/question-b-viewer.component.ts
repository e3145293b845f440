import { Component, Input } from '@angular/core';
import type { QuestionnaireQuestion } from '../../questionnaire';

/** The answers that a question offers. */
@Component({ selector: 'question-b-viewer-component', template: '' })
export class QuestionBViewerComponent {
  @Input() item?: QuestionnaireQuestion;
}
