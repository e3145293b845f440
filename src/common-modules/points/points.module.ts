/*
 * Maps the addresses of the points pages to components that are each loaded when their route is
 * first opened, and declares which parameters the pages take and what they answer. The empty path
 * leads to the home page.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { likelyNext } from '@core/navigation/likely-next';
import { needs } from '@core/navigation/needs';

/**
 * Without `pathMatch: 'full'` the empty path would match as a prefix of every address.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'points-home' },
  {
    path: 'points-home',
    loadComponent: () => import('./pages/points-home/points-home.page').then((file) => file.PointsHomePage),
  },
  {
    path: 'points-detail',
    canActivate: [needs('id')],
    // The page reads its id while it is being constructed and takes it for granted, so the guard
    // has to come before it. The same holds for the order form.
    loadComponent: () => import('./pages/points-detail/points-detail.page').then((file) => file.PointsDetailPage),
  },
  {
    path: 'exchange-list',
    loadComponent: () => import('./pages/exchange-list/exchange-list.page').then((file) => file.ExchangeListPage),
  },
  {
    path: 'points-flow',
    loadComponent: () => import('./pages/points-flow/points-flow.page').then((file) => file.PointsFlowPage),
  },
  {
    path: 'order-form',
    canActivate: [needs('id')],
    loadComponent: () => import('./pages/order-form/order-form.page').then((file) => file.OrderFormPage),
  },
  {
    path: 'address-list',
    loadComponent: () => import('./pages/address-list/address-list.page').then((file) => file.AddressListPage),
  },
  {
    path: 'address-replace',
    // No guard here: the order form opens this page without an id to add an address.
    loadComponent: () => import('./pages/address-replace/address-replace.page').then((file) => file.AddressReplacePage),
  },
  {
    path: 'exchange-success',
    // Who has ordered a gift has to read so, also where the network goes right after it: points would be spent twice.
    data: likelyNext,
    loadComponent: () =>
      import('./pages/exchange-success/exchange-success.page').then((file) => file.ExchangeSuccessPage),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'points/points-detail': { id: Id };
    'points/order-form': { id: Id };
    'points/address-replace': { id?: Id };
  }

  // The order form awaits this id, and keeps the address it has when none comes back.
  interface PageAnswers {
    'points/address-list': Id;
  }
}

/** Points for signing in every day, and the gifts that they are changed for. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class PointsModule {}
