import { toCents } from '@core/payment/money';
import type { AskFreeCondition } from './question';

/**
 * What the page for a new question is opened with. A follow-up within its time is free, then the questions that the
 * membership includes; every other one has its price.
 */
export function askingTerms(condition: Pick<AskFreeCondition, 'expertCircleId'> & Partial<AskFreeCondition>) {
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

export type AskingTerms = ReturnType<typeof askingTerms>;

/** What the patient is told about the next question: a free follow-up, a free question, or its price. */
export function offerOf(terms: Partial<AskingTerms>): 'follow-up' | 'free' | 'price' | undefined {
  if (terms.askFreeTime && Number(terms.freeAgainQuestions) > 0) return 'follow-up';
  if (Number(terms.freeNewQuestions) > 0) return 'free';
  return toCents(terms.money) > 0 ? 'price' : undefined;
}

/** The terms as the server has them by now. What it leaves out, and a count or price of 0, changes nothing. */
export function updatedTerms(terms: Partial<AskingTerms>, condition: AskFreeCondition): Partial<AskingTerms> {
  const { expertCircleId, money, freeNewQuestions, freeAgainQuestions, askFreeTime } = condition;
  const latest = { expertCircleId, money, freeNewQuestions, freeAgainQuestions, askFreeTime };
  return { ...terms, ...Object.fromEntries(Object.entries(latest).filter(([, value]) => value)) };
}
