/*
 * Maps the addresses of the certificate and report pages to their components and declares which
 * parameters they are opened with. Each page is loaded when its route is first visited. The routes
 * work at run time, while the parameter types serve the compiler, so a new page with parameters
 * needs an entry in both.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { InquireRoleType, WorkerReports } from './inquire-questionnaire.server';

/**
 * The empty path needs the full match, since as a prefix it would match every address. The report
 * page has a guard for its `reportId`, without which it would not know what to show.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'inquire-questionnaire-home' },
  {
    path: 'inquire-questionnaire-home',
    loadComponent: () =>
      import('./pages/inquire-questionnaire-home/inquire-questionnaire-home.page').then(
        (file) => file.InquireQuestionnaireHomePage,
      ),
  },
  {
    path: 'inquire-questionnaire-login',
    loadComponent: () =>
      import('./pages/inquire-questionnaire-login/inquire-questionnaire-login.page').then(
        (file) => file.InquireQuestionnaireLoginPage,
      ),
  },
  {
    path: 'inquire-questionnaire-detail',
    loadComponent: () =>
      import('./pages/inquire-questionnaire-detail/inquire-questionnaire-detail.page').then(
        (file) => file.InquireQuestionnaireDetailPage,
      ),
  },
  {
    path: 'report-detail',
    canActivate: [needs('reportId')],
    loadComponent: () => import('./pages/report-detail/report-detail.page').then((file) => file.ReportDetailPage),
  },
  {
    path: 'pdf',
    // Has no guard, in line with its parameters, which are both optional.
    loadComponent: () => import('./pages/pdf/pdf.page').then((file) => file.PdfPage),
  },
];

/**
 * Merges into the shared interface, where the keys are full addresses and not the short paths of
 * the routes. A changed path has to be changed here too.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'common-questionnaire/inquire-questionnaire/inquire-questionnaire-login': { roleType?: InquireRoleType };
    'common-questionnaire/inquire-questionnaire/inquire-questionnaire-detail': WorkerReports;
    'common-questionnaire/inquire-questionnaire/report-detail': { reportId: Id };
    'common-questionnaire/inquire-questionnaire/pdf': { url?: string; reportId?: Id };
  }
}

/** Certificates and examination reports of domestic workers, for themselves and for households that employ them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InquireQuestionnaireModule {}
