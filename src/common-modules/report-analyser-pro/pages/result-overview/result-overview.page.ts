import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps its place. */
@Component({
  selector: 'result-overview-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>体检报告</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ResultOverviewPage {}
