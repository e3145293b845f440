/*
 * Turns an entry into a card by asking `questionnaireTexts` for its title, action and done mark,
 * and passes a tap on to the parent with the entry. Without permission or without an entry nothing
 * is rendered.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import clipboard from '@icons/clipboard-outline.svg';
import { AttachmentCardComponent } from './attachment-card.component';
import type { ConversationEntry } from './conversation';
import { questionnaireTexts } from './questionnaire-texts';

/** The questionnaire that a patient was sent, for those who may see it. */
@Component({
  selector: 'conversation-questionnaire-component',
  imports: [AttachmentCardComponent],
  template: `
    @if (showContent && item) {
      @let texts = questionnaireTexts(item, true);
      <button
        type="button"
        attachment-card
        [icon]="clipboard"
        [title]="texts.title"
        [action]="texts.action"
        [done]="texts.isDone"
        (click)="childEvents.emit({ handleName: 'transferQuestionnaire', params: item })"
      ></button>
    }
  `,
})
export class ConversationQuestionnaireComponent {
  @Input() item?: ConversationEntry;
  @Input() showContent = false;
  /**
   * The same shape of name and entry as the dinosis component emits, with a name of its own.
   */
  @Output() readonly childEvents = new EventEmitter<{
    handleName: 'transferQuestionnaire';
    params: ConversationEntry;
  }>();

  readonly clipboard = clipboard;
  /**
   * Held as a field so that the template can call the imported function.
   */
  readonly questionnaireTexts = questionnaireTexts;
}
