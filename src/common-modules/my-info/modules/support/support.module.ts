/*
 * Routes to the form, the list and the detail of feedback, with the form as the default. Each page
 * is loaded when its route is first opened, and the detail cannot be opened without its parameter.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'customer-service' },
  {
    path: 'customer-service',
    loadComponent: () =>
      import('./pages/customer-service/customer-service.page').then((file) => file.CustomerServicePage),
  },
  {
    path: 'progress-list',
    loadComponent: () => import('./pages/progress-list/progress-list.page').then((file) => file.ProgressListPage),
  },
  {
    path: 'progress-detail',
    canActivate: [needs('progressId')],
    loadComponent: () => import('./pages/progress-detail/progress-detail.page').then((file) => file.ProgressDetailPage),
  },
];

/**
 * Adds this page's parameters to the shared `PageParams`, keyed by the full address; the detail
 * page's `getParams` names the same key.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'my-info/support/progress-detail': { progressId: Id };
  }
}

/** What users write to customer service, and what has become of it. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class SupportModule {}
