/*
 * Lays a card's entries out as tappable tags under a line that names their kind, and sends a
 * tapped entry up whole in an itemSelected event. With more than three entries, a button below
 * asks for the full list through the same output.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ChatCard, ChatEvent } from './chat';
import { MoreOfCardComponent } from './more-of-card.component';

/**
 * Keyed by the card's type. A type missing here would leave the line without its noun, so keep
 * this in step with the types that the chat list maps to 'disease'.
 */
const subjects: Record<string, string> = {
  disease: '疾病',
  index: '指标',
  med_lab_science: '检验检查',
  symptom: '症状',
};

/** Things that a name says enough about: diseases, indexes, examinations, symptoms. */
@Component({
  selector: 'pelkin-chat-list-disease-component',
  imports: [MoreOfCardComponent],
  template: `
    Pelkin智能查找到下列相关{{ subjects[item.type] }}：
    <div class="tags">
      @for (entry of item.list; track entry) {
        <button type="button" class="tag" (click)="childEvent.emit({ name: 'itemSelected', data: entry })">
          {{ entry.show_msg || entry.show_name }}
        </button>
      }
    </div>
    <more-of-card [item]="item" (childEvent)="childEvent.emit($event)" />
  `,
  styles: `
    .tags {
      max-height: var(--chips-height);
      margin: 8px 0;
      overflow-y: auto;
    }
    .tag {
      color: var(--accent);
    }
  `,
})
export class PelkinChatListDiseaseComponent {
  @Input({ required: true }) item!: ChatCard;
  @Output() readonly childEvent = new EventEmitter<ChatEvent>();

  readonly subjects = subjects;
}
