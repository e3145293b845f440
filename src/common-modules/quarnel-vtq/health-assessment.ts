import type { Id } from '@core/http/server-reply';
import { OptionType } from '@shared/questionnaires/questionnaire-enums';
import type { HqAnswer, HqOption, HqQuestion, HqSection } from './questionnaires';

/** An option that the user has tapped, or written something below, after its question has taken note. */
export interface HqSelection {
  type: 'radio' | 'checkbox' | 'text';
  item: HqOption;
  parentItem: HqQuestion;
  /** The option below which the question stands, and whose option that is. */
  preParent?: HqOption;
  supParentItem?: HqQuestion;
}

const isExclusive = ({ uniqueness }: HqOption) => Number(uniqueness) === 1;
const hasAnswer = ({ value, options, answerContent }: HqQuestion) =>
  !!value || !!answerContent?.trim() || !!options?.some(({ checked }) => checked);
const isChosen = ({ value }: HqQuestion, { optionId, checked }: HqOption) => value === optionId || !!checked;

/** What follows from a tap for the other options. Whoever answers a question below an option chooses that option, too. */
export function itemSelected({ type, item, parentItem, preParent, supParentItem }: HqSelection): void {
  if (!preParent || !supParentItem) {
    if (type === 'radio') takeOne(parentItem, item);
    else weighTick(parentItem, item);
  } else if (Number(supParentItem.optionType) === OptionType.One) {
    takeOne(supParentItem, preParent);
  } else {
    preParent.checked = !!preParent.childrenQuestion?.some(hasAnswer);
    weighTick(supParentItem, preParent);
  }
}

function takeOne(question: HqQuestion, option: HqOption): void {
  question.value = option.optionId;
  othersOf(question, option).forEach(clearBelow);
}

/** An exclusive option puts all others out of sight, and any other takes an exclusive one's place. */
function weighTick(question: HqQuestion, option: HqOption): void {
  const others = othersOf(question, option);
  if (!option.checked) {
    clearBelow(option);
    for (const shown of question.options ?? []) shown.hidden = false;
  } else if (isExclusive(option)) {
    others.forEach(untick);
    for (const other of others) other.hidden = true;
  } else {
    others.filter(isExclusive).forEach(untick);
  }
}

const othersOf = ({ options }: HqQuestion, option: HqOption) => (options ?? []).filter((other) => other !== option);

function untick(option: HqOption): void {
  if (option.checked) clearBelow(option);
  option.checked = false;
}

/** What was typed stays: it may have taken long. */
function clearBelow({ childrenQuestion }: HqOption): void {
  for (const question of childrenQuestion ?? []) {
    question.value = '';
    for (const option of question.options ?? []) option.checked = false;
  }
}

/** The answers to all questions on the screen that have one, each before those to the questions below it. */
export const assessmentAnswers = (sections: readonly HqSection[]): HqAnswer[] =>
  topQuestions(sections).flatMap((question) =>
    [question, ...questionsBelow(question)].flatMap((asked) => answerTo(asked) ?? []),
  );

const topQuestions = (sections: readonly HqSection[]) => sections.flatMap(({ questions }) => questions ?? []);

/**
 * The questions that the user sees below the options. Where the same one stands below several, the chosen option's counts: an
 * answer does not say below which option it was given.
 */
function questionsBelow(question: HqQuestion): HqQuestion[] {
  if (![OptionType.One, OptionType.Any].includes(Number(question.optionType))) return [];
  const shown = question.options?.filter(({ hidden }) => !hidden) ?? [];
  const belowChosen = shown.filter((option) => isChosen(question, option)).flatMap(childrenOf);
  const isAskedThere = ({ questionId }: HqQuestion) => belowChosen.some((other) => other.questionId === questionId);
  return shown.flatMap(childrenOf).filter((child) => belowChosen.includes(child) || !isAskedThere(child));
}

const childrenOf = ({ childrenQuestion }: HqOption) => childrenQuestion ?? [];

function answerTo(question: HqQuestion): HqAnswer | undefined {
  const { questionId, optionType, value, options, answerContent } = question;
  switch (Number(optionType)) {
    case OptionType.One:
      return value ? { questionId, optionIds: [value] } : undefined;
    case OptionType.Any: {
      const optionIds = (options ?? []).filter(({ checked }) => checked).map(({ optionId }) => optionId);
      return optionIds.length ? { questionId, optionIds } : undefined;
    }
    case OptionType.Text:
      return answerContent?.trim() ? { questionId, textAnswer: answerContent } : undefined;
    default:
      return undefined;
  }
}

/** How many questions have an answer, without those below an option. */
export function completion(sections: readonly HqSection[]): { answered: number; all: number } {
  const questions = topQuestions(sections);
  return { answered: questions.filter(answerTo).length, all: questions.length };
}

/** Writes answers into the questions that they were collected from. */
export function fillInAssessment(sections: readonly HqSection[], answers: readonly HqAnswer[]): void {
  const left = [...answers];
  const fill = (question: HqQuestion) => {
    const answer = left.find(({ questionId }) => String(questionId) === String(question.questionId));
    if (!answer) return;
    left.splice(left.indexOf(answer), 1);
    write(question, answer);
  };
  for (const question of topQuestions(sections)) {
    fill(question);
    questionsBelow(question).forEach(fill);
  }
}

function write(question: HqQuestion, { optionIds, textAnswer }: HqAnswer): void {
  const isAmong = (id: Id) => !!optionIds?.some((other) => String(other) === String(id));
  const options = question.options ?? [];
  switch (Number(question.optionType)) {
    case OptionType.One:
      question.value = options.find(({ optionId }) => isAmong(optionId))?.optionId;
      break;
    case OptionType.Any:
      for (const option of options) option.checked = isAmong(option.optionId);
      break;
    case OptionType.Text:
      question.answerContent = textAnswer;
  }
}
