/*
 * Answers the requests for goods: by category, by recommendation, by search words, and one
 * commodity in detail. The list requests first narrow down the commodities and then pass through
 * `listed`, which sorts, cuts out the page and only then converts to the listed form. Sorting must
 * come before paging, or a page would be ordered within itself instead of being a slice of the
 * whole order.
 */
import type { GoodsServerApis, SentGoodsDetail } from '../../src/common-modules/mall/modules/goods/goods.server';
import type { MallMembership } from '../../src/common-modules/mall/modules/vip-member/vip-member.server';
import type { SortKey } from '../../src/common-modules/mall/modules/goods/sort-methods';
import type { Id } from '../../src/core/http/server-reply';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { answersFor, operation, pageOf } from '../framework/operation';
import { isIn } from './categories';
import { type Commodity, asListed, commodityOf, goodsOnSale } from './commodities';
import { benefitsOf } from './membership-benefits';
import { recommended } from './menus';
import { advertised } from './pictures';

const answer = answersFor<GoodsServerApis>();

/**
 * A negative result puts `one` first. When no order is asked for, `listed` uses none of these and
 * keeps the order in which the goods were found; otherwise it sorts a copy.
 */
const orders: Record<SortKey, (one: Commodity, other: Commodity) => number> = {
  sales: (one, other) => other.sales - one.sales,
  // Compares what is charged, not the regular price: an article reduced from 129 to 89 comes
  // before one reduced from 128 to 108.
  price: (one, other) => one.finalPrice - other.finalPrice,
  '': (one, other) => other.id - one.id,
};

/** One page of what was found, in the order asked for. */
const listed = (found: Commodity[], { orderBy, ...page }: PageRequest & { orderBy?: SortKey }) =>
  pageOf(orderBy === undefined ? found : [...found].sort(orders[orderBy]), page).map(asListed);

const popular = ['血压计', '血糖试纸', '维生素', '口罩', '蛋白粉', '护膝', '枸杞'];

/** The lists of goods, and each of them. */
export const goodsOperations = [
  ...(
    [
      ['getTopCategoryGoods', 'getCommodityListByFirstCatalogue'],
      ['getSubCategoryGoods', 'getCommodityListByCatalogue'],
    ] as const
  ).map(([name, path]) =>
    answer(name, 'POST', 'j', `storeCommodityDetail/${path}`, ({ categoryId, ...query }, { world }) =>
      listed(categoryId ? goodsOnSale(world).filter(isIn(categoryId)) : goodsOnSale(world), query),
    ),
  ),

  answer(
    'getRecommendGoods',
    'POST',
    'j',
    'storeCommodityDetail/getCommodityListByRecommend',
    ({ recommendType, ...query }, { world }) => listed(recommended(world, recommendType), query),
  ),

  answer(
    'searchCommodity',
    'POST',
    'j',
    'storeCommodityDetail/searchCommodity',
    ({ keyword, categoryId, ...query }, { world }) => {
      // Trimming first avoids empty words at the ends. A blank keyword still leaves one empty
      // word, which every text includes, so the search then finds all goods on sale.
      const words = keyword.trim().toLowerCase().split(/\s+/);
      // Every word must occur, but they may be spread over name and title: "血压 长辈" finds the
      // upper-arm monitor, with one word in its name and the other in its title.
      const found = goodsOnSale(world).filter(({ name, title }) =>
        words.every((word) => `${name}${title}`.toLowerCase().includes(word)),
      );
      return listed(categoryId ? found.filter(isIn(categoryId)) : found, query);
    },
  ),

  /** Of goods as of memberships. */
  operation<{ commodityId: Id }, { detail: SentGoodsDetail & MallMembership }>(
    'POST',
    'j',
    'storeCommodityDetail/getCommodityDetail',
    ({ commodityId }, { world }) => {
      const commodity = commodityOf(world, commodityId);
      // Without a description the default makes the answer "[]", which can still be parsed.
      const { picture, title, inventory, code, description = [] } = commodity;
      // The listed form is spread first so that the fields below win. `pictures` is one
      // comma-separated string, and an empty title leaves out the second picture.
      return {
        detail: {
          ...asListed(commodity),
          subTitle: title,
          benefitList: benefitsOf(commodity),
          thumbnail: picture,
          inventory,
          commodityCode: code,
          pictures: [picture, ...(title ? [advertised(picture, title)] : [])].join(),
          description: JSON.stringify(description.map(([name, content]) => ({ title: name, content }))),
        },
      };
    },
  ),

  answer('getPopularSearchs', 'POST', 'j', 'popularSearch/list', () => popular.map((value) => ({ value }))),
];
