/*
 * Maps the addresses of the assessment pages to components that load when first visited; the empty
 * path leads to the offers. The merged interfaces below tie the same pages, under their full
 * address, to the params they are opened with and to what they hand back. A path that is renamed
 * here has to be renamed there too, and wherever it is pushed.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import type { AssessmentReport } from '@shared/health-plan/assessment';
import type { DetailParams } from './pages/health-assessment-detail/health-assessment-detail.page';
import type { QuestionParams } from './pages/health-evaluation-question/health-evaluation-question.page';

/**
 * An empty path is a prefix of any address, so without `pathMatch: 'full'` the redirect would
 * match the other pages as well.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-evaluation' },
  {
    path: 'health-evaluation',
    loadComponent: () =>
      import('./pages/health-evaluation/health-evaluation.page').then((file) => file.HealthEvaluationPage),
  },
  {
    path: 'health-evaluation-question',
    loadComponent: () =>
      import('./pages/health-evaluation-question/health-evaluation-question.page').then(
        (file) => file.HealthEvaluationQuestionPage,
      ),
  },
  {
    path: 'health-assessment-list',
    loadComponent: () =>
      import('./pages/health-assessment-list/health-assessment-list.page').then(
        (file) => file.HealthAssessmentListPage,
      ),
  },
  {
    path: 'health-assessment-detail',
    loadComponent: () =>
      import('./pages/health-assessment-detail/health-assessment-detail.page').then(
        (file) => file.HealthAssessmentDetailPage,
      ),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-management/health-evaluation/health-evaluation': AssessmentReport;
    'health-management/health-evaluation/health-evaluation-question': QuestionParams;
    'health-management/health-evaluation/health-assessment-detail': DetailParams;
  }

  // After the base questionnaire `id` is undefined, and the opener then asks for the latest
  // report. Without an answer at all it keeps the report it has.
  interface PageAnswers {
    'health-management/health-evaluation/health-evaluation-question': { id?: Id };
  }
}

/** Questionnaires about the user's life, and the reports that come of them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthEvaluationModule {}
