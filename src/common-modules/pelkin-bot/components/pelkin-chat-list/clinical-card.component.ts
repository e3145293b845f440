/*
 * Draws a crisis or pathway card by handing it to the entry rows with a heading that names its
 * kind. Types other than clinical_crisis get the pathway heading, and taps pass up unchanged.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ChatCard, ChatEvent } from './chat';
import { EntryRowsComponent } from './entry-rows.component';

/** Crises and pathways. */
@Component({
  selector: 'pelkin-chat-list-clinical-component',
  imports: [EntryRowsComponent],
  template: `
    <entry-rows
      [heading]="'Pelkin智能查找到下列相关临床' + (item.type === 'clinical_crisis' ? '危象' : '路径') + '：'"
      title="show_name"
      detail="show_content"
      [item]="item"
      (childEvent)="childEvent.emit($event)"
    />
  `,
})
export class PelkinChatListClinicalComponent {
  @Input({ required: true }) item!: ChatCard;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();
}
