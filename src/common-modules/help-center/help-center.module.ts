import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'help-center-home' },
  {
    path: 'help-center-home',
    loadComponent: () =>
      import('./pages/help-center-home/help-center-home.page').then((file) => file.HelpCenterHomePage),
  },
  {
    path: 'help-list',
    loadComponent: () => import('./pages/help-list/help-list.page').then((file) => file.HelpListPage),
  },
];

/** How the app is used, by topics. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HelpCenterModule {}
