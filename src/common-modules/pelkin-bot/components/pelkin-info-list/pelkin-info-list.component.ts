import { Component, EventEmitter, Input, type OnChanges, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import type { KeywordEntry, KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import type { KnowledgeField } from '../../pelkin-bot.server';
import { sectionIcon } from '../section-icons';

interface SectionText {
  typeName?: string;
  content?: string | null;
}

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

function textsOf({ fieldEngName, content }: KnowledgeField): SectionText[] {
  if (fieldEngName === 'anomalyDescription') {
    try {
      const texts: unknown = JSON.parse(content ?? '');
      if (Array.isArray(texts)) return texts as SectionText[];
    } catch {
      // Not every entry has such a list: it is a text like any other then.
    }
  }
  return [{ content }];
}
