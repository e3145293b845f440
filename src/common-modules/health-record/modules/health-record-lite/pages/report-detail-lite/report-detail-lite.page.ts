/*
 * Loads one report by its id, shows it, and hands it to the editor in the form that page expects.
 * The page leaves by itself when an answer holds no values.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { loaded } from '@shared/loading/loaded';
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
  implements ViewWillEnter
{
  readonly liteServerApis = inject(LiteServerApis);

  readonly id = this.params.id!;
  /**
   * The type is not guarded by the route; without it the report counts as other than a lab report.
   */
  readonly isLabReport = this.params.type === labReport;
  readonly report = loaded(() => this.liteServerApis.examDetail(this.id), { failure: '服务器出错' });

  /**
   * The answer has to be checked before the values: after a load without one, a missing value
   * would look like an emptied report and close the page. A null, missing or empty `indexList`
   * counts as empty.
   */
  async ionViewWillEnter(): Promise<void> {
    const isAnswered = await this.report.refresh();
    // Nothing is left of a report whose last value was deleted.
    if (isAnswered && !this.report.value?.indexList?.length) this.appNavCtrl.pop();
  }

  updateDetail({ examDate: checkTime, reportIds }: ReportDetail) {
    // "13,25" becomes [13, 25]. The check for an empty text matters, since splitting one gives a
    // single empty part, which `Number` would turn into the id 0.
    const examTemplateIdList = reportIds ? reportIds.split(',').map(Number) : [];
    const options = { reportId: this.id, checkTime, examTemplateIdList };
    return this.openRecordPage('health-record/index-report/report-update', { options });
  }
}
