/*
 * Routes the article pages, loading each on demand, and declares what must be passed to the detail
 * page, so that callers in other modules are checked too.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'information-home' },
  {
    path: 'information-home',
    loadComponent: () =>
      import('./pages/information-home/information-home.page').then((file) => file.InformationHomePage),
  },
  {
    path: 'information-detail',
    loadComponent: () =>
      import('./pages/information-detail/information-detail.page').then((file) => file.InformationDetailPage),
  },
];

/**
 * Merges into the existing interface. Only the `id` is asked for, so a whole list item fits as
 * well.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'information/information-detail': { item: { id: Id } };
  }
}

/** The platform's articles about health. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InformationModule {}
