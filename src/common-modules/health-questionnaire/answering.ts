import type { Id } from '@core/http/server-reply';
import { OptionType } from '@shared/questionnaires/questionnaire-enums';
import type {
  QuestionnaireAnswer,
  QuestionnaireGroup,
  QuestionnaireOption,
  QuestionnaireQuestion,
} from './questionnaire';

export const isOf = (type: OptionType, { optionType }: QuestionnaireQuestion) => Number(optionType) === type;
const isExclusive = ({ uniqueness }: QuestionnaireOption) => Number(uniqueness) === 1;
const hasFollowUps = ({ childrenQuestion }: QuestionnaireOption) => !!childrenQuestion?.length;

export function isAnswered(question: QuestionnaireQuestion): boolean {
  return isOf(OptionType.Text, question) ? !!question.textAnswer?.trim() : !!question.options?.some(isChosen);
}

/** An option from which questions follow counts once they are all answered. */
const isChosen = ({ checked, childrenQuestion }: QuestionnaireOption): boolean =>
  childrenQuestion?.length ? childrenQuestion.every(isAnswered) : !!checked;

const isLatest = ({ options, checkedIndex }: QuestionnaireQuestion, option: QuestionnaireOption) =>
  options![(checkedIndex ?? 0) - 1] === option;

/** Whether the option looks chosen: of several, one from which questions follow does so with the first answer. */
export function isSelected(question: QuestionnaireQuestion, option: QuestionnaireOption): boolean {
  if (isOf(OptionType.One, question)) return isLatest(question, option);
  return hasFollowUps(option) ? option.childrenQuestion!.some(isAnswered) : !!option.checked;
}

/** Whether the questions that follow from the option are shown: nothing that is sent stays out of sight. */
export const isOpen = (question: QuestionnaireQuestion, option: QuestionnaireOption) =>
  hasFollowUps(option) && (isLatest(question, option) || isSelected(question, option));

/** Of several options, one whose questions are not all answered is not sent. */
export const isLeftOut = (question: QuestionnaireQuestion, option: QuestionnaireOption) =>
  isOf(OptionType.Any, question) && isOpen(question, option) && !isChosen(option);

/** The user taps an option. What followed from one that is no longer chosen is forgotten. */
export function chooseOption(question: QuestionnaireQuestion, option: QuestionnaireOption): void {
  const others = question.options!.filter((other) => other !== option);
  question.checkedIndex = question.options!.indexOf(option) + 1;
  if (isOf(OptionType.One, question)) {
    others.forEach(clear);
    option.checked = !hasFollowUps(option);
    return;
  }
  const isTicked = !hasFollowUps(option) && !option.checked;
  clear(option);
  option.checked = isTicked;
  others.filter((other) => isExclusive(other) || (isExclusive(option) && isTicked)).forEach(clear);
}

function clear(option: QuestionnaireOption): void {
  option.checked = false;
  for (const question of option.childrenQuestion ?? []) {
    question.textAnswer = '';
    question.checkedIndex = undefined;
    question.options?.forEach(clear);
  }
}

/** The answers to all questions that have one, down to the last that follows from another. */
export const answersTo = (groups: readonly QuestionnaireGroup[]): QuestionnaireAnswer[] =>
  groups.flatMap(({ questions }) => answersOf(questions));

function answersOf(questions: readonly QuestionnaireQuestion[] | null | undefined): QuestionnaireAnswer[] {
  return (questions ?? []).flatMap((question) => {
    const following = (question.options ?? []).flatMap(({ childrenQuestion }) => answersOf(childrenQuestion));
    return isAnswered(question) ? [answerOf(question), ...following] : following;
  });
}

function answerOf(question: QuestionnaireQuestion): QuestionnaireAnswer {
  const { questionId, options, textAnswer } = question;
  if (isOf(OptionType.Text, question)) return { questionId, textAnswer: textAnswer! };
  const optionIds: Id[] = options!.filter(isChosen).map(({ optionId }) => optionId);
  return { questionId, optionIds };
}
