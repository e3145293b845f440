/*
 * Leads to an interpretation by three routes and finds out on every entry what the record holds.
 * Entering asks the server for the report state first, and for the recent count only when there
 * are reports. A recent batch is interpreted through `openInterpretation`, while a chosen period
 * is handed to the query page as navigation parameters. The two date fields limit each other
 * through `startMax` and `endMin`, which change as soon as the other date does.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import analytics from '@icons/analytics-outline.svg';
import calendar from '@icons/calendar-outline.svg';
import scan from '@icons/scan-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { RecentBatch } from '@shared/health-record/server/read-report.server';
import { ReportAnalyserServerApis } from '../../report-analyser.server';

const DEFAULT_SERVER_ERROR_MSG = '服务器出错啦';

/** The ways to an interpretation: new sheets, the latest ones of the record, or those of a chosen period. */
@Component({
  selector: 'report-analyser-home-page',
  imports: [AppSharedModule],
  templateUrl: './report-analyser-home.page.html',
  styleUrl: './report-analyser-home.page.css',
})
export class ReportAnalyserHomePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly reportAnalyserServerApis = inject(ReportAnalyserServerApis);
  readonly toastUtils = inject(ToastUtils);
  readonly stateService = inject(StateService);
  private readonly untilClosed = untilClosed();
  private readonly openInterpretation = openInterpretation();

  readonly icons = { analytics, calendar, scan };
  readonly RecentBatch = RecentBatch;

  hasReports = true;
  /** Of the last month. */
  latelyReportNum = '';

  startDate = '';
  endDate = '';
  startMax = dateText(new Date(), 'yyyy-MM-dd');
  readonly endMax = this.startMax;
  /**
   * Swaps only the year of today's date: "2024-05-07" gives "1980-05-07". As 1980 was a leap year,
   * 29 February also gives a real date.
   */
  endMin = `1980${this.startMax.slice(4)}`;

  /** On every entry, since the first sheet may just have been uploaded. */
  ionViewWillEnter(): void {
    void this.getHealthReports();
  }

  async getHealthReports(): Promise<void> {
    const texts = { failure: DEFAULT_SERVER_ERROR_MSG };
    const state = await this.untilClosed(this.reportAnalyserServerApis.getReportState(), texts);
    if (state === undefined) return;
    // Comparing as text treats 0 and "0" alike. An `undefined` answer has already ended the method
    // with the former values kept, while `null` gets here and counts as having reports.
    this.hasReports = String(state?.reportState) !== '0';
    if (!this.hasReports) return;
    const count = await this.untilClosed(this.reportAnalyserServerApis.getLastOcrReportCount(), texts);
    // Without an answer the former number stays on the page. An answer without `ocrReportCount`
    // empties it, and a count of 0 is shown as "0".
    if (count) this.latelyReportNum = String(count.ocrReportCount ?? '');
  }

  appOCRRecentBatch(type: RecentBatch) {
    return this.openInterpretation(() => this.reportAnalyserServerApis.appOCRRecentBatch({ type }), {
      empty: type === RecentBatch.LastMonth ? '没有查询到您最近的化验单情况' : '没有查询到您近一年的化验单情况',
      failure: DEFAULT_SERVER_ERROR_MSG,
    });
  }

  onStartDateChanghe(): void {
    // A start of "2024-03-01" makes that day the earliest end; the other handler sets the latest
    // start in the same way.
    this.endMin = this.startDate;
  }

  onEndDateChanghe(): void {
    this.startMax = this.endDate;
  }

  async navToReportQuery(): Promise<void> {
    const { startDate, endDate } = this;
    // The start is checked first, so with both dates empty only its message appears. Nothing is
    // pushed until both are filled in.
    if (!startDate) return this.toastUtils.showToast('请选择开始时间');
    if (!endDate) return this.toastUtils.showToast('请选择结束时间');
    await this.appNavCtrl.push('report-analyser/report-query', { startDate, endDate });
  }

  /** The members of one organisation have no record here, so their sheets take another way. */
  navToReportUpload() {
    const { orgId } = this.stateService.getState(orgInfoState.stateName);
    const page = orgId === OrgId.Dorvitsa ? 'report-dorvitsa-upload' : 'report-upload';
    return this.appNavCtrl.push(`report-analyser/${page}`);
  }
}
