import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'report-query-detail-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>详情</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ReportQueryDetailPage {}
