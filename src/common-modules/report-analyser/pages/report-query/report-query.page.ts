/*
 * Looks up the reports of the period given in the navigation parameters. The result in `found`
 * serves both ways onward: a single report is opened together with the exam ids of the query, and
 * the interpretation uses those ids alone. Once something has been found, returning to the page
 * does not ask the server again.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import documentText from '@icons/document-text-outline.svg';
import type { ScrollBaseCustomEvent, ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { type QueriedReport, ReportAnalyserServerApis } from '../../report-analyser.server';

const DEFAULT_SERVER_ERROR_MSG = '服务器出错啦';

/** The reports of a period, to look at one by one or to have interpreted together. */
@Component({
  selector: 'report-query-page',
  imports: [AppSharedModule],
  templateUrl: './report-query.page.html',
})
export class ReportQueryPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly reportAnalyserServerApis = inject(ReportAnalyserServerApis);
  private readonly openInterpretation = openInterpretation();

  readonly documentText = documentText;
  /** As "yyyy-MM-dd". */
  readonly startDate: string;
  readonly endDate: string;
  readonly found = loaded(() => this.queryReport(), { failure: DEFAULT_SERVER_ERROR_MSG });

  constructor() {
    // Opened without parameters, the page still works with empty dates instead of failing here.
    const { startDate = '', endDate = '' } = this.appNavCtrl.getParams<'report-analyser/report-query'>() ?? {};
    this.startDate = startDate;
    this.endDate = endDate;
  }

  ionViewWillEnter(): void {
    // Coming back from a report keeps the list that is there. As long as there is no result, each
    // entry asks again.
    if (!this.found.value) void this.found.refresh();
  }

  /** Nothing when the period has no reports. */
  queryReport() {
    // The server's name for the start is `beginDate`. A missing answer, a missing list and an
    // empty one all become `null` below, so a value that is set has at least one report.
    const period = { beginDate: this.startDate, endDate: this.endDate };
    return this.reportAnalyserServerApis
      .queryReport(period)
      .pipe(map((found) => (found?.reportList?.length ? found : null)));
  }

  navToReportQueryDetail(reportParam: QueriedReport) {
    // May only be called once reports have been found. The ids belong to the whole query, not just
    // to the report that was tapped.
    const { examIds } = this.found.value!;
    return this.appNavCtrl.push('report-analyser/report-query-detail', { reportParam, examIds });
  }

  navToResultexplanation() {
    const { examIds } = this.found.value!;
    return this.openInterpretation(() => this.reportAnalyserServerApis.appOneKeyInterpretation(examIds), {
      empty: '未获取到记录详情~',
      failure: DEFAULT_SERVER_ERROR_MSG,
    });
  }

  /** For whoever measures how long lists scroll. */
  async logScrollEnd({ target }: ScrollBaseCustomEvent): Promise<void> {
    const { scrollHeight } = await target.getScrollElement();
    console.log('logScrollEnd');
    console.log('内容高度: ', scrollHeight);
  }
}
