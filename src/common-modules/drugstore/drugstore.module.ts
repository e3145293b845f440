/*
 * Sets up the drugstore's three pages and declares what each may be opened with. The empty path
 * leads to the home page, and a page's code is fetched only when its route is first visited.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { ConversationEntry, DrugInfoItem } from '@shared/conversation/conversation';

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

/**
 * Merges into the navigation's own interface, so the parameters are checked by route name when
 * compiling; nothing checks them at run time.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    /**
     * Listed beside 'drugstore/drugstore-home' because the bare path redirects there, with the
     * same optional `item`.
     */
    drugstore: { item?: ConversationEntry };
    'drugstore/drugstore-home': { item?: ConversationEntry };
    'drugstore/offline-purchase': { items: DrugInfoItem[] };
    'drugstore/online-purchase': { orderList: DrugInfoItem[]; hasRX: boolean };
  }
}

/** Where patients buy the drugs that a diagnosis recommends: at a pharmacy nearby, or online. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class DrugstoreModule {}
