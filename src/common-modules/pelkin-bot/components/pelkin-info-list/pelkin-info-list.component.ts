import { Component, EventEmitter, Input, type OnChanges, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import type { KeywordEntry, KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import type { KnowledgeField } from '../../pelkin-bot.server';
import { type SectionText, textsOf } from '../../section-texts';
import { sectionIcon } from '../section-icons';

/** The sections of a knowledge entry, with links to other entries in their texts. */
@Component({
  selector: 'pelkin-info-list-component',
  imports: [AppSharedModule, KeywordLinkContentDirective],
  templateUrl: './pelkin-info-list.component.html',
  styleUrl: './pelkin-info-list.component.css',
})
export class PelkinInfoListComponent implements OnChanges {
  @Input({ required: true }) items!: readonly KnowledgeField[];
  /** The terms that become links; none without them. */
  @Input() keywords?: KeywordEntry[] | null;
  /** The entries of the link that was tapped. */
  @Output() readonly childEvent = new EventEmitter<KeywordMatch[]>();

  readonly sectionIcon = sectionIcon;
  sections: { field: KnowledgeField; texts: SectionText[] }[] = [];

  ngOnChanges(): void {
    this.sections = this.items.map((field) => ({ field, texts: textsOf(field) }));
  }
}
