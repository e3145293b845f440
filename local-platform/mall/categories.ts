/*
 * Builds two levels of goods categories from one table, and answers requests for the list, for
 * those below a category and for the banners that lead to them. The ids carry the tree: a top
 * category has a multiple of 100, and those below count on from it. So isIn can tell by the number
 * alone that 200 covers 201 to 299.
 */
import type { Id } from '../../src/core/http/server-reply';
import type {
  CategoryImage,
  GoodsServerApis,
  SentCategoryDetail,
} from '../../src/common-modules/mall/modules/goods/goods.server';
import { answersFor, operation } from '../framework/operation';
import type { Commodity } from './commodities';
import { type Hue, type Thing, banner, picture } from './pictures';

const answer = answersFor<GoodsServerApis>();

/**
 * The order of the rows decides their ids: below 200, 血压 becomes 201, 血糖 202 and 体温血氧体重 203.
 * Commodities refer to these numbers in categoryId, so a new row belongs at the end of its group;
 * further up, it would shift the ids after it.
 */
const tree: [id: number, name: string, thing: Thing, hue: Hue, below: [name: string, thing: Thing, hue: Hue][]][] = [
  [
    100,
    '营养保健',
    'bottle',
    'amber',
    [
      ['维生素矿物质', 'bottle', 'amber'],
      ['蛋白营养', 'tin', 'blue'],
      ['肠道健康', 'box', 'teal'],
      ['心脑养护', 'bottle', 'rose'],
    ],
  ],
  [
    200,
    '健康监测',
    'monitor',
    'teal',
    [
      ['血压', 'monitor', 'teal'],
      ['血糖', 'glucose', 'blue'],
      ['体温血氧体重', 'oximeter', 'green'],
    ],
  ],
  [
    300,
    '康复护理',
    'wheelchair',
    'violet',
    [
      ['护具', 'brace', 'violet'],
      ['出行', 'cane', 'sand'],
      ['日常护理', 'mask', 'blue'],
    ],
  ],
  [
    400,
    '养生茶饮',
    'cup',
    'green',
    [
      ['草本茶', 'cup', 'green'],
      ['滋补食材', 'pouch', 'sand'],
    ],
  ],
  [
    500,
    '家庭药箱',
    'box',
    'rose',
    [
      ['发热感冒', 'box', 'rose'],
      ['肠胃用药', 'box', 'green'],
    ],
  ],
  [600, '母婴健康', 'thermometer', 'rose', []],
];

/** Top categories, and those below them, whose ids count on from theirs. */
export const goodsCategories = tree.flatMap(([id, name, thing, hue, below]) => [
  { id, parentId: null, name, picture: picture(thing, hue) },
  ...below.map(([subName, ...drawing], index) => ({
    id: id + index + 1,
    parentId: id,
    name: subName,
    picture: picture(...drawing),
  })),
]);

/** Of a category, or of all those below a top one. */
export const isIn = (categoryId: Id) => (commodity: Commodity) =>
  String(commodity.categoryId) === String(categoryId) ||
  (Number(categoryId) % 100 === 0 && Math.floor((commodity.categoryId ?? 0) / 100) === Number(categoryId) / 100);

/**
 * Compared as text, so that 200 and "200" are the same category.
 */
const isSame = (one: Id, other: Id) => String(one) === String(other);

/** The pictures at the top of a category lead to those below it. */
function imagesOf(categoryId: Id): CategoryImage[] {
  // Only top categories are rows of the tree. Any other id, the default 0 included, falls back to
  // an empty array and gets no pictures.
  const [, , , , below = []] = tree.find(([id]) => isSame(id, categoryId)) ?? [];
  // Three at most, from the start, so that index still counts as in goodsCategories: the banners
  // of 300 lead to 301, 302 and 303.
  return below.slice(0, 3).map(([name, thing, hue], index) => ({
    image: banner(hue, name, '为您精选，正品保障', thing),
    categoryId: Number(categoryId) + index + 1,
  }));
}

/**
 * For 600, which has nothing below it, the detail carries the text "[]" and the list of
 * subcategories is empty.
 */
export const categoryOperations = [
  operation('POST', 'j', 'storeCommodityCategory/getCategoryList', () => goodsCategories),

  operation<{ categoryId?: Id }, { detail: SentCategoryDetail }>(
    'POST',
    'j',
    'storeCommodityCategory/detail',
    ({ categoryId = 0 }) => ({ detail: { images: JSON.stringify(imagesOf(categoryId)) } }),
  ),

  answer('getSubCategoryList', 'POST', 'j', 'storeCommodityCategory/getCategoryByParentId', ({ categoryId = 0 }) =>
    goodsCategories.filter(({ parentId }) => parentId !== null && isSame(parentId, categoryId)),
  ),
];
