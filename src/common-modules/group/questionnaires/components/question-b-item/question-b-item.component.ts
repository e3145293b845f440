import { Component, Input } from '@angular/core';
import type { QuestionnaireTemplate } from '../../questionnaire';

/** A template at a glance. */
@Component({ selector: 'question-b-item-component', template: '' })
export class QuestionBItemComponent {
  @Input() item?: Pick<QuestionnaireTemplate, 'name' | 'tagList' | 'templateType'>;
}
