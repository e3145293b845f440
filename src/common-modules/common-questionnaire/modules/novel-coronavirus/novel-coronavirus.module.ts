/*
 * Loads three pages lazily: each page's code is fetched when its route is opened, and the empty
 * path redirects to the home page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'novel-coronavirus-home' },
  {
    path: 'novel-coronavirus-home',
    loadComponent: () =>
      import('./pages/novel-coronavirus-home/novel-coronavirus-home.page').then(
        (file) => file.NovelCoronavirusHomePage,
      ),
  },
  {
    path: 'novel-coronavirus-questionnaire',
    loadComponent: () =>
      import('./pages/novel-coronavirus-questionnaire/novel-coronavirus-questionnaire.page').then(
        (file) => file.NovelCoronavirusQuestionnairePage,
      ),
  },
  {
    path: 'novel-coronavirus-result',
    loadComponent: () =>
      import('./pages/novel-coronavirus-result/novel-coronavirus-result.page').then(
        (file) => file.NovelCoronavirusResultPage,
      ),
  },
];

/**
 * Merges into the shared PageParams, so that the push in the questionnaire page and getParams in
 * the result page are checked against one shape. Content may be null or absent, which the result
 * page has to cope with.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'common-questionnaire/novel-coronavirus/novel-coronavirus-result': { content?: string | null };
  }
}

/** A self-check for whoever fears an infection. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NovelCoronavirusModule {}
