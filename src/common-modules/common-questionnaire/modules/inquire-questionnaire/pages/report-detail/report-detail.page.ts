/*
 * Loads the findings of one examination by the reportId it was opened with, as soon as the page is
 * made.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { InquireQuestionnaireServer } from '../../inquire-questionnaire.server';

/** What an examination has found, thing by thing. */
@Component({
  selector: 'report-detail-page',
  imports: [AppSharedModule],
  templateUrl: './report-detail.page.html',
  styleUrl: './report-detail.page.css',
})
export class ReportDetailPage {
  private readonly server = inject(InquireQuestionnaireServer);
  private readonly params =
    inject(AppNavController).getParams<'common-questionnaire/inquire-questionnaire/report-detail'>()!;

  /**
   * An empty list and a missing one both become null, so the page has a single case for nothing
   * found: a report whose templates are [] gives null.
   */
  readonly templates = loaded(() =>
    this.server
      .getReportDetailByReportId(this.params.reportId)
      .pipe(map((report) => (report?.templates?.length ? report.templates : null))),
  );

  constructor() {
    void this.templates.refresh();
  }
}
