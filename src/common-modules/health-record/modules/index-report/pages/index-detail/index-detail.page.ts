/*
 * Shows the values of one or more indexes over time, as a chart with a description in words or as
 * a table by day. Entering the page loads the values, and `show` fills the table and draws the
 * chart from the same reply. A new time frame redraws from the loaded values without a request.
 * Tapping a point of the chart loads the treatment of that day, and a row of the table leads to
 * the form that edits its report.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import barChartOutline from '@icons/bar-chart-outline.svg';
import gridOutline from '@icons/grid-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { seriesColour } from '@shared/charts/chart-options';
import { ChartComponent } from '@shared/charts/chart.component';
import { type ValueRange, valueRange } from '@shared/components/lab-value/value-range';
import { unitText } from '@shared/components/lab-value/unit-text';
import { DateRange, dateRangeNames } from '@shared/dates/date-range';
import { ScrolledList } from '@shared/lists/scrolled-list';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { RecordPage } from '../../../../record.page';
import { type IndexChartData, IndexChartProvider } from '../../index-chart-provider';
import { type IndexChartValues, IndexReportServerApis, type TreatmentPlan } from '../../index-report.server';
import { PageMode } from '../../page-mode';
import { TreatmentPlanComponent } from '../../components/treatment-plan/treatment-plan.component';
import { courseInWords } from './course-in-words';
import { type IndexDataGridRow, mergeIndexDataList } from './index-data-grid';

/** One index of the record over time, or several: as a chart with the treatment of each day, or as a table. */
@Component({
  selector: 'index-detail-page',
  imports: [AppSharedModule, ChartComponent, TreatmentPlanComponent],
  templateUrl: './index-detail.page.html',
  styleUrl: './index-detail.page.css',
})
export class IndexDetailPage extends RecordPage<{ indexIds: Id; pageMode: PageMode }> implements ViewWillEnter {
  private readonly indexReportServerApis = inject(IndexReportServerApis);
  private readonly indexChartProvider = inject(IndexChartProvider);

  readonly PageMode = PageMode;
  readonly timeFrames = dateRangeNames;
  readonly seriesColour = seriesColour;
  readonly unitText = unitText;
  readonly icons = { barChartOutline, gridOutline };

  /**
   * Starts in the mode that the opening page asked for, or as a chart if it named none.
   */
  pageMode = this.params.pageMode ?? PageMode.Chart;

  /**
   * `show` runs before an empty list becomes null, so an empty reply also clears the table and
   * redraws the chart.
   */
  readonly indexes = loaded(
    () =>
      this.indexReportServerApis.getIndexChartValues(this.healthRecordUserId, String(this.params.indexIds)).pipe(
        tap((indexes) => this.show(indexes)),
        map((indexes) => (indexes.length ? indexes : null)),
      ),
    this.access,
  );
  readonly dataGrid = new ScrolledList<IndexDataGridRow>();

  timeFrame?: DateRange;
  chartData: IndexChartData & { normal?: ValueRange } = { series: [] };
  /** What the chart says, one sentence an index; none where the time frame holds no value. */
  descriptions: string[] = [];

  /**
   * Empty until a point is tapped, which keeps `ionViewWillEnter` from asking for a treatment
   * without a day.
   */
  private tappedDate = '';
  readonly treatments = loaded(
    () => {
      // Held for this request, so the plans are paired with the day they were asked for even if
      // another point is tapped before the reply.
      const date = this.tappedDate;
      return this.indexReportServerApis
        .getTreatmentListByQueryTime(date, this.healthRecordUserId)
        .pipe(map((plans) => ({ date, plans })));
    },
    { failure: '加载失败', ...this.access },
  );

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.indexes);
    forgetWhenEntrySaved(() => this.treatments);
  }

  ionViewWillEnter(): void {
    // A tap on the treatment leads to where its doses are changed.
    if (this.tappedDate) void this.treatments.refresh();
    // Runs on each entering, as values may have been edited on the page opened from here. A reply
    // goes through `show`, so the time frame returns to the last half year.
    void this.indexes.refresh();
  }

  get currentTreatmentList(): TreatmentPlan[] {
    return this.treatments.value?.plans ?? [];
  }

  changePageMode(mode: PageMode): void {
    this.pageMode = mode;
  }

  /**
   * Choosing the current range again does nothing. Before the values are loaded, an empty list is
   * drawn.
   */
  changeTimeFrame(range: DateRange): void {
    if (range !== this.timeFrame) this.draw(this.indexes.value ?? [], range);
  }

  /** A tap on a point of the chart, which is named by its date. */
  async showTreatment({ name }: { name: string }): Promise<void> {
    // Has to be set before the refresh, because the loader takes the day from here.
    this.tappedDate = name;
    await this.treatments.refresh();
  }

  navToImmunizationProgramDetail(id: Id) {
    return this.openRecordPage('health-record/treatment/immunization-program-detail', { id });
  }

  /** A day may have several reports: this is the one with the value that the user sees. */
  editIndexValue({ date: checkTime, valueArray }: IndexDataGridRow) {
    // `mergeIndexDataList` makes a row only for a day with a value, so one is found. With
    // [undefined, a value of report 7] the form opens report 7.
    const { reportId } = valueArray.find((value) => value)!;
    const examTemplateIdList = [this.indexes.value![0]!.examTemplateId];
    const options = { reportId, checkTime, examTemplateIdList };
    return this.openRecordPage('health-record/index-report/report-update', { options });
  }

  private show(indexes: IndexChartValues[]): void {
    this.dataGrid.show(mergeIndexDataList(indexes));
    this.draw(indexes, DateRange.LastHalfYear);
  }

  /**
   * Sets the time frame, the chart and the sentences together, so that they agree with each other.
   */
  private draw(indexes: IndexChartValues[], range: DateRange): void {
    this.timeFrame = range;
    this.chartData = this.indexChartProvider.generateChartData(range, indexes);
    // Each of several has a range of its own.
    if (indexes.length === 1) this.chartData.normal = valueRange(indexes[0]!.referenceValue);
    // The sentences start at the first point of the first series. Dates are compared as
    // "yyyy-MM-dd" text, in which "2026-03-01" comes after "2026-02-28".
    const since = this.chartData.series[0]?.dataValue[0]?.date ?? '';
    // An index without a value since then yields an empty text, which is dropped here.
    this.descriptions = indexes.map((index) => courseInWords(index, since)).filter(Boolean);
  }
}
