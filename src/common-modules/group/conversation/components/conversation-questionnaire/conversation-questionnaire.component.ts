import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ConversationEntry } from '../../conversation';

/** The questionnaire in an entry, for those who may see it. */
@Component({ selector: 'conversation-questionnaire-component', template: '' })
export class ConversationQuestionnaireComponent {
  @Input() item?: ConversationEntry;
  @Input() showContent = false;
  @Output() readonly childEvents = new EventEmitter<{
    handleName: 'transferQuestionnaire';
    params: ConversationEntry;
  }>();
}
