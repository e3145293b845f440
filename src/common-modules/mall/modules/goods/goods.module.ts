import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { needs } from '@core/navigation/needs';
import type { PromotionParams } from './pages/promotion-goods/promotion-goods.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'goods-list' },
  {
    path: 'goods-list',
    loadComponent: () => import('./pages/goods-list/goods-list.page').then((file) => file.GoodsListPage),
  },
  {
    path: 'category-goods',
    loadComponent: () => import('./pages/category-goods/category-goods.page').then((file) => file.CategoryGoodsPage),
  },
  {
    path: 'promotion-goods',
    loadComponent: () => import('./pages/promotion-goods/promotion-goods.page').then((file) => file.PromotionGoodsPage),
  },
  {
    path: 'goods-detail',
    canActivate: [needs('commodityId')],
    loadComponent: () => import('./pages/goods-detail/goods-detail.page').then((file) => file.GoodsDetailPage),
  },
  {
    path: 'search-goods',
    loadComponent: () => import('./pages/search-goods/search-goods.page').then((file) => file.SearchGoodsPage),
  },
];

declare module '@core/navigation/page-params' {
  interface PageParams {
    'mall/goods/goods-list': { categoryId?: Id };
    'mall/goods/category-goods': { categoryId?: Id | null };
    'mall/goods/promotion-goods': PromotionParams;
    'mall/goods/goods-detail': { commodityId: Id };
    'mall/goods/search-goods': { categoryId?: Id };
  }
}

/** Goods by category, by promotion and by search, and each of them. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class GoodsModule {}
