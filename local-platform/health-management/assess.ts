import type { AssessmentReport, OfferedAssessment } from '../../src/shared/health-plan/assessment';
import type { HmPlan } from '../../src/shared/health-plan/health-plan';
import { dangerIn } from '../dangers/words';
import { Refusal } from '../framework/operation';
import type { Answers } from './answers';
import { saltPlan, sleepPlan, sugarPlan, walkingPlan, weightPlan } from './plans';
import { depthQuestions, dietAssessment, exerciseAssessment, sleepAssessment } from './questions';

/** Something that the answers show, and what would help. Without years it has no part in the body's age. */
interface Finding {
  name: string;
  advice: string;
  years?: number;
  plan?: HmPlan;
  more?: OfferedAssessment;
  /** More pressing than any habit: nothing else is advised before a doctor has looked at it. */
  needsDoctor?: true;
}

type Result = Omit<AssessmentReport, 'assessmentResult' | 'baseAssessment'> & {
  resultAdvise: string;
  resultInfo: string;
};

const NO_DIAGNOSIS = '评测只看生活习惯，不能代替医生的诊断。';

export function assessBase(answers: Answers): Result {
  const [years, height, weight] = [2, 3, 4].map((id) => answers.number(id));
  if (!(years >= 18 && years <= 120)) throw new Refusal('请检查年龄，本评测适合18岁以上的人');
  if (!(height >= 100 && height <= 230)) throw new Refusal('请检查身高，单位是厘米');
  if (!(weight >= 25 && weight <= 250)) throw new Refusal('请检查体重，单位是公斤');

  const bmi = round(weight / (height / 100) ** 2);
  const isMan = answers.has(1, 1);
  const bodyFatRatio = round(1.2 * bmi + 0.23 * years - 5.4 - (isMan ? 10.8 : 0));
  const findings = findingsOf(answers, bmi, years);
  const pressing = findings.filter(({ needsDoctor }) => needsDoctor);
  if (pressing.length) {
    return {
      BMI: bmi,
      bodyFatRatio,
      resultAdvise: adviceOf(pressing),
      resultInfo: `${pressing.map(({ name }) => name).join('、')}比生活习惯更要紧，请先就医。${NO_DIAGNOSIS}`,
      depthAssessments: [],
      plans: [],
    };
  }
  const added = findings.reduce((sum, finding) => sum + (finding.years ?? 0), 0);
  const than = added > 0 ? `比实际年龄大${added}岁` : '和实际年龄差不多';
  const from = findings.length ? `，最值得留意的是：${findings.map(({ name }) => name).join('、')}` : '';
  return {
    age: years + added,
    BMI: bmi,
    bodyFatRatio,
    resultAdvise: adviceOf(findings),
    resultInfo: `您的身体年龄${than}${from}。${weightInOldAge(bmi, years)}${NO_DIAGNOSIS}`,
    depthAssessments: unique(
      findings.flatMap(({ more }) => more ?? []),
      [exerciseAssessment],
    ),
    plans: unique(
      findings.flatMap(({ plan }) => plan ?? []),
      [walkingPlan],
    ),
  };
}

const OLD = 65;

/** The report's badge knows no age. */
function weightInOldAge(bmi: number, years: number): string {
  if (years < OLD) return '';
  if (bmi < 20) return 'BMI虽然在正常范围内，但65岁以后最好不低于20，太瘦容易跌倒和生病；体重还在下降的话，请就医。';
  if (bmi >= 24 && bmi < 27) return 'BMI按一般标准算过重，但65岁以后在20到27之间都合适，不用减重。';
  return '';
}

function findingsOf(answers: Answers, bmi: number, years: number): Finding[] {
  // Some weight in hand does the old good: nobody talks them into losing it.
  const heavy = years >= OLD ? 27 : 24;
  const findings: [boolean, Finding][] = [
    [
      bmi >= heavy,
      {
        name: '体重偏重',
        advice: '每餐少吃两口主食，饭后走一走，一个月减一到两公斤就很好。',
        years: 2,
        plan: weightPlan,
      },
    ],
    [
      bmi < 18.5,
      {
        name: '体重偏轻',
        advice: '体重偏轻要先找原因，请到医院检查。没有节食却瘦了，或者吃不下的，请这几天就去。',
        needsDoctor: true,
      },
    ],
    [
      bmi >= 35,
      {
        name: '体重过重',
        advice: '请先到医院检查血压、血糖、心脏和睡眠时的呼吸，再由医生决定怎么减重和运动。',
        needsDoctor: true,
      },
    ],
    [answers.has(5, 3), { name: '吸烟', advice: '想戒烟，可以从每天少吸两支开始，社区医院也有戒烟门诊。', years: 4 }],
    [
      answers.has(7, 1) || answers.has(7, 2),
      {
        name: '活动偏少',
        advice: '先从每天饭后散步十分钟开始。',
        years: 2,
        plan: walkingPlan,
        more: exerciseAssessment,
      },
    ],
    [
      !answers.has(8, 2),
      {
        name: '睡眠时间',
        advice: '固定上床和起床的时间，大多数人睡七小时左右最舒服。',
        years: 1,
        plan: sleepPlan,
        more: sleepAssessment,
      },
    ],
    [
      answers.has(9, 1),
      { name: '口味偏咸', advice: '做菜时盐减三分之一，出锅前再放。', years: 1, plan: saltPlan, more: dietAssessment },
    ],
    [
      answers.has(9, 2),
      { name: '爱吃甜', advice: '把甜饮料换成白开水或淡茶。', years: 1, plan: sugarPlan, more: dietAssessment },
    ],
    [answers.has(9, 3), { name: '蔬菜水果吃得少', advice: '每餐先吃一碗蔬菜，上午加一个水果。', more: dietAssessment }],
    [
      answers.has(9, 4),
      { name: '常吃夜宵', advice: '晚饭后三小时内尽量不再吃东西，饿了喝一杯温牛奶。', more: dietAssessment },
    ],
  ];
  return findings.flatMap(([isFound, finding]) => (isFound ? finding : []));
}

/**
 * Each answer's position says how much there is to do: the first option is the best one. Of several the last counts. The
 * worst answer to a question leads to the last level, however good the others are.
 */
const depthTexts = new Map<number, { plan: HmPlan; levels: [most: number, info: string, advice: string][] }>([
  [
    11,
    {
      plan: sleepPlan,
      levels: [
        [1, '您的睡眠质量良好。', '保持现在的作息就好。'],
        [
          3,
          '您的睡眠质量一般。',
          '睡前一小时放下手机，房间暗一些、凉一些。还是睡不好，或者睡着时憋醒、呼吸会停，请到医院看一看。',
        ],
        [
          9,
          '您的睡眠质量偏差。',
          '先固定起床时间，白天小睡不超过半小时。这样两周还睡不好，或者睡着时憋醒，请到医院看一看。',
        ],
      ],
    },
  ],
  [
    12,
    {
      plan: saltPlan,
      levels: [
        [1, '您的饮食习惯良好。', '照现在的样子吃，换着花样就更好。'],
        [3, '您的饮食习惯一般。', '每天吃早餐，每餐有一碗蔬菜，口渴之前就喝水。'],
        [9, '您的饮食习惯需要调整。', '先做到两件事：早餐不落下，外卖少点一次。'],
      ],
    },
  ],
  [
    13,
    {
      plan: walkingPlan,
      levels: [
        [1, '您的运动能力良好。', '每周活动五天，每次半小时，保持下去。'],
        [3, '您的运动能力一般。', '从散步和拉伸开始，每周多走五分钟。'],
        [9, '您的运动能力偏弱。', '请先让医生看一看，再开始锻炼。在家防止跌倒，胸闷或头晕时请停下并就医。'],
      ],
    },
  ],
]);

/** Beside the result of the base assessment, from which it takes age and body-mass index. */
export function assessDepth(assessmentId: number, answers: Answers, base?: AssessmentReport): Result {
  const { plan, levels } = depthTexts.get(assessmentId)!;
  const chosen = depthQuestions.get(assessmentId)!.map(({ questionId, type }) => {
    const position = answers.chosen(Number(questionId)).at(-1) ?? 1;
    return { points: position - 1, isWorst: type === 'SINGLE_ELECTION' && position === WORST };
  });
  // Who names something that spoils their sleep does not sleep well.
  const written = /[^无没有。\s]/.test(answers.text(115)) ? 2 : 0;
  const points = chosen.reduce((sum, answer) => sum + answer.points, written);
  const pressing = pressingIn(answers);
  const isBad = pressing || chosen.some(({ isWorst }) => isWorst);
  const [, info, advice] = (!isBad && levels.find(([most]) => points <= most)) || levels.at(-1)!;
  return {
    age: base?.age,
    BMI: base?.BMI,
    bodyFatRatio: base?.bodyFatRatio,
    resultAdvise: pressing ?? advice,
    resultInfo: `${info}${NO_DIAGNOSIS}`,
    depthAssessments: base?.depthAssessments?.filter((other) => other.assessmentId !== assessmentId),
    plans: pressing ? [] : [plan],
  };
}

/** The last one of three options. */
const WORST = 3;

/** What no exercise and no early night helps against. */
function pressingIn(answers: Answers): string | undefined {
  if (answers.has(131, WORST)) {
    return '上三层楼就要停下来歇，可能是心脏、肺或贫血的问题。请这几天就到医院检查，在这之前不要加大运动量；胸闷、胸痛或喘不上气时，请立即拨打120。';
  }
  return dangerIn(answers.text(115));
}

/** Three things at a time are enough to begin with. */
const adviceOf = (findings: Finding[]) =>
  findings
    .slice(0, 3)
    .map(({ advice }) => advice)
    .join('') || '从回答里没有发现需要改的习惯。有不适时，请就医。';

function unique<T>(found: T[], otherwise: T[]): T[] {
  return found.length ? [...new Set(found)] : otherwise;
}

const round = (value: number) => Math.round(value * 10) / 10;
