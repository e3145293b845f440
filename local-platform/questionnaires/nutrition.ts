import type { NutritionQuestion } from '../../src/common-modules/nutritional-assessment/nutrition-question';
import type { NutritionalAssessmentServer } from '../../src/common-modules/nutritional-assessment/nutritional-assessment.server';
import { now } from '../framework/days';
import { Refusal, answersFor } from '../framework/operation';

/** The first option is the best answer, and each further one a point more. */
const one = (questionName: string, ...options: string[]): NutritionQuestion => ({
  questionName,
  questionType: 1,
  optionArray: options.map((optionName, index) => ({ optionId: index + 1, optionName, optionType: 1 })),
  questionChildArray: [],
});

const sign = (questionName: string, positionType: number): NutritionQuestion => ({
  ...one(questionName, '不明显', '有一点', '很明显'),
  positionType,
});

const number = (questionName: string, unit: string): NutritionQuestion => ({
  questionName,
  questionType: 3,
  unit,
  optionArray: [],
  questionChildArray: [],
});

const questions: NutritionQuestion[] = [
  {
    questionName: '身高和体重',
    questionType: 1,
    optionArray: [],
    questionChildArray: [number('您的身高', '厘米'), number('您现在的体重', '公斤')],
  },
  one('和三个月前比，体重有变化吗？', '没有变化，或者增加了', '轻了1到3公斤', '轻了3公斤以上'),
  one('和平时比，最近一个月吃得怎么样？', '和平时差不多', '比平时少一些', '只吃得下粥和汤'),
  {
    questionName: '最近有哪些情况让您吃不下？（可多选）',
    questionType: 2,
    optionArray: ['没有', '没有胃口', '恶心想吐', '牙口不好', '其他'].map((optionName, index, all) => ({
      optionId: index + 1,
      optionName,
      optionType: index === all.length - 1 ? 2 : 1,
    })),
    questionChildArray: [],
  },
  one('平时的活动怎么样？', '和以前一样', '比以前少，但能自己做家务', '大多数时间躺着或坐着'),
  {
    questionName: '对着镜子看一看',
    questionType: 1,
    optionArray: [],
    questionChildArray: [sign('锁骨突出来吗？', 3), sign('大拇指和食指之间凹下去吗？', 5), sign('小腿变细了吗？', 7)],
  },
];

function numberOf({ content }: NutritionQuestion): number {
  return Number(String(content).replace(/[^\d.]/g, ''));
}

/** A point for every step away from the best answer. */
function pointsOf(question: NutritionQuestion): number {
  const own = (question.answerArray ?? []).reduce((sum, { optionId }) => sum + Math.max(0, Number(optionId) - 1), 0);
  // Of several troubles each one counts the same.
  const counted = Number(question.questionType) === 2 ? Math.min(own, 2) : own;
  return counted + (question.questionChildArray ?? []).reduce((sum, child) => sum + pointsOf(child), 0);
}

function verdictOn(answered: NutritionQuestion[]): string {
  const [height, weight] = (answered[0].questionChildArray ?? []).map(numberOf);
  if (!(height >= 100 && height <= 230)) throw new Refusal('请检查身高，单位是厘米');
  if (!(weight >= 25 && weight <= 250)) throw new Refusal('请检查体重，单位是公斤');
  const bmi = weight / (height / 100) ** 2;
  const points = answered.reduce((sum, question) => sum + pointsOf(question), bmi < 18.5 ? 3 : 0);
  if (points <= 2 && bmi >= 28) return '没有营养不良的迹象，但体重偏重。想减重的话，先请医生看一看怎么减合适。';
  if (points <= 2) return '营养状况良好。照现在的样子吃，每天有蛋、奶、豆和蔬菜就很好。';
  if (points <= 6) return '有营养不良的风险。每天加一个鸡蛋和一杯牛奶，两周后再评估一次。';
  return '营养不良的可能较大。请到医院的营养科看一看，带上最近三天吃过的东西的记录。';
}

const answer = answersFor<NutritionalAssessmentServer>();

export const nutritionOperations = [
  answer('getQuestionArrayAnon', 'POST', 'b', 'nutritionalAssessment/', () => questions),

  answer('getQuestionAnswerScoreAnon', 'POST', 'b', 'nutritionalAssessment/', ({ answerContent }) => {
    if (answerContent.length !== questions.length || !answerContent.every(({ isQuest }) => isQuest)) {
      throw new Refusal('请填写完整');
    }
    return { result: verdictOn(answerContent), resultTime: now().slice(0, 16) };
  }),

  answer('getCurrentUserInfo', 'POST', 'e', 'userCommon/', (_params, { account }) => ({
    name: account.name,
    faceUrl: account.faceUrl?.replace('/api/i/', ''),
  })),
];
