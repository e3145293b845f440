/*
 * Draws a drug card as entry rows, with show_msg as the name and company_name as the second line.
 * Taps on the rows and on the button for more leave through childEvent unchanged.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ChatCard, ChatEvent } from './chat';
import { EntryRowsComponent } from './entry-rows.component';

@Component({
  selector: 'pelkin-chat-list-drug-component',
  imports: [EntryRowsComponent],
  template: `
    <entry-rows
      heading="Pelkin智能查找到下列相关药物："
      title="show_msg"
      detail="company_name"
      [item]="item"
      (childEvent)="childEvent.emit($event)"
    />
  `,
})
export class PelkinChatListDrugComponent {
  @Input({ required: true }) item!: ChatCard;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();
}
