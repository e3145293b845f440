/*
 * Leads to the single page that asks for an export, and declares what may be passed to it by
 * either of its two paths.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import type { ExportRequest } from './export-health-record.server';
import { ExportHealthRecordHomePage } from './pages/export-health-record-home/export-health-record-home.page';

/**
 * `pathMatch: 'full'` limits the redirect to the bare path; an empty path would otherwise match as
 * a prefix of any address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'export-health-record-home' },
  { path: 'export-health-record-home', component: ExportHealthRecordHomePage },
];

declare module '@core/navigation/page-params' {
  // The short path also takes the state of a record, by `OfRecord`; the page itself reads only the
  // two fields of the second entry.
  interface PageParams {
    'health-record/export-health-record': OfRecord<Pick<ExportRequest, 'circleId' | 'patientUserIds'>>;
    'health-record/export-health-record/export-health-record-home': Pick<ExportRequest, 'circleId' | 'patientUserIds'>;
  }
}

/** Has health records sent by e-mail. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ExportHealthRecordModule {}
