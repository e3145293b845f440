import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'report-query-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>报告单查询</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ReportQueryPage {}
