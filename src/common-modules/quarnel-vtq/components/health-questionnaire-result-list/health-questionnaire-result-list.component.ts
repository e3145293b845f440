/*
 * Takes the answers of a health assessment from its parent and leaves showing them to the
 * template, with styles for two levels of headings and the text below.
 */
import { Component, Input } from '@angular/core';
import type { HqResultItem } from '../../questionnaires';

/** The answers of a health assessment, in words. */
@Component({
  selector: 'health-questionnaire-result-list-component',
  templateUrl: './health-questionnaire-result-list.component.html',
  styles: `
    h2,
    h3 {
      margin: 0;
      font-size: 1rem;
      line-height: 1.5;
    }
    h2 {
      font-weight: 600;
    }
    h3 {
      margin-top: 8px;
      color: var(--text-muted);
      font-weight: 400;
    }
    p {
      margin: 4px 0 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class HealthQuestionnaireResultListComponent {
  /**
   * May be missing or null, so the template has to cope with both.
   */
  @Input() resultList?: HqResultItem[] | null;
}
