import { toCents } from '@core/payment/money';
import type { AskFreeCondition } from './question';

export interface QuestionOffer {
  kind: 'follow-up' | 'included' | 'free' | 'paid';
  /** Yuan. */
  money: number | string;
}

/**
 * What the next question costs: nothing as a follow-up within its time, nor as long as the membership includes further
 * ones. The sentence that the patient reads and the order that is sent both come from here.
 */
export function questionOffer(terms: AskFreeCondition): QuestionOffer {
  const { askFreeTime, freeAgainQuestions, freeNewQuestions, extraFeePerQuestion } = terms;
  if (askFreeTime && Number(freeAgainQuestions) > 0) return { kind: 'follow-up', money: 0 };
  if (Number(freeNewQuestions) > 0) return { kind: 'included', money: 0 };
  return toCents(extraFeePerQuestion) ? { kind: 'paid', money: extraFeePerQuestion } : { kind: 'free', money: 0 };
}
