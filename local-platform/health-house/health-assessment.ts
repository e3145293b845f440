/*
 * Asks the questions of a health assessment, keeps the answers, and turns them into a score, a
 * verdict and advice. sectionsFor picks the questions by gender, and keepAssessment stores them
 * with the answers and the latest examination. assess works on the ids of the chosen options
 * alone, while inWords goes through the stored questions again to show the answers as text. Option
 * ids therefore tie the questions to the tables of findings and alarming answers.
 */
import type { HealthAdvice, TemplateAssessment } from '../../src/common-modules/quarnel-vtq/examinations';
import type {
  HqAnswer,
  HqOption,
  HqQuestion,
  HqResultItem,
  HqResultOption,
  HqSection,
} from '../../src/common-modules/quarnel-vtq/questionnaires';
import { dangerIn } from '../dangers/words';
import type { Call } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { any, one, text } from '../questionnaires/questions';
import { profileOf } from './accounts';
import { examinations } from './examinations';

/**
 * The findings count on option ids being the question's id followed by the place, from 1: 吸烟 is
 * the third option of 21 and so 213. Moving an option shifts the ids after it, and findings and
 * alarming must follow. Question ids such as 211 may equal option ids, as the two are looked up
 * separately.
 */
const smoking = one(21, '您吸烟吗？', '从不吸烟', '已经戒烟', [
  '吸烟',
  text(211, '每天大约吸多少？', '支'),
  one(212, '吸了多少年？', '10年以内', '10年以上'),
]);
const drinking = one(22, '您喝酒吗？', '不喝或很少喝', '每周几次', '几乎每天');
const exercise = one(23, '每周运动几次？每次30分钟以上才算。', '3次以上', '1到2次', '几乎不运动');
const diseases = any(
  24,
  '医生告诉过您有下面的病吗？',
  ['高血压', one(241, '平时吃降压药吗？', '每天按时吃', '有时忘记', '没有吃')],
  ['糖尿病', one(242, '平时测血糖吗？', '经常测', '很少测')],
  '高血脂',
  ['其他', text(243, '是什么病？')],
  '没有以上情况',
);
const family = any(
  25,
  '父母和兄弟姐妹得过哪些病？',
  ['恶性肿瘤', any(251, '是哪里的？可以多选。', '肺', '胃肠', '乳腺', '其他')],
  '冠心病或中风',
  '没有以上情况',
);
const ofMen = one(26, '夜里通常起来小便几次？', '不起夜或1次', '2次以上');
/**
 * Shares its section with 26, but has its own id, so that findings can tell 262 from 272.
 */
const ofWomen = one(27, '最近两年做过乳腺检查吗？', '做过', '没有做过');
const complaints = any(28, '最近一个月有哪些不舒服？', '头晕或头痛', '胸闷', '睡不好', '关节疼痛', '没有不舒服');
const remarks = text(29, '还有什么想让我们知道的？');

const sections = (isWoman: boolean) => [
  { name: '生活习惯', questions: [smoking, drinking, exercise] },
  { name: '疾病与家族', questions: [diseases, family] },
  { name: '近期情况', questions: [isWoman ? ofWomen : ofMen, complaints, remarks] },
];

/** What an option takes from a hundred points, and what is advised then. */
const findings = new Map<number, [points: number, type: string, advise: string]>([
  [213, [15, '吸烟', '戒烟对任何年纪都有好处。可以先定一个戒烟日，请家人一起监督，也可以去戒烟门诊。']],
  [222, [4, '饮酒', '请尽量少喝。每次不超过一小杯，并且不要天天喝。']],
  [223, [10, '饮酒', '几乎每天喝酒会伤肝，也会升高血压。请逐步减量，并检查肝功能。']],
  [232, [3, '运动', '可以再多动一些：每周三次以上快走，每次半小时。']],
  [233, [8, '运动', '从每天饭后走15分钟开始，慢慢增加到每天半小时。']],
  [241, [10, '高血压', '请每天在固定时间量血压并记录，少吃盐，按医嘱服药。']],
  [242, [10, '糖尿病', '请控制主食和甜食，每三个月查一次糖化血红蛋白。']],
  [243, [5, '高血脂', '少吃油炸食品和动物内脏，半年后复查血脂。']],
  [244, [5, '其他疾病', '请按医生的要求复查和服药，并把这次的结果带给医生看。']],
  [251, [6, '家族史', '家人得过肿瘤，请按时参加相应的防癌筛查。']],
  [252, [6, '家族史', '家人得过冠心病或中风，请特别留意血压、血脂和血糖。']],
  [262, [4, '泌尿', '夜里经常起来小便，建议到泌尿外科做一次检查。']],
  [272, [4, '乳腺', '建议每年做一次乳腺彩超，不痛，也没有辐射。']],
  [281, [3, '头晕头痛', '请在不舒服的时候量一次血压，反复出现时请就医。']],
  [282, [6, '胸闷', '请当天就医检查心脏和肺。伴有胸痛、出汗或气促时，请立即拨打120。']],
  [283, [3, '睡眠', '每天固定时间上床，睡前一小时不看手机，下午以后不喝浓茶。']],
  [284, [3, '关节', '注意关节保暖，少爬楼梯和深蹲。']],
]);

/** Each of them decides, however good the rest is: no drug against a known high pressure, and a tight chest. */
const alarming = [2413, 282];

/**
 * Holds the questions as they were asked. They depend on gender, so a profile changed later would
 * otherwise no longer fit the answers.
 */
interface Assessment {
  id: number;
  userId: number;
  /** The examination that it belongs to: the latest one before it. */
  vtqPhysicalExaminationMainId?: number;
  sections: HqSection[];
  answers: HqAnswer[];
}

/** Newest first. */
const assessments = worldPart((): Assessment[] => [
  {
    id: 9301,
    userId: 1002,
    vtqPhysicalExaminationMainId: 9404,
    sections: sections(true),
    answers: [
      { questionId: 21, optionIds: [211] },
      { questionId: 23, optionIds: [232] },
      { questionId: 24, optionIds: [245] },
      { questionId: 25, optionIds: [252] },
      { questionId: 27, optionIds: [271] },
      { questionId: 28, optionIds: [283] },
    ],
  },
]);

/**
 * Relies on the newest being first; undefined for somebody who has none.
 */
export const lastAssessment = (world: World, userId: number): Assessment | undefined =>
  assessments(world).find((assessment) => assessment.userId === userId);

/** The questions for whoever is examined. */
export const sectionsFor = ({ world, account }: Call) => sections(profileOf(world, account).gender === 2);

export function keepAssessment(call: Call, answers: HqAnswer[]) {
  const { world } = call;
  const { userId } = call.account;
  // The list is newest first, so the first match is the latest. Without one the assessment is kept
  // with no examination id.
  const examination = examinations(world).find((other) => other.userId === userId);
  const id = world.newId();
  const { vtqPhysicalExaminationMainId } = examination ?? {};
  // Put in front, because lastAssessment takes the first match.
  assessments(world).unshift({ id, userId, vtqPhysicalExaminationMainId, sections: sectionsFor(call), answers });
  return { code: 0, id };
}

/** What comes of the answers. */
export function assess({ answers }: Pick<Assessment, 'answers'>): TemplateAssessment {
  // Includes options of nested questions if their answers are in the list. Ids are made numbers,
  // as they may arrive as text.
  const chosen = answers.flatMap(({ optionIds }) => optionIds ?? []).map(Number);
  // Goes through the findings and not the answers, so an option sent twice costs its points once
  // and the advice follows the order of the table.
  const found = [...findings].filter(([optionId]) => chosen.includes(optionId)).map(([, finding]) => finding);
  // The sample answers contain 232, 252 and 283, which take 3, 6 and 3 and leave 88.
  const score = found.reduce((rest, [points]) => rest - points, 100);
  // What is written elsewhere names an illness that is known.
  const remark = answers.find(({ questionId }) => questionId === remarks.questionId)?.textAnswer ?? '';
  const danger = dangerIn(remark);
  // Looks for a character beyond those of "nothing": "没有。" does not count as a remark, but "腰疼"
  // does. It cannot be judged here, so it rules out the best verdict.
  const isUnjudged = !danger && /[^无没有。\s]/.test(remark);
  // A score of exactly 65 is not yet low enough. A tight chest alone leaves 94 points and still
  // leads to the doctor, through alarming.
  const needsDoctor = danger || score < 65 || chosen.some((optionId) => alarming.includes(optionId));
  const verdict = needsDoctor ? '建议就医检查' : found.length || isUnjudged ? '需要留意' : '没有发现需要留意的情况';
  const healthAdvises: HealthAdvice[] = found.map(([, type, advise]) => ({ type, advise }));
  // Put before all other advice, so that the urgent part is read first.
  if (danger) healthAdvises.unshift({ advise: danger });
  if (isUnjudged) healthAdvises.push({ advise: '您另外写下的情况，这里不能判断，请告诉医生。' });
  return {
    templateName: '健康评估',
    templateResultList: [{ templateResultScoreType: '综合得分', templateResultScore: score, abnormalResult: verdict }],
    healthAdvises: healthAdvises.length ? healthAdvises : [{ advise: '请每年体检一次，有不适时请就医。' }],
  };
}

/** The answers in words, as they are shown to whoever has given them. */
export const inWords = ({ sections: asked, answers }: Assessment): HqResultItem[] =>
  asked.flatMap(({ questions }) => questions ?? []).flatMap((question) => itemOf(question, answers) ?? []);

/**
 * An unanswered question gives undefined, which the callers turn into no item at all. A text comes
 * back with the question's optionName behind it, if there is one.
 */
function itemOf(question: HqQuestion, answers: HqAnswer[]): HqResultItem | undefined {
  const { questionId, questionName } = question;
  const given = answers.find((answer) => answer.questionId === questionId);
  if (!given) return undefined;
  if (given.textAnswer) return { question: questionName, answer: given.textAnswer + (question.optionName ?? '') };
  const chosen = question.options?.filter(({ optionId }) => given.optionIds?.includes(optionId)) ?? [];
  return { question: questionName, options: chosen.map((option) => choiceOf(option, answers)) };
}

/**
 * Calls itemOf for the questions below an option, which calls this again for their options, so
 * nesting may go to any depth. A text answer below has no options and is wrapped as a single one,
 * which gives all children the same shape.
 */
function choiceOf({ optionName, childrenQuestion }: HqOption, answers: HqAnswer[]): HqResultOption {
  const below = (childrenQuestion ?? []).flatMap((child) => itemOf(child, answers) ?? []);
  return {
    answer: optionName,
    childrenQuestion: below.map(({ question, answer, options }) => ({ question, options: options ?? [{ answer }] })),
  };
}
