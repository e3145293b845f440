/*
 * Routes the memberships of the health house and of the mall to pages that are loaded on demand,
 * and types the params of the two detail pages.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { VipDetailParams } from './pages/health-house-vip-detail/health-house-vip-detail.page';

/**
 * The detail pages read their params with `!` while they are constructed, so each has a guard that
 * names the id it needs. The list takes no params and has no guard.
 */
const routes: Routes = [
  {
    path: 'health-house-vip',
    loadComponent: () =>
      import('./pages/health-house-vip/health-house-vip.page').then((file) => file.HealthHouseVipPage),
  },
  {
    path: 'health-house-vip-detail',
    canActivate: [needs('storeDetailId')],
    loadComponent: () =>
      import('./pages/health-house-vip-detail/health-house-vip-detail.page').then(
        (file) => file.HealthHouseVipDetailPage,
      ),
  },
  {
    path: 'mall-vip-detail',
    canActivate: [needs('commodityId')],
    loadComponent: () => import('./pages/mall-vip-detail/mall-vip-detail.page').then((file) => file.MallVipDetailPage),
  },
];

/**
 * VipDetailParams comes through a type-only import, which leaves nothing at run time. Importing
 * the page class itself would undo its lazy loading.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'mall/vip-member/health-house-vip-detail': VipDetailParams;
    'mall/vip-member/mall-vip-detail': { commodityId: Id };
  }
}

/** Yearly memberships, which the health house and the mall sell. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class VipMemberModule {}
