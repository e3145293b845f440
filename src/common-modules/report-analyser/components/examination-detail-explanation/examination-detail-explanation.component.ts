import { Component, Input } from '@angular/core';
import type { InterpretedIndex } from '@shared/health-record/report-interpretation';

/** What is normal for a value, and what it means. */
@Component({
  selector: 'examination-detail-explanation-component',
  template: `
    @if (itemIndex?.referenceValue) {
      <h4>参考值</h4>
      <p>{{ itemIndex?.referenceValue }}</p>
    }
    @if (itemIndex?.clinicalSignificance) {
      <h4>医学解释</h4>
      <div [innerHTML]="itemIndex?.clinicalSignificance"></div>
    }
  `,
  styles: `
    :host {
      display: block;
      padding-bottom: 12px;
      color: var(--text-muted);
    }
    h4 {
      margin: 0;
      font-size: 1rem;
    }
    p {
      margin: 0 0 4px;
    }
  `,
})
export class ExaminationDetailExplanationComponent {
  @Input() itemIndex?: InterpretedIndex;
}
