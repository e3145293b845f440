/*
 * Shows a matched hospital in the matched frame, with the bot's avatar in place of the question
 * mark and the address as body. A tap sends the entity up as itemSelected.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { BotMatchedEntity } from '../../pelkin-bot.server';
import type { BotMessage, ChatEvent } from './chat';
import { MatchedCardComponent } from './matched-card.component';

@Component({
  selector: 'pelkin-chat-list-matched-hospital-component',
  imports: [MatchedCardComponent],
  template: `
    <matched-card
      picture="assets/imgs/pelkin/avatar.svg"
      [name]="entity.hospital_cn_name"
      (opened)="childEvent.emit({ name: 'itemSelected', data: entity })"
    >
      {{ entity.hospital_address }}
    </matched-card>
  `,
})
export class PelkinChatListMatchedHospitalComponent {
  @Input({ required: true }) chat!: BotMessage;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();

  /**
   * Relies on `map` being set, because the template reads its fields without a check.
   */
  get entity(): BotMatchedEntity {
    return this.chat.map as BotMatchedEntity;
  }
}
