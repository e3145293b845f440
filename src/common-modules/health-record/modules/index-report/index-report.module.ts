import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import { AccessoryExaminationListPage } from './pages/accessory-examination-list/accessory-examination-list.page';
import { AccessoryExaminationTemplateListPage } from './pages/accessory-examination-template-list/accessory-examination-template-list.page';
import { ExamListPage } from './pages/exam-list/exam-list.page';
import { ExamTemplateFilterPage } from './pages/exam-template-filter/exam-template-filter.page';
import { IndexDetailPage } from './pages/index-detail/index-detail.page';
import { ReportListPage } from './pages/report-list/report-list.page';
import { ReportViewerPage } from './pages/report-viewer/report-viewer.page';

const routes: Routes = [
  { path: 'exam-list', component: ExamListPage },
  { path: 'accessory-examination-list', component: AccessoryExaminationListPage },
  { path: 'report-viewer', component: ReportViewerPage },
  { path: 'index-detail', component: IndexDetailPage, canActivate: [needs('indexIds')] },
  { path: 'exam-template-filter', component: ExamTemplateFilterPage },
  { path: 'accessory-examination-template-list', component: AccessoryExaminationTemplateListPage },
  { path: 'report-list', component: ReportListPage },
  {
    path: 'report-create-entrance',
    loadComponent: () =>
      import('./pages/report-create-entrance/report-create-entrance.page').then(
        (file) => file.ReportCreateEntrancePage,
      ),
  },
  {
    path: 'report-ocr-upload',
    loadComponent: () =>
      import('./pages/report-ocr-upload/report-ocr-upload.page').then((file) => file.ReportOcrUploadPage),
  },
  {
    path: 'report-update',
    canActivate: [needs('options')],
    loadComponent: () => import('./pages/report-update/report-update.page').then((file) => file.ReportUpdatePage),
  },
  {
    path: 'report-update-from-upload-list-page',
    canActivate: [needs('options')],
    loadComponent: () =>
      import('./pages/report-update-from-upload-list/report-update-from-upload-list.page').then(
        (file) => file.ReportUpdateFromUploadListPage,
      ),
  },
];

/** A record's lab reports and examinations: to read, to follow over time, and to enter. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class IndexReportModule {}
