/*
 * Checks the price of a patient's next question in one table of cases, from free follow-ups to a
 * community that takes no fee.
 */
import { followUpPrice } from './follow-up-price';

it.each([
  ['a follow-up in its time', { freeAgainQuestions: 2, askFreeTime: '48小时' }, 0],
  ['a follow-up whose time is written as the text "0"', { freeAgainQuestions: 2, askFreeTime: '0' }, 0],
  ['a follow-up after its time', { freeAgainQuestions: 2, askFreeTime: '' }, 15],
  ['a new question that is free', { freeNewQuestions: 1 }, 0],
  ['nothing free', { freeAgainQuestions: 0, freeNewQuestions: 0, askFreeTime: '48小时' }, 15],
  ['a community without fees', { extraFeePerQuestion: 0 }, 0],
])('%s', (_case, terms, price) => {
  // The row's terms are spread last, so they can replace the fee of 15, as the last row does with
  // 0.
  expect(followUpPrice({ extraFeePerQuestion: 15, ...terms })).toBe(price);
});
