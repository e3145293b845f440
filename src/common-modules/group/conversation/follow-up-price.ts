import type { Conversation } from './conversation';

type Terms = Pick<Conversation, 'askFreeTime' | 'freeNewQuestions' | 'freeAgainQuestions' | 'extraFeePerQuestion'>;

/** What the patient's next question costs, in yuan. Free follow-ups count only while their time runs. */
export function followUpPrice({ askFreeTime, freeNewQuestions, freeAgainQuestions, extraFeePerQuestion }: Terms) {
  const isFree = (Number(freeAgainQuestions) > 0 && !!askFreeTime) || Number(freeNewQuestions) > 0;
  return isFree ? 0 : Number(extraFeePerQuestion) || 0;
}
