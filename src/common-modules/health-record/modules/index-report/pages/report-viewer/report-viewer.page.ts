import { ChangeDetectorRef, Component, ViewChild, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import chevronBack from '@icons/chevron-back.svg';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { IndexRowComponent } from '@shared/components/index-row/index-row.component';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { SlidesComponent } from '@shared/slides/slides.component';
import { catchError, of } from 'rxjs';
import { AccessoryExaminationItemRowComponent } from '../../components/accessory-examination-item-row/accessory-examination-item-row.component';
import { type ReportDetail, ReportType } from '../../index-report.server';
import { IndexValuesPage } from '../../index-values.page';

interface ReportSlide {
  reportId: Id;
  loaded: boolean;
}

export interface ReportViewerParams {
  /** The reports of this template, or those that hold this index. */
  examTemplateId: Id;
  indexId: Id;
  pageType: ReportType;
  pageTitle: string;
}

/** How long the user has to rest on a slide before its report is loaded. */
const restingTime = 300;

/** The reports of a template or an index, one a slide. Only the one on the screen and its neighbours are loaded. */
@Component({
  selector: 'report-viewer-page',
  imports: [
    AppSharedModule,
    AccessoryExaminationItemRowComponent,
    IndexRowComponent,
    PictureViewerComponent,
    SlidesComponent,
  ],
  templateUrl: './report-viewer.page.html',
  styleUrl: './report-viewer.page.css',
})
export class ReportViewerPage extends IndexValuesPage<ReportViewerParams> implements ViewWillEnter, ViewWillLeave {
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();
  private readonly tellFailure = tellFailure();
  private readonly changeDetector = inject(ChangeDetectorRef);

  readonly chevronBack = chevronBack;
  readonly isLabReport = Number(this.params.pageType || ReportType.Lab) === ReportType.Lab;
  readonly pageTitle = this.params.pageTitle || '报告单详情';
  private readonly filter = {
    examTemplateId: this.params.examTemplateId || undefined,
    indexId: this.params.indexId || undefined,
  };

  readonly slideOptions = { observer: true, pagination: false, watchSlidesProgress: true };
  @ViewChild(SlidesComponent) private readonly slides?: SlidesComponent;

  reportList: ReportSlide[] = [];
  currentSlideIndex = 0;
  /** The reports around the current slide did not come. */
  failed = false;

  /** With another date it stands at another place on the way back, and the user looks for what was changed. */
  private editedReportId?: Id;
  private readonly reportDetailCache = new Map<string, ReportDetail>();
  private detailTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    forgetWhenEntrySaved(() => this);
  }

  async ionViewWillEnter(): Promise<void> {
    this.failed = false;
    const filter = { ...this.filter, healthRecordUserId: this.healthRecordUserId };
    const load = () =>
      this.indexReportServerApis.getReportIdList(filter).pipe(
        catchError((error: unknown) => {
          this.tellFailure(error, { failure: '加载失败' });
          return of('failed' as const);
        }),
      );
    const reports = await this.underLoading(load, { message: '加载中...', onlyReads: true });
    if (!reports) return;
    if (reports === 'failed') return this.appNavCtrl.pop();
    this.reportList = reports.map(({ reportId }) => ({ reportId, loaded: false }));
    if (!reports.length) {
      void this.toastUtils.showToast('没有数据');
      return this.appNavCtrl.pop();
    }
    const edited = reports.findIndex(({ reportId }) => String(reportId) === String(this.editedReportId));
    this.editedReportId = undefined;
    // The last one may have been deleted.
    this.currentSlideIndex = edited < 0 ? Math.min(this.currentSlideIndex, reports.length - 1) : edited;
    this.changeDetector.detectChanges();
    this.slides?.show(this.currentSlideIndex);
    await this.loadCurrentSlideDetail(this.currentSlideIndex);
  }

  ionViewWillLeave(): void {
    clearTimeout(this.detailTimer);
  }

  /** For reports that were changed: nothing old may pass for what is saved now. */
  forget(): void {
    this.reportDetailCache.clear();
    for (const report of this.reportList) report.loaded = false;
  }

  renew(): Promise<void> {
    this.forget();
    return this.ionViewWillEnter();
  }

  get isAtBeginning(): boolean {
    return this.currentSlideIndex <= 0;
  }

  get isAtEnd(): boolean {
    return this.currentSlideIndex >= this.reportList.length - 1;
  }

  /**
   * Only slides that a swipe can reach are drawn. One that loads again keeps what it shows meanwhile, and with it the place
   * to which the user has scrolled.
   */
  detailAt(position: number): ReportDetail | undefined {
    const isNear = Math.abs(position - this.currentSlideIndex) <= 1;
    return isNear ? this.reportDetailCache.get(String(this.reportList[position]?.reportId)) : undefined;
  }

  slideLeft(): void {
    this.slides?.slidePrev();
  }

  slideRight(): void {
    this.slides?.slideNext();
  }

  updateSlideIndex(position: number): void {
    if (position < this.reportList.length) this.currentSlideIndex = position;
    clearTimeout(this.detailTimer);
    this.detailTimer = setTimeout(() => void this.loadCurrentSlideDetail(this.currentSlideIndex), restingTime);
  }

  /** Loads the report at a position and its neighbours, unless they are there. */
  async loadCurrentSlideDetail(index = this.currentSlideIndex): Promise<void> {
    const missing = this.reportList.slice(Math.max(index - 1, 0), index + 2).filter(({ loaded }) => !loaded);
    if (!missing.length) return;
    this.failed = false;
    const type = this.isLabReport ? ReportType.Lab : ReportType.AccessoryExam;
    const reportIds = missing.map(({ reportId }) => reportId).join();
    const details = await this.untilClosed(
      this.indexReportServerApis.getReportDetails(this.healthRecordUserId, reportIds, type, this.filter.examTemplateId),
    );
    const found = new Map((details ?? []).map((detail) => [String(detail.reportId), detail]));
    this.failed = missing.some(({ reportId }) => !found.has(String(reportId)));
    for (const { reportId } of missing) {
      const detail = found.get(String(reportId));
      if (detail) this.reportDetailCache.set(String(reportId), detail);
      // Nothing old may pass for what is saved now.
      else this.reportDetailCache.delete(String(reportId));
    }
    for (const report of this.reportList) report.loaded ||= found.has(String(report.reportId));
  }

  /** The new report begins with the templates of the one on the screen. */
  createReport(): void {
    const report = this.loadedReport();
    if (report) this.openForm({ examTemplateIdList: templateIdsOf(report) });
  }

  editReport(): void {
    const report = this.loadedReport();
    if (!report) return;
    const { reportId, checkTime } = report;
    this.editedReportId = reportId;
    this.openForm({ reportId, checkTime, examTemplateIdList: templateIdsOf(report) });
  }

  loadedReport(): ReportDetail | undefined {
    return this.reportList[this.currentSlideIndex]?.loaded ? this.detailAt(this.currentSlideIndex) : undefined;
  }

  private openForm(options: object): void {
    void this.openRecordPage('health-record/index-report/report-update', { options });
  }
}

const templateIdsOf = ({ examTemplateIds }: ReportDetail) =>
  (examTemplateIds || '').split(',').filter(Boolean).map(Number);
