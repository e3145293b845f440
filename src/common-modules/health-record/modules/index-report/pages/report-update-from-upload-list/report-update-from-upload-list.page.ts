import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { SheetFormComponent } from '@shared/sheet-editor/sheet-form.component';
import { ReportUpdatePage } from '../report-update/report-update.page';

/** Where the report comes from: here, the list of uploaded sheets. */
const fromUploadList = 0;

/** The report form for a sheet of the upload list, which is done with once its report is saved. */
@Component({
  selector: 'report-update-from-upload-list-page',
  imports: [AppSharedModule, SheetFormComponent],
  templateUrl: '../report-update/report-update.page.html',
})
export class ReportUpdateFromUploadListPage extends ReportUpdatePage {
  protected override get extraParams(): object {
    return { ocrId: this.options.ocrId, fromType: fromUploadList };
  }
}
