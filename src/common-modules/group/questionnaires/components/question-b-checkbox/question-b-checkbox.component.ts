import { Component, Input } from '@angular/core';
import type { QuestionnaireTemplate } from '../../questionnaire';

/** A template to be ticked: writes `checked` into it. */
@Component({ selector: 'question-b-checkbox-component', template: '' })
export class QuestionBCheckboxComponent {
  @Input() item?: QuestionnaireTemplate;
}
