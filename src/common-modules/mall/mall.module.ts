/*
 * Maps the addresses of the mall to its pages and child modules. Single pages come through
 * `loadComponent`, whole areas such as goods and orders through `loadChildren`, and dynamic
 * imports keep their code out of this module's own bundle. It also adds the mall's entries to the
 * shared types for what pages take and give back.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { VoucherSelection } from './vouchers';

/**
 * The redirect needs `pathMatch: 'full'`, since an empty path is a prefix of any address. The
 * footer tabs spell out four of these paths, so a renamed one has to change there, too.
 */
const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'mall-home' },
  {
    path: 'mall-home',
    loadComponent: () => import('./pages/mall-home/mall-home.page').then((file) => file.MallHomePage),
  },
  {
    path: 'mall-menu',
    loadComponent: () => import('./pages/mall-menu/mall-menu.page').then((file) => file.MallMenuPage),
  },
  {
    path: 'shopping-cart',
    loadComponent: () => import('./pages/shopping-cart/shopping-cart.page').then((file) => file.ShoppingCartPage),
  },
  {
    path: 'mall-my-info',
    loadComponent: () => import('./pages/mall-my-info/mall-my-info.page').then((file) => file.MallMyInfoPage),
  },
  {
    path: 'mall-customer-service',
    loadComponent: () =>
      import('./pages/mall-customer-service/mall-customer-service.page').then((file) => file.MallCustomerServicePage),
  },
  {
    path: 'health-house-mall',
    loadComponent: () =>
      import('./pages/health-house-mall/health-house-mall.page').then((file) => file.HealthHouseMallPage),
  },
  {
    path: 'coupon-list',
    loadComponent: () => import('./pages/coupon-list/coupon-list.page').then((file) => file.CouponListPage),
  },
  {
    path: 'coupon-select',
    loadComponent: () => import('./pages/coupon-select/coupon-select.page').then((file) => file.CouponSelectPage),
  },
  { path: 'goods', loadChildren: () => import('./modules/goods/goods.module').then((module) => module.GoodsModule) },
  { path: 'order', loadChildren: () => import('./modules/order/order.module').then((module) => module.OrderModule) },
  {
    path: 'shipping-address',
    // The child module's routes continue this path, so its pages lie below
    // `mall/shipping-address`.
    loadChildren: () =>
      import('./modules/shipping-address/shipping-address.module').then((module) => module.ShippingAddressModule),
  },
  {
    path: 'vip-member',
    loadChildren: () => import('./modules/vip-member/vip-member.module').then((module) => module.VipMemberModule),
  },
  {
    path: 'medical-exam-package',
    loadChildren: () =>
      import('./modules/medical-exam-package/medical-exam-package.module').then(
        (module) => module.MedicalExamPackageModule,
      ),
  },
  {
    path: 'experience-voucher',
    loadChildren: () =>
      import('./modules/experience-voucher/experience-voucher.module').then((module) => module.ExperienceVoucherModule),
  },
];

/**
 * Merges into the interfaces of that module and leaves nothing at run time. The keys are full
 * addresses, with the `mall/` that the routes above go without.
 */
declare module '@core/navigation/page-params' {
  // Each field is optional, so both pages must cope with its absence.
  interface PageParams {
    'mall/health-house-mall': { showTabs?: boolean };
    'mall/coupon-select': { total?: number | string; storeCommodityDetailIds?: string };
  }

  // `VoucherSelection` is imported as a type only, so naming it here loads none of the voucher
  // code.
  interface PageAnswers {
    'mall/coupon-select': VoucherSelection;
  }
}

/**
 * The shop: its storefront, the cart and the customer’s own corner. What is sold, and what becomes of it, are modules
 * of their own.
 */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MallModule {}
