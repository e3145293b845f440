/*
 * Lists the kinds of accessory examinations for which the record holds reports. The list asks the
 * server for the templates of the current `healthRecordUserId`, and the base page supplies that id
 * and the access options.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { RecordIconComponent } from '../../../../components/record-icon/record-icon.component';
import { HeldTemplatesPage } from '../../held-templates.page';
import { type AccessoryExamTemplateSummary, ReportType } from '../../index-report.server';

/** The kinds of imaging and pathology examinations that the record holds. */
@Component({
  selector: 'accessory-examination-list-page',
  imports: [AppSharedModule, RecordIconComponent],
  templateUrl: './accessory-examination-list.page.html',
})
export class AccessoryExaminationListPage extends HeldTemplatesPage<AccessoryExamTemplateSummary> {
  readonly ReportType = ReportType;

  /**
   * The request takes no page number, so the first page is also the end of the list.
   */
  readonly examTemplates = pagedList(
    () => this.indexReportServerApis.getAccessoryExamTemplateListWithReports(this.healthRecordUserId),
    { end: 'first page', failure: '加载失败', ...this.access },
  );
}
