import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';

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
    loadComponent: () =>
      import('./pages/create-goods-order/create-goods-order.page').then((file) => file.CreateGoodsOrderPage),
  },
  {
    path: 'create-package-order',
    canActivate: [needs('packageDetail', 'orderDate', 'orderHospital')],
    loadComponent: () =>
      import('./pages/create-package-order/create-package-order.page').then((file) => file.CreatePackageOrderPage),
  },
  {
    path: 'create-vip-order',
    loadComponent: () =>
      import('./pages/create-vip-order/create-vip-order.page').then((file) => file.CreateVipOrderPage),
  },
  {
    path: 'create-experience-voucher',
    loadComponent: () =>
      import('./pages/create-experience-voucher-order/create-experience-voucher-order.page').then(
        (file) => file.CreateExperienceVoucherOrderPage,
      ),
  },
];

/** Orders, from the checkout to the delivery. Memberships and vouchers are ordered in dialogs, which have addresses all the same. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class OrderModule {}
