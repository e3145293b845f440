import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ConversationEntry } from '../../conversation';

/** The diagnosis in an entry, for those who may see it. */
@Component({ selector: 'conversation-diagnosis-component', template: '' })
export class ConversationDiagnosisComponent {
  @Input() item?: ConversationEntry;
  @Input() showContent = false;
  @Input() roleType = 0;
  @Output() readonly childEvents = new EventEmitter<{
    handleName: 'routerInquiry' | 'purchase';
    params: ConversationEntry;
  }>();
}
