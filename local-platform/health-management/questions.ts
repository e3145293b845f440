/*
 * Defines what is asked in the base assessment and in three deeper ones. Option ids are built from
 * the question's id and the option's position, and the scoring reads those positions, so the order
 * of options is part of the scoring. The same tables are sent to the client and decide which
 * questions a submitted sheet has to answer.
 */
import type { EvaluationQuestion } from '../../src/common-modules/health-management/modules/health-evaluation/evaluation-question';
import type { OfferedAssessment } from '../../src/shared/health-plan/assessment';

/** The ids of assessments stay far below those of the records of who took them. */
export const baseAssessment: OfferedAssessment = { assessmentId: 1, name: '基础健康评测', type: 'BASE' };
/**
 * The ids 11, 12 and 13 are also the keys of depthQuestions and of the scoring table, so all three
 * places must agree.
 */
export const sleepAssessment: OfferedAssessment = { assessmentId: 11, name: '睡眠质量评测', type: 'DEPTH' };
export const dietAssessment: OfferedAssessment = { assessmentId: 12, name: '饮食习惯评测', type: 'DEPTH' };
export const exerciseAssessment: OfferedAssessment = { assessmentId: 13, name: '运动能力评测', type: 'DEPTH' };

/** The id of an option says which it is: the question's, then the position from 1 in two digits. */
const optionsOf = (questionId: number, texts: readonly string[]) =>
  texts.map((content, index) => ({ answerId: questionId * 100 + index + 1, questionId, content }));

const one = (questionId: number, content: string, ...options: string[]): EvaluationQuestion => ({
  questionId,
  type: 'SINGLE_ELECTION',
  content,
  answers: optionsOf(questionId, options),
});
/**
 * The type has to follow the spread, or the single choice set by one would win.
 */
const any = (questionId: number, content: string, ...options: string[]): EvaluationQuestion => ({
  ...one(questionId, content, ...options),
  type: 'MULTIPLE_SELECTION',
});
/** What is filled in has an option, too, without which no field is shown. */
const fillIn = (
  questionId: number,
  kind: '' | '_NUMBER' | '_DATE',
  content: string,
  unit = '',
): EvaluationQuestion => ({
  questionId,
  type: `FILL_IN_THE_BLANKS${kind}`,
  content,
  unit,
  answers: optionsOf(questionId, ['']),
});

const smoking = one(5, '您现在吸烟吗？', '不吸', '以前吸，已经戒了', '吸');
// Ties question 6 to the last option, 503, the same one for which checkComplete demands an answer
// to it. Smoking has to stay last.
smoking.answers!.at(-1)!.remark = JSON.stringify({ questionId: 6 });

export const baseQuestions: EvaluationQuestion[] = [
  one(1, '您的性别', '男', '女'),
  fillIn(2, '_NUMBER', '您的年龄', '岁'),
  fillIn(3, '_NUMBER', '您的身高', '厘米'),
  fillIn(4, '_NUMBER', '您的体重', '公斤'),
  smoking,
  one(6, '如果吸烟，每天大约几支？', '10支以内', '10到20支', '20支以上'),
  one(7, '每周有几天活动半小时以上？走路、做家务都算', '几乎没有', '1到2天', '3到4天', '5天以上'),
  one(8, '平时每晚大约睡多久？', '不到6小时', '6到8小时', '8小时以上'),
  any(
    9,
    '您平时的饮食有哪些特点？（可多选）',
    '口味偏咸',
    '爱吃甜食或喝甜饮料',
    '蔬菜水果吃得少',
    '常吃夜宵',
    '都没有',
  ),
];

/**
 * Options run from best to worst, as each position after the first adds a point: 11202 adds 1. The
 * third option of a single choice leads straight to the lowest level. Question 114 allows several,
 * so its last chosen option only adds points, up to 3 for the fourth.
 */
export const depthQuestions = new Map<number, EvaluationQuestion[]>([
  [
    11,
    [
      one(111, '躺下以后，多久能睡着？', '半小时以内', '半小时到一小时', '一小时以上'),
      one(112, '夜里会醒几次？', '几乎不醒', '1到2次', '3次以上'),
      one(113, '早上起来精神怎么样？', '精神不错', '有点累', '像没有睡过'),
      any(114, '睡前一小时，您常做什么？（可多选）', '散步、泡脚或看书', '看手机或电视', '喝茶或咖啡', '喝酒'),
      fillIn(115, '', '最影响您睡眠的是什么？没有请填“无”'),
    ],
  ],
  [
    12,
    [
      one(121, '一周有几天吃早餐？', '每天', '3到6天', '2天以内'),
      one(122, '每天吃多少蔬菜？', '一斤左右', '半斤左右', '很少'),
      fillIn(123, '_NUMBER', '每天大约喝几杯水？', '杯'),
      one(124, '一周有几次在外吃饭或点外卖？', '2次以内', '3到5次', '几乎每天'),
    ],
  ],
  [
    13,
    [
      one(131, '一口气上三层楼，感觉怎么样？', '很轻松', '有点喘', '要停下来歇'),
      one(132, '不扶东西，能单脚站多久？', '30秒以上', '10到30秒', '不到10秒'),
      one(133, '弯腰时，手能碰到哪里？', '脚尖', '小腿', '膝盖以上'),
      fillIn(134, '_DATE', '上一次活动半小时以上是哪一天？'),
    ],
  ],
]);
