/*
 * Lists the reports that the query page handed over and opens the one that is chosen. The chosen
 * report travels whole as a page parameter, so the next page needs no request.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MedicalReportItem } from '../../medical-report.server';
import { sexText } from '../../sex-text';

/** What the query has found. */
@Component({
  selector: 'medical-report-list-page',
  imports: [AppSharedModule],
  templateUrl: './medical-report-list.page.html',
  styles: `
    /* A line ends between the facts, not within one. */
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 0 0.5em;
    }
  `,
})
export class MedicalReportListPage {
  readonly appNavCtrl = inject(AppNavController);

  /**
   * Null and missing both become an empty list, so the template can count on an array.
   */
  readonly reportList = this.appNavCtrl.getParams<'medical-report/medical-report-list'>()?.reportList ?? [];
  readonly sexText = sexText;

  navToReportDetail(reportDetail: MedicalReportItem) {
    return this.appNavCtrl.push('medical-report/medical-report-detail', { reportDetail });
  }
}
