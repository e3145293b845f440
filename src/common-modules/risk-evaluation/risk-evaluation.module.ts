/*
 * Ties the pages of the risk evaluation to their paths and declares which parameters each takes.
 * The way leads from the list over the form for age and sex to the questions and the result. Pages
 * load their code on first use, and two of them are guarded by a parameter they can't do without.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { EvaluationFormParams } from './pages/evaluation-form/evaluation-form.page';
import type { RiskEvaluationResult } from './risk-question';

/**
 * The redirect needs pathMatch 'full', since an empty path is a prefix of any address and would
 * otherwise match them all.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'risk-evaluation-home' },
  {
    path: 'risk-evaluation-home',
    loadComponent: () =>
      import('./pages/risk-evaluation-home/risk-evaluation-home.page').then((file) => file.RiskEvaluationHomePage),
  },
  {
    path: 'patient-form',
    canActivate: [needs('questionnaireId')],
    loadComponent: () => import('./pages/patient-form/patient-form.page').then((file) => file.PatientFormPage),
  },
  {
    path: 'evaluation-form',
    canActivate: [needs('name')],
    // The guard asks for the name that the patient form has made from questionnaire, age and sex.
    loadComponent: () => import('./pages/evaluation-form/evaluation-form.page').then((file) => file.EvaluationFormPage),
  },
  {
    path: 'evaluation-result',
    // No guard here: the result is optional in the parameters below.
    loadComponent: () =>
      import('./pages/evaluation-result/evaluation-result.page').then((file) => file.EvaluationResultPage),
  },
];

/**
 * Merges into the interface of the navigation module, so that push and getParams are type-checked
 * for these paths. A new page with parameters needs its entry here.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'risk-evaluation/patient-form': { questionnaireId: Id; questionnaireName?: string };
    'risk-evaluation/evaluation-form': EvaluationFormParams;
    'risk-evaluation/evaluation-result': { result?: RiskEvaluationResult };
  }
}

/** How likely somebody is to fall ill with a major disease, and when to be examined. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class RiskEvaluationModule {}
