/*
 * Maps two pages, each loaded when first opened, and gives their parameters to the navigation
 * types. The empty path leads to reward-home.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';

/**
 * Both pages read articleId while they are being constructed and assert that the parameters exist.
 * Without them they would throw before showing anything, hence a guard on each.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'reward-home' },
  {
    path: 'reward-home',
    canActivate: [needs('articleId')],
    loadComponent: () => import('./pages/reward-home/reward-home.page').then((file) => file.RewardHomePage),
  },
  {
    path: 'reward-list',
    canActivate: [needs('articleId')],
    loadComponent: () => import('./pages/reward-list/reward-list.page').then((file) => file.RewardListPage),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'reward/reward-home': { articleId: Id };
    'reward/reward-list': { articleId: Id };
  }
}

/** Money that readers give to the author of an article. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class RewardModule {}
