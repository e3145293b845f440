import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of a list of everything that was ever entered. */
@Component({
  selector: 'report-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="录入记录" />
    <ion-content><ion-list /></ion-content>
  `,
})
export class ReportListPage {}
