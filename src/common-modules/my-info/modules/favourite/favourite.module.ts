/*
 * Routes the favourites section: the empty path redirects to the home page, which is loaded lazily
 * on its first visit.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'favourite-home' },
  {
    path: 'favourite-home',
    loadComponent: () => import('./pages/favourite-home/favourite-home.page').then((file) => file.FavouriteHomePage),
  },
];

/** The articles that the user has collected. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class FavouriteModule {}
