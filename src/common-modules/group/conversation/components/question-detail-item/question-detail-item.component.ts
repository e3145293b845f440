import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { Conversation, ConversationEntry } from '../../conversation';

/** An entry of a conversation. */
@Component({ selector: 'question-detail-item-component', template: '' })
export class QuestionDetailItemComponent {
  @Input() detailItem?: ConversationEntry;
  @Input() viewerRole = 'all';
  @Input() mainItem?: Conversation;
  @Output() readonly msgPress = new EventEmitter<{ ev: Event; detailItem: ConversationEntry }>();
  @Output() readonly transferMember = new EventEmitter<Id>();
  @Output() readonly transferLeader = new EventEmitter<Id>();
  @Output() readonly transferInput = new EventEmitter<string>();
}
