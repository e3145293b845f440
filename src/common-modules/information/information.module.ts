import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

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

/** The platform's articles about health. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InformationModule {}
