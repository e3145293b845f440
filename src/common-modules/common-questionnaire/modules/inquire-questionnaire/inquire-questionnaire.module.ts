import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';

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
    loadComponent: () => import('./pages/pdf/pdf.page').then((file) => file.PdfPage),
  },
];

/** Certificates and examination reports of domestic workers, for themselves and for households that employ them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InquireQuestionnaireModule {}
