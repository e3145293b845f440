/*
 * Turns a short table into the mall's commodities that need no sending. Each row becomes one
 * commodity with a drawn picture, while partner, stock and sales figures are filled in alike for
 * all.
 */
import { BusinessType, StoreCommodityCatalogueType } from '../../src/common-modules/mall/commodity-kinds';
import type { Commodity } from './commodities';
import { type Hue, type Thing, picture } from './pictures';

const { ExamPackage, VipMember, ExperienceVoucher } = StoreCommodityCatalogueType;

/**
 * Read by position, so a new field must take the same place in every row and in the destructuring
 * below. `drawing` is handed to `picture` as its arguments.
 */
type Row = [
  id: number,
  type: StoreCommodityCatalogueType,
  name: string,
  title: string,
  price: number,
  finalPrice: number,
  drawing: [thing: Thing, hue: Hue, label: string],
];

/**
 * The order counts: sales fall by 131 a row, from 1280 to 363 for the eighth. An eleventh row
 * would get -30.
 */
const rows: Row[] = [
  [8101, ExamPackage, '基础体检套餐', '入职、年检都够用', 399, 299, ['clipboard', 'teal', '基础体检']],
  [8102, ExamPackage, '中老年全面体检套餐', '心脑血管、骨密度一次查清', 1299, 999, ['clipboard', 'blue', '全面体检']],
  [8103, ExamPackage, '女性关爱体检套餐', '含乳腺、甲状腺彩超', 1099, 880, ['clipboard', 'rose', '女性关爱']],
  [
    8104,
    ExamPackage,
    '肾移植术后年度随访套餐',
    '肾功能、血药浓度、移植肾彩超',
    1580,
    1380,
    ['clipboard', 'violet', '术后随访'],
  ],
  [8001, VipMember, '黄金会员', '全家共享的健康管家', 1999, 1680, ['card', 'sand', '黄金会员']],
  [8002, VipMember, '白银会员', '一年两次体检抵用券', 999, 880, ['card', 'blue', '白银会员']],
  [8003, VipMember, '体验会员', '先体验，再决定', 365, 365, ['card', 'teal', '体验会员']],
  [20162, ExperienceVoucher, '健康屋体验券', '到店体验一次功能医学检测', 299, 99, ['card', 'rose', '体验券']],
];

/** What is sold and never sent: examinations in packages, yearly memberships, and the voucher of the health house. */
export const services = rows.map(([id, type, name, title, price, finalPrice, drawing], index): Commodity => ({
  id,
  type,
  name,
  title,
  price,
  finalPrice,
  picture: picture(...drawing),
  businessType: BusinessType.Partner,
  inventory: 999,
  sales: 1280 - index * 131,
}));
