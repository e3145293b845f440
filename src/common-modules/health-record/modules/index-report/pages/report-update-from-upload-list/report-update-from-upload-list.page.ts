import { Component } from '@angular/core';
import type { ReportSubmitData } from '../../index-report.server';
import { reportUpdateParts } from '../report-update/report-update-parts';
import { ReportUpdatePage } from '../report-update/report-update.page';

/** Where the report comes from: here, the list of uploaded sheets. */
const fromUploadList = 0;

/** The report form for a sheet of the upload list, which is done with once its report is saved. */
@Component({
  selector: 'report-update-from-upload-list-page',
  imports: [reportUpdateParts],
  templateUrl: '../report-update/report-update.page.html',
})
export class ReportUpdateFromUploadListPage extends ReportUpdatePage {
  protected override addExtraParamsForSaving(body: ReportSubmitData): ReportSubmitData {
    return { ...body, ocrId: this.options.ocrId, fromType: fromUploadList };
  }
}
