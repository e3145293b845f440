/*
 * Chooses the advice for values out of range and finds explained terms in a text. Index code and
 * direction together form a key such as "WBC high", which picks the advice and helps to decide how
 * pressing a value is. The texts may contain b tags, so whoever needs plain text has to strip
 * them. The terms come from the dictionaries of diseases, drugs and indexes and are sorted once,
 * when the module loads.
 */
import type { KeywordEntry } from '../../src/shared/keyword-links/keyword-link-provider';
import { cannotWait } from '../dangers/values';
import { diseases } from '../dictionary/diseases';
import { drugs } from '../dictionary/drugs';
import { indexDefinition, reportDefinitions } from '../dictionary/examinations';
import type { ShownValue } from '../health-record/values';

/** What to do about a value, by its index code and the way it is out of range. */
const advice: Record<string, string> = {
  'WBC high': '排查近期有无发热、咳嗽、尿频等感染表现。',
  'WBC low': '避免去人多的场所；正在服用免疫抑制剂的，请联系医生核对剂量。',
  'RBC low': '多吃瘦肉、蛋类和深色蔬菜，并检查铁代谢。',
  'HGB low': '多吃瘦肉、动物血和深色蔬菜；血红蛋白低于 <b>100 g/L</b> 时，请就诊评估是否需要补铁或使用促红素。',
  'PLT low': '留意牙龈出血和皮肤瘀斑，避免磕碰，一周内复查。',
  'ALT high': '不饮酒，不熬夜，不自行服用中草药和保健品；正在服用阿托伐他汀钙片的，请告诉医生。',
  'AST high': '抽血前三天避免剧烈运动，两周后复查。',
  'ALB low': '保证蛋、奶、鱼和瘦肉的摄入；有肾病的，蛋白质的量请听从医生安排。',
  'CREA high':
    '做过移植的，肌酐升高<b>请当天联系移植随访医生</b>，不要等到复查。避免使用止痛药等伤肾的药物，有浮肿或尿少时请当天就医。',
  'UREA high': '适当减少高蛋白饮食，保证饮水。',
  'UA high':
    '少吃动物内脏、海鲜和浓肉汤，不喝啤酒，每天饮水 2000 ml 以上；持续高于 <b>480 μmol/L</b> 时，请就诊商量是否服用非布司他片。',
  'EGFR low': '控制好血压和血糖，低于 60 请到肾内科就诊；做过移植的，请联系移植随访医生。',
  'TC high': '少吃肥肉、动物内脏和油炸食品，每周运动五天，每次三十分钟。',
  'TG high': '少吃甜食和主食，戒酒；抽血前应空腹十小时。',
  'HDL low': '规律运动、戒烟，可以使它升高。',
  'LDL high': '有糖尿病或冠心病的，应控制在 2.6 mmol/L 以下；请按时服用阿托伐他汀钙片，不要自行停药。',
  'GLU high': '控制主食和含糖饮料，饭后快走三十分钟，每周至少测两次空腹血糖。',
  'GLU low': '随身带糖果；正在服用格列美脲片的，请尽快联系医生。',
  'HBA1C high': '糖尿病患者一般控制在 7% 以下，请三个月后复查。',
  'PRO abnormal': '留取清晨第一次尿复查，并检查尿微量白蛋白。',
  'GLU-U abnormal': '结合空腹血糖和糖化血红蛋白判断血糖控制情况。',
  'BLD abnormal': '女性请避开月经期复查；伴腰痛或尿痛的，请尽快就诊。',
  'FK506 low': '<b>请当天联系移植随访医生</b>，核对他克莫司胶囊的剂量和服药时间，不要自行加量。',
  'FK506 high': '<b>请当天联系移植随访医生</b>，不要自行减量；近期是否服用了抗真菌药或吃了西柚，请一并告诉医生。',
  'TSH high': '提示甲状腺功能减退，请到内分泌科就诊，评估是否需要服用左甲状腺素钠片。',
  'TSH low': '提示甲状腺功能亢进，或左甲状腺素钠片服用过量，请到内分泌科就诊。',
};

/** Those that are looked at again soon. */
const pressing = /^(FK506|PLT|CREA high|GLU low)/;

/**
 * The advice table and the pattern of pressing values both rely on this form, code, space,
 * direction. The index must be in the dictionary, or reading its code fails.
 */
const codeOf = ({ indexId, indexAnomaly }: ShownValue) => `${indexDefinition(indexId)!.indexCode} ${indexAnomaly}`;

/**
 * Meant for values out of range: FK506 and PLT match by their code alone, so one within its range
 * would count as urgent, too. An empty list is not urgent.
 */
export const isUrgent = (values: ShownValue[]) =>
  values.some((value) => cannotWait(value) || pressing.test(codeOf(value)));

const namesOf = (values: ShownValue[]) => values.map(({ indexName }) => indexName).join('、');

/** What cannot wait stands first, and nothing below it speaks of weeks. */
export function adviceFor(values: ShownValue[]): string[] {
  // What to do about this one is said below, and no less pressing.
  const grave = values.filter((value) => cannotWait(value) && !codeOf(value).startsWith('FK506'));
  // Built even when nothing is grave, and then dropped in the return below.
  const today = `<b>${namesOf(grave)}不能等待，请今天就带上化验单到医院</b>；做过移植的，请当天联系移植随访医生。`;
  // Names all the values given, not just the pressing ones. A low PLT among them turns the month
  // into a week for the whole list.
  const again = `${isUrgent(values) ? '一周' : '一个月'}内复查${namesOf(values)}；如有不适，请携带报告单咨询医生。`;
  // Compares by object identity, which works because the grave ones were filtered from the same
  // array. FK506 is kept out of them above and so gets its own text here. A key without advice
  // gives an empty string.
  const each = values.filter((value) => !grave.includes(value)).map((value) => advice[codeOf(value)] ?? '');
  // One grave value and a high UA give two texts, the call to go today and the advice on UA,
  // without the reminder to test again. A high UA alone gives its advice and then the reminder.
  return [grave.length ? today : '', ...each, grave.length ? '' : again].filter(Boolean);
}

const entry = (keyword: string, id: number, type: string): KeywordEntry => ({
  keyword,
  matched: [{ id, name: keyword, type }],
});

/** The terms that the bot's knowledge explains, long ones first, as they may hold shorter ones. */
const terms = [
  entry('糖尿病', diseases.diabetes.diseaseDetailId, 'disease'),
  entry('痛风', diseases.uricAcid.diseaseDetailId, 'disease'),
  entry('动脉硬化', diseases.lipids.diseaseDetailId, 'disease'),
  entry('贫血', diseases.anaemia.diseaseDetailId, 'disease'),
  ...drugs.map(({ id, showName }) => entry(showName, id, 'drug')),
  ...reportDefinitions.flatMap(({ indexes }) => indexes.map((index) => entry(index.indexName, index.indexId, 'index'))),
].sort((one, other) => other.keyword.length - one.keyword.length);

/**
 * A plain search for substrings, so a short term inside a longer one is found as well and comes
 * after it.
 */
export const keywordsIn = (text: string) => terms.filter(({ keyword }) => text.includes(keyword));
