/*
 * Gives each finding of an examination a card of its own, titled with the item's name. The
 * `pre-line` style keeps the line breaks of the text but collapses runs of spaces.
 */
import { Component, Input } from '@angular/core';
import documentText from '@icons/document-text.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { RisResult } from '../../query-reports.server';

/** What an examination has shown, in the examiner's words. */
@Component({
  selector: 'ris-report-component',
  imports: [AppSharedModule],
  template: `
    @for (result of results; track result) {
      <section class="card">
        <h2 class="section-title"><ion-icon [icon]="icon" aria-hidden="true" /> {{ result.zbxmmc }}</h2>
        <p>{{ result.zbjg }}</p>
      </section>
    }
  `,
  styles: `
    ion-icon {
      color: var(--accent);
    }
    p {
      margin: 0;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
  `,
})
export class RisReportComponent {
  /**
   * An empty array renders nothing, not even a hint that there are no findings.
   */
  @Input({ required: true }) results!: RisResult[];

  readonly icon = documentText;
}
