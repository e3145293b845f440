/*
 * Prints the show_msg of each line of a card as a paragraph, converted to HTML by the pipe. A card
 * without a list serves as its own single line, so { show_msg: 'a' } gives one paragraph, while an
 * empty list gives none. A line without show_msg leaves an empty paragraph.
 */
import { Component, Input } from '@angular/core';
import { TextToHtmlPipe } from '@shared/text/text-to-html.pipe';
import type { ChatCard } from './chat';

/** An answer in words. A long one scrolls in its bubble. */
@Component({
  selector: 'pelkin-chat-list-msg-component',
  imports: [TextToHtmlPipe],
  template: `
    @for (line of item.list ?? [item]; track $index) {
      <p [innerHTML]="line.show_msg ?? '' | textToHtml"></p>
    }
  `,
  styles: `
    :host {
      display: block;
      max-height: var(--text-height);
      overflow-y: auto;
      /* A shade at the foot, which the end of the text covers. */
      background:
        linear-gradient(transparent, var(--surface) 60%) bottom / 100% 40px no-repeat local,
        linear-gradient(transparent, var(--line)) bottom / 100% 10px no-repeat;
    }
    p {
      margin: 0;
    }
    p + p {
      margin-top: 8px;
    }
  `,
})
export class PelkinChatListMsgComponent {
  @Input({ required: true }) item!: ChatCard;
}
