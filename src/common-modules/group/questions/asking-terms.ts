import { toCents } from '@core/payment/money';
import type { AskFreeCondition } from './question';

/**
 * What the page for a new question is opened with. A follow-up within its time is free, then the questions that the
 * membership includes; every other one has its price.
 */
export function askingTerms(condition: AskFreeCondition) {
  const { expertCircleId, askFreeTime, freeNewQuestions, freeAgainQuestions, extraFeePerQuestion } = condition;
  const isFreeFollowUp = Number(freeAgainQuestions) > 0 && !!askFreeTime;
  const isFree = isFreeFollowUp || Number(freeNewQuestions) > 0 || toCents(extraFeePerQuestion) === 0;
  return {
    expertCircleId,
    askFreeTime,
    freeNewQuestions: String(freeNewQuestions ?? 0),
    freeAgainQuestions: String(freeAgainQuestions ?? 0),
    money: isFree ? 0 : extraFeePerQuestion,
  };
}
