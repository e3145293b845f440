import { Component, Input } from '@angular/core';
import type { QuestionSummary, ViewerRole } from '../../question';

/** A question in a list. A tap opens its conversation. */
@Component({ selector: 'question-list-item-component', template: '' })
export class QuestionListItemComponent {
  @Input() item?: QuestionSummary;
  @Input() viewerRole: ViewerRole = 'anonymous';
}
