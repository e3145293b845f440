/*
 * Turns a compact table of shop articles into the full Commodity objects of the local mall. A row
 * carries what differs from article to article, while id, stock, sales and instructions are worked
 * out at load time from its position in the flattened table. The category comes from the key the
 * row stands under. Because ids follow position, moving or inserting a row renumbers those behind
 * it, and order samples and menu links that name ids such as 7014 or 7030 then point at other
 * articles.
 */
import { BusinessType } from '../../src/common-modules/mall/commodity-kinds';
import type { Commodity } from './commodities';
import { type Hue, type Thing, picture } from './pictures';

/**
 * Position gives a value its meaning here: the regular `price` stands before the `finalPrice` that
 * is charged, and both are equal where nothing is reduced. `drawing` is spread into the arguments
 * of `picture`, and `more` overrides whatever is generated.
 */
type Row = [
  name: string,
  title: string,
  price: number,
  finalPrice: number,
  drawing: [thing: Thing, hue: Hue, label?: string],
  more?: Partial<Commodity>,
];

/**
 * Has to be stated, since generated stock does not fall below 40.
 */
const outOfStock = { inventory: 0 };
const withdrawn = { isWithdrawn: true };
/**
 * Sets the kind and the code together. The detail answer in goods.ts sends this code as
 * `commodityCode`.
 */
const partner = (code: string) => ({ businessType: BusinessType.Partner, code });

/** By category. Another size is another article. */
const shelves: Record<number, Row[]> = {
  101: [
    ['维生素D3软胶囊 400IU 60粒', '每天一粒，帮助钙吸收', 89, 69, ['bottle', 'amber', '维生素 D3'], { sales: 3260 }],
    ['维生素C咀嚼片 甜橙味 100片', '酸甜好入口，全家都能吃', 49, 39.9, ['bottle', 'rose', '维生素 C'], { sales: 2874 }],
    ['成人复合维生素矿物质片 30片', '22种营养，一片补齐', 68, 68, ['bottle', 'teal', '复合 维生素']],
    ['成人复合维生素矿物质片 90片', '三个月装，更划算', 198, 158.5, ['bottle', 'teal', '复合 维生素']],
    ['碳酸钙D3片 老年型 60片', '小片易吞咽', 79.9, 59.9, ['bottle', 'blue', '钙 D3'], { sales: 1932 }],
  ],
  102: [
    ['乳清蛋白粉 香草味 450克', '术后、运动后补充优质蛋白', 268, 218, ['tin', 'blue', '乳清 蛋白粉'], { sales: 1120 }],
    [
      '中老年高钙低糖多维营养蛋白粉 适合术后恢复和牙口不好的长辈 香草味 900克×2罐家庭装',
      '低糖配方，温水一冲就好，送礼自用两相宜，满两件再减',
      598,
      499,
      ['tin', 'amber', '高钙 蛋白粉'],
    ],
    [
      '低蛋白大米 2.5公斤',
      '慢性肾病人群的主食',
      128,
      108,
      ['pouch', 'sand', '低蛋白 大米'],
      { sales: 688, inventory: 3 },
    ],
    ['全营养配方粉 400克', '食欲不好时，一杯顶一餐', 168, 148, ['tin', 'rose', '全营养']],
  ],
  103: [
    ['成人益生菌冻干粉 20条', '每条300亿活菌，常温保存', 199, 129, ['box', 'teal', '益生菌'], { sales: 2210 }],
    ['膳食纤维粉 15条', '饭后一杯，肠道轻松', 99, 79, ['box', 'green', '膳食 纤维']],
  ],
  104: [
    ['深海鱼油软胶囊 100粒', '高纯度，无腥味', 158, 118, ['bottle', 'blue', '深海 鱼油'], { sales: 1750 }],
    ['辅酶Q10软胶囊 60粒', '心脏的能量补给', 228, 188, ['bottle', 'rose', '辅酶 Q10']],
  ],
  201: [
    ['上臂式电子血压计 语音播报', '大屏大字，长辈也会用', 299, 259, ['monitor', 'teal'], { sales: 4120 }],
    ['腕式电子血压计', '轻巧便携，出差旅行随手测', 199, 169, ['wrist', 'blue']],
    ['血压计大号袖带 22–42厘米', '手臂粗也能测得准', 49, 45, ['belt', 'blue']],
  ],
  202: [
    ['血糖仪套装 含50片试纸', '5秒出结果，免调码', 159, 119, ['glucose', 'blue'], { sales: 3980 }],
    ['血糖试纸 50片', '独立瓶装，防潮保存', 89, 75, ['box', 'blue', '试纸 50片'], { sales: 3015 }],
    ['血糖试纸 100片', '家庭装，每片立省两毛', 168, 139, ['box', 'blue', '试纸 100片']],
    ['动态血糖监测贴 14天', '一贴看清全天血糖', 399, 368, ['sensor', 'violet'], outOfStock],
    ['一次性采血针 100支', '细针尖，痛感轻', 25, 19.9, ['box', 'rose', '采血针']],
  ],
  203: [
    ['红外额温枪', '一秒测温，宝宝睡着也能测', 129, 89, ['forehead', 'teal'], { sales: 1460 }],
    ['指夹式血氧仪', '血氧、脉率同时看', 139, 99, ['oximeter', 'green'], { sales: 1391 }],
    ['电子体温计', '软头防水', 29, 19.9, ['thermometer', 'rose']],
    ['体脂秤', '连接手机，看得见变化', 159, 129, ['scale', 'blue']],
  ],
  301: [
    ['运动护膝 一只 M码', '透气不闷，久走不累', 89, 69, ['brace', 'violet'], { sales: 920 }],
    ['运动护膝 一只 L码', '透气不闷，久走不累', 89, 69, ['brace', 'violet']],
    ['加强型护腰带', '八根支撑条，久坐有靠', 168, 128, ['belt', 'teal']],
  ],
  302: [
    ['铝合金四脚手杖', '高度可调，防滑更稳', 128, 98, ['cane', 'sand'], { sales: 640 }],
    ['轻便折叠轮椅', '只有9公斤，后备箱放得下', 1280, 1080, ['wheelchair', 'teal'], { sales: 312, inventory: 8 }],
    ['老人助行器', '一步一稳，在家做康复', 269, 228, ['walker', 'blue']],
  ],
  303: [
    ['医用外科口罩 50只', '三层防护，独立包装', 29.9, 19.9, ['mask', 'blue'], { sales: 6230 }],
    ['一周分格药盒', '早中晚不漏服', 25, 15.8, ['pillbox', 'green'], { sales: 2560 }],
    ['家用雾化器', '静音出雾，孩子不怕', 299, 239, ['nebulizer', 'teal']],
    ['磁疗手环', '', 199, 99, ['wrist', 'violet'], withdrawn],
  ],
  401: [
    ['菊花枸杞茶 30包', '清润一夏', 39, 29.9, ['pouch', 'green', '菊花 枸杞茶'], { sales: 1870 }],
    ['红豆薏米茶 30包', '午后一杯暖暖的', 39, 29.9, ['pouch', 'rose', '红豆 薏米茶']],
    ['桂圆红枣茶 20包', '独立小包，办公室常备', 45, 35, ['pouch', 'amber', '桂圆 红枣茶']],
  ],
  402: [
    ['宁夏枸杞 500克', '颗粒饱满，当季新果', 88, 68, ['tin', 'rose', '宁夏 枸杞']],
    ['黄芪片 250克', '', 58, 49, ['pouch', 'sand', '黄芪']],
  ],
  501: [
    ['布洛芬缓释胶囊 20粒', '用于发热和轻至中度疼痛', 22, 18.5, ['box', 'rose', '布洛芬'], partner('BL20')],
    ['复方氨酚烷胺胶囊 12粒', '用于普通感冒和流行性感冒', 18, 15, ['box', 'blue', '氨酚烷胺'], partner('FA12')],
  ],
  502: [
    ['蒙脱石散 10袋', '用于急、慢性腹泻', 19.8, 16, ['box', 'green', '蒙脱石散'], partner('MT10')],
    ['铝碳酸镁咀嚼片 20片', '用于胃酸过多、烧心', 32, 28, ['box', 'amber', '铝碳酸镁'], partner('LT20')],
  ],
};

/**
 * `goods` puts a row with the article's own name before these. The inner pairs are the same arrays
 * in every description built from them, so changing one in place would change it for the other
 * goods too.
 */
const plainInstructions: Commodity['description'] = [
  ['使用方法', '请按包装或随附说明书使用，有疑问请咨询药师或医生。'],
  ['储存条件', '密封，置于阴凉干燥处，避免儿童接触。'],
  ['保质期', '24个月，生产日期见包装。'],
  ['售后', '未拆封可在签收后7天内申请退货。'],
];

/**
 * Object.entries yields integer-like keys in ascending order however they are written, so
 * numbering starts in 101 and ends in 502. The index runs on across categories: the third row gets
 * id 7003, inventory 40 + 74 % 160 = 114 and sales 30 + 194 % 500 = 224. The remainders keep
 * generated inventory within 40 to 199 and sales within 30 to 529. `more` is spread last so that
 * its values win.
 */
export const goods: Commodity[] = Object.entries(shelves)
  .flatMap(([categoryId, rows]) => rows.map((row) => [Number(categoryId), row] as const))
  .map(([categoryId, [name, title, price, finalPrice, drawing, more]], index) => ({
    id: 7001 + index,
    name,
    title,
    price,
    finalPrice,
    picture: picture(...drawing),
    categoryId,
    inventory: 40 + ((index * 37) % 160),
    sales: 30 + ((index * 97) % 500),
    description: [['品名', name], ...plainInstructions!],
    ...more,
  }));
