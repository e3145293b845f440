/*
 * Holds the self-test questionnaires with their points and verdicts, and the records of those who
 * have filled them in. Ids of questions and answers are computed from their positions in a
 * template, and the same computation serves for showing the questions and for scoring a record.
 * Scoring turns the chosen ids back into points, adds them up and picks a verdict. Records lie
 * newest first in a list of the world, and whoever adds one has to put it in front, because the
 * latest is taken as the first match.
 */
import type { HealthAdvice, TemplateAssessment } from '../../src/common-modules/quarnel-vtq/examinations';
import {
  type InvestigationAnswer,
  type InvestigationQuestion,
  InvestigationQuestionType,
} from '../../src/common-modules/quarnel-vtq/questionnaires';
import type { Id } from '../../src/core/http/server-reply';
import { daysAgo } from '../framework/days';
import { findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';

const { Text, TrueOrFalse, One, Any } = InvestigationQuestionType;

type Choice = [text: string, points: number];
type Question = [type: InvestigationQuestionType, text: string, ...choices: Choice[]];

/**
 * The id of a template is part of the ids of its questions and answers, so changing it would cut
 * stored records off from both.
 */
interface Template {
  templateId: number;
  templateName: string;
  questions: Question[];
  /** The verdicts, from the most points down, each with what is advised. */
  verdicts: [from: number, verdict: string, ...advises: HealthAdvice[]][];
}

/**
 * Shared by the questions in which a yes counts one point. The fall questions about an earlier
 * fall and about the light spell out their own, since a yes there counts two or nothing.
 */
const yes: Choice[] = [
  ['是', 1],
  ['否', 0],
];
const often: Choice[] = [
  ['几乎没有', 0],
  ['每周一两次', 1],
  ['每周三次以上', 2],
];

/**
 * The order of questions and choices matters beyond the display. Moving one changes the computed
 * ids, and answers stored before would then stand for something else.
 */
const templates: Template[] = [
  {
    templateId: 31,
    templateName: '睡眠质量自测',
    questions: [
      [One, '最近一个月，躺下后半小时内睡不着的情况多吗？', ...often],
      [One, '夜里醒来后难以再次入睡的情况多吗？', ...often],
      [One, '白天觉得困倦、没有精神的情况多吗？', ...often],
    ],
    verdicts: [
      [2, '睡眠较差', { type: '就医', advise: '睡不好已经影响到白天，建议到睡眠门诊看一看。' }],
      [1, '睡眠一般', { type: '作息', advise: '每天同一时间上床和起床，午睡不超过半小时。' }],
      [0, '睡眠良好', { advise: '请保持现在的作息。' }],
    ],
  },
  {
    templateId: 32,
    templateName: '情绪状态自测',
    questions: [
      [TrueOrFalse, '最近两周，您常常觉得心里不踏实吗？', ...yes],
      [TrueOrFalse, '以前喜欢做的事，现在提不起兴趣吗？', ...yes],
      [TrueOrFalse, '您常常为小事发脾气吗？', ...yes],
    ],
    verdicts: [
      [
        1,
        '可能情绪低落',
        {
          type: '倾诉',
          advise: '请和信任的人聊聊，并咨询心理医生。有伤害自己的念头时，请马上拨打12356。',
        },
      ],
      [0, '没有发现情绪问题', { advise: '多出门走走，和朋友保持来往。' }],
    ],
  },
  {
    templateId: 33,
    templateName: '老年人跌倒风险自测',
    questions: [
      [TrueOrFalse, '过去一年里，您跌倒过吗？', ['是', 2], ['否', 0]],
      [TrueOrFalse, '从椅子上站起来时，需要用手撑吗？', ...yes],
      [TrueOrFalse, '夜里去卫生间的路上有灯吗？', ['是', 0], ['否', 1]],
    ],
    verdicts: [
      [2, '风险较高', { type: '居家', advise: '浴室请装扶手和防滑垫，夜里留一盏小灯，起身时先坐一会儿。' }],
      [0, '风险较低', { type: '锻炼', advise: '每天练习单脚站立，扶着椅背，每次半分钟。' }],
    ],
  },
  {
    templateId: 34,
    templateName: '饮食习惯自测',
    questions: [
      [
        Any,
        '下面哪些食物您每周吃三次以上？',
        ['腌制食品', 1],
        ['油炸食品', 1],
        ['甜食或甜饮料', 1],
        ['新鲜蔬菜', 0],
        ['以上都没有', 0],
      ],
      [One, '您做菜的口味怎么样？', ['清淡', 0], ['适中', 0], ['偏咸', 1]],
      [Text, '您对哪些食物过敏？没有请填“无”。'],
    ],
    verdicts: [
      [2, '需要调整', { type: '少盐少油', advise: '腌制和油炸食品每周不超过一次，做菜改用限盐勺。' }],
      [0, '比较健康', { advise: '请继续每天吃一斤蔬菜、半斤水果。' }],
    ],
  },
];

const questionsOf = ({ templateId, questions }: Template): InvestigationQuestion[] =>
  questions.map(([questionType, questionContent, ...choices], place) => {
    // The second question of template 31 gets 31 * 100 + 1 + 1 = 3102, and its third choice 31022.
    // A question has room for ten choices: an eleventh would get the first id of the next
    // question.
    const questionId = templateId * 100 + place + 1;
    // The points are left out, so the app doesn't learn what a choice counts. A text question has
    // no choices and gets an empty array.
    const answerArray = choices.map(([answerContent], index) => ({ answerId: questionId * 10 + index, answerContent }));
    return { questionId, questionType, questionContent, answerArray };
  });

/**
 * A record keeps the chosen ids without texts or points. What came of it is computed from the
 * templates at each request, so changed points or verdicts also apply to old records.
 */
interface Investigation {
  recordId: number;
  userId: number;
  templateId: number;
  time: string;
  qaArray: InvestigationAnswer[];
}

/** Newest first. */
export const investigations = worldPart((): Investigation[] => [
  {
    ...{ recordId: 9201, userId: 1001, templateId: 31, time: `${daysAgo(35)} 20:15:00` },
    qaArray: [
      { questionId: 3101, recordDetailId: 92011, answerIds: 31011 },
      { questionId: 3102, recordDetailId: 92012, answerIds: 31022 },
      { questionId: 3103, recordDetailId: 92013, answerIds: 31031 },
    ],
  },
]);

const templateOf = (templateId: Id): Template => findOrRefuse(templates, { templateId }, '该问卷不存在');

/**
 * The template ids are compared as text, since a request may bring a number or a string. The
 * filter keeps the order of the list, newest first.
 */
export const recordsOf = (world: World, userId: number, templateId: Id): Investigation[] =>
  investigations(world).filter(
    (record) => record.userId === userId && String(record.templateId) === String(templateId),
  );

export const investigationTemplatesFor = (world: World, userId: number) =>
  templates.map(({ templateId, templateName }) => {
    // Undefined when this user has not filled in the template. It is listed all the same, with the
    // flag false and no record id.
    const [latest] = recordsOf(world, userId, templateId);
    return { templateId, templateName, saveBeforeFlag: !!latest, investigationRecordId: latest?.recordId };
  });

export const investigationQuestions = (templateId: Id): InvestigationQuestion[] => questionsOf(templateOf(templateId));

/** What came of a record. */
export function investigationResultOf({ templateId, qaArray }: Investigation): TemplateAssessment {
  const template = templateOf(templateId);
  // One answer may hold several ids, joined by commas. The ids of all questions can share one
  // list, because each contains that of its question. A missing answer becomes empty text, which
  // matches no choice.
  const chosen = qaArray.flatMap(({ answerIds }) => String(answerIds ?? '').split(','));
  // The choices and answerArray come from the same template in the same order, so the place of a
  // choice finds its id.
  const pointsOf = ([, , ...choices]: Question, { answerArray }: InvestigationQuestion) =>
    choices
      .filter((_choice, place) => chosen.includes(String(answerArray![place].answerId)))
      .map(([, points]) => points);
  const asked = questionsOf(template);
  // The first record above holds 31011, 31022 and 31031: the second, third and second choice,
  // which makes 1 + 2 + 1 = 4 points.
  const score = template.questions
    .flatMap((question, place) => pointsOf(question, asked[place]))
    .reduce((sum, points) => sum + points, 0);
  // The first verdict whose threshold is reached wins. Four points in template 31 reach 2 and give
  // 睡眠较差, while one point in template 33 misses 2 and gives 风险较低. Each template needs a last
  // verdict from 0, or a low score would find none.
  const [, verdict, ...healthAdvises] = template.verdicts.find(([from]) => score >= from)!;
  const templateResultList = [{ templateResultScoreType: '得分', templateResultScore: score, abnormalResult: verdict }];
  return { templateName: template.templateName, templateResultList, healthAdvises };
}

/** The latest result of every questionnaire that somebody has filled in. */
export const resultsOf = (world: World, userId: number): TemplateAssessment[] =>
  templates.flatMap(({ templateId }) => recordsOf(world, userId, templateId).slice(0, 1).map(investigationResultOf));
