import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { map } from 'rxjs';
import { MallServerUtils } from './mall-server-utils';

/** Something that the mall sells, as its lists show it. */
export interface StoreCommodity {
  id: Id;
  name: string;
  /** A few words that sell it. */
  title?: string | null;
  image?: string | null;
  /** Yuan: what it costs elsewhere. */
  price?: number | string | null;
  /** Yuan: what it costs here. */
  finalPrice?: number | string | null;
  /** Who sells it: `BusinessType`. */
  businessType?: number | string | null;
  /** What kind of thing it is: `StoreCommodityCatalogueType`. */
  categoryType?: number | string | null;
}

/** A kind of goods of the cart, with how many of them. */
export interface ShoppingCartItem {
  /** Of the entry, not of the commodity. */
  id: Id;
  name: string;
  image?: string | null;
  /** Yuan, for one piece. */
  finalPrice: number | string;
  quantity: number;
}

/** A tab, a picture or a module of the mall, and what it leads to; see `menuTarget`. */
export interface StoreMenuItem {
  id: Id;
  name?: string | null;
  picture?: string | null;
  categoryId?: Id | null;
  commodityId?: Id | null;
  categoryType?: number | string | null;
  /** A choice of the mall's own, such as what is new. */
  recommendType?: Id | null;
}

export interface MallHomeMenus {
  tabMenus: StoreMenuItem[];
  subTabMenus: StoreMenuItem[];
  carouselMenus: StoreMenuItem[];
  categoryMenus: StoreMenuItem[];
  mainRecommendMenus: StoreMenuItem[];
  subRecommendMenus: StoreMenuItem[];
  recommendGoods: StoreMenuItem[];
}

/** What the home shows under the tab of the memberships. */
export interface MallVipHomeInfo {
  subTitleList?: string[] | null;
  commodityList?: StoreCommodity[] | null;
}

/** How many orders wait for what, how many examinations there are, and how many entries the cart has. */
export interface MallBadgeCounts {
  toBePaid: number;
  toBeShipped: number;
  shipping: number;
  finished: number;
  examOrder: number;
  shoppingCart: number;
}

interface SentCategory {
  id: Id;
  /** Missing, 0 or empty for a top category. */
  parentId?: Id | null;
  name: string;
  picture?: string | null;
}

export interface CategoryMenuItem extends SentCategory {
  children: SentCategory[];
}

interface SentBadges {
  countStoreOrder1?: number;
  countStoreOrder2?: number;
  countStoreOrder3?: number;
  countStoreOrder4?: number;
  countExamStoreOrder?: number;
  storeShoppingCartCount?: number;
}

/** The storefront, the categories, the cart and what waits for the user. */
@Injectable({ providedIn: 'root' })
export class MallServerApis {
  private readonly serverUtils = inject(MallServerUtils);

  /** The home as the mall has arranged it, at first or under one of its tabs. */
  getHomeMenu(menuId?: Id) {
    return this.serverUtils
      .find<Record<string, StoreMenuItem[] | null>>('storeMenu/getMenu', { menuId })
      .pipe(map((found) => homeMenus(found ?? {})));
  }

  /** What stands below the title of a module of the home. */
  getHomeRecommendGoods(menuId: Id, pageNum = 1, pageSize = 9) {
    return this.serverUtils.list<StoreCommodity>('storeMenu/getCommodityByMenu', { menuId, pageNum, pageSize });
  }

  getMallVipCategorys(menuId: Id) {
    return this.serverUtils.find<MallVipHomeInfo>('storeMenu/getMemberMenu', { menuId });
  }

  /** The top categories with those below them. */
  getCategoryList() {
    return this.serverUtils.list<SentCategory>('storeCommodityCategory/getCategoryList').pipe(map(categoryTree));
  }

  getShoppingCartList() {
    return this.serverUtils
      .list<ShoppingCartItem>('storeShoppingCart/list')
      .pipe(map((list) => list.map((entry) => ({ ...entry, quantity: Number(entry.quantity) }))));
  }

  updateShoppingCart(id: Id, quantity: number) {
    return this.serverUtils.change('storeShoppingCart/edit', { id, quantity });
  }

  deleteShoppingCart(ids: Id[]) {
    return this.serverUtils.change('storeShoppingCart/delete', { shoppingCartIds: ids.join() });
  }

  addShoppingCart(commodityId: Id, quantity: number) {
    return this.serverUtils.change('storeShoppingCart/add', { commodityId, quantity });
  }

  getMyInfoBadges() {
    return this.serverUtils.find<SentBadges>('storeShoppingCart/countStore').pipe(
      map(
        (counts): MallBadgeCounts | null =>
          counts && {
            toBePaid: counts.countStoreOrder1 ?? 0,
            toBeShipped: counts.countStoreOrder2 ?? 0,
            shipping: counts.countStoreOrder3 ?? 0,
            finished: counts.countStoreOrder4 ?? 0,
            examOrder: counts.countExamStoreOrder ?? 0,
            shoppingCart: counts.storeShoppingCartCount ?? 0,
          },
      ),
    );
  }
}

/** The server numbers the parts of the home: "menu_1" or "menu_1_tabs". */
function homeMenus(found: Record<string, unknown>): MallHomeMenus {
  const part = (number: number) => {
    const name = Object.keys(found).find((key) => key.includes('menu_') && key.split('_')[1] === String(number));
    return (name && (found[name] as StoreMenuItem[] | null)) || [];
  };
  return {
    tabMenus: part(1),
    subTabMenus: part(2),
    carouselMenus: part(3),
    categoryMenus: part(4),
    mainRecommendMenus: part(5),
    subRecommendMenus: part(6),
    recommendGoods: part(7),
  };
}

function categoryTree(categories: SentCategory[]): CategoryMenuItem[] {
  const isBelow = (id: Id) => (category: SentCategory) => Number(category.parentId) === Number(id);
  return categories
    .filter(({ parentId }) => !parentId)
    .map((category) => ({ ...category, children: categories.filter(isBelow(category.id)) }));
}
