/*
 * Maps the paths of this feature to pages that are each loaded on first use, and declares which
 * parameters those pages take. The guards and the declaration belong together: the declaration
 * lets the compiler check the parameters, while a guard names those a page cannot do without at
 * run time. A parameter that is renamed or becomes required has to change in both places.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';
import type { ExaminationDetailParams } from './pages/examination-detail/examination-detail.page';
import type { ReportedPerson } from './pages/report-dorvitsa-upload/person';
import type { QueriedReport } from './report-analyser.server';

/**
 * The empty path needs pathMatch "full", because as a prefix it would match every address and
 * redirect the other pages too.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'report-analyser-home' },
  {
    path: 'report-analyser-home',
    data: likelyNext,
    loadComponent: () =>
      import('./pages/report-analyser-home/report-analyser-home.page').then((file) => file.ReportAnalyserHomePage),
  },
  {
    path: 'report-query',
    canActivate: [needs('startDate', 'endDate')],
    // Both ends of the period are named, matching the two required fields declared below.
    loadComponent: () => import('./pages/report-query/report-query.page').then((file) => file.ReportQueryPage),
  },
  {
    path: 'report-query-detail',
    canActivate: [needs('reportParam')],
    // examIds is left out of the guard, since the declaration makes it optional.
    loadComponent: () =>
      import('./pages/report-query-detail/report-query-detail.page').then((file) => file.ReportQueryDetailPage),
  },
  {
    path: 'report-upload',
    // No parameters: the page finds its step and the awaited sheets in storage.
    loadComponent: () => import('./pages/report-upload/report-upload.page').then((file) => file.ReportUploadPage),
  },
  {
    path: 'report-upload-list',
    loadComponent: () =>
      import('./pages/report-upload-list/report-upload-list.page').then((file) => file.ReportUploadListPage),
  },
  {
    path: 'result-explanation',
    canActivate: [needs('pageInfo')],
    loadComponent: () =>
      import('./pages/result-explanation/result-explanation.page').then((file) => file.ResultExplanationPage),
  },
  {
    path: 'examination-detail',
    canActivate: [needs('pageInfo')],
    // Only pageInfo is demanded. The position and the index come along when a single index was
    // tapped, and are absent when the user asks for all sheets.
    loadComponent: () =>
      import('./pages/examination-detail/examination-detail.page').then((file) => file.ExaminationDetailPage),
  },
  {
    path: 'ocr-history-list',
    // The identity number is optional, so this page opens without a guard.
    loadComponent: () =>
      import('./pages/ocr-history-list/ocr-history-list.page').then((file) => file.OcrHistoryListPage),
  },
  {
    path: 'report-dorvitsa-upload',
    loadComponent: () =>
      import('./pages/report-dorvitsa-upload/report-dorvitsa-upload.page').then(
        (file) => file.DorvitsaReportUploadPage,
      ),
  },
];

/**
 * Merges into the shared interface and exists for the compiler alone. The keys are the full paths
 * that push and getParams are called with, so they must change together with the routes above.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'report-analyser/report-query': { startDate: string; endDate: string };
    'report-analyser/report-query-detail': { reportParam: QueriedReport; examIds?: unknown };
    'report-analyser/result-explanation': { pageInfo: ReportInterpretation };
    'report-analyser/examination-detail': Partial<ExaminationDetailParams>;
    'report-analyser/ocr-history-list': { sfzh?: string };
    'report-analyser/report-dorvitsa-upload': { userData?: ReportedPerson };
  }
}

/** Lab sheets of a period, or photographed ones, and what the platform makes of them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ReportAnalyserModule {}
