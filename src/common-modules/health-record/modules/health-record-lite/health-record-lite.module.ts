/*
 * Maps the pages of the short record to their paths and types what each page is opened with. The
 * routes are relative to where the module is mounted, while the parameter types are keyed by the
 * longer path that a navigation names. Nothing but the spelling joins the two, so a renamed path
 * has to change in both.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import type { RecordItem, RecordType } from './lite.server';
import { HealthRecordLiteHomePage } from './pages/health-record-lite-home/health-record-lite-home.page';
import { RecordListPage } from './pages/record-list/record-list.page';
import { RecordManagementPage } from './pages/record-management/record-management.page';
import { ReportDetailLitePage } from './pages/report-detail-lite/report-detail-lite.page';
import { LiteReportListPage } from './pages/report-list/report-list.page';

/**
 * The redirect needs the full match: an empty path is a prefix of every URL and, standing first,
 * would catch the other pages too. The guards name the parameters that their pages read with a
 * non-null assertion, `fileType` and `id`.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-record-lite-home' },
  { path: 'health-record-lite-home', component: HealthRecordLiteHomePage },
  { path: 'record-management', component: RecordManagementPage },
  { path: 'report-list', component: LiteReportListPage },
  { path: 'record-list', component: RecordListPage, canActivate: [needs('fileType')] },
  { path: 'report-detail-lite', component: ReportDetailLitePage, canActivate: [needs('id')] },
];

/**
 * Merged into the shared interface at compile time, so nothing of it is left to check a navigation
 * at run time.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-record/health-record-lite/health-record-lite-home': OfRecord;
    'health-record/health-record-lite/record-management': OfRecord;
    'health-record/health-record-lite/report-list': OfRecord;
    'health-record/health-record-lite/record-list': OfRecord<{ fileType: RecordType; title: string }>;
    'health-record/health-record-lite/report-detail-lite': OfRecord<{ id: RecordItem['id']; type: RecordType }>;
  }
}

/** The patient's own record in a short form. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthRecordLiteModule {}
