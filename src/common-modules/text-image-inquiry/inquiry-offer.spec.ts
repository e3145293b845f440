/*
 * Checks which offer follows from the server's terms: a free follow-up, a free question, a paid
 * one, or none while the terms are incomplete.
 */
import type { AskFreeCondition } from './inquiry';
import { inquiryOffer } from './inquiry-offer';

describe('what the next inquiry costs', () => {
  // Follow-ups that are left win over the fee: 2 of them make the price 0 although the fee is 30.
  it.each<[string, AskFreeCondition | undefined, ReturnType<typeof inquiryOffer>]>([
    ['free follow-ups are left', { freeAgainQuestions: 2, extraFeePerQuestion: 30 }, { kind: 'follow-up', money: 0 }],
    ['the doctor takes nothing', { freeAgainQuestions: 0, extraFeePerQuestion: 0 }, { kind: 'free', money: 0 }],
    ['the doctor takes a fee', { freeAgainQuestions: 0, extraFeePerQuestion: 39.9 }, { kind: 'paid', money: 39.9 }],
    ['nobody knows of free follow-ups', { extraFeePerQuestion: 30 }, undefined],
    ['nobody knows the fee', { freeAgainQuestions: 0 }, undefined],
    ['the terms have not come', undefined, undefined],
  ])('%s', (_case, condition, offer) => {
    expect(inquiryOffer(condition)).toEqual(offer);
  });
});
