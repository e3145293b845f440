/*
 * Keeps the answers of an investigation questionnaire on the question objects themselves. The
 * question's type decides which field counts: `answerContent` for the two typed kinds, `answerIds`
 * for the rest. `fillInInvestigation` puts stored answers onto the questions,
 * `answerInvestigation` changes them in place, and `investigationAnswers` draws the answered ones
 * off again in the form that is sent and stored.
 */
import type { Id } from '@core/http/server-reply';
import {
  type InvestigationAnswer,
  type InvestigationChoice,
  type InvestigationQuestion,
  InvestigationQuestionType,
} from '../../questionnaires';

/** A question with what the user has answered. Of several choices, `answerIds` are their ids with commas between them. */
export type AnsweredQuestion = InvestigationQuestion & Partial<InvestigationAnswer>;

const { Text, LongText, Any } = InvestigationQuestionType;

/**
 * Compares as strings, so a type that arrives as the number 1 still counts as `Text`.
 */
const isOfType =
  (...types: string[]) =>
  ({ questionType }: InvestigationQuestion) =>
    types.includes(String(questionType));

export const isTyped = isOfType(Text, LongText);
export const isAnyOf = isOfType(Any);

/**
 * A text of blanks alone is no answer. An id of 0 is one, because the test is against the empty
 * string and not for truthiness.
 */
export const isInvestigationAnswered = (question: AnsweredQuestion): boolean =>
  isTyped(question) ? !!question.answerContent?.trim() : (question.answerIds ?? '') !== '';

/**
 * Splits before it compares, so that choice 1 is not found in `12,15`.
 */
export const isChosen = ({ answerIds }: Partial<InvestigationAnswer>, { answerId }: InvestigationChoice): boolean =>
  String(answerIds ?? '')
    .split(',')
    .includes(String(answerId));

export function answerInvestigation(question: AnsweredQuestion, choice: InvestigationChoice): void {
  // Flips the tapped choice and leaves the others: with `3,5` chosen, a tap on 5 gives true for 3
  // and false for 5, so `3` remains.
  const isOn = (other: InvestigationChoice) => isChosen(question, other) !== (other === choice);
  question.answerIds = isAnyOf(question) ? idsOf(question, isOn) : choice.answerId;
}

/**
 * The ids come in the order of `answerArray`, not of the taps. Without choices the result is the
 * empty string, which counts as unanswered.
 */
const idsOf = ({ answerArray }: InvestigationQuestion, test: (choice: InvestigationChoice) => boolean): string =>
  (answerArray ?? [])
    .filter(test)
    .map(({ answerId }) => answerId)
    .join(',');

/** Takes over answers that were kept or sent before. Questions that they say nothing about stay as they are. */
export function fillInInvestigation(
  questions: readonly AnsweredQuestion[],
  answers: readonly InvestigationAnswer[],
): void {
  for (const question of questions) {
    const answer = answers.find(({ questionId }) => String(questionId) === String(question.questionId));
    if (!answer) continue;
    question.recordDetailId = answer.recordDetailId;
    if (isTyped(question)) question.answerContent = answer.answerContent;
    else if (isAnyOf(question)) question.answerIds = idsOf(question, (choice) => isChosen(answer, choice));
    else question.answerIds = question.answerArray?.find((choice) => isChosen(answer, choice))?.answerId;
  }
}

/** The answers, without the questions that have none. */
export const investigationAnswers = (questions: readonly AnsweredQuestion[]): InvestigationAnswer[] =>
  questions.filter(isInvestigationAnswered).map((question) => {
    const { questionId, recordDetailId, answerContent, answerIds } = question;
    // Sends the one field that belongs to the type, so a leftover value in the other never goes
    // along.
    const answer: { answerContent?: string | null; answerIds?: Id | null } = isTyped(question)
      ? { answerContent }
      : { answerIds };
    return { questionId, recordDetailId, ...answer };
  });
