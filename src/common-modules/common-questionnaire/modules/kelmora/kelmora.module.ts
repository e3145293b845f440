/*
 * Maps the addresses of the screening pages to components that are fetched when first visited.
 * Guards name the parameter without which a page cannot work, and the PageParams entries give the
 * types of what is passed. The two have to agree, since types are gone at run time and pages such
 * as the consent page read their parameters without checking for undefined.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { PickedAnswer } from '../../components/questionnaire-options/questionnaire-options.component';

/**
 * The empty path is a prefix of every address, so pathMatch 'full' is needed to redirect the bare
 * one alone.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'kelmora-home' },
  {
    path: 'kelmora-home',
    loadComponent: () => import('./pages/kelmora-home/kelmora-home.page').then((file) => file.KelmoraHomePage),
  },
  {
    path: 'km-consent',
    canActivate: [needs('templateId')],
    loadComponent: () => import('./pages/km-consent/km-consent.page').then((file) => file.KmConsentPage),
  },
  {
    path: 'km-questionnaire-detail',
    canActivate: [needs('templateId')],
    loadComponent: () =>
      import('./pages/km-questionnaire-detail/km-questionnaire-detail.page').then(
        (file) => file.KmQuestionnaireDetailPage,
      ),
  },
  {
    path: 'km-questionnaire-select',
    canActivate: [needs('selectPageType')],
    loadComponent: () =>
      import('./pages/km-questionnaire-select/km-questionnaire-select.page').then(
        (file) => file.KmQuestionnaireSelectPage,
      ),
  },
  {
    path: 'km-questionnaire-history',
    // Takes no parameters, hence neither a guard nor an entry in PageParams.
    loadComponent: () =>
      import('./pages/km-questionnaire-history/km-questionnaire-history.page').then(
        (file) => file.KmQuestionnaireHistoryPage,
      ),
  },
  {
    path: 'km-questionnaire-review',
    canActivate: [needs('historyId')],
    loadComponent: () =>
      import('./pages/km-questionnaire-review/km-questionnaire-review.page').then(
        (file) => file.KmQuestionnaireReviewPage,
      ),
  },
];

/**
 * Merges with the interfaces of that module, so that parameters can be typed by a page's address;
 * a new page with parameters needs its entry here.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'common-questionnaire/kelmora/km-consent': { templateId: Id; templateName: string };
    'common-questionnaire/kelmora/km-questionnaire-detail': { templateId: Id; templateName: string };
    'common-questionnaire/kelmora/km-questionnaire-select': { selectPageType: number; customInput?: string | null };
    'common-questionnaire/kelmora/km-questionnaire-review': { historyId: Id; templateName: string };
  }

  // What the select page gives back, as opposed to what it is given.
  interface PageAnswers {
    'common-questionnaire/kelmora/km-questionnaire-select': PickedAnswer;
  }
}

/** A town's screening for the risk of a stroke, filled in by its staff. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class KelmoraModule {}
