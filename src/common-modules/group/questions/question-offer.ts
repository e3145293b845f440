import { moneyText, toCents } from '@core/payment/money';
import type { AskFreeCondition } from './question';

interface QuestionOffer {
  kind: 'follow-up' | 'included' | 'free' | 'paid';
  /** Yuan. */
  money: number | string;
}

/**
 * What the next question costs: nothing as a follow-up within its time, nor as long as the membership includes further
 * ones. The sentence that the patient reads and the order that is sent both come from here. No offer where the terms name
 * no price: only a 0 that they state is free.
 */
export function questionOffer(terms: AskFreeCondition): QuestionOffer | undefined {
  const { askFreeTime, freeAgainQuestions, freeNewQuestions, money, extraFeePerQuestion } = terms;
  if (askFreeTime && Number(freeAgainQuestions) > 0) return { kind: 'follow-up', money: 0 };
  if (Number(freeNewQuestions) > 0) return { kind: 'included', money: 0 };
  const price = [money, extraFeePerQuestion].find((sum) => toCents(sum) > 0);
  if (price) return { kind: 'paid', money: price };
  return moneyText(extraFeePerQuestion) ? { kind: 'free', money: 0 } : undefined;
}

/** The terms as the page that asks takes them from its opener. */
export const termsToAsk = (terms: AskFreeCondition): AskFreeCondition => ({
  expertCircleId: terms.expertCircleId,
  askFreeTime: terms.askFreeTime,
  freeNewQuestions: String(terms.freeNewQuestions ?? 0),
  freeAgainQuestions: String(terms.freeAgainQuestions ?? 0),
  money: questionOffer(terms)?.money,
});
