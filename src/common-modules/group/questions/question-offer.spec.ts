/*
 * Checks `questionOffer` against a table of terms, each row changing only the fields that matter
 * to its case.
 */
import type { AskFreeCondition } from './question';
import { questionOffer } from './question-offer';

// The rows follow the order of the checks: follow-up, included question, price, free. The text "0"
// as `askFreeTime` is truthy and keeps the follow-up free, while the number 0 ends it.
it.each<[string, Partial<AskFreeCondition>, ReturnType<typeof questionOffer>]>([
  ['a follow-up within its time', { freeAgainQuestions: '2', askFreeTime: '48小时' }, { kind: 'follow-up', money: 0 }],
  ['a follow-up whose time is not told', { freeAgainQuestions: 2, askFreeTime: '0' }, { kind: 'follow-up', money: 0 }],
  ['a follow-up after its time', { freeAgainQuestions: 2, askFreeTime: 0 }, { kind: 'paid', money: 5 }],
  ['no follow-up left', { freeAgainQuestions: '0', askFreeTime: '48小时' }, { kind: 'paid', money: 5 }],
  ['an included question', { freeNewQuestions: '1' }, { kind: 'included', money: 0 }],
  ['a community that asks nothing', { extraFeePerQuestion: '0.00' }, { kind: 'free', money: 0 }],
  ['one that names it for this question alone', { money: 20, extraFeePerQuestion: null }, { kind: 'paid', money: 20 }],
  ['one that names another for this question', { money: '8.00' }, { kind: 'paid', money: '8.00' }],
  ['one whose price for this question is left at 0', { money: 0 }, { kind: 'paid', money: 5 }],
  ['one that names none', { money: 0, extraFeePerQuestion: null }, undefined],
])('knows the price of %s', (_title, terms, offer) => {
  // Rows are spread over this base, so an untouched row costs 5. With `money: 0` the search for a
  // sum above 0 moves on to that 5; a row that also sets `extraFeePerQuestion` to null leaves no
  // price, hence no offer.
  const nothingFree = { expertCircleId: 501, freeNewQuestions: 0, freeAgainQuestions: 0, extraFeePerQuestion: 5 };
  expect(questionOffer({ ...nothingFree, ...terms })).toEqual(offer);
});
