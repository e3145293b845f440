import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ChatCard, ChatEvent } from './chat';

/** Leads to all entries of a card that has more than the chat can show. */
@Component({
  selector: 'more-of-card',
  template: `
    @if (item.list && item.list.length > 3) {
      <button type="button" (click)="childEvent.emit({ name: 'showBig', data: item.list, type: item.type, q: item.q })">
        查看更多
      </button>
    }
  `,
  styles: `
    button {
      width: 100%;
      min-height: 44px;
      margin-bottom: -10px;
      border-top: 1px solid var(--line);
      color: var(--accent);
    }
  `,
})
export class MoreOfCardComponent {
  @Input({ required: true }) item!: ChatCard;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();
}
