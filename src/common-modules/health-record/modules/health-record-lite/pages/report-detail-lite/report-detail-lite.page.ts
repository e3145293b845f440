import { Component, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewDidEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { RecordPage } from '../../../../record.page';
import { AccessoryExaminationItemRowLiteComponent } from '../../components/accessory-examination-item-row-lite/accessory-examination-item-row-lite.component';
import { IndexRowLiteComponent } from '../../components/index-row-lite/index-row-lite.component';
import { LiteServerApis, type RecordItem, type RecordType, type ReportDetail } from '../../lite.server';

const labReport: RecordType = '1';

/** One report: when, where and what was found. Loads again on every entry, since its editor leads back here. */
@Component({
  selector: 'report-detail-lite-page',
  imports: [AppSharedModule, AccessoryExaminationItemRowLiteComponent, IndexRowLiteComponent, PictureViewerComponent],
  templateUrl: './report-detail-lite.page.html',
})
export class ReportDetailLitePage
  extends RecordPage<{ id: RecordItem['id']; type: RecordType }>
  implements ViewDidEnter
{
  readonly liteServerApis = inject(LiteServerApis);
  private readonly underLoading = underLoading();

  readonly id = this.params.id!;
  readonly isLabReport = this.params.type === labReport;
  reportDetail: ReportDetail = {};

  ionViewDidEnter(): void {
    void this.getExamDetail();
  }

  async getExamDetail(): Promise<void> {
    const detail = await this.underLoading(() => this.liteServerApis.examDetail(this.id), { failure: '服务器出错' });
    if (detail === undefined) return;
    this.reportDetail = detail ?? {};
    // Nothing is left of a report whose last value was deleted.
    if (!this.reportDetail.indexList?.length) this.appNavCtrl.pop();
  }

  updateDetail() {
    const { examDate: checkTime, reportIds } = this.reportDetail;
    const examTemplateIdList = reportIds ? reportIds.split(',').map(Number) : [];
    const options = { reportId: this.id, checkTime, examTemplateIdList };
    return this.openRecordPage('health-record/index-report/report-update', { options });
  }
}
