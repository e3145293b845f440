import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'drugstore-home' },
  {
    path: 'drugstore-home',
    loadComponent: () => import('./pages/drugstore-home/drugstore-home.page').then((file) => file.DrugstoreHomePage),
  },
  {
    path: 'offline-purchase',
    loadComponent: () =>
      import('./pages/offline-purchase/offline-purchase.page').then((file) => file.OfflinePurchasePage),
  },
  {
    path: 'online-purchase',
    loadComponent: () => import('./pages/online-purchase/online-purchase.page').then((file) => file.OnlinePurchasePage),
  },
];

/** Where patients buy the drugs that a diagnosis recommends: at a pharmacy nearby, or online. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DrugstoreModule {}
