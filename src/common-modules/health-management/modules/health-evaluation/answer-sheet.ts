import { readJson } from '@core/http/read-json';
import type { Id } from '@core/http/server-reply';
import type { EvaluationOption, EvaluationQuestion } from './evaluation-question';

/** The answers as they are sent. */
export interface AnswerSheet {
  /** The chosen options of all questions, joined by ",". */
  answerIds: string;
  /** The JSON text of what was filled in, a record a question. */
  answerContent: string;
}

const isFilled = (value: Id | null | undefined) => !!String(value ?? '').trim();

function chosenIds({ type, answers, answerId }: EvaluationQuestion): Id[] {
  if (type === 'SINGLE_ELECTION') return isFilled(answerId) ? [answerId!] : [];
  if (type !== 'MULTIPLE_SELECTION') return [];
  return (answers ?? []).filter(({ checked }) => checked).map((option) => option.answerId);
}

/** A number of 0 is no answer. */
const isFilledIn = ({ type, answerContent }: EvaluationQuestion) =>
  type.startsWith('FILL_IN_THE_BLANKS') && isFilled(answerContent) && answerContent !== 0;

export const isAnswered = (question: EvaluationQuestion) => isFilledIn(question) || chosenIds(question).length > 0;

export const isMissing = (question: EvaluationQuestion) => !question.isQuestion && !isAnswered(question);

export function answerSheet(questions: readonly EvaluationQuestion[]): AnswerSheet {
  const filledIn = questions.filter(isFilledIn);
  return {
    answerIds: questions.flatMap(chosenIds).join(),
    answerContent: JSON.stringify(filledIn.map(({ questionId, answerContent }) => ({ questionId, answerContent }))),
  };
}

/**
 * One question of a questionnaire may open another one: by the option that names it. Any other option lets that question
 * be left open; and whichever is chosen takes its answer back.
 */
export function followCondition(questions: readonly EvaluationQuestion[], chosen: EvaluationOption): void {
  for (const { questionId, answers } of questions) {
    const opens = answers?.map(openedBy).find(isFilled);
    if (!isFilled(opens)) continue;
    const opened = questions.find((other) => Number(other.questionId) === Number(opens));
    if (opened && chosen.questionId === questionId) {
      opened.answerId = undefined;
      opened.isQuestion = !isFilled(openedBy(chosen));
    }
    return;
  }
}

function openedBy({ remark }: EvaluationOption): Id | undefined {
  try {
    return remark ? readJson<{ questionId?: Id }>(remark).questionId : undefined;
  } catch {
    // Somebody's note, and no condition.
    return undefined;
  }
}
