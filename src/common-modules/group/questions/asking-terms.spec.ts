/*
 * Pins down when a question is free and what the patient is told about it. askingTerms works out
 * the money from the server's condition, offerOf turns terms into an offer, and updatedTerms
 * merges a later condition into terms already held. Much turns on `askFreeTime`: the text "0" is
 * truthy and counts as running, while "" and the number 0 count as over.
 */
import { type AskingTerms, askingTerms, offerOf, updatedTerms } from './asking-terms';
import type { AskFreeCondition } from './question';

describe('the price of a question', () => {
  it.each<[string, Partial<AskFreeCondition>, number | string]>([
    ['a follow-up within its time', { freeAgainQuestions: 2, askFreeTime: '48小时' }, 0],
    ['a follow-up whose time is not told', { freeAgainQuestions: 2, askFreeTime: '0' }, 0],
    ['a follow-up after its time', { freeAgainQuestions: 2, askFreeTime: '' }, 5],
    ['no follow-up left', { askFreeTime: '48小时' }, 5],
    ['an included question', { freeNewQuestions: '1' }, 0],
    ['a community that asks nothing', { extraFeePerQuestion: '0.00' }, 0],
  ])('%s', (_title, condition, money) => {
    // Nothing is free here and the fee is 5, so a result of 0 comes from the fields that the row
    // overrides.
    const nothingFree = { expertCircleId: 501, freeNewQuestions: 0, freeAgainQuestions: 0, extraFeePerQuestion: 5 };
    expect(askingTerms({ ...nothingFree, ...condition }).money).toBe(money);
  });
});

// In the first row both offers are open and the follow-up wins. In the second the time is over, so
// the included question comes next.
it.each<[string, Partial<AskingTerms>, ReturnType<typeof offerOf>]>([
  ['follow-ups of an untold time', { askFreeTime: '0', freeAgainQuestions: '2', freeNewQuestions: '1' }, 'follow-up'],
  ['follow-ups whose time is over', { askFreeTime: 0, freeAgainQuestions: '2', freeNewQuestions: '1' }, 'free'],
  ['nothing free', { askFreeTime: '48小时', freeAgainQuestions: '0', freeNewQuestions: '0', money: 20 }, 'price'],
  ['nothing free and no price', { freeNewQuestions: '0', money: '0' }, undefined],
])('tells a patient with %s what the next question costs', (_title, terms, offer) => {
  expect(offerOf(terms)).toBe(offer);
});

it('takes over only counts and prices that the server names', () => {
  const terms: Partial<AskingTerms> = { expertCircleId: 501, freeNewQuestions: '1', askFreeTime: '48小时', money: 0 };
  // The 0 and the "" are falsy and leave "1" and "48小时" standing, while the 2 comes in as a
  // number. `money` stays 0, as updatedTerms does not read `extraFeePerQuestion`.
  const condition = { expertCircleId: 501, freeNewQuestions: 0, freeAgainQuestions: 2, extraFeePerQuestion: 20 };
  expect(updatedTerms(terms, { ...condition, askFreeTime: '' })).toEqual({ ...terms, freeAgainQuestions: 2 });
});
