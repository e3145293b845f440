/*
 * Holds the fixed list of examinations and their prices, grouped by category. `category` expands
 * short rows into projects and gives each the id of its category, so that a project can be traced
 * back to it.
 */
import type { PhysicalCategory, PhysicalProject } from '../../src/common-modules/health-assistant/reminder';

/**
 * Told apart by place alone: a name and a description that were swapped would still compile.
 */
type Row = [id: number, name: string, price: number, description: string];

const category = (id: number, name: string, rows: Row[]) => ({
  id,
  name,
  projectList: rows.map(([projectId, projectName, price, description]): PhysicalProject => {
    // Row 201 in category 2 becomes a project with `categoryId` 2 and a price of 85.
    return { id: projectId, categoryId: id, name: projectName, price, description };
  }),
});

/** What can be examined, and what it costs in yuan. */
export const physicalCategories = [
  category(1, '一般检查', [
    [101, '身高体重与血压', 10, '测量身高、体重、腰围和血压，计算体重指数。'],
    [102, '内科检查', 15, '医生听诊心肺，触诊腹部，了解主要脏器的基本情况。'],
    [103, '眼底检查', 30, '观察视网膜血管，高血压和糖尿病患者建议每年一次。'],
  ]),
  category(2, '血液检验', [
    [201, '血糖与糖化血红蛋白', 85, '反映当时和近三个月的血糖水平。抽血前空腹八小时。'],
    [202, '血脂四项', 48, '总胆固醇、甘油三酯、高密度和低密度脂蛋白胆固醇。抽血前空腹。'],
    [203, '肝肾功能', 96, '转氨酶、胆红素、肌酐、尿素和尿酸。'],
    [204, '甲状腺功能五项', 150, '筛查甲状腺功能亢进和减退。'],
  ]),
  category(3, '影像检查', [
    [301, '腹部彩超', 120, '检查肝、胆、胰、脾和双肾。检查前空腹，并憋尿。'],
    [302, '胸部低剂量CT', 320, '筛查早期肺部结节。怀孕或备孕者不宜。'],
    [303, '甲状腺彩超', 90, '了解甲状腺的大小和结节。'],
  ]),
  category(4, '心血管检查', [
    [401, '心电图', 25, '记录心脏的电活动，发现心律失常和心肌缺血的线索。'],
    [402, '颈动脉彩超', 160, '观察颈动脉有无斑块和狭窄。'],
  ]),
  // Nothing can be booked in it at present.
  category(5, '基因检测', []),
] satisfies PhysicalCategory[];
