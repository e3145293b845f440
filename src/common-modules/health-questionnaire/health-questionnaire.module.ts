/*
 * Registers the three pages of the questionnaire under their paths and types the parameters that
 * two of them take. An empty path leads to the home page, where the basic facts are entered.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { BasicFacts } from './pages/health-questionnaire-home/health-questionnaire-home.page';
import type { ExaminationRecommendation } from './questionnaire';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-questionnaire-home' },
  {
    path: 'health-questionnaire-home',
    // The import runs only when the route is first visited, so the page's code stays out of the
    // initial bundle.
    loadComponent: () =>
      import('./pages/health-questionnaire-home/health-questionnaire-home.page').then(
        (file) => file.HealthQuestionnaireHomePage,
      ),
  },
  {
    path: 'questionnaire',
    loadComponent: () =>
      import('./pages/questionnaire/questionnaire.page').then((file) => file.HealthQuestionnairePage),
  },
  {
    path: 'quest-result',
    loadComponent: () => import('./pages/quest-result/quest-result.page').then((file) => file.QuestResultPage),
  },
];

/**
 * Merges into the interface of the navigation module, so that these paths are checked against
 * their parameters at compile time. At run time it does nothing.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'health-questionnaire/questionnaire': Partial<BasicFacts>;
    'health-questionnaire/quest-result': { obj?: ExaminationRecommendation };
  }
}

/** A questionnaire by sex that ends in the examinations worth having. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthQuestionnaireModule {}
