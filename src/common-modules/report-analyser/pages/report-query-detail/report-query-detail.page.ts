/*
 * Fetches and shows the content of a single report chosen on the query page. The navigation
 * parameters supply the report and the exam ids of its query, and both go into the request. The
 * data is loaded anew on every entry.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { LabResultComponent } from '../../components/lab-result/lab-result.component';
import { ReportAnalyserServerApis } from '../../report-analyser.server';

/** What one report of the period holds: lab values, or the findings of an imaging examination. */
@Component({
  selector: 'report-query-detail-page',
  imports: [AppSharedModule, LabResultComponent],
  templateUrl: './report-query-detail.page.html',
})
export class ReportQueryDetailPage implements ViewWillEnter {
  readonly reportAnalyserServerApis = inject(ReportAnalyserServerApis);
  /**
   * Has to stand above `isImaging`, which reads it during initialisation. The page cannot be
   * created without these parameters.
   */
  private readonly params = inject(AppNavController).getParams<'report-analyser/report-query-detail'>()!;

  /**
   * Compared as text, so 1 and "1" both mean imaging; a missing value does not.
   */
  readonly isImaging = String(this.params.reportParam.isDicom) === '1';
  readonly reportDetail = loaded(() => this.getIndexList(), { failure: '服务器出错啦~' });

  ionViewWillEnter(): void {
    void this.reportDetail.refresh();
  }

  getIndexList() {
    const { examIds, reportParam } = this.params;
    return this.reportAnalyserServerApis.getIndexList(examIds, reportParam.reportId);
  }
}
