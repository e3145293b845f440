/*
 * Routes the three pages of the assessment, with the home page as the default. The page files are
 * imported when their route is first opened, and the import of the result's type is erased on
 * compiling, so it does not pull that page in early.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { ShownResult } from './pages/nutritional-assessment-result/nutritional-assessment-result.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'nutritional-assessment-home' },
  {
    path: 'nutritional-assessment-home',
    loadComponent: () =>
      import('./pages/nutritional-assessment-home/nutritional-assessment-home.page').then(
        (file) => file.NutritionalAssessmentHomePage,
      ),
  },
  {
    path: 'nutritional-assessment-exam',
    loadComponent: () =>
      import('./pages/nutritional-assessment-exam/nutritional-assessment-exam.page').then(
        (file) => file.NutritionalAssessmentExamPage,
      ),
  },
  {
    path: 'nutritional-assessment-result',
    loadComponent: () =>
      import('./pages/nutritional-assessment-result/nutritional-assessment-result.page').then(
        (file) => file.NutritionalAssessmentResultPage,
      ),
  },
];

/**
 * Merges into the shared interface, so that pushing the result page and reading its parameters are
 * checked against the same type. The key is the path that is pushed, with the module's prefix.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'nutritional-assessment/nutritional-assessment-result': { resultInfo?: ShownResult };
  }
}

/** Whether somebody eats well enough, judged by the platform. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NutritionalAssessmentModule {}
