import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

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

/** For those who work on the interpretation: what the platform answers, as it comes. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ReportAnalyserProModule {}
