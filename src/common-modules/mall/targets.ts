import type { Id } from '@core/http/server-reply';
import { StoreCommodityCatalogueType } from './commodity-kinds';
import type { StoreCommodity, StoreMenuItem } from './mall.server';

/** An address and what its page is opened with: `this.appNavCtrl.push(...commodityTarget(goods))`. */
type Target = [address: string, params: object];

/** The page of something that the mall sells. */
export function commodityTarget({ id, categoryType }: Pick<StoreCommodity, 'id' | 'categoryType'>): Target {
  return Number(categoryType) === StoreCommodityCatalogueType.ExamPackage
    ? ['mall/medical-exam-package/package-detail', { id }]
    : ['mall/goods/goods-detail', { commodityId: id }];
}

/**
 * What a picture or a module of the mall leads to; nothing for one that is only there to be seen. `menuId` is that of the
 * menu below which the goods are listed.
 */
export function menuTarget(entry: Partial<StoreMenuItem>, menuId?: Id): Target | undefined {
  const { categoryId, commodityId, categoryType, recommendType } = entry;
  if (categoryId) return ['mall/goods/promotion-goods', { menuId, categoryId }];
  if (commodityId) return commodityTarget({ id: commodityId, categoryType });
  if (recommendType) return ['mall/goods/promotion-goods', { menuId, recommendType }];
  return undefined;
}
