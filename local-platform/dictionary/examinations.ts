/** The dictionary of examinations: report templates, each with its indexes. */

import { numbersIn } from '../dangers/numbers';

/** What a sheet is, as the simplified record's cards tell them apart. */
type ReportKind = '1' | '2' | '3' | '4';

export interface IndexDefinition {
  indexId: number;
  indexCode: string;
  indexName: string;
  unit: string;
  clinicalSignificance: string;
  /** The normal range, and how many decimals a value has. */
  range?: { low: number; high: number; digits: number };
  /** The possible words, the normal one first. Without range and words the value is a free text. */
  words?: string[];
}

export interface ReportDefinition {
  reportId: number;
  reportName: string;
  group: string;
  kind: ReportKind;
  indexes: IndexDefinition[];
}

type Row =
  | [code: string, name: string, unit: string, low: number, high: number, digits: number, meaning: string]
  | [code: string, name: string, words: string[], meaning: string];

function report(reportId: number, reportName: string, group: string, kind: ReportKind, rows: Row[]): ReportDefinition {
  const indexes = rows.map((row, position): IndexDefinition => {
    const base = { indexId: reportId * 100 + position + 1, indexCode: row[0], indexName: row[1] };
    if (row.length === 4) return { ...base, unit: '', words: row[2], clinicalSignificance: row[3] };
    const [, , unit, low, high, digits, clinicalSignificance] = row;
    return { ...base, unit, range: { low, high, digits }, clinicalSignificance };
  });
  return { reportId, reportName, group, kind, indexes };
}

const signs = ['阴性', '弱阳性', '阳性'];

/** How sheets print them, and people type them: "-", "阴性(-)", "±", "2+". */
const signPatterns = [
  /^(阴性|neg(ative)?)?[-−]?$/i,
  /^(弱阳性|可疑)?(±|\+-)?$/,
  /^(阳性|pos(itive)?)?([1-4]?\+{1,4}|\+[1-4])?$/i,
];

export const reportDefinitions: readonly ReportDefinition[] = [
  report(11, '血常规', '血液检验', '1', [
    ['WBC', '白细胞计数', '10^9/L', 3.5, 9.5, 2, '升高多见于细菌感染和炎症，降低多见于病毒感染和免疫抑制剂影响。'],
    ['RBC', '红细胞计数', '10^12/L', 3.8, 5.5, 2, '降低提示贫血，常见于慢性肾病、失血和营养不良。'],
    ['HGB', '血红蛋白', 'g/L', 115, 165, 0, '降低提示贫血。慢性肾病患者应定期复查。'],
    ['PLT', '血小板计数', '10^9/L', 125, 350, 0, '降低时容易出血，升高时容易形成血栓。'],
    ['NEUT', '中性粒细胞百分比', '%', 40, 75, 1, '升高多见于细菌感染。'],
  ]),
  report(12, '肝功能', '生化检验', '1', [
    ['ALT', '丙氨酸氨基转移酶', 'U/L', 7, 40, 0, '肝细胞受损时升高，服用降脂药和免疫抑制剂期间应定期复查。'],
    ['AST', '天门冬氨酸氨基转移酶', 'U/L', 13, 35, 0, '肝脏或心肌受损时升高。'],
    ['TBIL', '总胆红素', 'μmol/L', 3, 21, 1, '升高时皮肤和巩膜可能发黄。'],
    ['ALB', '白蛋白', 'g/L', 40, 55, 1, '降低多见于营养不良和肾病。'],
  ]),
  report(13, '肾功能', '生化检验', '1', [
    ['CREA', '肌酐', 'μmol/L', 41, 97, 0, '反映肾脏的滤过功能，升高提示肾功能下降。'],
    ['UREA', '尿素', 'mmol/L', 2.6, 7.5, 1, '升高见于肾功能下降、脱水和高蛋白饮食。'],
    ['UA', '尿酸', 'μmol/L', 155, 420, 0, '升高可引起痛风，宜少吃动物内脏和海鲜，多饮水。'],
    ['EGFR', '估算肾小球滤过率', 'ml/min', 90, 140, 0, '低于 60 并持续三个月以上提示慢性肾病。'],
  ]),
  report(14, '血脂', '生化检验', '1', [
    ['TC', '总胆固醇', 'mmol/L', 2.8, 5.2, 2, '升高会增加动脉硬化的风险。'],
    ['TG', '甘油三酯', 'mmol/L', 0.5, 1.7, 2, '与饮食关系密切，抽血前应空腹。'],
    ['HDL', '高密度脂蛋白胆固醇', 'mmol/L', 1, 2, 2, '对血管有保护作用，规律运动可以使它升高。'],
    ['LDL', '低密度脂蛋白胆固醇', 'mmol/L', 1.5, 3.4, 2, '降脂治疗的主要目标。'],
  ]),
  report(15, '血糖', '生化检验', '1', [
    ['GLU', '空腹血糖', 'mmol/L', 3.9, 6.1, 1, '多次达到 7.0 或以上提示糖尿病。'],
    ['HBA1C', '糖化血红蛋白', '%', 4, 6, 1, '反映最近两三个月的平均血糖，糖尿病患者一般控制在 7% 以下。'],
  ]),
  report(16, '尿常规', '尿液检验', '1', [
    ['PRO', '尿蛋白', signs, '阳性提示肾脏受损，剧烈运动后也可一过性出现。'],
    ['GLU-U', '尿糖', signs, '血糖过高时出现。'],
    ['BLD', '尿潜血', signs, '阳性见于结石、感染和肾炎。'],
    ['SG', '尿比重', '', 1.003, 1.03, 3, '反映肾脏的浓缩功能。'],
  ]),
  report(17, '免疫抑制剂浓度', '药物浓度', '1', [
    ['FK506', '他克莫司谷浓度', 'ng/ml', 5, 10, 1, '服药前抽血。过低有排异的风险，过高会损伤肾脏。'],
  ]),
  report(18, '甲状腺功能', '激素检验', '1', [
    ['TSH', '促甲状腺激素', 'mIU/L', 0.27, 4.2, 2, '甲状腺功能减退时升高，亢进时降低。'],
    ['FT3', '游离三碘甲状腺原氨酸', 'pmol/L', 3.1, 6.8, 2, '升高见于甲状腺功能亢进。'],
    ['FT4', '游离甲状腺素', 'pmol/L', 12, 22, 1, '升高见于甲状腺功能亢进。'],
  ]),
  report(202, '一般情况', '日常记录', '2', [
    ['SBP', '收缩压', 'mmHg', 90, 139, 0, '在安静休息五分钟后测量。'],
    ['DBP', '舒张压', 'mmHg', 60, 89, 0, '在安静休息五分钟后测量。'],
    ['HR', '心率', '次/分', 60, 100, 0, '安静时每分钟的心跳次数。'],
    ['WT', '体重', 'kg', 45, 80, 1, '短期内明显增加可能是水肿。'],
    ['UV', '24小时尿量', 'ml', 1000, 2500, 0, '移植术后应每日记录。'],
  ]),
  report(86, '临床症状', '日常记录', '2', [
    ['FATIGUE', '乏力', ['无', '偶有', '经常'], ''],
    ['EDEMA', '水肿', ['无', '轻度', '明显'], ''],
    ['FEVER', '发热', ['无', '有'], ''],
  ]),
  report(206, '体格检查', '日常记录', '2', [
    ['BMI', '体重指数', 'kg/m²', 18.5, 23.9, 1, '24 至 28 为超重，28 以上为肥胖。'],
    ['WC', '腰围', 'cm', 60, 90, 0, '男性宜小于 90，女性宜小于 85。'],
  ]),
  report(301, '腹部超声', '影像检查', '3', [
    ['US-F', '检查所见', [], ''],
    ['US-C', '检查结论', [], ''],
  ]),
  report(302, '胸部CT', '影像检查', '3', [
    ['CT-F', '检查所见', [], ''],
    ['CT-C', '检查结论', [], ''],
  ]),
  report(401, '肾穿刺活检', '病理检查', '4', [
    ['BX-F', '镜下所见', [], ''],
    ['BX-C', '病理诊断', [], ''],
  ]),
];

export const isLabReport = ({ kind }: ReportDefinition) => kind === '1';

const reportsById = new Map(reportDefinitions.map((item) => [String(item.reportId), item]));
const indexesById = new Map(
  reportDefinitions.flatMap((item) => item.indexes.map((index) => [String(index.indexId), index] as const)),
);

export const reportDefinition = (reportId: number | string) => reportsById.get(String(reportId));
export const indexDefinition = (indexId: number | string) => indexesById.get(String(indexId));

/** By its code, which the platform's own tables use. */
export const indexNamed = (code: string) => [...indexesById.values()].find(({ indexCode }) => indexCode === code)!;

/** What is normal, in the unit of the value that it stands beside; without one in the index's own. */
export function referenceValue({ indexCode, range, words }: IndexDefinition, unit?: string): string {
  if (!range) return words?.[0] ?? '';
  const share = otherUnits[indexCode]?.[unit ?? ''];
  return [range.low, range.high].map((limit) => (share ? Number((limit * share).toPrecision(3)) : limit)).join('-');
}

/** The other units that sheets print, and how much of each makes one of the index's own. */
const otherUnits: Record<string, Record<string, number>> = {
  CREA: { 'mg/dL': 0.0113 },
  UA: { 'mg/dL': 0.0168 },
  TC: { 'mg/dL': 38.7 },
  TG: { 'mg/dL': 88.6 },
  HDL: { 'mg/dL': 38.7 },
  LDL: { 'mg/dL': 38.7 },
  GLU: { 'mg/dL': 18 },
};

export const unitsOf = ({ unit, indexCode }: IndexDefinition) =>
  unit ? [unit, ...Object.keys(otherUnits[indexCode] ?? {})] : [];

/** In the unit in which the index has its range, or in its own words: so it is judged, and drawn over time. */
export function inOwnUnit({ indexCode, range, words }: IndexDefinition, value: string, unit?: string): string {
  if (words === signs) {
    const sign = value.normalize('NFKC').replace(/[\s()]/g, '');
    return (sign && signs[signPatterns.findIndex((pattern) => pattern.test(sign))]) || value;
  }
  const share = otherUnits[indexCode]?.[unit ?? ''];
  const number = numberOf(value);
  return share && range && number ? (number / share).toFixed(range.digits) : value;
}

/** Sheets also print ">33.3" or "25.8↑". */
export function numberOf(value: string): number | undefined {
  const [number, ...more] = numbersIn(value);
  return more.length ? undefined : number;
}

/** "high", "low", or empty for a normal value; "abnormal" for a word that is not, and where a number cannot be read. */
export function judge(index: IndexDefinition, printed: string | undefined, unit?: string): string {
  if (!printed) return '';
  const { range, words } = index;
  const value = inOwnUnit(index, printed, unit);
  if (words?.length) return value === words[0] ? '' : 'abnormal';
  if (!range) return '';
  const number = numberOf(value);
  if (number === undefined) return 'abnormal';
  if (number > range.high) return 'high';
  return number < range.low ? 'low' : '';
}
