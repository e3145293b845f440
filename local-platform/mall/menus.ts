/*
 * Puts together the tabs, banners and recommendation modules of the mall's home, and the goods
 * behind them. The menus are built once at load time and merely point to goods through a link or a
 * `recommendType`. The goods themselves are chosen at request time from the world, so they follow
 * current sales and stock. A module id leads to its `recommendType`, that to an entry of
 * `choices`, and the result is paged; goods.ts enters the same path at `recommended`.
 */
import { StoreCommodityCatalogueType } from '../../src/common-modules/mall/commodity-kinds';
import type { MallServerApis, StoreMenuItem } from '../../src/common-modules/mall/mall.server';
import type { GoodsServerApis } from '../../src/common-modules/mall/modules/goods/goods.server';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor, operation, pageOf } from '../framework/operation';
import type { World } from '../framework/world';
import { goodsCategories, isIn } from './categories';
import { type Commodity, asListed, commodities, goodsOnSale } from './commodities';
import { banner, halfBanner, heading } from './pictures';

const answer = answersFor<MallServerApis>();
const answerGoods = answersFor<GoodsServerApis>();

const { ExamPackage, VipMember } = StoreCommodityCatalogueType;
/**
 * Shared by the tab and its entry in `homes`, which must agree for the tab to find its content.
 */
const VIP_TAB = 9;

/** What a module of the home, or a picture, puts together. */
const choices: Record<number, (world: World) => Commodity[]> = {
  // sort reorders the very array it is called on, as reverse does below, so both rely on
  // `goodsOnSale` handing out an array of its own at each call.
  1: (world) => goodsOnSale(world).sort((one, other) => other.sales - one.sales),
  2: (world) => goodsOnSale(world).reverse(),
  // Strictly under three quarters of the regular price: 129 reduced to 89 is in, as the limit is
  // 96.75, while 89 reduced to 69 is out, as the limit is 66.75.
  3: (world) => goodsOnSale(world).filter(({ price, finalPrice }) => finalPrice < price * 0.75),
  4: (world) => commodities(world).filter(({ type }) => type === ExamPackage),
  // The sample goods stand under 201 to 203 and none under 200 itself, so this depends on `isIn`
  // accepting a parent category. The same holds for 100 below.
  5: (world) => goodsOnSale(world).filter(isIn(200)),
  6: (world) => goodsOnSale(world).filter(isIn(100)),
};
/**
 * The id may come as text, hence Number. A type without a choice gives an empty list instead of an
 * error.
 */
export const recommended = (world: World, recommendType: Id) => choices[Number(recommendType)]?.(world) ?? [];

/**
 * Two numbers are in play: `id` names the module in requests, `recommendType` the entry of
 * `choices` that fills it. Their order here does not matter, as `modulesOf` picks by id.
 */
const modules: StoreMenuItem[] = [
  { id: 71, name: '大家都在买', recommendType: 1, picture: heading('rose', '大家都在买', '近30天销量') },
  { id: 74, name: '体检套餐', recommendType: 4, picture: heading('teal', '体检套餐', '提前预约，到院免排队') },
  { id: 72, name: '新品上架', recommendType: 2, picture: heading('violet', '新品上架', '每周三更新') },
  { id: 75, name: '在家监测', recommendType: 5, picture: heading('blue', '在家监测', '测得准，记得住') },
  { id: 76, name: '每日营养', recommendType: 6, picture: heading('amber', '每日营养', '吃对，补够') },
];
/**
 * Keeps the order of the ids given, which is the order on the page. An id must exist in `modules`,
 * since the assertion would let undefined into the menu.
 */
const modulesOf = (...ids: number[]) => ids.map((id) => modules.find((item) => item.id === id)!);

const tabs: StoreMenuItem[] = [
  { id: 1, name: '精选' },
  { id: 2, name: '健康监测' },
  { id: 3, name: '营养保健' },
  { id: VIP_TAB, name: '会员专区' },
];

type Link = Pick<StoreMenuItem, 'categoryId' | 'commodityId' | 'categoryType' | 'recommendType'>;

/** A picture that leads somewhere. */
const poster = (id: number, link: Link, draw: typeof banner, ...[hue, name, ...more]: Parameters<typeof banner>) => ({
  id,
  name,
  picture: draw(hue, name, ...more),
  ...link,
});

/**
 * An exam package needs its `categoryType` beside the id, unlike the wheelchair below, which is
 * linked by `commodityId` alone.
 */
const checkup = { commodityId: 8102, categoryType: ExamPackage };
const homes: Record<number, Record<string, StoreMenuItem[]>> = {
  1: {
    menu_2: ['今日推荐', '长辈关爱', '慢病管理', '术后康复'].map((name, index) => ({ id: 21 + index, name })),
    menu_3: [
      poster(31, { categoryId: 201 }, banner, 'teal', '在家测血压', '大屏语音，长辈也会用', 'monitor'),
      poster(32, { recommendType: 6 }, banner, 'amber', '营养早餐计划', '一杯蛋白粉，一天好精神', 'tin'),
      poster(33, checkup, banner, 'blue', '给爸妈一份安心', '中老年全面体检套餐', 'clipboard'),
      poster(34, { commodityId: 7030 }, banner, 'violet', '出门走走', '折叠轮椅，只有9公斤', 'wheelchair'),
    ],
    menu_4: goodsCategories.filter(({ parentId }) => !parentId).map((item) => ({ ...item, categoryId: item.id })),
    menu_5: [poster(51, { recommendType: 3 }, banner, 'rose', '本周特惠', '低至七折，卖完为止', 'forehead')],
    menu_6: [
      poster(61, { categoryId: 401 }, halfBanner, 'green', '草本茶饮', '清润一夏', 'cup'),
      poster(62, { categoryId: 301 }, halfBanner, 'violet', '运动护具', '久走不累', 'brace'),
    ],
    menu_7: modulesOf(71, 74, 72),
  },
  2: {
    menu_3: [poster(35, { categoryId: 202 }, banner, 'blue', '血糖管理', '试纸、血糖仪一站配齐', 'glucose')],
    menu_7: modulesOf(75),
  },
  3: {
    menu_3: [poster(36, { categoryId: 101 }, banner, 'amber', '每天一粒维生素', '全家都能吃', 'bottle')],
    menu_7: modulesOf(76),
  },
  [VIP_TAB]: {},
};

/**
 * A missing `menuId` means the first tab. For an unknown one nothing is spread, and the answer
 * holds just the tabs.
 */
export const menuOperations = [
  operation<{ menuId?: Id }>('POST', 'j', 'storeMenu/getMenu', ({ menuId = 1 }) => ({
    menu_1: tabs,
    ...homes[Number(menuId)],
  })),

  answer('getHomeRecommendGoods', 'POST', 'j', 'storeMenu/getCommodityByMenu', (query, { world }) => {
    const { menuId, ...page } = query as { menuId: Id; pageNum: number; pageSize: number };
    // Ids are compared as text because a request may carry either form. An unknown module falls
    // back to type 0, which has no choice and so gives an empty page.
    const { recommendType = 0 } = modules.find(({ id }) => String(id) === String(menuId)) ?? {};
    return pageOf(recommended(world, recommendType!), page).map(asListed);
  }),

  answer('getMallVipCategorys', 'POST', 'j', 'storeMenu/getMemberMenu', (_params, { world }) => ({
    subTitleList: ['一次购买，全年守护', '全家共享的健康管家'],
    commodityList: commodities(world)
      .filter(({ type }) => type === VipMember)
      .map(asListed),
  })),

  /** What lies behind a picture or a module shows it once more, and others beside it. */
  answerGoods('getMenuPictures', 'POST', 'j', 'storeMenu/getSubMenuById', ({ menuId }) => {
    if (!menuId) return [];
    // Splits the offers in two, so that the picture asked for comes first and is not repeated
    // among the others.
    const isOwn = ({ id }: StoreMenuItem) => String(id) === String(menuId);
    const offers = [...homes[1].menu_5, ...homes[1].menu_3];
    const own = offers.filter(isOwn).map(({ id, picture }) => ({ id, picture }));
    // For 32 the result is 32, 51, 31. An id that is not among these offers gives the first three:
    // 51, 31, 32.
    return [...own, ...offers.filter((offer) => !isOwn(offer))].slice(0, 3);
  }),
];
