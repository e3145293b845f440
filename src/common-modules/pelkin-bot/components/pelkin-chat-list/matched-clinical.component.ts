/*
 * Shows the entity that a question matched inside the matched frame, and sends that entity up as
 * itemSelected when the frame is tapped. The type decides the body: a PDF hint for a pathway,
 * show_msg for a template, show_content for the rest. Crises and symptoms alone carry the hint
 * that there is more, yet the tap is emitted for any type.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import documentText from '@icons/document-text.svg';
import type { BotMatchedEntity } from '../../pelkin-bot.server';
import type { BotMessage, ChatEvent } from './chat';
import { MatchedCardComponent } from './matched-card.component';

/** A crisis, a pathway, a symptom, or an answer that has a title of its own. */
@Component({
  selector: 'pelkin-chat-list-matched-clinical-component',
  imports: [IonIcon, MatchedCardComponent],
  template: `
    <matched-card
      [name]="entity.show_name"
      [hasMore]="entity.type === 'clinical_crisis' || entity.type === 'symptom'"
      (opened)="childEvent.emit({ name: 'itemSelected', data: entity })"
    >
      @switch (entity.type) {
        @case ('clinical_pathway') {
          <ion-icon [icon]="documentText" aria-hidden="true" /> 击查看pdf
        }
        @case ('template') {
          {{ entity.show_msg }}
        }
        @default {
          {{ entity.show_content }}
        }
      }
    </matched-card>
  `,
  styles: `
    ion-icon {
      color: var(--alert);
      font-size: 1.25rem;
      vertical-align: -0.25em;
    }
  `,
})
export class PelkinChatListMatchedClinicalComponent {
  @Input({ required: true }) chat!: BotMessage;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();

  readonly documentText = documentText;

  /**
   * The cast checks nothing. The template reads entity.type directly, so `map` must hold an entity
   * before this is drawn.
   */
  get entity(): BotMatchedEntity {
    return this.chat.map as BotMatchedEntity;
  }
}
