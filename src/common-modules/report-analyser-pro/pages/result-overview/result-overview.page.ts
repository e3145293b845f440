import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps its place. */
@Component({
  selector: 'result-overview-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="体检报告" />
    <ion-content />
  `,
})
export class ResultOverviewPage {}
