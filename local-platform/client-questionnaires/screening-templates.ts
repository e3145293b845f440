/*
 * Defines the sample questionnaires as data: two screening forms for residents and one self-check.
 * The builders turn sections, questions and options into the client's template format. Options and
 * questions refer to other questions by id in show and hide, so these ids must be kept in step
 * when a question is renumbered. A follow-up question starts hidden and is brought up by the
 * answer that names it.
 */
import { QuestionType } from '../../src/common-modules/common-questionnaire/questionnaire/template';
import { HmModuleType } from '../../src/shared/questionnaires/questionnaire-enums';
import { ask, choose, hidden, optional, single, template } from './template';

/**
 * Within this module Date and Number are question types, not the JavaScript globals. Code that
 * needs the globals here has to reach them in another way, such as globalThis.Number.
 */
const { MultipleChoice, Text, Address, Date, Number, ChoiceWithGroups, Count, Disease, OtherDisease, Ethnicity } =
  QuestionType;

/**
 * Pairs a text with uniqueness 1, in the form that choose expects. Options given as plain text get
 * 0 there.
 */
const none = (text: string): [string, { uniqueness: number }] => [text, { uniqueness: 1 }];

/** What the staff of the town ask its residents. */
export const screeningTemplates = [
  template(
    101,
    '脑卒中风险筛查表',
    {
      基本信息: [
        ask(1011, Text, '姓名', { relation: { baseInfoColumn: 'name' } }),
        ask(1012, Text, '证件号码', { relation: { baseInfoColumn: 'idCode' } }),
        ask(1013, Ethnicity, '民族'),
        ask(1014, Address, '现住址', { description: '写到村、组或门牌号' }),
        ask(1015, Number, '身高（厘米）'),
        ask(1016, Number, '体重（公斤）'),
      ],
      生活习惯: [
        single(1021, '您吸烟吗？', [
          ['从不吸烟', { hide: [1022] }],
          ['以前吸，已戒', { hide: [1022] }],
          ['现在吸', { show: [1022] }],
        ]),
        ask(1022, Number, '平均每天吸多少支？', hidden),
        choose(1023, MultipleChoice, '您平时有哪些饮食习惯？', ['口味偏咸', '口味偏油', '常喝酒', none('以上都没有')]),
        single(1024, '您每周运动几次？', ['几乎不运动', '1～2次', '3次及以上']),
      ],
      疾病史: [
        choose(1031, ChoiceWithGroups, '医生是否诊断您患有慢性病？', ['没有', ['有', { show: [1032, 1033] }]]),
        ask(1032, Disease, '疾病名称', hidden),
        ask(1033, Date, '确诊日期', { ...hidden, ...optional }),
        ask(1034, OtherDisease, '中医诊断', optional),
        ask(1035, Date, '最近一次测血压的日期', optional),
      ],
      家族史: [
        ask(1041, Count, '有几位直系亲属得过脑卒中？', { relation: { show: [1042, 1043] }, description: '没有请填0' }),
        single(1042, '亲属与您的关系', ['父亲', '母亲', '兄弟姐妹', '子女'], optional),
        ask(1043, Number, '发病时的年龄', optional),
      ],
    },
    HmModuleType.Kelmora,
  ),
  template(
    102,
    '高血压随访表',
    {
      本次随访: [
        ask(1051, Text, '姓名', { relation: { baseInfoColumn: 'name' } }),
        ask(1052, Number, '收缩压（mmHg）'),
        ask(1053, Number, '舒张压（mmHg）'),
        single(1054, '是否按时服药？', ['每天按时', '有时忘记', '没有服药']),
        ask(1055, Text, '其他不适', optional),
      ],
    },
    HmModuleType.Kelmora,
  ),
];

/**
 * Has no module type, so hmModuleType stays undefined. Its single section gets summaryId 70. In
 * question 74 the first option, 7401, shows question 75 and the second, 7402, hides it again.
 * Question 75 starts hidden but is still marked as required, since it is not given as optional.
 */
export const selfCheckTemplate = template(7, '新型冠状病毒肺炎筛查', {
  自我筛查: [
    ask(71, Number, '您现在的体温是多少？（℃）'),
    choose(72, MultipleChoice, '您有以下哪些症状？', ['咳嗽', '乏力', '咽痛', '呼吸困难', none('以上都没有')]),
    single(73, '14天内，您是否到过有病例报告的社区？', ['是', '否']),
    single(74, '14天内，您是否接触过确诊患者？', [
      ['是', { show: [75] }],
      ['否', { hide: [75] }],
    ]),
    ask(75, Text, '请说明接触的时间和地点', hidden),
  ],
});
