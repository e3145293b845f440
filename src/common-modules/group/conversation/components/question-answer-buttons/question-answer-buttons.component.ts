import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { Conversation } from '../../conversation';

/** Where a doctor answers, and what else a doctor can do with a conversation. */
@Component({ selector: 'question-answer-buttons-component', template: '' })
export class QuestionAnswerButtonsComponent {
  @Input() answerContent = '';
  @Input() questionDetail?: Conversation;
  @Input() questionId?: Id;
  @Input() conversationId?: Id;
  @Input() expertCircleId?: Id;
  @Input() patientId?: Id;
  @Input() currentUserId?: Id;
  @Input() transferState = false;
  @Output() readonly update = new EventEmitter<void>();
  @Output() readonly changed = new EventEmitter<void>();
  @Output() readonly focused = new EventEmitter<void>();
  @Output() readonly transferChildEvent = new EventEmitter<void>();
  @Output() readonly fabSelected = new EventEmitter<{ handleName: string }>();
}
