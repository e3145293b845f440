/*
 * Checks how answers are gathered from a question: ticked options, a single chosen option, and
 * text written beside an option. The helper builds a fresh question for a test, so that ticks and
 * texts set on its options stay within that test.
 */
import { asAnswered, isQuestionComplete, withChoices, writeBeside } from './answering';
import type { NutritionQuestion } from './nutrition-question';

const question = (questionType: number | string, more: Partial<NutritionQuestion> = {}): NutritionQuestion => ({
  questionName: '',
  questionType,
  optionArray: [
    { optionId: 1, optionName: '甲' },
    { optionId: 2, optionName: '乙' },
    { optionId: 3, optionName: '其他', optionType: '2' },
  ],
  questionChildArray: [],
  ...more,
});
const idsOf = (asked: NutritionQuestion) => asAnswered(asked).answerArray!.map(({ optionId }) => optionId);

it('keeps every option that is ticked, also after another one was unticked', () => {
  // The type is given as text here and as a number below; both are compared through Number.
  const asked = question('2');
  const [first, second, other] = asked.optionArray!;
  second.checked = first.checked = true;
  second.checked = false;
  // Writing ticks the third option by itself, which is why 3 joins the ids.
  writeBeside(asked, other, '口苦');
  expect(idsOf(asked)).toEqual([1, 3]);
  expect(asAnswered(asked).optionArray![2].answerArray).toEqual([{ optionId: '', content: '口苦' }]);
  other.checked = false;
  expect(asAnswered(asked).optionArray![2].answerArray).toEqual([]);
});

it('chooses the one option that something is written about, and what the server has chosen', () => {
  const asked = question(1);
  writeBeside(asked, asked.optionArray![2], '自己写的');
  expect(idsOf(asked)).toEqual([3]);
  // Who has turned to another option deletes what is left of that one.
  asked.optionId = 1;
  // Two characters replace four, so this counts as deleting and the choice stays at 1.
  writeBeside(asked, asked.optionArray![2], '自己');
  expect(idsOf(asked)).toEqual([1]);
  asked.optionId = undefined;
  asked.optionArray![1].checkbox = true;
  expect(idsOf(withChoices(asked))).toEqual([2]);
});

it('is complete with the questions below it, whatever stands in the question itself', () => {
  // A lone space is trimmed away and counts as no answer.
  const [below, empty] = [question(3, { content: '170' }), question(3, { content: ' ' })];
  expect(isQuestionComplete(question(1, { optionId: 1, questionChildArray: [below, empty] }))).toBe(false);
  expect(isQuestionComplete(question(1, { questionChildArray: [below] }))).toBe(true);
});
