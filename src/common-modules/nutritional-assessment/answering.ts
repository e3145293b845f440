import type { Id } from '@core/http/server-reply';
import type { NutritionAnswerEntry, NutritionOption, NutritionQuestion } from './nutrition-question';

const isType = (type: number, value: unknown) => Number(value) === type;

export const asksForOne = ({ questionType }: NutritionQuestion) => isType(1, questionType);
export const asksForAny = ({ questionType }: NutritionQuestion) => isType(2, questionType);
export const asksForText = ({ questionType }: NutritionQuestion) => isType(3, questionType);
export const hasText = ({ optionType }: NutritionOption) => isType(2, optionType);

const written = (content: string | null | undefined): NutritionAnswerEntry[] =>
  content?.trim() ? [{ optionId: '', content }] : [];

function answersOf(question: NutritionQuestion): NutritionAnswerEntry[] {
  if (asksForText(question)) return written(question.content);
  const isChosen = ({ optionId, checked }: NutritionOption) =>
    asksForOne(question) ? optionId === question.optionId : !!checked;
  return (question.optionArray ?? []).filter(isChosen).map(({ optionId }) => ({ optionId, content: '' }));
}

/** A question with others below it is complete when these are answered. */
export function isQuestionComplete(question: NutritionQuestion): boolean {
  const { questionChildArray } = question;
  return questionChildArray?.length
    ? questionChildArray.every((child) => answersOf(child).length > 0)
    : answersOf(question).length > 0;
}

/** Takes over what the server has chosen for the user. */
export function withChoices(question: NutritionQuestion): NutritionQuestion {
  const chosen = question.optionArray?.find(({ checkbox }) => checkbox);
  return {
    ...question,
    optionId: question.optionId ?? chosen?.optionId,
    questionChildArray: question.questionChildArray?.map(withChoices),
  };
}

/** What is written beside an option is about that option, which counts as chosen with it. To delete there chooses nothing. */
export function writeBeside(question: NutritionQuestion, option: NutritionOption, content: string): void {
  const isLonger = content.length > (option.content?.length ?? 0);
  option.content = content;
  if (!isLonger || !content.trim()) return;
  if (asksForOne(question)) question.optionId = option.optionId;
  else option.checked = true;
}

/** The question as it is sent: with its answers, as the page shows them at that moment. */
export function asAnswered(question: NutritionQuestion): NutritionQuestion {
  const answerArray = answersOf(question);
  const ids: Id[] = answerArray.map(({ optionId }) => optionId);
  return {
    ...question,
    answerArray,
    checked: answerArray.length > 0,
    isQuest: isQuestionComplete(question),
    questionChildArray: question.questionChildArray?.map(asAnswered),
    optionArray: question.optionArray?.map((option) => {
      const checked = ids.includes(option.optionId);
      return { ...option, checked, answerArray: checked ? written(option.content) : [] };
    }),
  };
}
