/*
 * Simulates the measuring machines and judges what they show. Each value has a usual level that
 * follows from the person, to which measure adds a small deviation computed from the examination
 * number, and a normal range that decides between low, normal and high. No random numbers are
 * involved, so the same person and examination number bring the same values, apart from the T值,
 * which also moves with the current year. placeOnScale finds the ranges again by the name of a
 * value, so names have to be unique across all machines.
 */
import { VtqQueueType } from '../../src/common-modules/quarnel-vtq/kiosk-queue';
import type { VtqItemResult } from '../../src/common-modules/quarnel-vtq/examinations';
import type { Account } from '../people/accounts';
import type { MeasuredItem } from './examinations';

type Examinee = Pick<Account, 'userId' | 'sex' | 'birthday' | 'condition'>;

/** What a machine measures: around which value with this person, how far it wanders, and what is normal. */
interface Value {
  /**
   * Serves as a key as well: placeOnScale looks the value up by it, and getUserBodyInfo asks for
   * 身高 and 体重 literally.
   */
  name: string;
  unit?: string;
  usual: (person: Examinee) => number;
  /**
   * The whole width and not the distance to either side: 6 lets a value lie up to 3 below the
   * usual one and almost 3 above it.
   */
  spread: number;
  /**
   * Decimal places. Without it the value is rounded to a whole number.
   */
  digits?: number;
  /**
   * Both ends still count as normal.
   */
  normal: (person: Examinee) => [from: number, to: number];
  /**
   * Missing for values that say little alone, such as the height. The body view leaves those out.
   */
  significance?: string;
}

interface Machine {
  id: number;
  name: string;
  queueType: VtqQueueType;
  values: Value[];
}

const { ExaminationA, ExaminationB } = VtqQueueType;
const isMan = ({ sex }: Examinee) => sex === '男';
/**
 * Gives the usual value for somebody without a condition, and also for a condition that is not
 * listed.
 */
const byCondition = (usual: number, others: Partial<Record<NonNullable<Examinee['condition']>, number>>) => {
  return ({ condition }: Examinee) => others[condition!] ?? usual;
};
const between = (from: number, to: number) => () => [from, to] as [number, number];

/**
 * The last digit of the user id adds 0 to 9 cm, so the height differs between people but stays the
 * same for one person: a man with id 1001 is 167 cm tall.
 */
const heightOf = (person: Examinee) => (isMan(person) ? 166 : 155) + (person.userId % 10);
const massIndexOf = byCondition(22.4, { '2型糖尿病': 26.8, 高血压: 25.6, 肾移植: 23.6 });
/**
 * Derived from the mass index so that height, weight and index fit together. The height is in cm,
 * hence the division by 10,000: 22.4 * 167² / 10,000 is about 62.5 kg.
 */
const weightOf = (person: Examinee) => (massIndexOf(person) * heightOf(person) ** 2) / 10_000;

/**
 * The order within a queue type is the order of measuring. A place in the queue counts its
 * measured items and takes the machine at that index.
 */
const machines: Machine[] = [
  {
    id: 2,
    name: '身高体重',
    queueType: ExaminationA,
    values: [
      { name: '身高', unit: 'cm', usual: heightOf, spread: 0, normal: between(0, 300) },
      { name: '体重', unit: 'kg', usual: weightOf, spread: 0.8, digits: 1, normal: between(0, 300) },
      {
        ...{ name: '体质指数', usual: massIndexOf, spread: 0.2, digits: 1, normal: between(18.5, 23.9) },
        significance:
          '体重（公斤）除以身高（米）的平方，看体重与身高是否相称。18.5至23.9为正常，24以上为超重，28以上为肥胖。',
      },
    ],
  },
  {
    id: 3,
    name: '人体成分',
    queueType: ExaminationA,
    values: [
      {
        name: '体脂率',
        unit: '%',
        // Each point of mass index above 22.4 adds two percentage points of fat. A man with an
        // index of 26.8 comes to 17 + 8.8 = 25.8, above his limit of 20.
        usual: (person) => (isMan(person) ? 17 : 25) + (massIndexOf(person) - 22.4) * 2,
        spread: 0.6,
        digits: 1,
        normal: (person) => (isMan(person) ? [10, 20] : [18, 28]),
        significance: '脂肪占体重的比例。同样的体重，脂肪多比肌肉多更容易得慢性病。',
      },
      { name: '体水分率', unit: '%', usual: () => 54, spread: 2, digits: 1, normal: between(45, 65) },
      {
        ...{ name: '内脏脂肪等级', usual: byCondition(6, { '2型糖尿病': 12, 高血压: 10 }), spread: 0 },
        ...{
          normal: between(1, 9),
          significance: '腹部内脏周围脂肪的多少。10级以上提示腹型肥胖，与血糖、血脂异常有关。',
        },
      },
    ],
  },
  {
    id: 4,
    name: '血压',
    queueType: ExaminationA,
    values: [
      {
        ...{ name: '收缩压', unit: 'mmHg', usual: byCondition(119, { 高血压: 151, 慢性肾炎: 143 }), spread: 6 },
        ...{
          normal: between(90, 139),
          significance: '心脏收缩时血管里的压力，也叫高压。安静时多次达到140以上，应当就医。',
        },
      },
      {
        ...{ name: '舒张压', unit: 'mmHg', usual: byCondition(76, { 高血压: 94, 慢性肾炎: 87 }), spread: 4 },
        ...{
          normal: between(60, 89),
          significance: '心脏舒张时血管里的压力，也叫低压。安静时多次达到90以上，应当就医。',
        },
      },
      { name: '脉搏', unit: '次/分', usual: () => 74, spread: 8, normal: between(60, 100) },
    ],
  },
  {
    id: 5,
    name: '肺功能',
    queueType: ExaminationA,
    values: [
      {
        ...{ name: '用力肺活量', unit: 'L', spread: 0.2, digits: 2, normal: between(2, 7) },
        usual: (person) => (isMan(person) ? 3.9 : 2.9),
      },
      {
        ...{ name: '一秒率', unit: '%', usual: () => 81, spread: 4, normal: between(70, 100) },
        significance: '第一秒呼出的气占全部呼出气的比例。低于70%提示气道不够通畅。',
      },
    ],
  },
  {
    id: 6,
    name: '体温',
    queueType: ExaminationA,
    values: [{ name: '体温', unit: '℃', usual: () => 36.5, spread: 0.4, digits: 1, normal: between(36, 37.2) }],
  },
  {
    id: 7,
    name: '血氧',
    queueType: ExaminationA,
    values: [{ name: '血氧饱和度', unit: '%', usual: () => 98, spread: 2, normal: between(95, 100) }],
  },
  {
    id: 8,
    name: '骨密度',
    queueType: ExaminationB,
    values: [
      {
        name: 'T值',
        // It falls from the fiftieth year on.
        usual: ({ birthday = '1990' }) => 0.3 - Math.max(0, new Date().getFullYear() - 50 - parseInt(birthday)) * 0.12,
        ...{ spread: 0.2, digits: 1, normal: between(-1, 4) },
        significance: '与健康年轻人的骨密度相比。-1以上为正常，-1至-2.5为骨量减少，-2.5以下为骨质疏松。',
      },
      { name: '超声传导速度', unit: 'm/s', usual: () => 4020, spread: 120, normal: between(3800, 4400) },
    ],
  },
];

export const machinesOf = (queueType: VtqQueueType) => machines.filter((machine) => machine.queueType === queueType);

/** What a machine shows for somebody. Another examination brings slightly other values. */
export function measure({ id, name, values }: Machine, person: Examinee, examination: number): MeasuredItem {
  const detailList = values.map(({ unit, usual, spread, digits = 0, normal, significance, ...value }, place) => {
    // The remainder gives a fraction from 0 to 0.99, shifted to -0.5 to 0.49 of the spread. For
    // examination 1 on machine 4 and its first value, 4 * 7919 + 124 = 31800 leaves 0, so a spread
    // of 6 takes away 3, and 119 becomes 116.
    const wandering = ((((examination + 3) * 7919 + id * 31 + place * 17) % 100) / 100 - 0.5) * spread;
    // Rounded before it is compared, so that the verdict fits the number shown: 23.94 appears as
    // 23.9 and is normal up to 23.9.
    const measured = Number((usual(person) + wandering).toFixed(digits));
    const [from, to] = normal(person);
    // With a range of 90 to 139, 139 is still normal and 140 is high.
    const abnormalResult = measured < from ? 'low' : measured > to ? 'high' : undefined;
    return {
      vtqExaminationItemDetailName: value.name,
      vtqPhysicalExaminationMainDetailValue: measured,
      vtqExaminationItemDetailUnit: unit ?? '',
      abnormalResult,
      indexSignificance: significance,
    } satisfies VtqItemResult;
  });
  return { vtqExaminationItemId: id, vtqExaminationItemName: name, detailList };
}

/** Where a measured value lies on its scale from 0 to 100, the middle half of which is normal. */
export function placeOnScale(person: Examinee, value: VtqItemResult): number {
  const name = value.vtqExaminationItemDetailName;
  // Throws for a name that no machine knows, so only values made by measure belong here.
  const [from, to] = machines
    .flatMap(({ values }) => values)
    .find((other) => other.name === name)!
    .normal(person);
  // The lower end of the range lands on 25 and the upper on 75. For a pulse with 60 to 100 as
  // normal, 80 gives 50 and 110 gives 87.5, rounded to 88. Values far outside are held at 0 or
  // 100. The ends must differ, or this would divide by zero.
  const place = 25 + (50 * (Number(value.vtqPhysicalExaminationMainDetailValue) - from)) / (to - from);
  return Math.round(Math.min(100, Math.max(0, place)));
}
