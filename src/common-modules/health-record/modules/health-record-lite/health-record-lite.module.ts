import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import { HealthRecordLiteHomePage } from './pages/health-record-lite-home/health-record-lite-home.page';
import { RecordListPage } from './pages/record-list/record-list.page';
import { RecordManagementPage } from './pages/record-management/record-management.page';
import { ReportDetailLitePage } from './pages/report-detail-lite/report-detail-lite.page';
import { ReportListPage } from './pages/report-list/report-list.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-record-lite-home' },
  { path: 'health-record-lite-home', component: HealthRecordLiteHomePage },
  { path: 'record-management', component: RecordManagementPage },
  { path: 'report-list', component: ReportListPage },
  { path: 'record-list', component: RecordListPage, canActivate: [needs('fileType')] },
  { path: 'report-detail-lite', component: ReportDetailLitePage, canActivate: [needs('id')] },
];

/** The patient's own record in a short form. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthRecordLiteModule {}
