/*
 * Draws a card's entries as a scrolling column of buttons for the card components that wrap it.
 * The wrapper chooses by field name what to print: with title "show_msg" and detail
 * "company_name", a row reads entry.show_msg and then entry.company_name. Tapped rows and the
 * button for more share one output, which the wrapper passes on.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { BotCardEntry } from '../../pelkin-bot.server';
import type { ChatCard, ChatEvent } from './chat';
import { MoreOfCardComponent } from './more-of-card.component';

/** The entries of a card one below the other, each with a second line where there is one. */
@Component({
  selector: 'entry-rows',
  imports: [MoreOfCardComponent],
  template: `
    <p>{{ heading }}</p>
    <div class="rows">
      @for (entry of item.list; track entry) {
        <button type="button" (click)="childEvent.emit({ name: 'itemSelected', data: entry })">
          <span [class.one-line]="item.type === 'drug'">{{ entry[title] }}</span>
          @if (entry[detail]; as text) {
            <small>{{ text }}</small>
          }
        </button>
      }
    </div>
    <more-of-card [item]="item" (childEvent)="childEvent.emit($event)" />
  `,
  styles: `
    p {
      margin: 0 0 4px;
    }
    .rows {
      max-height: var(--rows-height);
      overflow-y: auto;
    }
    button {
      display: block;
      width: 100%;
      min-height: 44px;
      padding: 5px 0;
      border-top: 1px solid var(--line);
      text-align: start;
    }
    :is(span, small) {
      display: block;
    }
    .one-line {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    span {
      color: var(--accent);
    }
    small {
      color: var(--text-muted);
      font-size: var(--text-small);
      line-height: 1.4;
    }
  `,
})
export class EntryRowsComponent {
  @Input({ required: true }) item!: ChatCard;
  @Input({ required: true }) heading!: string;
  /** The fields of an entry that say what it is called, and more about it. */
  @Input({ required: true }) title!: keyof BotCardEntry;
  /**
   * An entry whose field is empty or absent gets no second line, so rows may differ in height. The
   * name is cut to one line for drug cards alone; elsewhere it wraps.
   */
  @Input({ required: true }) detail!: keyof BotCardEntry;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();
}
