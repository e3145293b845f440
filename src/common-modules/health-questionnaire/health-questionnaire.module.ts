import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'health-questionnaire-home' },
  {
    path: 'health-questionnaire-home',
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

/** A questionnaire by sex that ends in the examinations worth having. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HealthQuestionnaireModule {}
