import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Only keeps its place. The uploads that a patient looks through are those of "my-info/upload-management". */
@Component({
  selector: 'report-upload-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>上传记录</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ReportUploadListPage {}
