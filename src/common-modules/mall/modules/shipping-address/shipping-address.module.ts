/*
 * Loads the two address pages lazily, and types what each is opened with. The bare path redirects
 * to the list, so pushing 'mall/shipping-address' is enough to reach it.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { ShippingAddress } from './shipping-address.server';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'shipping-address-list' },
  {
    path: 'shipping-address-list',
    loadComponent: () =>
      import('./pages/shipping-address-list/shipping-address-list.page').then((file) => file.ShippingAddressListPage),
  },
  {
    path: 'update-shipping-address',
    loadComponent: () =>
      import('./pages/update-shipping-address/update-shipping-address.page').then(
        (file) => file.UpdateShippingAddressPage,
      ),
  },
];

declare module '@core/navigation/page-params' {
  // Both fields are optional, so either page can be opened without them.
  interface PageParams {
    'mall/shipping-address/shipping-address-list': { isPicking?: boolean };
    'mall/shipping-address/update-shipping-address': { detail?: ShippingAddress };
  }

  // The list answers with a whole address, not just its id, so its opener need not load it again.
  interface PageAnswers {
    'mall/shipping-address/shipping-address-list': ShippingAddress;
  }
}

/** The address book of a customer. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ShippingAddressModule {}
