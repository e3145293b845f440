/*
 * Routes the phrase pages, each loaded lazily on its first visit, with the list as the entry.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'common-phrase-list' },
  {
    path: 'common-phrase-list',
    loadComponent: () =>
      import('./pages/common-phrase-list/common-phrase-list.page').then((file) => file.CommonPhraseListPage),
  },
  {
    path: 'common-phrase-update',
    loadComponent: () =>
      import('./pages/common-phrase-update/common-phrase-update.page').then((file) => file.CommonPhraseUpdatePage),
  },
];

/**
 * Adds this route's parameters to the shared navigation types. Both are optional because the list
 * page opens the same route with an empty object for a new phrase.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'my-info/common-phrase-management/common-phrase-update': { id?: Id; content?: string };
  }
}

/** The phrases that doctors keep for their answers. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class CommonPhraseManagementModule {}
