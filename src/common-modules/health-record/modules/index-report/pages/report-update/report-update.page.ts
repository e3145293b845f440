import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { RecordPage } from '../../../../record.page';

@Component({
  selector: 'report-update-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>创建报告单</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ReportUpdatePage extends RecordPage {}
