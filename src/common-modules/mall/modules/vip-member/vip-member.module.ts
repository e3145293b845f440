import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';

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

/** Yearly memberships, which the health house and the mall sell. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class VipMemberModule {}
