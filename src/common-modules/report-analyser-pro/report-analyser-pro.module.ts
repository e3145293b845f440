/*
 * Routes to the two report pages, each loaded on first use, with the raw reply as the default.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'report-analyser-pro-home' },
  {
    path: 'report-analyser-pro-home',
    loadComponent: () =>
      import('./pages/report-analyser-pro-home/report-analyser-pro-home.page').then(
        (file) => file.ReportAnalyserProHomePage,
      ),
  },
  {
    path: 'result-overview',
    loadComponent: () => import('./pages/result-overview/result-overview.page').then((file) => file.ResultOverviewPage),
  },
];

/**
 * Merges into the shared `PageParams` interface, so the compiler checks the parameters of the home
 * page by its address. The id is optional there, and the overview page declares no parameters.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'report-analyser-pro/report-analyser-pro-home': { medicalReportId?: Id };
  }
}

/** For those who work on the interpretation: what the platform answers, as it comes. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ReportAnalyserProModule {}
