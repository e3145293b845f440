/*
 * Lists the reference range and the medical explanation of a value, leaving out whichever is
 * missing. The explanation is bound as HTML, so its markup takes effect after Angular's
 * sanitising, while the range is shown as plain text.
 */
import { Component, Input } from '@angular/core';
import type { InterpretedIndex } from '@shared/health-record/report-interpretation';

/** What is normal for a value, and what it means. */
@Component({
  selector: 'examination-detail-explanation-component',
  template: `
    <dl>
      @if (itemIndex?.referenceValue) {
        <dt>参考值</dt>
        <dd>{{ itemIndex?.referenceValue }}</dd>
      }
      @if (itemIndex?.clinicalSignificance) {
        <dt>医学解释</dt>
        <dd [innerHTML]="itemIndex?.clinicalSignificance"></dd>
      }
    </dl>
  `,
  styles: `
    dl {
      margin: 0;
      padding-bottom: 8px;
      color: var(--text-muted);
    }
    dt {
      font-weight: 600;
    }
    dd {
      margin: 0 0 4px;
    }
  `,
})
export class ExaminationDetailExplanationComponent {
  @Input() itemIndex?: InterpretedIndex;
}
