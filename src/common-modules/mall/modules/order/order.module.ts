/*
 * Maps the paths of the order pages to their components and declares the params these pages take.
 * Each page is imported when its route is first opened. Two further paths redirect to pages of
 * other features.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { CheckoutParams } from './goods-form-item';
import type { MallOrderFilter } from './mall-order-filter';
import type { PackageOrderParams } from './package-order-params';
import type { OrderDetailParams } from './pages/order-detail/order-detail.page';

/**
 * Page files are named here only in `import()` or `import type`; a plain import of a value would
 * pull the page into this module's bundle.
 */
const routes: Routes = [
  {
    path: 'mall-order-list',
    loadComponent: () => import('./pages/mall-order-list/mall-order-list.page').then((file) => file.MallOrderListPage),
  },
  {
    path: 'health-house-order-list',
    loadComponent: () =>
      import('./pages/health-house-order-list/health-house-order-list.page').then(
        (file) => file.HealthHouseOrderListPage,
      ),
  },
  {
    path: 'order-detail',
    canActivate: [needs('orderId')],
    loadComponent: () => import('./pages/order-detail/order-detail.page').then((file) => file.OrderDetailPage),
  },
  {
    path: 'create-goods-order',
    // No guard here: both fields of `CheckoutParams` are optional, so neither can be demanded by
    // name.
    loadComponent: () =>
      import('./pages/create-goods-order/create-goods-order.page').then((file) => file.CreateGoodsOrderPage),
  },
  {
    path: 'create-package-order',
    canActivate: [needs('packageDetail', 'orderDate', 'orderHospital', 'orderForm')],
    // The guard names four of the seven values that the appointment page pushes; `basePackages`,
    // `customPackages` and `orderPrice` are not among them.
    loadComponent: () =>
      import('./pages/create-package-order/create-package-order.page').then((file) => file.CreatePackageOrderPage),
  },
  // Those are ordered on the pages that show them.
  { path: 'create-vip-order', redirectTo: '/mall/vip-member/health-house-vip' },
  { path: 'create-experience-voucher', redirectTo: '/mall/experience-voucher/experience-voucher-detail' },
];

/**
 * Merged into the interface of the navigation core, which types the params by full path. The keys
 * are plain text without a link to `routes`, so a renamed path has to be changed in both places.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'mall/order/mall-order-list': { state?: MallOrderFilter };
    'mall/order/order-detail': OrderDetailParams;
    'mall/order/create-goods-order': CheckoutParams;
    'mall/order/create-package-order': PackageOrderParams;
  }
}

/** Orders, from the checkout to the delivery. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class OrderModule {}
