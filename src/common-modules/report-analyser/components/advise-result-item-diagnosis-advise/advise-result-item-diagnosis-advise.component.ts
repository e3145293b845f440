/*
 * Draws one piece of advice behind its number, with the known terms in it tappable. The number
 * comes with the item and is not counted here. Taps on terms are passed to the parent, which has
 * to act on them.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { DiagnosisAdvice } from '@shared/health-record/report-interpretation';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import type { KeywordMatch } from '@shared/keyword-links/keyword-link-provider';

/** One numbered piece of advice. */
@Component({
  selector: 'advise-result-item-diagnosis-advise-component',
  imports: [KeywordLinkContentDirective],
  template: `
    @if (diagnosisItem; as item) {
      <p>
        {{ item.no }}.
        <span
          keywordLinkContent
          [content]="{ sourceHtml: item.advise, keywords: item.keywords }"
          (linkClick)="onlinkClick($event)"
        ></span>
      </p>
    }
  `,
  styles: `
    p {
      margin: 0 0 var(--gap-small);
      overflow-wrap: anywhere;
    }
  `,
})
export class AdviseResultItemDiagnosisAdviseComponent {
  @Input() diagnosisItem?: DiagnosisAdvice;
  /** What a tapped term stands for. */
  @Output() readonly linkClick = new EventEmitter<KeywordMatch[]>();

  onlinkClick(items: KeywordMatch[]): void {
    // Sent on by hand because an Angular output reaches only the direct listener, here this
    // component's own template.
    this.linkClick.emit(items);
  }
}
