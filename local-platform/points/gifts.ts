/*
 * Turns a table of sample gifts into the stock that the points operations list and hand out. The
 * objects are changed in use: an exchange lowers their stock.
 */
import type { PointsGift } from '../../src/common-modules/points/points';
import { worldPart } from '../framework/world';
import { type Hue, type Thing, picture } from '../mall/pictures';

type Gift = PointsGift & { giftId: number; giftName: string; giftPoints: number; stock: number };

type Row = [name: string, points: number, price: number, stock: number, drawing: [Thing, Hue, string?], text: string];

/**
 * Order counts: the id is the position plus one, and the sample exchanges take the first row as
 * the pillbox and the last as the masks. Add new rows between these two, knowing that later ids
 * shift. A stock of 0 makes every order end in 库存不足.
 */
const rows: Row[] = [
  ['七天分装药盒', 60, 19.9, 120, ['pillbox', 'teal'], '一周七格，每格再分早、中、晚、睡前，出门也能带上当天的一格。'],
  ['电子体温计', 120, 35, 80, ['thermometer', 'blue'], '约一分钟测完，测完有提示音，可以水洗。'],
  ['保温杯 500毫升', 300, 88, 46, ['cup', 'green'], '杯身有刻度，方便记录每天喝了多少水。'],
  ['防滑折叠手杖', 450, 128, 20, ['cane', 'sand'], '五档高度，夜间有反光条。'],
  ['指夹式血氧仪', 800, 199, 15, ['oximeter', 'violet'], '夹在食指上，约八秒显示血氧和脉搏。'],
  [
    '上臂式电子血压计（大屏幕、语音播报、双人各存九十九组读数）',
    1500,
    299,
    8,
    ['monitor', 'teal'],
    '适合臂围22至42厘米。',
  ],
  ['血糖试纸 50片', 500, 109, 0, ['box', 'rose', '血糖 试纸'], '与同品牌血糖仪配套使用，请在开封后三个月内用完。'],
  ['体脂秤', 700, 169, 12, ['scale', 'blue'], '站上去约五秒显示体重和体脂。'],
  ['医用护腰带', 650, 158, 10, ['belt', 'green'], '透气弹力面料，久坐久站时支撑腰部。'],
  ['维生素D3软胶囊', 350, 69, 60, ['bottle', 'amber', '维生素 D3'], '每天一粒，帮助钙吸收。肾病患者请先问过医生。'],
  ['手腕式血压计', 900, 219, 9, ['wrist', 'violet'], '外出携带方便，测量时请把手腕抬到心脏的高度。'],
  ['三层口罩 50只', 80, 25, 200, ['mask', 'teal'], '独立包装。'],
];

export const gifts = worldPart((): Gift[] =>
  rows.map(([giftName, giftPoints, giftPrice, stock, drawing, text], index) => ({
    giftId: index + 1,
    giftName,
    giftPoints,
    giftPrice,
    stock,
    giftPic: picture(...drawing),
    giftDetail: `<p>${text}</p><ul><li>数量有限，兑完为止</li><li>非质量问题不予退换</li></ul>`,
  })),
);
