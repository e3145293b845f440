import { Directive, ElementRef, EventEmitter, Input, type OnChanges, Output, inject } from '@angular/core';
import DOMPurify from 'dompurify';
import { type KeywordEntry, KeywordLinkProvider, type KeywordMatch } from './keyword-link-provider';

export interface KeywordLinkContent {
  sourceHtml?: string | null;
  keywords?: KeywordEntry[] | null;
}

/**
 * Shows a text of the server with its medical terms as links:
 *
 *     <div keywordLinkContent [content]="{ sourceHtml, keywords }" (linkClick)="openKnowledge($event[0])"></div>
 */
@Directive({ selector: '[keywordLinkContent]', host: { '(click)': 'onClick($event)' } })
export class KeywordLinkContentDirective implements OnChanges {
  @Input() content?: KeywordLinkContent | null;
  /** The entries of the link that was tapped. */
  @Output() readonly linkClick = new EventEmitter<KeywordMatch[]>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly keywordLinkProvider = inject(KeywordLinkProvider);

  ngOnChanges(): void {
    const { sourceHtml, keywords } = this.content ?? {};
    const html = keywords ? this.keywordLinkProvider.markupConvert(sourceHtml, keywords) : (sourceHtml ?? '');
    // The framework's own sanitizer would remove the ids, which say what the links stand for.
    this.element.innerHTML = DOMPurify.sanitize(html, {
      USE_PROFILES: { html: true },
      FORBID_TAGS: ['style', 'form', 'input', 'textarea', 'select', 'button'],
    });
  }

  onClick({ target }: Event): void {
    const { id, classList } = target as HTMLElement;
    if (classList.contains(this.keywordLinkProvider.CLASS_NAME)) {
      this.linkClick.emit(this.keywordLinkProvider.parseIdStr(id));
    }
  }
}
