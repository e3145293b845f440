import type { Id } from '@core/http/server-reply';
import {
  type QuestionnaireAnswer,
  type QuestionnaireHistoryItem,
  type QuestionnaireOption,
  QuestionnaireQuestionType,
} from './questionnaire';

/** A question while the patient answers it. */
export interface OpenQuestion extends QuestionnaireHistoryItem {
  /** The chosen options, the earlier ones first. */
  optionIds?: Id[];
}

/** How a question is answered. Templates ask for texts by one type; other questionnaires have three. */
export function answerForm({ type }: QuestionnaireHistoryItem): 'one' | 'any' | 'text' | undefined {
  switch (Number(type)) {
    case QuestionnaireQuestionType.SingleChoice:
      return 'one';
    case QuestionnaireQuestionType.MultipleChoice:
      return 'any';
    case QuestionnaireQuestionType.FillIn:
    case 4:
    case 5:
      return 'text';
    default:
      return undefined;
  }
}

/** Takes over what the patient has chosen before. */
export function withEarlierChoices(question: QuestionnaireHistoryItem): OpenQuestion {
  const form = answerForm(question);
  const chosen = (question.options ?? []).filter(({ selected }) => selected).map(({ id }) => id!);
  if (form === 'one') return { ...question, optionIds: chosen.slice(-1) };
  return form === 'any' ? { ...question, optionIds: chosen } : { ...question };
}

/** Ticks or unticks one of any number of options. */
export function tickOption(question: OpenQuestion, option: QuestionnaireOption, selected: boolean): void {
  const others = (question.optionIds ?? []).filter((id) => id !== option.id);
  question.optionIds = selected ? [...others, option.id!] : others;
  option.selected = selected;
}

/** What is sent: only the questions that have an answer. */
export function filledInAnswers(questions: readonly OpenQuestion[]): QuestionnaireAnswer[] {
  return questions.flatMap(({ questionId, optionIds, textAnswer }): QuestionnaireAnswer[] => {
    if (optionIds?.length) return [{ questionId, optionIds }];
    return textAnswer ? [{ questionId, textAnswer }] : [];
  });
}
