/*
 * Asks about habits, family and complaints, and recommends examinations by the options chosen. The
 * app fetches the questions, saves its answers as a history and then asks for the result by that
 * history's id. Option ids tie the steps together: `one` and `any` number them from the question's
 * id, and `precise` maps them to examinations. Two of the operations also serve the health house,
 * whose calls are told apart by their parameters and handed on to the health assessment.
 */
import type { HealthQuestionnaireServer } from '../../src/common-modules/health-questionnaire/health-questionnaire.server';
import type {
  ExaminationEntry,
  ExaminationRecommendation,
  QuestionnaireAnswer,
  QuestionnaireGroup,
} from '../../src/common-modules/health-questionnaire/questionnaire';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor, findOrRefuse } from '../framework/operation';
import { worldPart } from '../framework/world';
import { keepAssessment, sectionsFor } from '../health-house/health-assessment';
import { any, one, text } from './questions';

const nations = ['汉族', '回族', '满族', '蒙古族', '苗族', '壮族', '藏族', '维吾尔族', '朝鲜族', '其他'];
const occupations = ['农民', '工人', '教师', '医护人员', '职员', '个体经营', '退休', '学生', '其他'];
/**
 * Keys are places counted from 1, so a name put in the middle of a list would change the meaning
 * of keys already stored. New names belong at the end.
 */
const entries = (names: string[]) => names.map((dicValue, index) => ({ dicKey: index + 1, dicValue }));

const family = any(
  13,
  '家人得过哪些病？',
  ['高血压', one(131, '是哪位家人？', '父亲或母亲', '兄弟姐妹', '其他')],
  ['糖尿病', one(132, '是哪位家人？', '父亲或母亲', '兄弟姐妹', '其他')],
  ['恶性肿瘤', text(133, '是哪一种？'), one(134, '当时多大年纪？', '50岁以前', '50岁以后', '不清楚')],
  '乳腺疾病',
  '没有以上情况',
);
/**
 * The option is removed after the ids were given, so "没有以上情况" stays 135 for men. Built anew
 * without it, that option would become 134 and recommend a breast ultrasound.
 */
const familyOfMan = { ...family, options: family.options.filter(({ optionName }) => optionName !== '乳腺疾病') };

/**
 * Only the family question differs between the sexes; its id is 13 in both.
 */
const groupsFor = (women: boolean): QuestionnaireGroup[] => [
  {
    name: '生活习惯',
    questions: [
      one(11, '您吸烟吗？', '不吸', ['吸', one(111, '吸了多少年？', '10年以内', '10到20年', '20年以上')]),
      one(12, '您喝酒吗？', '不喝或很少', '每周几次', '几乎每天'),
    ],
  },
  {
    name: '家族健康',
    questions: [women ? family : familyOfMan],
  },
  {
    name: '近期感受',
    questions: [
      any(14, '最近一个月有哪些不舒服？', '头晕或头痛', '胃口不好', '关节疼痛', '容易口渴', '没有不舒服'),
      one(15, '上一次体检是什么时候？', '一年以内', '一到三年', '三年以前或没有体检过'),
    ],
  },
];

const item = (categoryName: string, name: string, description: string): ExaminationEntry => ({
  categoryName,
  examinationList: [{ name, description }],
});

/**
 * Recommended to everybody, whatever the answers.
 */
const basic = [
  item('一般检查', '身高、体重、腰围', ''),
  item('一般检查', '血压', '看血压是不是在合适的范围。测量前请先坐着休息五分钟。'),
  item('抽血化验', '血常规', '看有没有贫血和感染的迹象。'),
  item('抽血化验', '空腹血糖', '看血糖高不高。检查前一晚十点以后不再吃东西。'),
  item('抽血化验', '血脂', '看胆固醇和甘油三酯。'),
  item('影像检查', '腹部彩超', '看肝、胆、胰、脾和肾，不痛，也没有辐射。'),
];

/** What an option recommends, by its id. */
const precise = new Map<number, ExaminationEntry>([
  [112, item('影像检查', '胸部低剂量CT', '辐射比普通CT少，适合长期吸烟的人了解肺部情况。')],
  [131, item('心血管', '动态血压', '戴一天小仪器，看一整天的血压变化。')],
  [132, item('抽血化验', '糖化血红蛋白', '看最近两三个月血糖的平均水平。')],
  [133, item('肿瘤筛查', '肿瘤标志物', '抽一管血。结果只作参考，需要医生结合其他检查来看。')],
  [134, item('影像检查', '乳腺彩超', '不痛，也没有辐射。')],
  [141, item('心血管', '颈动脉彩超', '看颈部血管通不通畅。')],
  [142, item('消化系统', '幽门螺杆菌呼气试验', '吹一口气就能查。检查前三小时不吃东西。')],
  [143, item('骨骼关节', '骨密度', '看骨头结不结实。')],
  [144, item('抽血化验', '糖化血红蛋白', '看最近两三个月血糖的平均水平。')],
]);

function recommend(content: QuestionnaireAnswer[]): ExaminationRecommendation {
  // A question may come without `optionIds`, as a typed one does. Ids are made numbers because
  // `includes` would not match "112" with 112.
  const chosen = content.flatMap(({ optionIds }) => optionIds ?? []).map(Number);
  // Going through the table rather than the answers keeps its order. Choosing "吸" in question 11
  // gives option 112 and so the chest CT; ids without an entry, such as 145, add nothing.
  const found = [...precise].flatMap(([optionId, entry]) => (chosen.includes(optionId) ? entry : []));
  // Diabetes in the family (132) and thirst (144) both lead to the same blood test, which is
  // listed once because the map is keyed by its name.
  const names = new Map(found.map((entry) => [entry.examinationList![0].name, entry]));
  return { baseExamination: basic, recommendExamination: [...names.values()] };
}

interface History {
  id: number;
  userId: number;
  content: QuestionnaireAnswer[];
}

/**
 * Belongs to the world of the call. Saving pushes onto this list, and the result is looked up in
 * it later.
 */
const histories = worldPart((): History[] => []);

const answer = answersFor<HealthQuestionnaireServer>();

/** Questions that end in the examinations worth having. */
export const healthQuestionnaireOperations = [
  answer('getQuestionnaireDict', 'GET', 'b', 'questionnaire/', () => ({
    user_folk: entries(nations),
    user_profession: entries(occupations),
  })),

  // The health house asks here, too, without naming a sex, and sends its answers as a JSON text.
  answer('getQuestionnaireContent', 'GET', 'b', 'questionnaire/', ({ gender }, call) =>
    gender ? groupsFor(String(gender) === '2') : sectionsFor(call),
  ),

  answer('updateQuestionnaireHistory', 'POST', 'b', 'questionnaire/', ({ content }, call) => {
    // A text comes from the health house and is kept as an assessment, not in `histories`. An
    // ordinary answer arrives as a list.
    if (typeof content === 'string') return keepAssessment(call, JSON.parse(content));
    const { world, account } = call;
    const history = { id: world.newId(), userId: account.userId, content };
    histories(world).push(history);
    return { code: 0, id: history.id };
  }),

  answer(
    'getQuestionnaireResultByQuestionnaireHistory',
    'GET',
    'b',
    'questionnaire/',
    ({ questionnaireHistoryId: id }: { questionnaireHistoryId: Id }, { world, account }) => {
      // Matching the user as well as the id refuses a history that belongs to somebody else.
      const { content } = findOrRefuse(histories(world), { id, userId: account.userId }, '该问卷不存在');
      return { physicalExamination: recommend(content) };
    },
  ),
];
