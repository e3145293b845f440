import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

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

/** Questionnaires about the user's life, and the reports that come of them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthEvaluationModule {}
