/*
 * Draws a hospital card as entry rows, with the hospital's name first and its address as the
 * second line. The wrapper adds no handling of its own: events from the rows pass straight up.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ChatCard, ChatEvent } from './chat';
import { EntryRowsComponent } from './entry-rows.component';

@Component({
  selector: 'pelkin-chat-list-hospital-component',
  imports: [EntryRowsComponent],
  template: `
    <entry-rows
      heading="Pelkin智能查找到下列相关医院："
      title="hospital_cn_name"
      detail="hospital_address"
      [item]="item"
      (childEvent)="childEvent.emit($event)"
    />
  `,
})
export class PelkinChatListHospitalComponent {
  @Input({ required: true }) item!: ChatCard;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();
}
