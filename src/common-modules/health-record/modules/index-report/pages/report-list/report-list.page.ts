import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of a list of everything that was ever entered. */
@Component({
  selector: 'report-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>录入记录</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content><ion-list /></ion-content>
  `,
})
export class ReportListPage {}
