/*
 * Shows the texts of a matched entity's sections in the matched frame and sends the entity up when
 * it is tapped. The sections are flattened into one list whenever an input changes, and the
 * template draws from that list.
 */
import { Component, EventEmitter, Input, type OnChanges, Output } from '@angular/core';
import type { BotMatchedEntity, KnowledgeField } from '../../pelkin-bot.server';
import { type SectionText, textsOf } from '../../section-texts';
import type { BotMessage, ChatEvent } from './chat';
import { MatchedCardComponent } from './matched-card.component';

/** An index or an examination: what its sections say, without their headings. */
@Component({
  selector: 'pelkin-chat-list-matched-index-component',
  imports: [MatchedCardComponent],
  template: `
    <matched-card [name]="entity.show_msg" (opened)="childEvent.emit({ name: 'itemSelected', data: entity })">
      @for (text of texts; track $index) {
        <div>
          @if (text.typeName) {
            <b>{{ text.typeName }}</b>&ngsp;
          }
          <span [innerHTML]="text.content"></span>
        </div>
      }
    </matched-card>
  `,
})
export class PelkinChatListMatchedIndexComponent implements OnChanges {
  @Input({ required: true }) chat!: BotMessage;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();

  texts: SectionText[] = [];

  get entity(): BotMatchedEntity {
    return this.chat.map as BotMatchedEntity;
  }

  /**
   * Runs when the parent binds another chat object, not when the same one is altered in place.
   * matchedData must be the array of sections here; the entity itself has no flatMap.
   */
  ngOnChanges(): void {
    this.texts = (this.chat.matchedData as KnowledgeField[]).flatMap(textsOf);
  }
}
