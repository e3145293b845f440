/*
 * Defines the questionnaires for household workers: epidemic history, past diseases and state of
 * mind. Question ids tie questions together and are also read by the code that judges answers, so
 * they can't be renumbered freely.
 */
import { QuestionType } from '../../src/common-modules/common-questionnaire/questionnaire/template';
import { ask, choose, hidden, optional, single, template } from './template';

/**
 * Within this module, Date and Number mean question types and hide the language's globals.
 */
const { MultipleChoice, Text, Date, Number, ChoiceWithGroups } = QuestionType;

/**
 * The verdict looks for options 1602 and 1904, so questions 16 and 19 must keep their ids and the
 * order of their options. The texts 姓名 and 证件号码 are matched exactly to fill in known answers.
 */
export const epidemicTemplate = template(8, '流行病学调查', {
  流行病学调查: [
    ask(11, Text, '姓名'),
    ask(12, Number, '联系手机'),
    single(14, '证件类型', ['护照', '港澳台居民居住证', '居民身份证', '其他']),
    ask(15, Text, '证件号码'),
    single(16, '14天内，您是否离开过本市？', [
      ['是', { show: [17, 18] }],
      ['否', { hide: [17, 18] }],
    ]),
    ask(17, Text, '到过哪里？', hidden),
    ask(18, Date, '返回本市的日期', hidden),
    choose(19, MultipleChoice, '14天内，您有以下哪些情况？', [
      '发热',
      '咳嗽',
      '腹泻',
      ['以上都没有', { uniqueness: 1 }],
    ]),
  ],
});

/**
 * Choosing 是 reveals the question with the next id, so each needs its date question right after:
 * 601 shows 602.
 */
const hadIt = (questionId: number, disease: string) =>
  choose(questionId, ChoiceWithGroups, disease, ['否', ['是', { show: [questionId + 1] }]]);
const since = (questionId: number) => ask(questionId, Date, '诊断时间', hidden);

export const pastDiseasesTemplate = template(6, '知情同意书问卷', {
  传染性疾病: [hadIt(601, '病毒性肝炎'), since(602), hadIt(603, '肺结核'), since(604), hadIt(605, '痢疾'), since(606)],
  慢性疾病: [hadIt(611, '高血压'), since(612), hadIt(613, '糖尿病'), since(614)],
  其他: [hadIt(621, '皮肤病'), since(622), single(623, '以上内容是否全部属实？', ['是', '否'])],
});

const situations = ['工作的时候', '在雇主家里', '休息的时候', '晚上睡觉前', '和别人相处时', '一个人的时候'];
/**
 * Must stay at 25 entries, the step between situations: the second situation starts at 20125, the
 * id a 26th feeling of the first would take.
 */
const feelings =
  '感到紧张 感到疲惫 容易发脾气 担心出错 觉得委屈 想哭 头痛 心慌 出汗 手发抖 胃不舒服 注意力不集中 记不住事情 觉得没有精神 ' +
  '觉得时间过得很慢 对什么都没有兴趣 觉得别人在议论自己 反复检查做过的事 不想说话 害怕突然的响声 觉得自己没有用 想念家人 坐立不安 吃不下东西 觉得被人催促';
const degrees = ['没有', '很轻', '中等', '偏重', '严重'];

/** What the levels with close contact to people ask, by the questionnaires' ids. */
export const stateOfMindTemplates = [
  template(
    201,
    '心理健康自评问卷',
    Object.fromEntries(
      situations.map((situation, index) => [
        situation,
        feelings
          .split(' ')
          .map((feeling, place) =>
            single(20_100 + index * 25 + place, `最近一周，${situation}，您${feeling}吗？`, degrees),
          ),
      ]),
    ),
  ),
  template(202, '睡眠情况问卷', {
    睡眠情况: [
      ask(2021, Number, '您每晚大约睡几个小时？'),
      single(2022, '您入睡困难吗？', ['从不', '有时', '经常']),
      ask(2023, Text, '还有什么影响您的睡眠？', optional),
    ],
  }),
];

/**
 * Levels missing here, such as 3, have no questionnaires to fill in.
 */
export const questionnairesOfLevel: Record<number, readonly number[]> = { 1: [201, 202], 2: [202] };
