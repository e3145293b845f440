/*
 * Holds the single examinations, which of them each package includes, and what they cost. Whatever
 * is offered gets an id from its seller, a package or BESIDE, and its project; soldBy takes that
 * id apart again, and prices and orders both rely on it. An examination sold by itself costs its
 * own sum, while one in a package costs a share of the package's price.
 */
import type { ExamItem, ExamItemCategory } from '../../src/common-modules/mall/modules/medical-exam-package/exam-items';
import type { Id } from '../../src/core/http/server-reply';
import { toCents } from '../../src/core/payment/money';
import { Refusal } from '../framework/operation';
import type { World } from '../framework/world';
import { type Commodity, commodityOf } from './commodities';

type Row = [id: number, name: string, yuan: number, purpose: string, hasRadiation?: 1];

/**
 * The keys are the category names, in the order in which lists show them. A project's id must be
 * unique across all categories and below 100, because it becomes the last two digits of the ids
 * that are sold.
 */
const rows: Record<string, Row[]> = {
  一般检查: [
    [1, '身高、体重、血压', 10, '了解体型是否匀称，及早发现高血压。'],
    [2, '内科检查', 10, '听诊心肺，触诊肝脾，发现常见内科疾病的体征。'],
    [3, '外科检查', 10, '检查皮肤、淋巴结、甲状腺、脊柱和四肢关节。'],
    [4, '眼科检查', 15, '检查视力、眼压和眼底，筛查白内障、青光眼和糖尿病眼底病变。'],
    [5, '耳鼻喉检查', 15, '检查听力、鼻腔和咽喉。'],
    [6, '口腔检查', 10, '发现龋齿、牙周病和口腔黏膜病变。'],
  ],
  实验室检查: [
    [11, '血常规', 20, '发现贫血、感染和血液系统疾病。'],
    [12, '尿常规', 15, '筛查泌尿系统感染、肾炎和糖尿病。'],
    [13, '肝功能', 45, '了解肝脏的合成与代谢能力，发现肝损伤。'],
    [14, '肾功能', 40, '测定肌酐、尿素和尿酸，了解肾脏的排泄能力。'],
    [15, '空腹血糖', 10, '筛查糖尿病，了解血糖控制情况。'],
    [16, '血脂四项', 40, '评估动脉粥样硬化和冠心病的风险。'],
    [17, '糖化血红蛋白', 60, '反映近两到三个月的平均血糖。'],
    [18, '甲状腺功能五项', 150, '发现甲状腺功能亢进或减退。'],
    [
      19,
      '肿瘤标志物六项',
      280,
      '辅助筛查肝、肺、胃肠等部位的肿瘤。<br><b>单项升高不等于患有肿瘤</b>，请结合影像检查。',
    ],
    [20, '同型半胱氨酸', 80, '数值升高时，脑卒中的风险增加。'],
    [21, '他克莫司血药浓度', 180, '移植术后用药是否适量，服药前抽血。'],
  ],
  超声检查: [
    [31, '腹部彩超', 120, '检查肝、胆、胰、脾、双肾的形态和结构。'],
    [32, '甲状腺彩超', 110, '发现甲状腺结节，并判断其性质。'],
    [33, '颈动脉彩超', 160, '发现颈动脉斑块和狭窄，预防脑卒中。'],
    [34, '乳腺彩超', 120, '发现乳腺增生、结节和肿块。'],
    [35, '移植肾彩超', 180, '了解移植肾的大小、血流和有无积液。'],
    [36, '心脏彩超', 220, '检查心脏的结构、瓣膜和射血功能。'],
  ],
  影像与功能检查: [
    [41, '心电图', 25, '发现心律失常和心肌缺血。'],
    [42, '胸部正位片', 70, '筛查肺炎、肺结核和肺部肿块。', 1],
    [43, '低剂量胸部CT', 320, '发现早期肺部小结节，适合长期吸烟者。', 1],
    [44, '骨密度检测', 120, '发现骨质疏松，评估骨折风险。', 1],
    [45, '碳13呼气试验', 160, '检测胃内有无幽门螺杆菌感染，需空腹。'],
    [46, '动脉硬化检测', 100, '了解血管弹性和下肢动脉有无堵塞。'],
  ],
};

interface Project {
  id: number;
  category: string;
  name: string;
  sum: number;
  description: string;
  hasRadiation: number;
}

const projects = Object.entries(rows).flatMap(([category, list]) =>
  list.map(([id, name, yuan, description, hasRadiation = 0]): Project => ({
    id,
    category,
    name,
    sum: toCents(yuan),
    description,
    hasRadiation,
  })),
);

const general = [1, 2, 3, 4, 5, 6, 11, 12, 13, 14, 15, 16, 31, 41];
/**
 * By the package's id as a commodity. The order of the numbers doesn't matter, since inPackage
 * goes through projects and keeps their order.
 */
const held: Record<number, number[]> = {
  8101: [...general, 42],
  8102: [...general, 17, 19, 20, 33, 36, 43, 44, 46],
  8103: [...general, 18, 19, 32, 34, 45],
  8104: [1, 2, 4, 11, 12, 13, 14, 15, 16, 17, 21, 35, 36, 41, 42],
};

/** An examination that is sold by itself has this before the number of its project; one of a package, the package's. */
const BESIDE = 89;

/**
 * Project 42 is 810142 in package 8101, and 8942 when sold by itself.
 */
const sold = (seller: number) => (project: Project) => ({ ...project, detailId: seller * 100 + project.id });
type Sold = ReturnType<ReturnType<typeof sold>>;

/**
 * An id that is no package holds nothing and gives an empty list.
 */
const inPackage = (packageId: number): Sold[] =>
  projects.filter(({ id }) => held[packageId]?.includes(id)).map(sold(packageId));

function soldBy(id: Id): { item: Sold; packageId?: number } {
  // 810142 leads to seller 8101 and 8942 to 89. An unknown seller offers nothing, and a project
  // that its package doesn't hold isn't found, so both end in the refusal.
  const seller = Math.floor(Number(id) / 100);
  const offered = seller === BESIDE ? projects.map(sold(BESIDE)) : inPackage(seller);
  const item = offered.find(({ detailId }) => detailId === Number(id));
  if (!item) throw new Refusal('所选体检项目已下架，请重新选择');
  return { item, packageId: seller === BESIDE ? undefined : seller };
}

/** Cents: what a package costs is shared by what it holds, to the last cent. */
function costOfItem(world: World, id: Id): number {
  const { item, packageId } = soldBy(id);
  if (!packageId) return item.sum;
  const all = inPackage(packageId);
  // A withdrawn package is refused here, and its items with it.
  const price = toCents(commodityOf(world, packageId).finalPrice);
  const whole = all.reduce((sum, other) => sum + other.sum, 0);
  // Rounded down, so that the shares together never exceed the price.
  const share = ({ sum }: Sold) => Math.floor((price * sum) / whole);
  // The cents lost in rounding go to the first item. A price of 100 cents over three items of
  // equal sums gives 33 each; 1 is left, and the first costs 34. All items together then cost just
  // what the package does.
  const rest = price - all.reduce((sum, other) => sum + share(other), 0);
  return share(item) + (item.id === all[0].id ? rest : 0);
}

/** Cents, for ids with "," between them. */
export const costOfItems = (world: World, ids: string): number =>
  ids
    .split(',')
    .filter(Boolean)
    .reduce((sum, id) => sum + costOfItem(world, id), 0);

/**
 * Goes through the keys of rows to keep their order, and drops categories that none of the items
 * belong to.
 */
const byCategory = <T extends Sold>(items: T[], asItem: (item: T) => ExamItem): ExamItemCategory[] =>
  Object.keys(rows)
    .map((categoryName) => ({
      categoryName,
      examinationList: items.filter(({ category }) => category === categoryName).map(asItem),
    }))
    .filter(({ examinationList }) => examinationList.length);

export const itemsOfPackage = ({ id: packageId }: Pick<Commodity, 'id'>): ExamItemCategory[] =>
  byCategory(inPackage(packageId), ({ id, detailId, name, description, hasRadiation }) => ({
    id,
    storeCommodityDetailId: detailId,
    name,
    description,
    hasRadiation,
  }));

/** What is not examined already. */
export function itemsBeside(ids: string, takesNoXrays: boolean): ExamItemCategory[] {
  // The last two digits are the project, whoever sells it: 810142 and 8942 both rule out 42. An
  // empty text becomes 0, which is no project, so everything is offered.
  const chosen = ids.split(',').map((id) => Number(id) % 100);
  // Projects with radiation are left out only for those who take no X-rays.
  const offered = projects.filter(({ id, hasRadiation }) => !chosen.includes(id) && !(takesNoXrays && hasRadiation));
  return byCategory(offered.map(sold(BESIDE)), ({ id, detailId, name, description }) => ({
    examinationProjectId: id,
    storeCommodityDetailId: detailId,
    storeCommodityDetailName: name,
    description,
  }));
}

/** An examination as its order keeps it. */
export function orderedItem(id: Id): ExamItem {
  // Name and description are copied into the order, and the id stays as it was sent.
  const { name, description } = soldBy(id).item;
  return { storeCommodityDetailId: id, name, description };
}
