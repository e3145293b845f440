import { Component, EventEmitter, Input, Output } from '@angular/core';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import type { KeywordEntry, KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import type { KnowledgeField } from '../../pelkin-bot.server';

/** The sections of a drug, as its package insert has them. */
@Component({
  selector: 'drug-info-component',
  imports: [KeywordLinkContentDirective],
  templateUrl: './drug-info.component.html',
  styleUrl: './drug-info.component.css',
})
export class DrugInfoComponent {
  @Input({ required: true }) items!: readonly KnowledgeField[];
  @Input() keywords?: KeywordEntry[] | null;
  /** The entries of the link that was tapped. */
  @Output() readonly childEvent = new EventEmitter<KeywordMatch[]>();
}
