/*
 * Gives out a fixed nutrition questionnaire and turns it, filled in, into a verdict. The answers
 * come back inside the questions themselves, as `answerArray`, `checked` or `content`, so
 * `stepsIn` walks the same tree that was sent. `verdictOn` first checks height and weight, then
 * looks for danger in the remarks, and only then combines the body mass index with the points of
 * the answers. Nothing is stored.
 */
import type { NutritionQuestion } from '../../src/common-modules/nutritional-assessment/nutrition-question';
import type { NutritionalAssessmentServer } from '../../src/common-modules/nutritional-assessment/nutritional-assessment.server';
import { heightIn, weightIn } from '../dangers/numbers';
import { dangerIn } from '../dangers/words';
import { now } from '../framework/days';
import { Refusal, answersFor } from '../framework/operation';

/** The first option is the best answer, and the last one the worst. */
const one = (questionName: string, ...options: string[]): NutritionQuestion => ({
  questionName,
  questionType: 1,
  optionArray: options.map((optionName, index) => ({ optionId: index + 1, optionName, optionType: 1 })),
  questionChildArray: [],
});

/**
 * With three options a sign gives 0, 1 or 2 points, like the other questions of one choice.
 */
const sign = (questionName: string, positionType: number): NutritionQuestion => ({
  ...one(questionName, '不明显', '有一点', '很明显'),
  positionType,
});

/**
 * There are no options here: what is typed is read from `content`.
 */
const number = (questionName: string, unit: string): NutritionQuestion => ({
  questionName,
  questionType: 3,
  unit,
  optionArray: [],
  questionChildArray: [],
});

/**
 * Height and weight must stay first, and in this order, because `verdictOn` reads them by their
 * places. In the lists of options the order is the score.
 */
export const nutritionQuestions: NutritionQuestion[] = [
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

/** How far each answer lies from the best one, which is the first. Several troubles count as one that is bad enough. */
function stepsIn({
  questionType,
  optionArray,
  answerArray = [],
  questionChildArray = [],
}: NutritionQuestion): number[] {
  // Child questions count like their parents. The parameter's default covers only a missing list,
  // so `??` is needed for one that is null.
  const below = (questionChildArray ?? []).flatMap(stepsIn);
  if (Number(questionType) === 2) {
    // "没有" counts for nothing beside another one.
    const hasTrouble = (optionArray ?? []).some(({ checked }, position) => checked && position > 0);
    return [hasTrouble ? WORST : 0, ...below];
  }
  // Option ids start at 1 for the best answer, so the third option of three gives 2 points.
  return [...(answerArray ?? []).map(({ optionId }) => Math.max(0, Number(optionId) - 1)), ...below];
}

/**
 * The distance of the third option from the first. A question with more options would need another
 * look at this and at the limits in `verdictOn`.
 */
const WORST = 2;

/** What somebody has written beside the options. */
const remarksIn = (answered: NutritionQuestion[]): string =>
  answered.flatMap(({ optionArray }) => (optionArray ?? []).map(({ content }) => content ?? '')).join(' ');

export function verdictOn(answered: NutritionQuestion[]): string {
  const [height, weight] = (answered[0].questionChildArray ?? []).map(({ content }) => String(content ?? ''));
  // What can't be read becomes NaN, which fails both comparisons below and is refused like a
  // height out of range.
  const centimetres = heightIn(height) ?? NaN;
  const kilograms = weightIn(weight) ?? NaN;
  if (!(centimetres >= 100 && centimetres <= 230)) throw new Refusal('请检查身高，单位是厘米');
  if (!(kilograms >= 25 && kilograms <= 250)) throw new Refusal('请检查体重，单位是公斤');
  // A danger found in the remarks is answered alone, ahead of any score.
  const danger = dangerIn(remarksIn(answered));
  if (danger) return danger;

  // At 160 cm and 45 kg the index is 45 / 2.56, about 17.6, which means a risk even with the best
  // answers throughout.
  const bmi = kilograms / (centimetres / 100) ** 2;
  const steps = answered.flatMap(stepsIn);
  const points = steps.reduce((sum, step) => sum + step, 0);
  if (bmi < 16 || points > 6) {
    return '营养不良的可能较大。请这几天就到医院的营养科看一看，带上最近三天吃过的东西的记录。';
  }
  // One worst answer is enough, though its 2 points alone would not pass the limit. Three signs of
  // "有一点" make 3 points and pass it without any worst answer.
  if (bmi < 18.5 || points > 2 || steps.some((step) => step >= WORST)) {
    return '有营养不良的风险。请让医生或营养师看一看原因，带上最近三天吃过的东西的记录。';
  }
  // Reached only without a sign of malnutrition, so somebody heavy who eats almost nothing is told
  // of that risk instead.
  if (bmi >= 28) return '没有发现营养不良的迹象，但体重偏重。想减重的话，先请医生看一看怎么减合适。';
  return '没有发现营养不良的迹象。吃得少了，或者体重下降时，请再评估一次，并告诉医生。';
}

const answer = answersFor<NutritionalAssessmentServer>();

export const nutritionOperations = [
  answer('getQuestionArrayAnon', 'POST', 'b', 'nutritionalAssessment/', () => nutritionQuestions),

  answer('getQuestionAnswerScoreAnon', 'POST', 'b', 'nutritionalAssessment/', ({ answerContent }) => {
    // The count is compared as well, since `every` is true for an empty list.
    if (answerContent.length !== nutritionQuestions.length || !answerContent.every(({ isQuest }) => isQuest)) {
      throw new Refusal('请填写完整');
    }
    return { result: verdictOn(answerContent), resultTime: now().slice(0, 16) };
  }),

  answer('getCurrentUserInfo', 'POST', 'e', 'userCommon/', (_params, { account }) => ({
    name: account.name,
    faceUrl: account.faceUrl?.replace('/api/i/', ''),
  })),
];
