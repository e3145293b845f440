/*
 * Leads to the pages for the accounts of relatives, each loaded when its route is first opened.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

/**
 * The redirect needs `pathMatch: 'full'`, as an empty path is otherwise a prefix of every address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'multi-account-home' },
  {
    path: 'multi-account-home',
    loadComponent: () =>
      import('./pages/multi-account-home/multi-account-home.page').then((file) => file.MultiAccountHomePage),
  },
  {
    path: 'update-account',
    loadComponent: () => import('./pages/update-account/update-account.page').then((file) => file.UpdateAccountPage),
  },
];

/** The accounts of relatives, which the user may act for. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MultiAccountModule {}
