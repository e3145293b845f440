import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { textListIn } from '../../commodity-texts';
import { MallServerUtils } from '../../mall-server-utils';
import type { CategoryMenuItem, StoreCommodity, StoreMenuItem } from '../../mall.server';
import type { SortKey } from './sort-methods';

/** A commodity as its own page shows it. */
export interface GoodsDetail extends StoreCommodity {
  /** The small picture for the checkout. */
  thumbnail?: string | null;
  inventory?: number | string | null;
  /** By which the partner pharmacy knows it. */
  commodityCode?: string | null;
  pictures: string[];
  description: { title: string; content: string }[];
}

/** Both lists come as texts: addresses with "," between them, and JSON. */
export interface SentGoodsDetail extends Omit<GoodsDetail, 'pictures' | 'description'> {
  pictures?: string | null;
  description?: string | null;
}

/** A picture at the top of a category, and what it leads to. */
export interface CategoryImage extends Pick<StoreMenuItem, 'categoryId' | 'commodityId' | 'recommendType'> {
  image: string;
}

export interface SentCategoryDetail {
  /** JSON: a list of `CategoryImage`. */
  images?: string | null;
}

/** Goods of a category, or of a choice that the mall has made. */
interface GoodsQuery extends PageRequest {
  /** The menu below which they are listed. */
  menuId?: Id;
  categoryId?: Id;
  orderBy?: SortKey;
}

@Injectable({ providedIn: 'root' })
export class GoodsServerApis {
  private readonly serverUtils = inject(MallServerUtils);

  /** The pictures at the top of what a menu leads to. */
  getMenuPictures(menuId?: Id) {
    return this.serverUtils.list<StoreMenuItem>('storeMenu/getSubMenuById', { menuId });
  }

  getCategoryDetail(categoryId?: Id) {
    return this.serverUtils
      .find<{ detail?: SentCategoryDetail | null }>('storeCommodityCategory/detail', { categoryId })
      .pipe(
        map((found) => {
          const images = textListIn<CategoryImage>(found?.detail?.images);
          // As the pictures of the mall's menus.
          return {
            images: images.map(({ image, ...target }): Partial<StoreMenuItem> => ({ ...target, picture: image })),
          };
        }),
      );
  }

  getSubCategoryList(categoryId?: Id) {
    return this.serverUtils.list<Omit<CategoryMenuItem, 'children'>>('storeCommodityCategory/getCategoryByParentId', {
      categoryId,
    });
  }

  getTopCategoryGoods(query: GoodsQuery) {
    return this.serverUtils.list<StoreCommodity>('storeCommodityDetail/getCommodityListByFirstCatalogue', query);
  }

  getSubCategoryGoods(query: GoodsQuery) {
    return this.serverUtils.list<StoreCommodity>('storeCommodityDetail/getCommodityListByCatalogue', query);
  }

  getRecommendGoods(query: PageRequest & { menuId?: Id; recommendType: Id }) {
    return this.serverUtils.list<StoreCommodity>('storeCommodityDetail/getCommodityListByRecommend', query);
  }

  getGoodsDetail(commodityId: Id) {
    return this.serverUtils
      .find<{ detail?: SentGoodsDetail | null }>('storeCommodityDetail/getCommodityDetail', { commodityId })
      .pipe(
        map((found): GoodsDetail | null => {
          const detail = found?.detail;
          if (!detail) return null;
          const pictures = (detail.pictures ?? '').split(',').filter(Boolean);
          return { ...detail, pictures, description: textListIn(detail.description) };
        }),
      );
  }

  /** What others search for. */
  getPopularSearchs(pageNum = 1, pageSize = 10) {
    return this.serverUtils.list<{ value: string }>('popularSearch/list', { pageNum, pageSize });
  }

  searchCommodity(query: GoodsQuery & { keyword: string }) {
    return this.serverUtils.list<StoreCommodity>('storeCommodityDetail/searchCommodity', query);
  }
}
