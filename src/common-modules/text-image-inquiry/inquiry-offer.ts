import { toCents } from '@core/payment/money';
import type { AskFreeCondition } from './inquiry';

interface InquiryOffer {
  kind: 'follow-up' | 'free' | 'paid';
  /** Yuan. */
  money: number;
}

/** What the next inquiry costs. Nothing can be sent where the server leaves it open. */
export function inquiryOffer(condition: AskFreeCondition | null | undefined): InquiryOffer | undefined {
  const { freeAgainQuestions, extraFeePerQuestion } = condition ?? {};
  if (Number(freeAgainQuestions) > 0) return { kind: 'follow-up', money: 0 };
  if (isMissing(extraFeePerQuestion)) return undefined;
  if (!toCents(extraFeePerQuestion)) return { kind: 'free', money: 0 };
  return isMissing(freeAgainQuestions) ? undefined : { kind: 'paid', money: Number(extraFeePerQuestion) };
}

const isMissing = (value: unknown) => (value ?? '') === '';
