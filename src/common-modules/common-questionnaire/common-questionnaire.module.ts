/*
 * Splits the questionnaires into parts that load on demand: two single pages and four nested
 * modules with routes of their own. The empty path leads to the home page of the questionnaires.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { QuestionnaireTemplate } from './modules/kelmora/kelmora-questionnaire.server';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'common-questionnaire-home' },
  {
    path: 'common-questionnaire-home',
    loadComponent: () =>
      import('./pages/common-questionnaire-home/common-questionnaire-home.page').then(
        (file) => file.CommonQuestionnaireHomePage,
      ),
  },
  {
    path: 'user-info-home',
    canActivate: [needs('id')],
    // Guarded by `needs('id')`; the page's code is fetched only once the guard has let the
    // navigation through.
    loadComponent: () => import('./pages/user-info-home/user-info-home.page').then((file) => file.UserInfoHomePage),
  },
  {
    path: 'kelmora',
    // The nested module's own routes continue from here, so its addresses all begin with
    // `common-questionnaire/kelmora`.
    loadChildren: () => import('./modules/kelmora/kelmora.module').then((module) => module.KelmoraModule),
  },
  {
    path: 'household-management',
    loadChildren: () =>
      import('./modules/household-management/household-management.module').then(
        (module) => module.HouseholdManagementModule,
      ),
  },
  {
    path: 'inquire-questionnaire',
    loadChildren: () =>
      import('./modules/inquire-questionnaire/inquire-questionnaire.module').then(
        (module) => module.InquireQuestionnaireModule,
      ),
  },
  {
    path: 'novel-coronavirus',
    loadChildren: () =>
      import('./modules/novel-coronavirus/novel-coronavirus.module').then((module) => module.NovelCoronavirusModule),
  },
];

/**
 * Types the parameters of the guarded page for whoever opens it. `QuestionnaireTemplate` is
 * imported as a type only, which keeps the lazily loaded kelmora code out of this module.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'common-questionnaire/user-info-home': QuestionnaireTemplate;
  }
}

/** The questionnaires of client programmes, all of them defined on the server. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CommonQuestionnaireModule {}
