import { Component, Input } from '@angular/core';
import type { PatientTag } from '../../../tags/tag';
import type { Conversation } from '../../conversation';

/** The patient of a conversation, with the ways to what a doctor wants to know. */
@Component({ selector: 'question-inquiry-component', template: '' })
export class QuestionInquiryComponent {
  @Input() questionDetail?: Conversation;
  @Input() tagList: PatientTag[] = [];
}
