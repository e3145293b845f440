/*
 * Maps the report pages to their paths and types the parameters of each. The reading pages are
 * part of this module's bundle, while the pages for entering reports are fetched when first
 * opened. As the types are keyed by the longer path and the routes by its last part, both have to
 * be kept in step by hand.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import type { PageMode } from './page-mode';
import { AccessoryExaminationListPage } from './pages/accessory-examination-list/accessory-examination-list.page';
import { AccessoryExaminationTemplateListPage } from './pages/accessory-examination-template-list/accessory-examination-template-list.page';
import { ExamListPage } from './pages/exam-list/exam-list.page';
import { ExamTemplateFilterPage } from './pages/exam-template-filter/exam-template-filter.page';
import { IndexDetailPage } from './pages/index-detail/index-detail.page';
import { ReportListPage } from './pages/report-list/report-list.page';
import type { ReportUpdateOptions } from './pages/report-update/report-update.page';
import { ReportViewerPage, type ReportViewerParams } from './pages/report-viewer/report-viewer.page';

/**
 * Guards stand where a page cannot do without a parameter: `indexIds` for the index detail and
 * `options` for the two update pages. The viewer has none, which is why its parameters are
 * declared as `Partial` below.
 */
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
    // The dynamic import keeps this page out of the module's own bundle. A static import of its
    // class anywhere in the module would pull it back in.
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
    // `ReportUpdateOptions` comes from the same file, but through `import type`, which is erased
    // on compiling. Imported as a value, it could tie the page to this bundle and undo the lazy
    // loading.
    loadComponent: () => import('./pages/report-update/report-update.page').then((file) => file.ReportUpdatePage),
  },
  {
    path: 'report-update-from-upload-list-page',
    canActivate: [needs('options')],
    // Unlike its neighbours, this path ends in "-page", and the key below repeats that ending.
    // Leaving it off in one place would let a navigation compile that matches no route.
    loadComponent: () =>
      import('./pages/report-update-from-upload-list/report-update-from-upload-list.page').then(
        (file) => file.ReportUpdateFromUploadListPage,
      ),
  },
];

/**
 * Adds to the interface of the shared module instead of replacing it, so other feature modules can
 * declare their own paths in the same way.
 */
declare module '@core/navigation/page-params' {
  // Both update pages take the same options, so a caller can hand one set to either. Where only
  // `OfRecord` stands, the page needs nothing beyond what that type itself holds.
  interface PageParams {
    'health-record/index-report/exam-list': OfRecord;
    'health-record/index-report/accessory-examination-list': OfRecord;
    'health-record/index-report/report-viewer': OfRecord<Partial<ReportViewerParams>>;
    'health-record/index-report/index-detail': OfRecord<{ indexIds: Id; pageMode?: PageMode }>;
    'health-record/index-report/exam-template-filter': OfRecord;
    'health-record/index-report/accessory-examination-template-list': OfRecord;
    'health-record/index-report/report-create-entrance': OfRecord;
    'health-record/index-report/report-ocr-upload': OfRecord;
    'health-record/index-report/report-update': OfRecord<{ options: ReportUpdateOptions }>;
    'health-record/index-report/report-update-from-upload-list-page': OfRecord<{ options: ReportUpdateOptions }>;
  }
}

/** A record's lab reports and examinations: to read, to follow over time, and to enter. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class IndexReportModule {}
