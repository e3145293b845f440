import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Only keeps its place. The uploads that a patient looks through are those of "my-info/upload-management". */
@Component({
  selector: 'report-upload-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="上传记录" />
    <ion-content />
  `,
})
export class ReportUploadListPage {}
